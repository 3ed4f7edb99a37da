namespace Cairnfall.Sim;

/// Lets things fall out of whatever dies or breaks.
public static class DropCollectibleHelper
{
    /// What the object holds decides what falls.
    public static void TryDropCollectiblesFromObject(Frame frame, EntityHandle entity, EntityHandle killer) { }
}
