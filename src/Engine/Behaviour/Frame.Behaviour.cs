namespace Cairnfall.Engine;

public sealed partial class Frame
{
    /// In seconds, by the behaviour clock.
    public Fixed BehaviourTime => Engine.BehaviourTime;
}
