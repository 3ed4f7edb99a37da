namespace Cairnfall.Engine;

/// <summary>An event raised in a state machine, from outside or by one of its actions. Declared once, as a constant of the game.</summary>
public readonly record struct MachineEvent(string Name);
