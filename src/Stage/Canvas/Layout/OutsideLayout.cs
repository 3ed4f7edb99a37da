namespace Cairnfall.Stage;

/// Excludes its object from rows, columns and grids, as for a corner badge or a background.
public sealed class OutsideLayout : Behaviour;
