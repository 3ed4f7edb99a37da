using System.Numerics;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>One reward of a result window: a large sign that stands on a plate with the amount and the reward's name.</summary>
public static class RewardTile
{
    public static readonly Vector2 Size = new(330, 310);

    /// <summary>Places in the order of ComeIn: the tiles follow the title, one after the other.</summary>
    private const int FirstTurn = 9, TurnsApart = 6;

    private static readonly PanelLook plate = new(Color.Hex(0x4A3C86), Color.Hex(0x2A2150))
        { Radius = 36, Outline = 6, InnerEdge = 3, Shadow = 14 };

    /// <summary>Returns the label of the amount.</summary>
    public static Label Add(Rect row, string name, Icon sign, int turn)
    {
        var tile = row.AddRect(name).ComeIn(FirstTurn + turn * TurnsApart);
        tile.Object.Add(new SizeWish { Preferred = Size });
        tile.AddPanel("Plate", plate).Rect.Fill(top: 90);
        tile.AddGlow(Palette.Golden.WithAlpha(0.4f)).Rect.PinCenter(At.Top, 0, -90, 220, 220);
        tile.AddPicture("Icon", sign).Rect.PinCenter(At.Top, 0, -84, 176, 176);
        var caption = tile.AddLabel("Name", Words.Of("windows")[name].name, 28, TextLook.Plain);
        caption.Color = Palette.Muted;
        caption.Rect.FillBottom(56);
        var amount = tile.AddLabel("Amount", "", 76, TextLook.Thick);
        amount.Shade = Palette.Gold.Light;
        amount.Shrinks = true;
        amount.Rect.PinCenter(At.Bottom, 0, 92, Size.X - 44, 90);
        return amount;
    }
}
