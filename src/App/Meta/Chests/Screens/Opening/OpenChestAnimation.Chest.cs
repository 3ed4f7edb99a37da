using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

// The steps of the chest. Times are in seconds from the start of the step.
public sealed partial class OpenChestAnimation
{
    private const float FallHeight = 3, ChargeAt = 0.5f, ChargeSeconds = 1.5f;

    private static readonly Vector3 squashed = new(1.3f, 0.7f, 1.3f);

    private SceneObject Chest => chest!.Object;

    private void ChestFall(Sequence step)
    {
        Chest.LocalPosition = Vector3.UnitY * FallHeight;
        step.Insert(0, Chest.TweenLocalY(0, 0.2f).Ease(Eases.InCubic)
                .OnStart(() => audioPlayerModel.PlaySfx(chestSounds.ChestLanding))
                .OnDone(() => Array.ForEach(rig.DustParticles, dust => dust.Burst(18))))
            .Insert(0.15, Squash(0.1f).Ease(Eases.Linear))
            .Insert(0.15, rig.Camera!.ShakePosition(0.2f, 0.1f));
    }

    private void ChestCharge(Sequence step)
    {
        step.Insert(ChargeAt, TweenCamera(-1, ChargeSeconds).Ease(Eases.InCirc).OnStart(StartCharge))
            .Join(Chest.ShakePosition(ChargeSeconds, 0.02f, vibrato: 20, fadeOut: false).Ease(Eases.Linear))
            .Join(TweenBackground(Color.Lerp(backgroundColor, Color.Black, 0.4f), ChargeSeconds))
            .Join(Show.Tweens.Value(chest, () => chest!.Charge, value => chest!.Charge = value, 1, ChargeSeconds).Ease(Eases.InSine))
            .Join(rig.Halo.TweenAlpha(0.9f, ChargeSeconds).Ease(Eases.InQuad))
            .OnDone(() => chargeAudioSource = null);

        void StartCharge()
        {
            rig.ChargeParticles.Rate = 70;
            chargeAudioSource = audioPlayerModel.PlaySfx(chestSounds.PowerUpOpening);
        }
    }

    private void ChestOpen(Sequence step)
    {
        rig.ChargeParticles.Rate = 0;
        step.Insert(0, Squash(0.2f).Ease(Eases.InCubic).OnStart(() => audioPlayerModel.PlaySfx(chestSounds.OpeningAftermath)))
            .Insert(0.1, rig.Camera!.ShakePosition(0.1f, 0.2f, vibrato: 30))
            .Join(TweenCamera(0, 1).Ease(Eases.OutCirc))
            .Join(chest!.Open().OnStart(() => rig.FountainParticles.Burst(70)))
            .Join(TweenBackground(Color.White, 0.05f))
            .Insert(0.15, TweenBackground(backgroundColor, 0.75f));
    }

    /// <summary>Squashes the chest and lets it recover, in `seconds` each.</summary>
    private Tween Squash(float seconds) => Chest.TweenScale(squashed, seconds).Loops(2, LoopKind.ThereAndBack);

    private Tween TweenCamera(float height, float seconds)
        => Show.Tweens.Value(owner, () => rig.CameraHeight, value => rig.CameraHeight = value, height, seconds);
}
