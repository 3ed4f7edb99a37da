using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>
/// One stone of the progress bar, with the stepping stones towards the next. It is plain ahead of the hero, large and golden
/// while the hero is there, and checked off once left.
/// </summary>
internal sealed class LevelProgressCheckpointView
{
    /// <summary>In canvas units.</summary>
    private const float Size = 56, SignedSize = 66, DotSize = 12, DotPitch = 25, ActiveScale = 1.25f;

    private static readonly Hue Ahead = new(Color.Hex(0x8C88AE), Color.Hex(0x5F5A82));

    private readonly SceneObject container, activeLook, inactiveLook, litDots;
    private bool isActive, wasActivated;

    /// <summary>A null mode shows the number; a step of 0 marks the last stone.</summary>
    public LevelProgressCheckpointView(Rect place, int position, GameModeViewData? mode, float step)
    {
        AddDots(place, step, Ahead.Light);
        litDots = AddDots(place, step, Palette.Green.Light);
        var size = mode is null ? Size : SignedSize;
        var stone = place.AddPanel("Stone", StoneLook(mode is null ? Ahead : Dimmed(mode.ButtonColor))).Rect;
        stone.PinCenter(At.Center, 0, 0, size, size);
        container = stone.Object;
        container.Add<FixedPart>();
        activeLook = stone.AddPanel("Active", StoneLook(Palette.Gold) with { InnerEdge = 4 }).Object;
        if (mode is null)
            stone.AddLabel("Number", $"{position + 1}", 34, TextLook.Thick);
        else
            stone.AddPicture("Sign", mode.Icon).Rect.Fill(8, 8, 8, 8);
        var done = stone.AddPanel("Inactive", StoneLook(Palette.Green)).Rect;
        done.AddPicture("Check", Icons.Check).Rect.PinCenter(At.Center, 0, 0, 38, 38);
        inactiveLook = done.Object;
        activeLook.Active = inactiveLook.Active = litDots.Active = false;
    }

    /// <summary>A stone that the hero comes back to shows neither look, only its size.</summary>
    public void SetActive(bool active)
    {
        if (active == isActive)
            return;
        activeLook.Active = active && !wasActivated;
        inactiveLook.Active = litDots.Active = !active;
        container.KillTweens(complete: true);
        container.LocalScale = new Vector3(active ? ActiveScale : 1);
        if (active)
            container.Punch();
        isActive = active;
        wasActivated = true;
    }

    /// <summary>Darkens the colour of a goal that lies ahead: a green one would look like a finished fight.</summary>
    private static Hue Dimmed(Hue hue) => new(hue.Full, hue.Deep);

    private static PanelLook StoneLook(Hue hue) => MatchTopBar.DiscLook(hue) with { Radius = 22, Outline = 4, InnerEdge = 2, Shadow = 5 };

    private static SceneObject AddDots(Rect place, float step, Color color)
    {
        var dots = place.AddRect("Dots");
        var count = (int)((step - SignedSize - DotSize) / DotPitch);
        for (var i = 0; i < count; i++)
        {
            var x = step / 2 + (i - (count - 1) / 2f) * DotPitch;
            dots.AddPanel("Dot", new PanelLook(color) { Radius = 999 }).Rect.PinCenter(At.Center, x, 0, DotSize, DotSize);
        }
        return dots.Object;
    }
}

/// <summary>The number of the endless run's stage.</summary>
internal sealed class InfiniteProgressCounterView
{
    private readonly Label number;
    private int shown;

    public InfiniteProgressCounterView(Rect slot)
    {
        var pill = slot.AddPanel("Pill", MatchTopBar.Pill).Rect.PinCenter(At.Center, 0, 0, 320, MatchTopBar.PillHeight);
        var disc = pill.AddPanel("Disc", MatchTopBar.DiscLook(Palette.Blue)).Rect.PinCenter(At.Left, 26, 0, 80, 80);
        disc.AddPicture("Sign", ModeSigns.Endless).Rect.Fill(9, 9, 9, 9);
        pill.AddLabel("Title", Words.Of("windows")["Stage"].name, 34, TextLook.Thick).Rect.Fill(80, 0, 90);
        number = pill.AddLabel("Number", "", 48, TextLook.Thick);
        number.Color = Palette.Golden;
        number.Rect.PinCenter(At.Right, -58, 0, 80, MatchTopBar.PillHeight);
    }

    public void SetStageNumber(int stage)
    {
        if (stage == shown)
            return;
        number.Text = $"{shown = stage}";
        number.Object.Punch(0.6f, 0.4f);
    }
}
