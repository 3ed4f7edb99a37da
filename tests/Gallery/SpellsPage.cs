/*
 * Shows six spells side by side, each cast over and over at its own spot without input. Build sets
 * up camera, light and ground, then gives a named spot to one method for each spell. These methods
 * make their models, effects and marks once and hand Repeat an action that plays them again. What
 * flies goes through Fly, whose callback starts the effect on arrival.
 */
using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>The six spells, cast every three seconds. A skeleton warns in each area, to show that its mark can still be read.</summary>
internal static class SpellsPage
{
    /// <summary>
    /// Fly needs half a second, so with this period a body has landed well before it is sent off
    /// again.
    /// </summary>
    private const float Period = 3, Radius = 2.5f;

    public static void Build()
    {
        Studio.MatchCamera(new Vector3(0, 0.5f, -0.3f), 52);
        Studio.Light();
        Studio.Ground(string.Join('\n', Enumerable.Repeat("....,,..,,....", 10)));
        ArrowRain(Spot("Arrow Rain", -8, 3.4f));
        FrostRing(Spot("Frost Ring", 0, 3.4f));
        Leap(Spot("Boulder Leap", 8, 3.4f));
        StoneFriend(Spot("Stone Friend", -8, -4));
        EmberBall(Spot("Ember Ball", 0, -4));
        WinterSeed(Spot("Winter Seed", 8, -4));
    }

    private static SceneObject Spot(string name, float x, float z)
    {
        // The sign lies 3.3 units from the middle, towards the camera and outside the widest mark,
        // whose radius is 2.8.
        Studio.Sign(name, x, z - 3.3f, 0.4f);
        return new SceneObject(name) { Position = new Vector3(x, 0, z) };
    }

    private static void ArrowRain(SceneObject spot)
    {
        var shower = spot.Add<ArrowShower>();
        Mark(spot, MarkLooks.Spell, Radius);
        // This spell does not use Period: its one shower is played anew every half second.
        Repeat(spot, 0.5f, () => shower.Play(Radius, RainOfArrowsEffectView.ArrowsFallDuration));
    }

    private static void FrostRing(SceneObject spot)
    {
        var field = spot.Add<FrostField>();
        Mark(spot, MarkLooks.Frost, 2.8f);
        Repeat(spot, Period, () => field.Play(2.8f, creep: 0.4f, duration: 2));
    }

    private static void Leap(SceneObject spot)
    {
        var landing = GroundBurst.Landing(spot);
        var warrior = Warrior.Figure.Stand(spot);
        warrior.LocalRotation = Angles.Euler(0, 100, 0);
        Repeat(spot, Period, () =>
        {
            warrior.Get<Animator>()!.SetTrigger("Jump");
            Fly(warrior, new Vector3(-4, 0, 0.6f), Vector3.Zero, height: 2.5f, () => landing.Play(Radius));
        });
    }

    private static void StoneFriend(SceneObject spot)
    {
        var stones = GroundBurst.Stones(spot);
        var golem = Studio.Stand(Golem.Figure, spot.Position.X, spot.Position.Z);
        Repeat(spot, Period, () =>
        {
            golem.SetTrigger("Spawn");
            stones.Play(1.5f);
        });
    }

    private static void EmberBall(SceneObject spot)
    {
        var blast = CommonEffects.All[CommonVFXType.FireballExplosion].ToTemplate().Copy(spot).Get<VFX>()!;
        blast.Object.LocalPosition = Vector3.UnitY;
        var ball = Shot(spot, SpellModels.EmberBall, size: 0.4f);
        Repeat(spot, Period, () => Fly(ball, new Vector3(-5, 1, 0), Vector3.UnitY, height: 0, () => Burst(ball, blast.PlayWithRadius)));
    }

    private static void WinterSeed(SceneObject spot)
    {
        var ice = GroundBurst.Ice(spot);
        var seed = Shot(spot, SpellModels.WinterSeed, size: 1);
        Mark(spot, MarkLooks.Frost, Radius);
        Repeat(spot, Period, () => Fly(seed, new Vector3(-4, 1, 0), Vector3.Zero, height: 2.5f, () => Burst(seed, ice.Play)));
    }

    private static void Mark(SceneObject spot, Material look, float radius)
    {
        var marker = SpellLooks.Mark(spot, look);
        marker.SetRadius(radius);
        marker.Fill = 1;
        // About 1.34 units from the middle (1.2 across, 0.6 back), so the skeleton is inside the
        // mark at both radii in use, 2.5 and 2.8.
        var skeleton = Studio.Stand(Skeleton.Figure, spot.Position.X + 1.2f, spot.Position.Z + 0.6f, 230).Object;
        skeleton.Add(new GroundMark { Shape = MarkShape.Cone, Radius = 2, Material = MarkLooks.Danger, Fill = 0.6f });
    }

    private static SceneObject Shot(SceneObject spot, Model model, float size)
    {
        var shot = new SceneObject(model.Name, spot) { LocalScale = new Vector3(size), LocalRotation = Angles.Euler(0, 90, 0) };
        shot.Add(new MeshRenderer(model));
        return shot;
    }

    private static void Burst(SceneObject shot, Action<float> play)
    {
        // The shot is hidden, not destroyed, because the next Fly shows the same object again. The
        // cycle itself belongs to the spot.
        shot.Active = false;
        play(Radius);
    }

    /// <summary>Takes half a second, along an arc of this height.</summary>
    private static void Fly(SceneObject body, Vector3 from, Vector3 to, float height, Action arrived)
    {
        body.Active = true;
        // The arc term is zero at both ends and equals height at share 0.5. The winter seed falls
        // from y 1 to 0 with height 2.5, so halfway it is at 0.5 + 2.5 = 3.
        Show.Tweens.Value(body, () => 0f, share
            => body.LocalPosition = Vector3.Lerp(from, to, share) + Vector3.UnitY * 4 * height * share * (1 - share), 1, 0.5f)
            .Ease(Eases.Linear).OnDone(arrived);
    }

    internal static void Repeat(SceneObject owner, float seconds, Action action)
    {
        action();
        // The first action has already run at once; each later one comes from a new sequence's
        // callback, which schedules the one after it.
        Show.Tweens.Sequence(owner).Interval(seconds).Call(() => Repeat(owner, seconds, action));
    }
}
