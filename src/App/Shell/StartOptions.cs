using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Command-line options. Apart from playing together they are aids for developers; none changes the rules of a match.</summary>
public sealed partial record StartOptions
{
    /// <summary>Starts a match at once: on the map of this name, or on a drawn map of the game mode of this name.</summary>
    public string? Match { get; init; }

    /// <summary>A trophy tier, counted from 1. MenuTier and ForcedTier say what it is for.</summary>
    public int? Tier { get; init; }

    /// <summary>The port on which a friend may join; 0 takes any free one. Null unless this program hosts.</summary>
    public int? HostPort { get; init; }

    /// <summary>The host whose match this program joins.</summary>
    public FriendAddress? Friend { get; init; }

    /// <summary>One match with a friend is played, and then the menu opens.</summary>
    public bool IsTogether => HostPort is not null || Friend is not null;

    /// <summary>An option that describes a match leads straight into matches, one after the other.</summary>
    public bool SkipsMenu => Match is not null || HasBot || WorldPerk is not null || IsTogether;

    /// <summary>The robot plays the tutorial and the menu too, not only matches.</summary>
    public bool PlaysWholeGame => IsRobot && !SkipsMenu;

    /// <summary>The tier of the prepared save on which the menu opens. From then on the save's trophies decide.</summary>
    public int? MenuTier => SkipsMenu ? null : Tier;

    /// <summary>The tier in force, whatever the trophies, when the menu is skipped.</summary>
    public int? ForcedTier => SkipsMenu ? Tier : null;

    /// <summary>After a match the next one begins at once.</summary>
    public bool RepeatsMatch => SkipsMenu && !IsTogether;

    /// <summary>Prepares a new save as if the tutorial were finished: with every option that picks a match, a tier or a hero.</summary>
    public bool SkipsTutorial { get => field || SkipsMenu || Tier is not null || HeroId is not null || Level is not null; init; }

    /// <summary>A companion joins the match.</summary>
    public bool HasBot { get; init; }
    public WorldPerkId? WorldPerk { get; init; }
    public HeroId? HeroId { get; init; }
    public int? Level { get; init; }
    public int? Seed { get; init; }

    /// <summary>In pixels. A width and height of 0 take most of the screen.</summary>
    public int Width { get; init; }

    /// <summary>In pixels. A width and height of 0 take most of the screen.</summary>
    public int Height { get; init; }

    public int? Quality { get; init; }
    public bool IsMuted { get; init; }

    /// <summary>Null for a throw-away save, which lives in memory.</summary>
    public string? DataFolder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Cairnfall");

    /// <summary>The player's own save is still in the first lessons, and a throw-away one stands in for it.</summary>
    public bool IsSaveSetAside { get; init; }

    public string? Picture { get; init; }

    /// <summary>When the picture is taken, in seconds after the start.</summary>
    public float At { get; init; } = 3;

    /// <summary>The game plays itself.</summary>
    public bool IsRobot { get; init; }
    public IReadOnlyList<string> Failures { get; init; } = [];
    public bool WantsHelp { get; init; }
    public bool PrintsLog { get; init; }

    /// <summary>Whether a developer option is set, so that errors should be shown.</summary>
    public bool IsDevelopment => Match is not null || IsRobot || Failures.Count > 0;

    /// <summary>For draws that the seed must repeat: the mode, the map, the companion and the items that are found.</summary>
    public Chance CreateChance() => Seed is null ? Show.Chance : new(Seed);

    public bool Fails(string what) => Failures.Contains(what);
}
