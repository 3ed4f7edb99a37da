namespace Cairnfall.Stage;

/// Rows, columns and grids leave its object where it is: a badge on the corner, a background.
public sealed class OutsideLayout : Behaviour;
