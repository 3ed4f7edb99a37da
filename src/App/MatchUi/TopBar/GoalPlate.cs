using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>A goal in the top slot, shaped like the boss bar: a sign on a disc, a title, and a bar below it. It starts hidden.</summary>
internal sealed record GoalPlate(Rect Frame, Rect Disc, Label Title, Slider Bar)
{
    /// <summary>In canvas units.</summary>
    public const float BarWidth = MatchTopBar.SlotWidth - BarLeft;

    private const float BarLeft = 98;

    public Rect Track => Bar.Object.Get<Rect>()!;

    public static GoalPlate Create(Rect slot, Icon sign, Hue hue, Hue fill)
    {
        var frame = slot.AddRect("Frame");
        var bar = frame.AddBar("Bar", fill);
        bar.Object.Get<Panel>()!.Look = new PanelLook(Palette.Track) { Radius = 999, Outline = 5, Shadow = 8 };
        bar.Object.Get<Rect>()!.Fill(BarLeft, 0, 0, 38);
        var title = frame.AddLabel("Title", "", 34, TextLook.Thick);
        title.Rect.Fill(BarLeft, 40, 0, -8);
        var disc = frame.AddPanel("Disc", MatchTopBar.DiscLook(hue)).Rect.PinCenter(At.Left, 38, -6, 92, 92);
        disc.Object.Add<FixedPart>();
        disc.AddPicture("Sign", sign).Rect.Fill(14, 15, 14, 13);
        frame.Object.Add<FixedPart>();
        frame.Object.Active = false;
        return new GoalPlate(frame, disc, title, bar);
    }
}
