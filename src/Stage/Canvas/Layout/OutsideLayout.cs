namespace Cairnfall.Stage;

/// <summary>Excludes its object from rows, columns and grids, as for a corner badge or a background.</summary>
public sealed class OutsideLayout : Behaviour;
