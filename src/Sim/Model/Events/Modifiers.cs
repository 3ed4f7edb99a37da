namespace Cairnfall.Sim;

// The comment above an event says which entity the event carries, unless its name does.

/// <summary>Carries the character that got the modifier.</summary>
[EventId(3)]
public sealed class EventModifierActivated : EventDispatchable
{
    public ModifierType type;

    /// <summary>Valid until the modifier is activated again.</summary>
    public FrameDictionaryPtr<ParameterType, Fixed> parameters;

    public override EventKey? Key => new(objectRef, (int)type);
}

/// <summary>Carries the character that resisted the modifier.</summary>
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
