using System.Text.RegularExpressions;
using Cairnfall.App.Meta;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

internal sealed partial record GalleryOptions
{
    public bool WantsHelp { get; init; }
    public string Page { get; init; } = "heroes";
    public string? Picture { get; init; }

    /// <summary>A folder for the pictures of a page in motion, from its last step on: one picture in `Every` frames.</summary>
    public string? Burst { get; init; }

    /// <summary>A button of the menu that is pressed before a burst.</summary>
    public string? Press { get; init; }

    /// <summary>A folder for one picture of every page that `Only` names.</summary>
    public string? Album { get; init; }

    /// <summary>A regular expression for the beginnings of the pages' names.</summary>
    public string Only { get; init; } = "";

    /// <summary>When the picture is taken, after the page has opened.</summary>
    public float Seconds { get; init; } = 0.5f;
    public int Quality { get; init; } = 2;
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;
    public bool IsHidden { get; init; }

    /// <summary>Where the camera stands on the page of a place, in units from its near edge.</summary>
    public float? Along { get; init; }

    /// <summary>The world of a place. With `Layout`, it chooses the landing's look.</summary>
    public Surroundings World { get; init; }

    /// <summary>The layout of a place. With `World`, it chooses the landing's look.</summary>
    public int Layout { get; init; }

    /// <summary>Draws this many frames and prints their median time.</summary>
    public int Measure { get; init; }

    /// <summary>One of the Timings.</summary>
    public string? Time { get; init; }

    /// <summary>A folder for pictures of a whole match, one in `Every` frames.</summary>
    public string? Film { get; init; }
    public int Every { get; init; } = 150;

    /// <summary>A folder for pictures of the menu while the robot plays from a new save, also one in `Every` frames.</summary>
    public string? Tour { get; init; }

    /// <summary>A .wav file for what a sound card would get meanwhile.</summary>
    public string? Sound { get; init; }

    /// <summary>One of the Moments, which is photographed into the folder in place of a whole match.</summary>
    public string? Moment { get; init; }

    /// <summary>The first frame that is kept.</summary>
    public int From { get; init; }

    /// <summary>The last frame that is kept if the match has no end before: after ten minutes it is stuck.</summary>
    public int Until { get; init; } = 10 * 60 * 60;

    /// <summary>The game's own options for the match that is filmed; a later one replaces an earlier one.</summary>
    public IReadOnlyList<string> Match { get; init; } = ["--robot", "--match", "first-fight", "--seed", "1"];

    /// <summary>The hero of a second player, whose turns arrive late.</summary>
    public HeroId? Partner { get; init; }

    /// <summary>The ticks that the second player has waited as the host.</summary>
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
}
