using System.Numerics;

namespace Cairnfall.Stage.Tests.Clocks;

public class TweenTests : IDisposable
{
    private readonly Show show = new();
    private readonly SceneObject card = new("card");
    private readonly List<string> story = [];

    public void Dispose() => show.Dispose();

    /// <summary>The reveal of a reward: every skip ends one step and begins the next.</summary>
    [Fact]
    public void A_skipped_sequence_jumps_to_its_end_and_sounds_that_had_not_begun_stay_silent()
    {
        card.LocalPosition = new(0, -9, 0);
        var sequence = Show.Tweens.Sequence()
            .Append(card.TweenLocalY(0, 0.4f).OnStart(() => story.Add("whoosh")).OnDone(() => story.Add("face up")))
            .Join(card.TweenLocalTurn(Angles.Euler(0, 90, 0), 0.4f))
            .Append(card.PunchScale(new Vector3(-0.4f), 0.15f).OnStart(() => story.Add("thump")))
            .Insert(0.5f, card.TweenLocalX(3, 0.2f).OnStart(() => story.Add("slide")))
            .Interval(100_000_000)
            .Call(() => story.Add("next card"))
            .OnDone(() => story.Add("over"));
        Play(0.2);
        Assert.InRange(card.LocalPosition.Y, -8, -1);

        sequence.Kill(complete: true);

        Assert.Equal(["whoosh", "face up", "next card", "over"], story);
        Assert.Equal((new(3, 0, 0), Vector3.One), (card.LocalPosition, card.LocalScale));
        Assert.Equal(0, Angles.Between(card.LocalRotation, Angles.Euler(0, 90, 0)), 0.1f);
        Assert.False(sequence.IsRunning);
    }

    [Fact]
    public void Parts_begin_where_the_ones_before_them_ended()
    {
        Show.Tweens.Sequence()
            .Append(card.TweenLocalX(1, 0.1f))
            .Append(card.TweenLocalX(3, 0.1f))
            .Append(card.TweenLocalX(2, 0.1f).Loops(2, LoopKind.ThereAndBack));
        Play(0.2);
        Assert.Equal(3, card.LocalPosition.X, 0.001f);
        Play(0.1);
        Assert.Equal(2, card.LocalPosition.X, 0.001f);
        Play(0.2);
        Assert.Equal(3, card.LocalPosition.X);
    }

    [Theory]
    [InlineData(LoopKind.Restart, 1, 0.5f)]
    [InlineData(LoopKind.ThereAndBack, 0, 0.5f)]
    public void An_endless_loop_runs_in_rounds_and_ends_at_its_rest_pose(LoopKind kind, float rest, float middle)
    {
        var steps = Show.Tweens.Sequence()
            .Append(card.TweenLocalX(0.5f, 0.5f).Ease(Eases.Linear))
            .Append(card.TweenLocalX(1, 0.5f).Ease(Eases.Linear))
            .Call(() => story.Add("round"))
            .Loops(Tween.Endless, kind);
        Play(0.25);
        Assert.Equal(0.25f, card.LocalPosition.X, 0.001f);
        Play(1.25);
        Assert.Equal(middle, card.LocalPosition.X, 0.001f);
        Play(0.75);
        Assert.Equal(0.25f, card.LocalPosition.X, 0.001f);
        Assert.Equal(kind == LoopKind.Restart ? 2 : 1, story.Count);

        steps.Kill(complete: true);
        Assert.Equal(rest, card.LocalPosition.X);
    }

    [Fact]
    public void Shakes_and_punches_move_and_end_where_they_began()
    {
        card.LocalPosition = new(1, 2, 3);
        card.ShakePosition(0.4f, strength: 0.5f, vibrato: 20);
        card.PunchScale(new Vector3(0.2f), 0.25f, vibrato: 0);
        var (farthest, biggest) = (0f, 0f);
        for (var i = 0; i < 45; i++)
        {
            show.Frame(0.01);
            farthest = Math.Max(farthest, Vector3.Distance(card.LocalPosition, new(1, 2, 3)));
            biggest = Math.Max(biggest, card.LocalScale.X);
        }
        Assert.InRange(farthest, 0.2f, 0.8f);
        Assert.InRange(biggest, 1.15f, 1.2001f);
        Assert.Equal((new(1, 2, 3), Vector3.One), (card.LocalPosition, card.LocalScale));
    }

    [Fact]
    public void Killing_all_of_an_object_leaves_others_alone()
    {
        var other = new SceneObject("other");
        card.TweenMove(Vector3.One, 1);
        card.TweenScale(3, 1);
        other.TweenMove(Vector3.One, 1);
        Play(0.1);
        card.KillTweens(complete: true);
        Assert.Equal((Vector3.One, new(3)), (card.Position, card.LocalScale));
        Play(1);
        Assert.Equal(Vector3.One, other.Position);
    }

    [Fact]
    public void A_stored_tween_starts_again_from_its_pose()
    {
        var spring = card.Add(new StoredTween(thing => thing.TweenLocalY(thing.LocalPosition.Y + 1, 1).Ease(Eases.Linear)));
        spring.Restart();
        Play(0.5);
        spring.Restart();
        Assert.Equal(0, card.LocalPosition.Y);
        Play(0.5);
        spring.RebuildAndPlay();
        Play(1);
        Assert.Equal(1.5f, card.LocalPosition.Y, 0.001f);
    }

    [Fact]
    public void Every_ease_begins_at_its_start_and_ends_at_its_end()
    {
        foreach (var field in typeof(Eases).GetFields())
        {
            var ease = (Ease)field.GetValue(null)!;
            Assert.Equal((0, 1), (MathF.Round(ease(0), 3), MathF.Round(ease(1), 3)));
            for (var t = 0f; t < 1; t += 0.01f)
                Assert.True(Math.Abs(ease(t + 0.01f) - ease(t)) < 0.15f, $"{field.Name} jumps at {t}");
        }
        Assert.InRange(Eases.OutBackBy(3)(0.6f), 1.1f, 1.4f);
        Assert.Equal((0, 1), (Eases.Flash(20)(1), Eases.Flash(19)(1)));
        var leap = new Curve((0, 0), (0.5f, 1.3f), (1, 1));
        Assert.Equal((0, 1.3f, 1), (leap.At(-1), leap.At(0.5f), leap.At(2)));
    }

    [Fact]
    public void A_busy_stage_allocates_nothing_once_warm()
    {
        var crowd = new SceneObject("crowd");
        for (var i = 0; i < 300; i++)
        {
            var one = new SceneObject("one", crowd);
            one.Add<Walker>();
            one.TweenScale(2, 0.3f).Loops(Tween.Endless, LoopKind.ThereAndBack);
            Show.Tweens.Sequence().Append(one.TweenLocalTurn(Angles.Euler(0, 90, 0), 0.2f)).Interval(0.1f).Loops(Tween.Endless);
        }
        Show.Routines.StartGlobal(Watch());
        for (var i = 0; i < 100; i++)
            show.Frame(0.016);

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            show.Frame(0.016);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        static IEnumerable<Wait> Watch()
        {
            while (true)
                yield return Wait.NextFrame;
        }
    }

    private void Play(double seconds)
    {
        for (var i = 0; i < Math.Round(seconds / 0.05); i++)
            show.Frame(0.05);
    }

    private sealed class Walker : Behaviour
    {
        protected override void OnUpdate() => Object.Position += Object.Forward * Show.Clock.Delta + Object.World.Translation * 0.001f;
    }
}
