/*
 * Turns the words of the command line into a record of options. Read walks through the words and
 * hands each name with its value to With, which returns a changed copy; Given, Number and Known
 * check the value on the way. Whatever does not fit ends as a FormatException with a text for the
 * user. Options that belong to the match are not interpreted here but collected as words in Match,
 * which the film later reads as start options.
 */
using System.Globalization;
using Cairnfall.App.Meta;
using Cairnfall.Sim;

namespace Cairnfall.Gallery;

internal sealed partial record GalleryOptions
{
    /// <summary>
    /// This text and the cases in With are not linked, so a new option has to be entered in both.
    /// </summary>
    public const string Help = """
        dotnet run -c Release --project tests/Gallery -- [options]

        Shows every figure, effect, place and screen. The arrows left and right turn the pages, 1 to 3 choose the quality, space stops
        the time.

          --page NAME         begins with this page; an unknown name lists them all
          --size 1280x720     size of the window
          --quality 0..2      how much is drawn

        Pictures, each at a fixed step of time:

          --picture FILE.png  of the page, then ends
          --seconds 0.5       when it is taken, after the page has opened
          --burst FOLDER      of the page in motion, from its last step on
          --press Back        presses one more button of the menu before the burst
          --album FOLDER      one of every page, or of those whose names begin with --only menu
          --film FOLDER       of a whole match that the robot plays; with --moment meteor of one short event in a real match
          --tour FOLDER       of a new player's way through the menu, played by the robot
          --every 150         keeps one frame in so many of a burst, a film or a tour
          --from, --until     the first and the last frame that is kept
          --sound FILE.wav    what a film, a moment or a tour sounds like

        The match of a film:

          --match, --tier, --level, --hero, --seed, --bot and --world-perk mean what they mean for the game: ./play --help
          --partner Wizard    adds a second player whose turns arrive 5 ticks late
          --head-start 300    he is the host and has waited so many ticks; the film shows the late guest

        A page that shows a place of the map:

          --along 20          where the camera stands, in units from the near edge
          --world Clouds      the world, and with --layout 5 the layout, which choose the look of the landing

        Times, which the scripts in bench print:

          --measure 60        the median of so many frames of a page, or of a film after --from
          --time NAME         one of the longer measurements; an unknown name lists them all
          --hidden yes        without a window
        """;

    /// <summary>Throws a FormatException that says what is wrong.</summary>
    public static GalleryOptions Read(string[] words)
    {
        // Starts from the defaults and replaces the record word by word, so an option given twice
        // keeps its last value, while words for Match add up.
        var options = new GalleryOptions();
        // Help does not end the loop: the words after it are still read, and a wrong one still
        // throws.
        for (var i = 0; i < words.Length; i++)
        {
            // The options without a value must come first, since the last case catches any word.
            // That case moves i on to the value, so the loop does not take it for a name: for
            // "--page Fight" the next round starts after Fight. When nothing follows, the empty
            // string stands for the missing value and leads to the message "needs a value".
            options = words[i] switch
            {
                "--help" or "-h" => options with { WantsHelp = true },
                "--bot" => options with { Match = [.. options.Match, "--bot"] },
                var name => options.With(name, ++i < words.Length ? words[i] : ""),
            };
        }
        return options;
    }

    /// <summary>
    /// The first "--size" case matches only when the value splits into two parts at the x, as
    /// 1280x720 does; 1280 alone falls through to the second and is refused. "--hidden" is true for
    /// exactly "yes" and false for other words. The options of the match keep their name in front
    /// of the value, because they are read again as a command line of their own. An unknown name
    /// reaches the last case, whatever follows it.
    /// </summary>
    private GalleryOptions With(string name, string value) => name switch
    {
        "--page" => this with { Page = Given(name, value) },
        "--picture" => this with { Picture = Given(name, value) },
        "--press" => this with { Press = Given(name, value) },
        "--burst" => this with { Burst = Given(name, value) },
        "--album" => this with { Album = Given(name, value) },
        "--only" => this with { Only = Given(name, value) },
        "--seconds" => this with { Seconds = Number<float>(name, value) },
        "--along" => this with { Along = Number<float>(name, value) },
        "--world" => this with { World = Known<Surroundings>(name, value) },
        "--layout" => this with { Layout = Number<int>(name, value) },
        "--quality" => this with { Quality = Number<int>(name, value) },
        "--size" when value.Split('x') is [var width, var height]
            => this with { Width = Number<int>(name, width), Height = Number<int>(name, height) },
        "--size" => throw Wrong(name, value),
        "--hidden" => this with { IsHidden = Given(name, value) == "yes" },
        "--film" => this with { Film = Given(name, value) },
        "--tour" => this with { Tour = Given(name, value) },
        "--sound" => this with { Sound = Given(name, value) },
        "--time" => this with { Time = Given(name, value) },
        "--moment" => this with { Moment = Given(name, value) },
        "--every" => this with { Every = Number<int>(name, value) },
        "--from" => this with { From = Number<int>(name, value) },
        "--until" => this with { Until = Number<int>(name, value) },
        "--match" or "--hero" or "--level" or "--seed" or "--tier" or "--world-perk"
            => this with { Match = [.. Match, name, Given(name, value)] },
        "--partner" => this with { Partner = Known<HeroId>(name, value) },
        "--head-start" => this with { HeadStart = Number<int>(name, value) },
        "--measure" => this with { Measure = Number<int>(name, value) },
        _ => throw new FormatException($"There is no option {name}. See --help."),
    };

    /// <summary>
    /// A value that begins with two dashes is taken for the next option, so "--page --size"
    /// complains about --page and does not look for a page called "--size". A single dash is let
    /// through.
    /// </summary>
    private static string Given(string name, string value)
        => value.Length > 0 && !value.StartsWith("--") ? value : throw Wrong(name, value);

    /// <summary>
    /// The invariant culture makes 0.5 mean the same on a machine that writes decimals with a
    /// comma. An empty value does not parse either and so ends in Wrong.
    /// </summary>
    private static T Number<T>(string name, string value) where T : IParsable<T>
        => T.TryParse(value, CultureInfo.InvariantCulture, out var number) ? number : throw Wrong(name, value);

    /// <summary>
    /// Case does not matter, so "wizard" finds Wizard.
    /// </summary>
    private static T Known<T>(string name, string value) where T : struct, Enum
        => Enum.TryParse<T>(value, ignoreCase: true, out var known) ? known : throw Wrong(name, value);

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers can use it in a throw
    /// expression. The length tells a missing value from an unsuitable one.
    /// </summary>
    private static FormatException Wrong(string name, string value) => new(value.Length > 0
        ? $"{name} cannot be '{value}'. See --help."
        : $"{name} needs a value. See --help.");
}
