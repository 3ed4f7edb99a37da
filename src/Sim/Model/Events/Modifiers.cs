namespace Cairnfall.Sim;

// The phrase above an event says whom it names.

/// Who is under the effect now.
[EventId(3)]
public sealed class EventModifierActivated : EventDispatchable
{
    public ModifierType type;

    /// Good as long as the modifier is not activated again.
    public FrameDictionaryPtr<ParameterType, Fixed> parameters;
}

/// Who withstood the effect.
[EventId(4)]
public sealed class EventModifierResisted : EventDispatchable
{
    public ModifierType type;
}

[EventId(5)]
public sealed class EventModifierDeactivated : EventDispatchable
{
    public ModifierType type;
}
