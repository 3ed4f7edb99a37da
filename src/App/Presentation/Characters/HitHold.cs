using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Hit stop: freezes the animation of attacker and target for a moment. The simulation is not affected.
public static class HitHold
{
    // Seconds.
    private const float Light = 0.05f, Heavy = 0.1f;

    /// A ranged hit does not stop the attacker.
    public static void Land(EventObjectDealDamage hit)
    {
        var kind = hit.details.damageType;
        if (!kind.Has(DamageType.Weapon | DamageType.Melee | DamageType.Range))
            return;
        var length = hit.details.isCritical || kind.Has(DamageType.Special) ? Heavy : Light;
        Hold(hit.objectRef, length);
        if (kind.Has(DamageType.Melee))
            Hold(hit.aggressor, length);
    }

    /// A boss is hit all the time; its long clips would fall behind their marks.
    private static void Hold(EntityHandle entity, float seconds)
    {
        if (KelEntityViewUpdater.ViewOf(entity) is { } view && view.Object.Get<BossEffectsController>() is null)
            view.Object.GetFirstBelow<Animator>()?.Hold(seconds);
    }
}
