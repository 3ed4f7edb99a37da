namespace Cairnfall.Shelf;

/// <summary>It has no fields, and no rule uses it.</summary>
public struct CustomAttackParam;
