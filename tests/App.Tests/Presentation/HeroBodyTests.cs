using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

/// <summary>How a hero's animation follows movement and aim.</summary>
public sealed class HeroBodyTests : IDisposable
{
    private readonly Show show = new();
    private readonly HeroAnimationController body;
    private readonly Animator animator;

    public HeroBodyTests()
    {
        var figure = Warrior.Figure.Stand();
        animator = figure.Get<Animator>()!;
        body = figure.Add(new HeroAnimationController { AnimatorCastTriggers = ["Cast", "CastBack"] });
    }

    public void Dispose() => show.Dispose();

    /// <summary>`aim`: degrees from the movement; `angle`: what the animator gets, in quarter turns from the aim to the movement.</summary>
    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(45, -0.5f, false)]
    [InlineData(-45, 0.5f, false)]
    [InlineData(120, -0.667f, true)]
    [InlineData(-120, 0.667f, true)]
    public void Legs_run_where_he_runs_and_eyes_look_where_he_aims(float aim, float angle, bool backwards)
    {
        var root = new SceneObject("Hero");
        root.Add<EntitySceneView>();
        var figure = Warrior.Figure.Stand(root);
        figure.Add(new HeroAnimationController()).SetAiming(Vector3.Transform(Vector3.UnitZ, Angles.Euler(0, aim, 0)));
        Wait(1);
        var seen = figure.Get<Animator>()!;
        Assert.Equal(angle, seen.GetFloat("Angle"), 0.01f);
        Assert.Equal(backwards, seen.GetBool("Backwards"));
        Assert.Equal(0, Angles.Between(Angles.Euler(0, aim, 0), figure.Rotation), 1f);
    }

    [Fact]
    public void Blows_come_from_one_side_and_then_from_the_other()
    {
        List<string> blows = [];
        for (var i = 0; i < 3; i++)
        {
            body.AnimateWeapon(Vector3.UnitX, special: false);
            Wait(0.1);
            blows.Add(animator.Playing(2));
            Wait(0.6);
        }
        Assert.Equal(["Cast", "CastBack", "Cast"], blows);
        Assert.False(body.IsCasting);
    }

    [Fact]
    public void Who_is_beaten_does_nothing_until_he_is_back()
    {
        body.Dead();
        body.SetMoving(true);
        body.SetAiming(Vector3.UnitX);
        Wait(1.5);
        Assert.Equal(("Death", 0), (animator.Playing(), animator.GetLayerWeight(1)));
        body.Revive();
        Wait(0.1);
        Assert.Equal("Respawn", animator.Playing());
    }

    /// <summary>Poses are lifted onto the ground; without that a crouch or a dance would push the feet into it.</summary>
    [Fact]
    public void Feet_never_sink_into_the_ground()
    {
        foreach (var hero in new[] { Hunter.Figure, Warrior.Figure, Wizard.Figure, Shaman.Figure })
        {
            var figure = hero.Stand();
            var skin = figure.Get<SkinnedRenderer>()!;
            SceneObject[] toes = [skin.Anchor("ToeL", "shinL", new(0, -.27f, .17f)), skin.Anchor("ToeR", "shinR", new(0, -.27f, .17f))];
            foreach (var motion in hero.Motions.Layers[0].Motions)
            {
                for (var time = 0f; time < MathF.Min(motion.Clip.Length, 3); time += 0.05f)
                {
                    figure.Get<Animator>()!.JumpTo(motion.Name, time);
                    show.Frame(0);
                    var lowest = toes.Min(toe => toe.LocalPosition.Y);
                    Assert.True(lowest > -0.05f, $"{hero.Name}, {motion.Name} at {time:F2} s: {lowest}");
                    Assert.True(motion.Name != "Idle" || lowest < 0.05f, $"{hero.Name} floats: {lowest}");
                }
            }
        }
    }

    /// <summary>The camera looks down from the south, and would see only the hair or hat of a hero who bends or turns his back.</summary>
    [Fact]
    public void A_hero_shows_the_camera_his_face_wherever_he_goes_and_whatever_he_does()
    {
        var camera = Vector3.Normalize(new(0, 0.79f, -0.62f));
        foreach (var hero in new[] { Hunter.Figure, Warrior.Figure, Wizard.Figure, Shaman.Figure })
        {
            for (var way = 0; way < 360; way += 45)
            {
                var root = new SceneObject("Hero") { Rotation = Angles.Euler(0, way, 0) };
                root.Add<EntitySceneView>();
                var figure = hero.Stand(root);
                figure.Add(new HeroAnimationController());
                var face = figure.Get<SkinnedRenderer>()!.Anchor("Face", "head");
                Wait(1);
                foreach (var motion in new[] { "Idle", "Run", "Dash", "Jump" })
                {
                    for (var time = 0f; time < 0.7f; time += 0.05f)
                    {
                        figure.Get<Animator>()!.JumpTo(motion, time);
                        show.Frame(0);
                        var away = Angles.Between(face.Forward, camera);
                        Assert.True(away < 90, $"{hero.Name}, {motion} at {time:F2} s, going {way}: {away:F0} degrees");
                    }
                }
                root.Destroy();
            }
        }
    }

    /// <summary>A shot turns the body at once, and it turns back soon after.</summary>
    [Fact]
    public void A_hero_who_turns_to_shoot_never_shows_the_back_of_her_head_nor_jerks_it_round()
    {
        for (var i = 0; i < 64; i++)
        {
            var (from, to) = (i / 8 * 45, i % 8 * 45);
            var root = new SceneObject("Hero") { Rotation = Angles.Euler(0, from, 0) };
            root.Add<EntitySceneView>();
            var figure = Hunter.Figure.Stand(root);
            var hunter = figure.Add(new HeroAnimationController());
            var face = figure.Get<SkinnedRenderer>()!.Anchor("Face", "head");
            Wait(1);
            hunter.AnimateWeapon(Vector3.Transform(Vector3.UnitZ, Angles.Euler(0, to, 0)), special: false);
            var looked = default(Vector3?);
            for (var frame = 0; frame < 30; frame++)
            {
                show.Frame(1 / 60f);
                var looks = face.Forward with { Y = 0 };
                var (away, turn) = (Angles.Between(looks, -Vector3.UnitZ), Angles.Between(looks, looked ?? looks));
                Assert.True(away < 95 && turn < 45, $"from {from} to {to}, frame {frame}: {away:F0} degrees, turned by {turn:F0}");
                looked = looks;
            }
            root.Destroy();
        }
    }

    [Fact]
    public void Who_is_beaten_lies_as_his_pose_says()
    {
        var head = animator.Object.Get<SkinnedRenderer>()!.Anchor("Head", "head");
        body.Dead();
        Wait(3);
        var (place, turn) = (head.LocalPosition, head.LocalRotation);
        animator.Object.Get<SkinnedRenderer>()!.Audience = null;
        Wait(0.1);
        Assert.Equal(0, Vector3.Distance(place, head.LocalPosition), 0.01f);
        Assert.Equal(0, Angles.Between(turn, head.LocalRotation), 1f);
    }

    /// <summary>The hat's brim, seen from above and behind, would cover all of the wizard.</summary>
    [Fact]
    public void The_wizards_hat_tips_when_he_turns_his_back_to_us()
    {
        var root = new SceneObject("Hero");
        root.Add<EntitySceneView>();
        var figure = Wizard.Figure.Stand(root);
        figure.Add(new HeroAnimationController());
        var brim = figure.Get<SkinnedRenderer>()!.Anchor("Brim", "top", new(0, -.17f, -.5f));
        root.Rotation = Angles.Euler(0, 180, 0);
        Wait(1);
        var seenFromTheFront = brim.LocalPosition.Y;
        root.Rotation = Quaternion.Identity;
        Wait(1);
        Assert.InRange(brim.LocalPosition.Y - seenFromTheFront, 0.2f, 0.6f);
    }

    private void Wait(double seconds)
    {
        for (var left = seconds; left > 0.001; left -= 0.05)
            show.Frame(0.05);
    }
}
