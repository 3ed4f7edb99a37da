using Cairnfall.App.Match;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// The warning at an enemy's weapon. Its swarms, in order: a flash, a glow that lasts as long as the warning, and one that starts
/// when the warning ends.
/// </summary>
public sealed class AttackWarningVFX : VFX
{
    private const int First = 0, Lasting = 1, Delayed = 2;

    /// <summary>The radius of the flash, in units.</summary>
    private const float Flash = 0.45f;

    /// <summary>Seconds for which the warning stays after the attack.</summary>
    private const float Remains = 0.5f;

    /// <summary>Shows a warning at the weapon. `duration` is the seconds until the attack.</summary>
    public static HeldVFX Show(SceneObject? weapon, float duration)
    {
        var warning = VFXProvider.Instance?.GetCommonVFXPool(CommonVFXType.AttackWarning)?.Get(weapon) as AttackWarningVFX;
        warning?.Play(duration);
        return new HeldVFX(warning);
    }

    /// <summary>The effect releases itself shortly after `duration`.</summary>
    public void Play(float duration)
    {
        Particles[Lasting].Duration = duration;
        Particles[Delayed].StartDelay = duration;
        Particles[First].Object.Position = HeroSight.Beside(Object.Position, Flash, Object.GetAbove<EntitySceneView>()?.Object);
        ReleaseAfter(duration + Remains);
        Play();
    }
}
