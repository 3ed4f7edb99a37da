using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

/// <summary>Every sound of the game, as loud as it is played.</summary>
public sealed class LoudnessTests
{
    /// <summary>Decibels by a part of the sound's name; the first row that fits counts. An ally's warning is only a breath.</summary>
    private static readonly (string Name, double Least, double Most)[] families =
    [
        ("allies/", -33, -14), ("Warning", -21, -14), ("MenuMusic", -18, -16), ("Music", -23, -18), ("teps", -40, -22),
        ("FocusMove", -40, -30), ("", -30, -12),
    ];

    [Fact]
    public void No_sound_is_silent_or_clicks_or_is_much_louder_than_its_family()
    {
        using var show = new Show();
        new SceneObject("Match").Add<GameFlowSupervisor>();
        var sounds = AllClips.Find();
        Assert.InRange(sounds.Count, 250, int.MaxValue);
        Assert.All(sounds, found =>
        {
            var clip = found.Sound.Clip!;
            var samples = AtFullRate(clip);
            var (_, least, most) = families.First(family => found.Name.Contains(family.Name));
            Assert.InRange(Loudness.Of(samples, found.Sound.Volume), least, most);
            Assert.InRange(samples.Max(Math.Abs) * found.Sound.Volume, 0, 0.95);
            Assert.InRange(samples.Average(), -0.01, 0.01);

            // A clip begins and ends in silence. A loop need not, but its seam is no steeper than the rest of it.
            var steepest = samples.Zip(samples.Skip(1), (one, next) => Math.Abs(next - one)).Max();
            if (clip.IsLoop)
                Assert.InRange(Math.Abs(samples[0] - samples[^1]), 0, steepest * 1.05);
            else
                Assert.InRange(Math.Abs(samples[0]) + Math.Abs(samples[^1]), 0, 0.005);
        });
    }

    [Fact]
    public void A_reward_of_every_currency_is_no_louder_than_a_fight()
    {
        using var visit = new Visit();
        visit.Wait(2);
        Visit.Get<AudioSettingsModel>().Mute();
        foreach (var sound in Visit.Get<AudioConfig>().CurrencySounds.Values.SelectMany(sounds => sounds.Deaths))
            Assert.NotEmpty(sound.Clip!.CopySamples());
        var mixer = Show.Sound.Record();
        foreach (var currency in (CurrencyType[])[CurrencyType.Coins, CurrencyType.Gems, CurrencyType.HeroTokens])
            Visit.Get<CurrencyCollectedSignal>().Dispatch(currency, 100, Vector2.Zero, 0);

        var heard = new float[2 * Loudness.Rate];
        for (var frame = 0; frame < 50; frame++)
        {
            Show.Current.Frame(0.04);
            var stereo = new float[2 * Loudness.Rate / 25];
            mixer.Fill(stereo);
            for (var i = 0; i < stereo.Length / 2; i++)
                heard[frame * stereo.Length / 2 + i] = stereo[2 * i];
        }
        Assert.InRange(Loudness.Of(heard), -26, -16);
    }

    /// <summary>The samples at the only rate that the meter can measure; music has half as many a second.</summary>
    private static float[] AtFullRate(SoundClip clip)
        => [.. clip.CopySamples().SelectMany(sample => Enumerable.Repeat(sample, Loudness.Rate / clip.Rate))];
}
