/*
 * Checks when characters may make a sound, that their sound tables are complete, and that heroes
 * keep out of the warnings' frequencies. The tests of locks use Singer, a small controller with
 * four keys, and move the clock on with Wait. The test of tables finds controllers by reflection
 * in every registered look. The test of frequencies passes each clip to ShareBetween, which
 * measures it with the Fourier transform below.
 */
using System.Numerics;
using System.Reflection;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

public sealed class SoundTests : IDisposable
{
    private static readonly SoundKey chirp = new(), song = new(), whistle = new(), step = new();

    private readonly Show show = new();

    public SoundTests() => new SceneObject("Match").Add<GameFlowSupervisor>();

    public void Dispose() => show.Dispose();

    [Fact]
    public void Nobody_says_the_same_twice_in_a_row()
    {
        var memory = new SfxMemory<Hero>();
        // Sixty draws from three leave ample room for each index to turn up, while no two
        // neighbours may be equal.
        var said = Enumerable.Range(0, 60).Select(_ => memory.NextIndex("Hunter", chirp, 3, Show.Chance)).ToList();
        Assert.DoesNotContain(said.Zip(said.Skip(1)), pair => pair.First == pair.Second);
        Assert.Equal([0, 1, 2], said.Distinct().Order());
    }

    [Fact]
    public void A_locked_sound_waits_for_its_time_and_not_longer()
    {
        // Singers of one name share the lock of a chirp, so the second bird is held back by the
        // first.
        var (one, other) = (Stand("Bird"), Stand("Bird"));
        Assert.True(one.Sings(chirp));
        Wait(0.5);
        Assert.False(other.Sings(chirp));
        // Now 1.2 seconds have passed since the first chirp, and the lock lasts 1. Had the refused
        // try at 0.5 renewed it, it would hold until 1.5 and the next check would fail.
        Wait(0.7);
        Assert.True(other.Sings(chirp));
        // The second bird has just locked the chirp again, but a lock counts for one name only.
        Assert.True(Stand("Owl").Sings(chirp));
    }

    [Fact]
    public void A_lock_of_ones_own_holds_for_all_such_sounds_and_for_nobody_else()
    {
        var (one, other) = (Stand("Bird"), Stand("Bird"));
        Assert.True(one.Sings(song));
        // The song blocks the whistle as well, since both have an individual lock. The step has no
        // lock and passes, and so does the other bird in spite of its equal name.
        Assert.False(one.Sings(whistle));
        Assert.True(one.Sings(step));
        Assert.True(other.Sings(whistle));
        Wait(1.2);
        Assert.True(one.Sings(whistle));
    }

    [Theory, InlineData(1, true), InlineData(0, false)]
    public void A_walker_takes_no_steps_in_a_pause(float timeScale, bool isHeard)
    {
        var walker = new SceneObject("Walker");
        Show.Clock.Scale = timeScale;
        new Footsteps().Walk(walker, Sounds.Steps, velocity: 5);
        // The pattern is also false if no source was ever made, so silence may come about either
        // way.
        Assert.Equal(isHeard, walker.GetFirstBelow<SoundSource>() is { IsPlaying: true });
    }

    [Fact]
    public void Every_key_of_a_controller_in_use_has_an_entry_in_some_look()
    {
        var controllers = EntityLooks.Paths.Select(path => EntityLooks.Find(AssetId.Of(path))!.Stand().Object)
            .SelectMany(root => root.GetBelow<Behaviour>()).Where(behaviour => TableOf(behaviour) is not null).ToList();
        // FlattenHierarchy adds the public static keys that a controller inherits from its base
        // classes.
        var keys = controllers.Select(controller => controller.GetType()).Distinct()
            .SelectMany(type => type.GetFields(BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy))
            .Select(field => field.GetValue(null)).OfType<SoundKey>().ToList();

        // Without a known key in the list, a search that found nothing would pass the next check.
        Assert.Contains(ShieldNpcSFXController.OnBlock, keys);
        // An entry in any one look is enough; a key need not be in the table of every controller
        // that knows it.
        Assert.Empty(keys.Except(controllers.SelectMany(controller => TableOf(controller)!).Select(entry => entry.EventName)));

        // The controllers derive from a generic class with differing arguments, so the table is
        // read by the property's name. Behaviours without such a property give null and are left
        // out.
        static EventSFXData[]? TableOf(Behaviour behaviour)
            => behaviour.GetType().GetProperty(nameof(Singer.SfxDatas))?.GetValue(behaviour) as EventSFXData[];
    }

    /// <summary>The band from 1 to 3 kHz is reserved for enemies' attack warnings.</summary>
    [Fact]
    public void Heroes_leave_the_band_of_warnings_free()
    {
        var heroes = new[] { HunterLook.Look, WarriorLook.Look, WizardLook.Look, ShamanLook.Look }
            .Select(look => look.Stand().Object.Get<HeroSFXController>()!);
        var beam = WizardLook.Beam.Stand().Object.Get<LaserSFXController>()!;
        // Every public field of SpellSounds is read without an instance and cast, so each has to
        // be static and hold an AudioClipData.
        var clips = heroes.SelectMany(hero => hero.SfxDatas.SelectMany(entry => entry.AudioClipDataList)
            .Concat([.. hero.NormalWeaponClips, .. hero.SpecialWeaponClips, .. hero.WalkClips]))
            .Concat([beam.MainSFXAudioClip, beam.MainSFXBeginningClip, .. beam.SfxDatas.SelectMany(entry => entry.AudioClipDataList)])
            .Concat(typeof(SpellSounds).GetFields().Select(field => (AudioClipData)field.GetValue(null)!))
            .Select(data => data.Clip!).Distinct();
        Assert.All(clips, clip => Assert.InRange(ShareBetween(clip.CopySamples(), 1000, 3000), 0, 0.1));
    }

    /// <summary>The share of the sound's spectrum between two frequencies.</summary>
    private static double ShareBetween(ReadOnlySpan<float> samples, int from, int to)
    {
        // The samples must have this rate, or the frequencies below are wrong.
        const double rate = 44100;
        // Transform halves its input down to single waves, so the length must be a power of two.
        // The places after the last sample stay zero.
        var waves = new Complex[(int)BitOperations.RoundUpToPowerOf2((uint)samples.Length)];
        for (var i = 0; i < samples.Length; i++)
            waves[i] = samples[i];
        var spectrum = new Complex[waves.Length];
        Transform(waves, 1, spectrum);
        // The spectrum of real samples is mirrored, so its upper half would only repeat the lower.
        var loudness = spectrum.Take(waves.Length / 2).Select(wave => wave.Magnitude * wave.Magnitude).ToArray();
        // Entry i stands for i * rate / length hertz. With 4096 waves the steps are about 10.8 Hz,
        // so the band from 1000 to 3000 covers entries 93 to 278.
        return loudness.Where((_, i) => i * rate / waves.Length is var pitch && pitch >= from && pitch < to).Sum() / loudness.Sum();
    }

    /// <summary>The fast Fourier transform of every `step`th wave.</summary>
    private static void Transform(ReadOnlySpan<Complex> waves, int step, Span<Complex> spectrum)
    {
        if (spectrum.Length == 1)
        {
            spectrum[0] = waves[0];
            return;
        }
        var half = spectrum.Length / 2;
        // The first half of the result takes the even waves and the second the odd ones. Of four
        // waves, these are 0 and 2, then 1 and 3.
        Transform(waves, 2 * step, spectrum[..half]);
        Transform(waves[step..], 2 * step, spectrum[half..]);
        for (var i = 0; i < half; i++)
        {
            // Both entries are computed from the old values before either is written, so the tuple
            // must not be split into two plain assignments.
            var turned = Complex.FromPolarCoordinates(1, -Math.Tau * i / spectrum.Length) * spectrum[i + half];
            (spectrum[i], spectrum[i + half]) = (spectrum[i] + turned, spectrum[i] - turned);
        }
    }

    private static Singer Stand(string name)
    {
        var singer = new Singer { InstanceName = name, SfxDatas = Singer.Repertoire() };
        new EntityLook(name, root => root.Add(singer)).Stand();
        // The singer is initialised only after it stands in the scene as part of its look.
        singer.Begin();
        return singer;
    }

    private void Wait(double seconds)
    {
        // The small threshold absorbs rounding, so that 0.5 seconds are ten frames and not eleven.
        for (var left = seconds; left > 0.001; left -= 0.05)
            show.Frame(0.05);
    }

    private sealed class Singer : SFXController<Hero>
    {
        public static EventSFXData[] Repertoire()
        {
            // The tone lasts 0.1 seconds and the locks 1, so a refusal comes from the lock and not
            // from a tone still sounding.
            var tone = new AudioClipData(new SoundClip(new SoundLayer { Seconds = 0.1f, Tone = 1 }));
            return
            [
                new(chirp, tone) { LockOptions = new(1) },
                new(song, tone) { LockOptions = new(1) { IndividualLock = true } },
                new(whistle, tone) { LockOptions = new(1) { IndividualLock = true } },
                new(step, tone),
            ];
        }

        public void Begin() => Initialize(default);

        public bool Sings(SoundKey name)
        {
            var mouth = Object.GetFirstBelow<SoundSource>()!;
            // Whatever still sounds is stopped first, so that IsPlaying answers for this call
            // alone.
            mouth.Stop();
            PlaySFX(name);
            return mouth.IsPlaying;
        }
    }
}
