using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// The weight of a blow: freezes the animation of attacker and target for a moment, and shakes the camera for a full charge. The
/// simulation is not affected.
/// </summary>
public static class HitHold
{
    /// <summary>Seconds.</summary>
    private const float Light = 0.05f, Heavy = 0.1f;

    /// <summary>How strongly the camera shakes when a full charge of the local hero lands.</summary>
    private const float ChargeShake = 0.6f;

    /// <summary>A critical hit, or one of a full charge.</summary>
    public static bool IsHeavy(DamageDetails details) => details.isCritical || details.damageType.Has(DamageType.Special);

    /// <summary>Not fire, thorns or lava, which hurt little by little.</summary>
    public static bool IsBlow(DamageDetails details) => details.damageType.Has(DamageType.Weapon | DamageType.Melee | DamageType.Range);

    /// <summary>A ranged hit does not stop the attacker.</summary>
    public static void Land(EventObjectDealDamage hit)
    {
        var kind = hit.details.damageType;
        if (!IsBlow(hit.details))
            return;
        var length = IsHeavy(hit.details) ? Heavy : Light;
        Hold(hit.objectRef, length);
        if (kind.Has(DamageType.Melee))
            Hold(hit.aggressor, length);
        if (kind.Has(DamageType.Special) && hit.aggressor.IsLocalHeroEntity && CameraRig.Exist)
            CameraRig.Instance.Shake(CameraRig.Instance.Object.Position, ChargeShake);
    }

    /// <summary>Does not hold a boss: it is hit all the time, and its long clips would fall behind their ground marks.</summary>
    private static void Hold(EntityHandle entity, float seconds)
    {
        if (KelEntityViewUpdater.ViewOf(entity) is { } view && view.Object.Get<BossEffectsController>() is null)
            view.Object.GetFirstBelow<Animator>()?.Hold(seconds);
    }
}
