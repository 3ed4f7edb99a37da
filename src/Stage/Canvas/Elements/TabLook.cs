/*
 * Picks one of two shared looks by IsOpen at each draw and paints the tab's background with it;
 * Draw leaves out the caption and icon.
 */
namespace Cairnfall.Stage;

/// <summary>The appearance of a tab: the open one is bright and stands higher.</summary>
public sealed class TabLook : Graphic
{
    private static readonly PanelLook Open = new(Color.Hex(0x8FA0F8), Color.Hex(0x6475D0)) { Radius = 22, Outline = 5, InnerEdge = 3 };
    private static readonly PanelLook Closed = new(Color.Hex(0x4C5AA8), Color.Hex(0x3A468E)) { Radius = 22, Outline = 5 };

    public TabLook() => CatchesTouches = true;

    public bool IsOpen { get; set; }
    public Label Caption { get; internal set; } = null!;
    public Picture? Icon { get; internal set; }

    protected internal override void Draw(Brush brush, Area area)
    {
        // Only the upper edge drops, so open and closed tabs keep the same lower edge: a closed
        // tab spanning y 0 to 60 is drawn from 0 to 52.
        var lowered = IsOpen ? 0 : 8;
        (IsOpen ? Open : Closed).Draw(brush, area with { Max = new(area.Max.X, area.Max.Y - lowered) }, Color);
    }
}
