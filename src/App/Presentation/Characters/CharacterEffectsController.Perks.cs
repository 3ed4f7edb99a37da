using System.Numerics;

namespace Cairnfall.App.Presentation;

// The perk effects on a character.
public partial class CharacterEffectsController
{
    /// <summary>In units.</summary>
    private const float WaveHeight = 0.3f, ChestHeight = 0.8f;

    /// <summary>Null until the shield's first stack.</summary>
    private StackingShieldVFX? stackingShieldVFX;

    public void PerkPickUp(bool isMine)
    {
        if (isMine)
            PlayAt(CommonPool(CommonVFXType.HeroPerkPickUp), CharacterHandleType.Root);
    }

    public void MaxHealthChanged() => PlayAt(PerkPool(PerkVFXType.MaxHealthChanged), CharacterHandleType.Root);
    public void BreakShieldStack() => PlayAt(PerkPool(PerkVFXType.BreakShieldStack), CharacterHandleType.Center);
    public void TrapResisted() => PlayAt(PerkPool(PerkVFXType.TrapResisted), CharacterHandleType.Root);
    public void LifeSteal(Vector3 enemyPosition)
        => (PerkPool(PerkVFXType.LifeSteal)?.Get(Handles.Center) as InflowVFX)?.PlayFrom(enemyPosition + Vector3.UnitY * ChestHeight);

    public void DamageReturned(Vector3 enemyPosition) => PlayTowards(PerkVFXType.DamageReturned, enemyPosition);

    public void HitShared(Vector3 allyPosition) => PlayTowards(PerkVFXType.HitShared, allyPosition);

    /// <summary>The ring stays where the hero was hit, and runs as far as the wave hurts.</summary>
    public void WaveAfterDamage(float radius)
    {
        if (Handles.Root is { } feet)
            PerkPool(PerkVFXType.WaveAfterDamage)?.Get(null, feet.Position + Vector3.UnitY * WaveHeight)?.PlayWithRadius(radius);
    }

    /// <summary>damageReduction is 0 to 1. The effect stays attached and is hidden at 0.</summary>
    public void StackingShield(float damageReduction)
    {
        if (stackingShieldVFX is null)
        {
            stackingShieldVFX = PerkPool(PerkVFXType.StackingShield)?.Get(Handles.Center) as StackingShieldVFX;
            stackingShieldVFX?.Play();
        }
        stackingShieldVFX?.UpdatePercent(damageReduction);
    }

    private static VFXPool? PerkPool(PerkVFXType type) => VFXProvider.Instance?.GetPerkVFXPool(type);

    private void PlayTowards(PerkVFXType type, Vector3 enemyPosition)
    {
        if (PerkPool(type)?.Get(Handles.Center) is not DirectionVFX effect)
            return;
        effect.SetEnemyPosition(enemyPosition);
        effect.Play();
    }
}
