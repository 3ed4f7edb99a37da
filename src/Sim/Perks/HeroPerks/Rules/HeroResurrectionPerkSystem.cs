using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>
/// Brings the hero back once, a moment after its death. While the perk is active, neither the defeat test nor the co-op respawn counts
/// that death. Timestamp is when the hero died.
/// </summary>
internal sealed class HeroResurrectionPerkSystem : IHeroPerkSystem, IPerkHeroKilled, IPerkUpdateSystem
{
    public void HeroPerkActivated(Frame frame, HeldPerk perk) => perk[Timestamp] = 0;

    public void OnHeroKilled(Frame frame, HeldPerk perk) => perk[Timestamp] = frame.Global.simulationTime;

    public void Update(Frame frame, HeldPerk perk)
    {
        if (!perk.IsDue(Timestamp, perk[Duration]))
            return;
        // Deactivating the perk clears its values.
        var healthPercent = perk[HealthPercent];
        perk.Deactivate();
        if (frame.TryGet<LivingObject>(perk.Hero, out var living))
            living.Value.Respawn(frame, perk.Hero, healthPercent);
    }
}
