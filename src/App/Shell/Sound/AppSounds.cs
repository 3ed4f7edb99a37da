using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// The sounds of menus, windows and rewards.
internal static class AppSounds
{
    public static AudioConfig Create() => new()
    {
        ButtonClickClipData = new(new SoundClip(new SoundLayer
            { Seconds = 0.06f, Pitch = (950, 520), Tone = 1, Noise = 0.1f, Attack = 0.001f }), 0.5f),
        GenericWindowShowSound = new(new SoundClip(new SoundLayer
            { Seconds = 0.22f, Pitch = (300, 420), Tone = 0.1f, Noise = 1, Filter = (600, 2400), Attack = 0.05f, Fall = 2 }), 0.3f),
        FocusMoveSound = ScreenSounds.FocusMove,
        MapSound = ScreenSounds.Map,
        EquipmentTabSounds = ScreenSounds.Tabs,
        EquipmentSounds = GrowthSounds.Equipment,
        HeroItemUpgradeSound = GrowthSounds.Upgrade,
        HeroLevelUpSounds = GrowthSounds.LevelUps,
        HeroUnlockCommonSound = GrowthSounds.Unlock,
        HeroUnlockSounds = GrowthSounds.HeroThemes,
        ChestSounds = ChestClips.Create(),
        ItemPurchase = new(Rising(0.07f, 76, 81, 88), 0.65f),
        CountdownSound = new(new SoundClip([.. Enumerable.Range(0, 10).Select(second => Bell(72, second, 0.3f))]), 0.7f),
        EmojiSound = new(new SoundClip(
            new SoundLayer { Seconds = 0.09f, Pitch = (380, 900), Tone = 0.9f, Attack = 0.002f }, Bell(86, 0.07f, 0.22f)), 0.45f),
        IngameItemCollectSound = new(Rising(0.06f, 79, 83, 86, 91), 0.6f),
        ObjectiveCompletedSound = new(new SoundClip(Bell(74, 0, 0.2f), Bell(81, 0.09f, 0.7f), Tone(86, 0.09f, 0.9f)), 0.5f),
        GongSound = new(new SoundClip(Bell(45, 0, 2.6f), Bell(52, 0.01f, 1.8f), Bell(57, 0.02f, 1.2f))),
        PerkWindowSounds = PerkWindowClips.Create(),
        WinSounds = [new(MatchMusic.Victory(), 0.8f)],
        LooseSounds = [new(MatchMusic.Defeat(), 0.7f)],
        MenuMusicClips = [new(MenuMusic.EmberSong(), 0.5f), new(MenuMusic.SparksAtDusk(), 0.5f)],
        GameplayMusicClips =
        [
            new(MatchMusic.MarchOfTheCairns(), 0.45f), new(MatchMusic.WindmillReel(), 0.45f), new(MatchMusic.OverTheClouds(), 0.45f),
        ],
        BossMusic = new(MatchMusic.TheSleeperWakes(), 0.5f),
        CurrencySounds = new()
        {
            ["coins"] = Scale(83),
            ["gems"] = Scale(88),
            ["trophy"] = Scale(76),
            ["heroTokens"] = Scale(79),
            ["battlePassTokens"] = Scale(81),
        },
    };

    /// Notes are numbered in semitones; 69 is the concert pitch.
    private static SoundClip Rising(float between, params int[] notes)
        => new([.. notes.Select((note, i) => Tone(note, i * between, 1) with { Plucked = true })]);

    private static SoundLayer Bell(int note, float at, float seconds) => Tone(note, at, seconds) with { Wave = Wave.Triangle };

    private static SoundLayer Tone(int note, float at, float seconds)
        => new() { At = at, Seconds = seconds, Tone = 0.6f, Pitch = (SoundLayer.Note(note), SoundLayer.Note(note)) };

    /// A currency's sounds: one tone when a particle starts, two when it arrives, a step higher each time.
    private static CurrencySounds Scale(int note)
    {
        int[] steps = [0, 2, 4, 7, 9, 12];
        return new(new(new SoundClip(Bell(note - 12, 0, 0.12f)), 0.3f), [.. steps.Select(step => Arrival(note + step))]);
    }

    private static AudioClipData Arrival(int note) => new(new SoundClip(Bell(note, 0, 0.09f), Bell(note + 5, 0.07f, 0.35f)), 0.42f);
}
