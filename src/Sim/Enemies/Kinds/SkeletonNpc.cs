using System.Diagnostics.CodeAnalysis;

namespace Cairnfall.Sim;

public partial struct SkeletonNpc : IComponent, IMeleeNpc
{
    public MeleeCone cone;

    [UnscopedRef] public ref MeleeCone Cone => ref cone;
}

public sealed class SkeletonNpcSystem : MeleeNpcBaseSystem<SkeletonNpc>;
