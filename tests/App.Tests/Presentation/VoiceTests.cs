using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

public sealed class VoiceTests
{
    public static TheoryData<string> Enemies
        => [.. EnemyLooks.All.Where(enemy => enemy.Voice.Warning is not null).Select(enemy => enemy.Path)];

    [Theory, MemberData(nameof(Enemies))]
    public void A_warning_is_heard_where_nothing_else_is_and_ends_with_the_blow(string path)
    {
        var warning = EnemyLooks.All.Single(enemy => enemy.Path == path).Voice.Warning!.Clip!;
        var duration = SimulationAssets.Find<AIConfig>(path + "-mind")!.Get<Fixed>("AttackWarningDuration")!.Value.ToStage();
        AssertWarns(warning, duration);
    }

    [Fact]
    public void So_are_the_warnings_of_the_bosses()
    {
        foreach (var (attack, warning) in new[]
        {
            ("troll-club", TrollSounds.ClubWarning), ("troll-axes", TrollSounds.AxeWarning), ("troll-piles", TrollSounds.PileWarning),
            ("troll-charge", TrollSounds.ChargeWarning), ("frog-great-leap", FrogSounds.Voice.Warning!),
        })
        {
            var config = SimulationAssets.Find<BossAttackConfig>("bosses/" + attack)!;
            AssertWarns(warning.Clip!, config.GetAttackWarningDurationValue(1).ToStage());
        }
    }

    private static void AssertWarns(SoundClip warning, float duration)
    {
        Assert.InRange(warning.Seconds, duration - 0.1f, duration + 0.1f);
        var samples = warning.CopySamples();
        var (all, between) = (0.0, 0.0);
        for (var pitch = 50; pitch < 9000; pitch += 100)
        {
            var strength = StrengthOf(samples, pitch);
            all += strength;
            between += pitch is >= 1000 and <= 3000 ? strength : 0;
        }
        Assert.InRange(between / all, 0.8, 1);
    }

    /// <summary>The sound's strength at a frequency, in hertz.</summary>
    private static double StrengthOf(float[] samples, float pitch)
    {
        const int rate = 44100, every = 2;
        var (sine, cosine) = (0.0, 0.0);
        for (var i = 0; i < samples.Length; i += every)
        {
            var (s, c) = MathF.SinCos(MathF.Tau * (pitch * i / rate % 1));
            (sine, cosine) = (sine + s * samples[i], cosine + c * samples[i]);
        }
        return sine * sine + cosine * cosine;
    }
}
