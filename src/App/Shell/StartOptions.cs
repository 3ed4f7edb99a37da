using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// The command-line options. Apart from playing together they are aids for developers; none changes the rules of a match.
public sealed partial record StartOptions
{
    /// Starts a match at once: on the map of this name, or on a drawn map of the game mode of this name.
    public string? Match { get; init; }

    /// A trophy tier, counted from 1. MenuTier and ForcedTier say what it is for.
    public int? Tier { get; init; }

    /// The port on which a friend may join; 0 takes any free one. Null unless this program hosts.
    public int? HostPort { get; init; }

    /// The host whose match this program joins.
    public FriendAddress? Friend { get; init; }

    /// One match with a friend is played, and then the menu opens.
    public bool IsTogether => HostPort is not null || Friend is not null;

    /// An option that describes a match leads straight into matches, one after the other.
    public bool SkipsMenu => Match is not null || HasBot || WorldPerk is not null || IsTogether;

    /// The robot plays the tutorial and the menu too, not only matches.
    public bool PlaysWholeGame => IsRobot && !SkipsMenu;

    /// The tier of the prepared save on which the menu opens. From then on the save's trophies decide.
    public int? MenuTier => SkipsMenu ? null : Tier;

    /// The tier in force, whatever the trophies, when the menu is skipped.
    public int? ForcedTier => SkipsMenu ? Tier : null;

    /// After a match the next one begins at once.
    public bool RepeatsMatch => SkipsMenu && !IsTogether;

    /// A new save is prepared as one that has finished the tutorial: with every option that picks a match, a tier or a hero.
    public bool SkipsTutorial { get => field || SkipsMenu || Tier is not null || HeroId is not null || Level is not null; init; }

    /// A companion joins the match.
    public bool HasBot { get; init; }
    public WorldPerkId? WorldPerk { get; init; }
    public HeroId? HeroId { get; init; }
    public int? Level { get; init; }
    public int? Seed { get; init; }

    /// 0 by 0 takes most of the screen.
    public int Width { get; init; }
    public int Height { get; init; }
    public int? Quality { get; init; }
    public bool IsMuted { get; init; }

    /// Null for a throw-away save, which lives in memory.
    public string? DataFolder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Cairnfall");

    /// The player's own save is still in the first lessons, and a throw-away one stands in for it.
    public bool IsSaveSetAside { get; init; }

    public string? Picture { get; init; }

    /// When the picture is taken, in seconds after the start.
    public float At { get; init; } = 3;

    /// The robot plays.
    public bool IsRobot { get; init; }
    public IReadOnlyList<string> Failures { get; init; } = [];
    public bool WantsHelp { get; init; }
    public bool PrintsLog { get; init; }

    /// Whether a developer option is set, so that errors should be shown.
    public bool IsDevelopment => Match is not null || IsRobot || Failures.Count > 0;

    /// For draws that the seed must repeat: the mode, the map, the companion and the items that are found.
    public Chance CreateChance() => Seed is null ? Show.Chance : new(Seed);

    public bool Fails(string what) => Failures.Contains(what);
}
