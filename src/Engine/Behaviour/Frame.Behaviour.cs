namespace Cairnfall.Engine;

public sealed partial class Frame
{
    /// <summary>In seconds, by the behaviour clock.</summary>
    public Fixed BehaviourTime => Engine.BehaviourTime;
}
