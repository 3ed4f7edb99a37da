using System.Numerics;

namespace Cairnfall.App.Presentation;

/// <summary>An effect on both sides of a body, left and right in the picture whichever way the body turns. See EffectLook.Aside.</summary>
public sealed class FlankingVFX : VFX
{
    public override void Play()
    {
        Object.Rotation = Quaternion.Identity;
        base.Play();
    }

    protected override void OnLateUpdate() => Object.Rotation = Quaternion.Identity;
}
