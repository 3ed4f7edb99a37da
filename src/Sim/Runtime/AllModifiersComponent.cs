namespace Cairnfall.Sim;

public partial struct AllModifiersComponent
{
    /// A duration of 0 lasts until somebody ends it.
    public void ActivateModifier(
        Frame frame, ModifierType type, Fixed duration, IReadOnlyDictionary<ParameterType, Fixed>? parameters = null) =>
        throw new NotImplementedException("modifiers begin");

    public void DeactivateModifierManually(Frame frame, ModifierType type) => throw new NotImplementedException("modifiers end");
}
