using System.Numerics;

namespace Cairnfall.Stage.Tests;

/// <summary>Each motion moves a bone in a direction of its own, so the bone's place shows which one plays, and how far it is.</summary>
public class AnimatorTests
{
    private static readonly BoneTree Bones = new("body - 0 0 0\narmL body -1 0 0\narmR body 1 0 0");

    private static readonly MotionTable Guard = new(Bones,
        new MotionLayer("body", null,
            new Motion("Death", Move("body@ 0 -1 0")) { Trigger = "Death", IsFinal = true, IsUrgent = true, Fade = 0 },
            new Motion("Respawn", Move("body@ 0 9 0")) { Trigger = "Respawn", Wakes = true, Busy = 0.8f, Fade = 0 },
            new Motion("Attack", Move("body@ 0 0 1")) { Trigger = "Attack", Busy = 0.8f, Fade = 0 },
            new Motion("Warning", Move("body@ 0 0 -1")) { Trigger = "Warning", Speed = "WarningSpeed", Stays = true, Fade = 0 },
            new Motion("Walk", Move("body@ 5 0 0")) { While = "Moving", Fade = 0 },
            new Motion("Idle", Move("body@ 0 0 0")) { Fade = 0 }),
        new MotionLayer("arms", ["armR"],
            new Motion("Wave", Move("armR@ 0 2 0"))));

    private readonly Show show = new();
    private readonly Animator guard;
    private readonly SceneObject body, hand;

    public AnimatorTests()
    {
        var figure = new SceneObject("Guard");
        var skin = figure.Add(new SkinnedRenderer(new Model("Guard", _ => { }, Bones)));
        body = skin.Anchor("Body", "body");
        hand = skin.Anchor("Hand", "armR");
        guard = figure.Add(new Animator(Guard));
        Pass(0.1f);
    }

    [Fact]
    public void A_trigger_waits_until_the_blow_before_it_is_over()
    {
        guard.SetTrigger("Attack");
        Pass(0.2f);
        guard.SetTrigger("Warning");
        Pass(0.5f);
        Assert.Equal("Attack", guard.Playing());
        Assert.True(guard.HasTrigger("Warning"));

        Pass(0.2f);
        Assert.Equal("Warning", guard.Playing());
        Assert.False(guard.HasTrigger("Warning"));
    }

    [Fact]
    public void A_warning_lasts_as_long_as_the_blow_takes_to_come_and_then_holds()
    {
        guard.SetFloat("WarningSpeed", 1 / 2f);
        guard.SetTrigger("Warning");
        Pass(1);
        Assert.InRange(body.LocalPosition.Z, -0.6f, -0.4f);

        Pass(3);
        Assert.Equal(-1, body.LocalPosition.Z, 3);
    }

    [Fact]
    public void The_dead_only_rise_when_called_by_the_right_name()
    {
        guard.SetTrigger("Attack");
        Pass(0.1f);
        guard.SetTrigger("Death");
        Pass(2);
        guard.SetTrigger("Warning");
        guard.SetBool("Moving", true);
        Pass(1);
        Assert.Equal("Death", guard.Playing());

        guard.SetTrigger("Respawn");
        Pass(0.1f);
        Assert.Equal("Respawn", guard.Playing());
    }

    [Fact]
    public void Switched_off_it_freezes_but_a_new_life_begins_at_rest()
    {
        guard.SetTrigger("Attack");
        Pass(0.5f);
        var frozen = body.LocalPosition;
        guard.Enabled = false;
        Pass(0.3f);
        Assert.Equal(frozen, body.LocalPosition);
        guard.Enabled = true;
        Assert.Equal("Attack", guard.Playing());

        guard.Object.Active = false;
        guard.Object.Active = true;
        Pass(0.1f);
        Assert.Equal("Idle", guard.Playing());
    }

    [Fact]
    public void A_layer_moves_only_its_own_bones_as_far_as_its_weight_goes()
    {
        guard.SetLayerWeight(1, 0.5f);
        Pass(2);
        Assert.Equal(new Vector3(1, 1, 0), hand.LocalPosition);
        Assert.Equal(Vector3.Zero, body.LocalPosition);
    }

    [Fact]
    public void A_pause_stops_it()
    {
        guard.SetTrigger("Attack");
        Pass(0.3f);
        Show.Clock.Scale = 0;
        Pass(0.1f);
        var paused = body.LocalPosition;
        Pass(1);
        Assert.Equal(paused, body.LocalPosition);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    [InlineData(7)]
    public void After_days_a_loop_still_keeps_its_pace(int days)
    {
        var nod = new Motion("Nod", new PoseClip(2, true, (0, new Pose(Bones)), (1, Pose.Read(Bones, "body@ 0 1 0")))) { Fade = 0 };
        var figure = new SceneObject("Nodding");
        var head = figure.Add(new SkinnedRenderer(new Model("Nodding", _ => { }, Bones))).Anchor("Head", "body");
        figure.Add(new Animator(new MotionTable(Bones, new MotionLayer("body", null, nod)))).JumpTo("Nod", days * 24 * 3600);
        for (var i = 0; i <= 60; i++)
            show.Frame(1 / 60.0);
        Assert.Equal(1, head.LocalPosition.Y, 2);
    }

    private static PoseClip Move(string end) => new(1, false, (0, new Pose(Bones)), (1, Pose.Read(Bones, end)));

    private void Pass(float seconds)
    {
        for (var time = 0f; time < seconds - 0.001f; time += 0.05f)
            show.Frame(0.05);
    }
}
