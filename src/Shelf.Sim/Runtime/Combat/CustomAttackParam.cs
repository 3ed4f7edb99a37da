namespace Cairnfall.Shelf;

/// A parameter of a special attack. It has no fields, and no rule uses it.
public struct CustomAttackParam;
