using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Both figures stand still for a moment when a blow lands: that is its weight. The match goes on.
public static class HitHold
{
    // Seconds.
    private const float Light = 0.05f, Heavy = 0.1f;

    /// An arrow that hits does not stop the bow.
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

    private static void Hold(EntityHandle entity, float seconds)
    {
        if (KelEntityViewUpdater.ViewOf(entity) is { } view)
            view.Object.GetFirstBelow<Animator>()?.Hold(seconds);
    }
}
