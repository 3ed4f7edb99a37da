using System.Globalization;
using System.Text.RegularExpressions;
using Cairnfall.App.Meta;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

internal sealed record GalleryOptions
{
    public string Page { get; init; } = "heroes";
    public string? Picture { get; init; }

    /// A folder for the pictures of a page in motion, from its last step on: one picture in `Every` frames.
    public string? Burst { get; init; }

    /// A button of the menu that is pressed before a burst.
    public string? Press { get; init; }

    /// A folder for one picture of every page whose name begins with Only, a regular expression.
    public string? Album { get; init; }
    public string Only { get; init; } = "";

    /// When the picture is taken, after the page has opened.
    public float Seconds { get; init; } = 0.5f;
    public int Quality { get; init; } = 2;
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;
    public bool IsHidden { get; init; }

    /// Where the camera stands on the page of a place, in units from its near edge.
    public float? Along { get; init; }

    /// The world and the layout of a place; they choose the landing's look.
    public Surroundings World { get; init; }
    public int Layout { get; init; }

    /// Draws this many frames and prints their median time.
    public int Measure { get; init; }

    /// One of the Timings.
    public string? Time { get; init; }

    /// A folder for pictures of a whole match, one in `Every` frames.
    public string? Film { get; init; }
    public int Every { get; init; } = 150;

    /// A folder for pictures of the menu while the robot plays from a new save, also one in `Every` frames.
    public string? Tour { get; init; }

    /// A .wav file for what a sound card would get meanwhile.
    public string? Sound { get; init; }

    /// One of the Moments, which is photographed into the folder in place of a whole match.
    public string? Moment { get; init; }

    /// The first frame that is kept, and the last one if the match has no end before: after ten minutes it is stuck.
    public int From { get; init; }
    public int Until { get; init; } = 10 * 60 * 60;

    /// The game's own options for the match that is filmed; a later one replaces an earlier one.
    public IReadOnlyList<string> Match { get; init; } = ["--robot", "--match", "first-fight", "--seed", "1"];

    /// The hero of a second player whose turns arrive late, and the ticks that he has waited as the host.
    public HeroId? Partner { get; init; }
    public int HeadStart { get; init; }

    public bool IsByHand => Picture is null && Burst is null && Film is null && Tour is null && Time is null && Measure == 0;

    public WindowOptions Window => new()
    {
        Title = "Gallery",
        Width = Width,
        Height = Height,
        IsHidden = IsHidden || Film is not null && Time is null,
        WaitsForScreen = IsByHand,
    };

    public bool IsInAlbum(string page) => Regex.IsMatch(page, $"^(?:{Only})");

    public static GalleryOptions Read(string[] args)
    {
        var options = new GalleryOptions();
        if (args.Contains("--bot"))
            options = options with { Match = [.. options.Match, "--bot"] };
        args = Array.FindAll(args, word => word != "--bot");
        for (var i = 0; i + 1 < args.Length; i += 2)
        {
            var value = args[i + 1];
            options = args[i] switch
            {
                "--page" => options with { Page = value },
                "--picture" => options with { Picture = value },
                "--press" => options with { Press = value },
                "--burst" => options with { Burst = value },
                "--album" => options with { Album = value },
                "--only" => options with { Only = value },
                "--seconds" => options with { Seconds = float.Parse(value, CultureInfo.InvariantCulture) },
                "--along" => options with { Along = float.Parse(value, CultureInfo.InvariantCulture) },
                "--world" => options with { World = Enum.Parse<Surroundings>(value, ignoreCase: true) },
                "--layout" => options with { Layout = int.Parse(value, CultureInfo.InvariantCulture) },
                "--quality" => options with { Quality = int.Parse(value, CultureInfo.InvariantCulture) },
                "--size" => options with { Width = Number(value, 0), Height = Number(value, 1) },
                "--hidden" => options with { IsHidden = value == "yes" },
                "--film" => options with { Film = value },
                "--tour" => options with { Tour = value },
                "--sound" => options with { Sound = value },
                "--time" => options with { Time = value },
                "--moment" => options with { Moment = value },
                "--every" => options with { Every = int.Parse(value, CultureInfo.InvariantCulture) },
                "--from" => options with { From = int.Parse(value, CultureInfo.InvariantCulture) },
                "--until" => options with { Until = int.Parse(value, CultureInfo.InvariantCulture) },
                "--match" or "--hero" or "--level" or "--seed" or "--tier" or "--world-perk"
                    => options with { Match = [.. options.Match, args[i], value] },
                "--partner" => options with { Partner = Enum.Parse<HeroId>(value, ignoreCase: true) },
                "--head-start" => options with { HeadStart = int.Parse(value, CultureInfo.InvariantCulture) },
                "--measure" => options with { Measure = int.Parse(value, CultureInfo.InvariantCulture) },
                _ => throw new FormatException($"There is no option {args[i]}."),
            };
        }
        return options;
    }

    private static int Number(string size, int part) => int.Parse(size.Split('x')[part], CultureInfo.InvariantCulture);
}
