using System.Numerics;
using Cairnfall.App.Presentation;

namespace Cairnfall.Shelf;

/// <summary>Effects on a character for events that no rule raises.</summary>
public static class HitEffects
{
    public static void EnemyExploded(this CharacterEffectsController effects) =>
        VFXProvider.Instance?.GetPerkVFXPool(PerkVFXType.EnemyExploded)?.Get(CenterOf(effects))?.Play();

    /// <summary>Draws a lightning arc from this enemy to the position.</summary>
    public static void ElectricHit(this NPCEffectsController effects, Vector3 position)
    {
        if (VFXProvider.Instance?.GetCommonVFXPool(CommonVFXType.ElectricArc)?.Get(CenterOf(effects)) is not ElectricArcLineRendererVFX arc)
            return;
        arc.SetEnemyPosition(position, Random.Shared);
        arc.PlayFadeAnimation(Random.Shared);
    }

    private static Stage.SceneObject? CenterOf(CharacterEffectsController effects) => effects.Object.GetAbove<CharacterHandles>()?.Center;
}
