using System.Diagnostics.CodeAnalysis;

namespace Cairnfall.Sim;

public partial struct AssassinNpc : IComponent, IMeleeNpc
{
    public MeleeCone cone;

    // No rule uses these: the graph times the blow, and the cone holds its queries.
    public Fixed delay;
    public PhysicQueryIndex attackQueryIndex;

    [UnscopedRef] public ref MeleeCone Cone => ref cone;
}

public sealed class AssassinNpcSystem : MeleeNpcBaseSystem<AssassinNpc>;

/// <summary>The assassin's graph: a fighter that teleports close behind its prey.</summary>
public sealed class AssassinFighter() : TeleportingFighter(cone: 90);
