namespace Cairnfall.Sim;

// The comment above an event says which entity the event carries, unless its name does.

/// Carries the character that got the modifier.
[EventId(3)]
public sealed class EventModifierActivated : EventDispatchable
{
    public ModifierType type;

    /// Valid until the modifier is activated again.
    public FrameDictionaryPtr<ParameterType, Fixed> parameters;

    public override EventKey? Key => new(objectRef, (int)type);
}

/// Carries the character that resisted the modifier.
[EventId(4)]
public sealed class EventModifierResisted : EventDispatchable
{
    public ModifierType type;

    public override EventKey? Key => new(objectRef, (int)type);
}

[EventId(5)]
public sealed class EventModifierDeactivated : EventDispatchable
{
    public ModifierType type;

    public override EventKey? Key => new(objectRef, (int)type);
}
