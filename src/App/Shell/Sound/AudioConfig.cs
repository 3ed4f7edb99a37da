using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>All sounds that do not belong to a thing in a match.</summary>
public sealed partial class AudioConfig : AbstractConfig
{
    public AudioClipData ButtonClickClipData { get; init; } = new(null);
    public AudioClipData FocusMoveSound { get; init; } = new(null);
    public AudioClipData ItemPurchase { get; init; } = new(null);
    public AudioClipData CountdownSound { get; init; } = new(null);
    public AudioClipData GongSound { get; init; } = new(null);
    public AudioClipData GenericWindowShowSound { get; init; } = new(null);

    public AudioClipData[] MenuMusicClips { get; init; } = [new(null)];
    public AudioClipData[] GameplayMusicClips { get; init; } = [new(null)];
    public AudioClipData BossMusic { get; init; } = new(null);
    public AudioClipData[] WinSounds { get; init; } = [new(null)];
    public AudioClipData[] LooseSounds { get; init; } = [new(null)];

    /// <summary>By the name of the currency's particles: coins, gems …</summary>
    public Dictionary<string, CurrencySounds> CurrencySounds { get; init; } = [];

    // These pick a random clip each time.
    public AudioClipData MenuMusic => Show.Chance.Of(MenuMusicClips);
    public AudioClipData GameplayMusic => Show.Chance.Of(GameplayMusicClips);
    public AudioClipData WinSound => Show.Chance.Of(WinSounds);
    public AudioClipData LooseSound => Show.Chance.Of(LooseSounds);
}

/// <summary>A currency's particle sounds. Spawn plays when one starts; Deaths when one arrives, climbing during quick arrivals.</summary>
public sealed record CurrencySounds(AudioClipData Spawn, params AudioClipData[] Deaths);
