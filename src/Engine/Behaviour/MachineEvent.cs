namespace Cairnfall.Engine;

/// What can happen to a machine from outside, or from one of its own actions. Declared once, as a constant of the game.
public readonly record struct MachineEvent(string Name);
