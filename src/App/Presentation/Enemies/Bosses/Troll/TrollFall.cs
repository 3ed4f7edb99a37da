using System.Numerics;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>On the troll's figure: dust and tremor when he falls on his back, and the copy that sleeps on until the map moves.</summary>
public sealed class TrollFall : Behaviour
{
    private double fellAt;

    /// <summary>He reels round towards the camera first, so that he lies with his face the right way up.</summary>
    public void Begin()
    {
        Object.TweenTurn(Angles.Euler(0, 165, 0), TrollMotions.FallsAt * 0.7f).Ease(Eases.InOutSine);
        fellAt = Show.Clock.Now;
        Show.Tweens.After(TrollMotions.FallsAt, Land);
    }

    public void LeaveCopy()
    {
        if (Object.Get<Animator>()!.Playing() is not ("Death" or "Rest"))
            return;
        var copy = Troll.Figure.Stand();
        copy.Position = Object.Position;
        copy.Rotation = Object.Rotation;
        copy.Add(TrollLook.Snoring());
        copy.Add<Sleeper>();
        var animator = copy.Get<Animator>()!;
        animator.SetBool("Dead", true);
        animator.JumpTo("Death", (float)(Show.Clock.Now - fellAt));
    }

    private void Land()
    {
        if (IsDestroyed)
            return;
        var dust = new SceneObject("Dust", Object) { LocalPosition = new Vector3(0, .1f, -.2f) };
        DustRing.Add(dust, radius: 1.4f).Play();
        dust.Add(new ParticleSystem(Swarms.Ring(0xFFF1DC, 2.6f, .5f))).Play();
        dust.Add(new ParticleSystem(Swarms.Petals with { Burst = 30, EmitterRadius = .8f })).Play();
        Show.Tweens.After(Swarms.Petals.Lifetime.Most, dust.Destroy);
        if (CameraRig.Exist)
            CameraRig.Instance.Shake(CameraRig.Instance.Object.Position, 1);
    }

    /// <summary>Destroys the copy when the map moves: it belongs to no module, and would outlast its room.</summary>
    private sealed class Sleeper : Behaviour
    {
        protected override void OnWake() => SimRunner.Events.Subscribe<EventDynamicMapReloaded>(this, _ => Object.Destroy());
        protected override void OnDestroyed() => SimRunner.Events.Unsubscribe(this);
    }
}
