using Cairnfall.App.Match;

namespace Cairnfall.Bench;

/// <summary>A new player's days with the game, played by the robot in a data folder of its own. The seed determines all of them.</summary>
public sealed class Career(int seed) : IDisposable
{
    /// <summary>The share of matches that the player wins at most.</summary>
    private const double WinShare = 0.7;

    /// <summary>The month, and with it the season of the pass, ends on the tenth day.</summary>
    private static readonly DateTime firstEvening = new(2027, 3, 22, 18, 0, 0);

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("cairnfall-career");
    private int days;

    // Numbers of matches, without the tutorial's three.
    public int Played { get; private set; }
    public int Won { get; private set; }
    public int GivenUp { get; private set; }

    /// <summary>Matches that showed a mode, a place or an enemy for the first time.</summary>
    public int WithNews { get; private set; }

    public List<string> Errors { get; } = [];

    /// <summary>All that the player has met, oldest first: islands, places, enemies, modes, heroes, levels, rarities, the pass.</summary>
    public List<string> Met { get; } = [];

    /// <summary>Whether a win of the running match would be one too many.</summary>
    public bool OwesLoss => Won + 1 > Math.Round(WinShare * (Played + 1), MidpointRounding.AwayFromZero);

    /// <summary>Starts the game anew, plays this many matches with the chores around them, and quits.</summary>
    public Standing PlayDay(int matches)
    {
        var (known, withNews) = (Met.Count, WithNews);
        using var evening = new Evening(this, folder.FullName, firstEvening.AddDays(days), seed * 1000 + days);
        days++;
        return evening.Play(matches) with
        {
            Day = days,
            News = Met[known..],
            MatchesWithNews = WithNews - withNews,
            Won = Won,
            FoughtOut = Played - GivenUp,
        };
    }

    public void Count(GameOverData result, bool isGivenUp, bool hasNews)
    {
        Played++;
        WithNews += hasNews ? 1 : 0;
        Won += result.IsWin ? 1 : 0;
        GivenUp += isGivenUp ? 1 : 0;
    }

    public void Meet(string thing)
    {
        if (!Met.Contains(thing))
            Met.Add(thing);
    }

    /// <summary>Notes a fight's place by its module's name without the kind: "std-fallen-orchard" is the place of "tut-orchard".</summary>
    public void MeetPlace(string module)
    {
        var (kind, name) = (module.Split('-')[0], module[(module.IndexOf('-') + 1)..]);
        if (kind is not ("start" or "bridge") && !Met.Exists(name.EndsWith))
            Met.Add(name);
    }

    public void Dispose() => folder.Delete(recursive: true);
}
