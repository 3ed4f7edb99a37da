using System.Diagnostics.CodeAnalysis;

namespace Cairnfall.Sim;

/// Strikes everybody in a cone before it.
public interface IMeleeNpc
{
    [UnscopedRef] ref MeleeCone Cone { get; }
}

public partial struct SkeletonNpc : IMeleeNpc
{
    [UnscopedRef] public ref MeleeCone Cone => ref cone;
}

public partial struct GiantNpc : IMeleeNpc
{
    [UnscopedRef] public ref MeleeCone Cone => ref cone;
}

public partial struct ShieldNpc : IMeleeNpc
{
    [UnscopedRef] public ref MeleeCone Cone => ref cone;
}

public partial struct AssassinNpc : IMeleeNpc
{
    [UnscopedRef] public ref MeleeCone Cone => ref cone;
}
