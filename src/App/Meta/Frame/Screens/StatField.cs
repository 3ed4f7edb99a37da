using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>One value that has grown, for celebrations: sign and name, then the old value, an arrow and the new value in green.</summary>
public class StatField : Behaviour
{
    private static readonly PanelLook ground = new(Color.Hex(0x1C1430, 0.74f)) { Radius = 22, InnerEdge = 2 };

    private float textSize;

    protected Rect Plate { get; private set; } = null!;

    /// <summary>A column for rows, centred in the page's height, that grows with them.</summary>
    public static Rect AddList(Rect page, float x, float width)
    {
        var list = page.AddRect("Values").PinCenter(At.Center, x, 0, width, 700);
        list.Object.Add(new Row { Downwards = true, Stretches = true, Spacing = 10 });
        return list;
    }

    public static T Create<T>(Rect list, Icon sign, Hue hue, string name, bool isLarge = false) where T : StatField, new()
    {
        var height = isLarge ? 112 : 72;
        var place = list.AddRect("Row");
        place.Object.Add(new SizeWish { Preferred = new(0, height) });
        var plate = place.AddPanel("Plate", ground).Rect;
        plate.AddPicture("Sign", sign, hue).Rect.PinCenter(At.Left, 58, 0, height * 0.74f, height * 0.74f);
        var label = plate.AddLabel("Name", name, isLarge ? 44 : 27, isLarge ? TextLook.Outlined : TextLook.Plain);
        label.Alignment = At.Left;
        label.Wraps = true;
        label.Rect.Fill(114, 0, 390);
        return place.Object.Add(new T { Plate = plate, textSize = isLarge ? 48 : 34 });
    }

    public void SetValues(string oldValue, string newValue)
    {
        AddValue("Old", oldValue, At.Right, -316).Color = Palette.Pale;
        Plate.AddPicture("Arrow", Icons.Arrow, Palette.Health).Rect.PinCenter(At.Right, -208, 0, textSize * 1.15f, textSize * 1.15f);
        AddValue("New", newValue, At.Left, -100).Color = Palette.Good;
    }

    protected Label AddValue(string name, string text, Vector2 alignment, float x)
    {
        var label = Plate.AddLabel(name, text, textSize);
        label.Alignment = alignment;
        label.Shrinks = true;
        label.Rect.PinCenter(At.Right, x, 0, 144, 64);
        return label;
    }
}
