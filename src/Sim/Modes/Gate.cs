namespace Cairnfall.Sim;

public partial struct Gate
{
    /// The way through it on the ground, as drawn.
    public readonly FixedVec2 GetEntranceDirection(Frame frame) =>
        frame.TryGet<SimTransform>(myEntityRef, out var transform) ? transform.Value.Rotation.Forward.XZ : FixedVec2.Up;
}
