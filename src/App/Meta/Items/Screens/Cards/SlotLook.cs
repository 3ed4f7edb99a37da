using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>A frame of stone around a dark hollow that holds one item card.</summary>
public sealed class SlotLook : Graphic
{
    public const float Width = 190, Height = 210;

    /// <summary>The hollow without its frame, for an empty place of a list.</summary>
    public static readonly PanelLook Hollow = new(Color.Hex(0x140C2C, 0.62f), Color.Hex(0x1E1A44, 0.5f)) { Radius = 22 };

    private static readonly PanelLook side = new(Color.Hex(0x5C5C78)) { Radius = 36, Outline = 5, Shadow = 14 };
    private static readonly PanelLook stone = new(Color.Hex(0xD2D4E0), Color.Hex(0x9496AC)) { Radius = 36, InnerEdge = 3 };
    private static readonly PanelLook inside = new(Color.Hex(0x1E1838), Color.Hex(0x383060)) { Radius = 22, Outline = 3 };
    private static readonly Color joint = Color.Hex(0x5C5C78, 0.8f);

    /// <summary>Where the stones of the frame meet, as shares of each side.</summary>
    private static readonly float[] joints = [0.34f, 0.7f];

    /// <summary>The pale sign of the empty slot.</summary>
    public Picture Sign { get; private set; } = null!;

    /// <summary>The parent of the card.</summary>
    public Rect Holder { get; private set; } = null!;

    /// <summary>Fills the rectangle, which should be Width by Height.</summary>
    public static SlotLook Create(Rect parent, Icon sign)
    {
        var look = parent.AddRect("Frame").Object.Add<SlotLook>();
        look.Sign = look.Rect.AddPicture("Sign", sign, new Hue(Color.Hex(0x8A84B4), Color.Hex(0x665F94)));
        look.Sign.Outline = 0;
        look.Sign.Rect.PinCenter(At.Center, 0, 2, 96, 96);
        look.Holder = look.Rect.AddRect("Holder").Fill(0, 2, 0, 0);
        return look;
    }

    protected override void Draw(Brush brush, Area area)
    {
        var face = area with { Min = area.Min + new Vector2(0, 8) };
        side.Draw(brush, area, Color);
        stone.Draw(brush, face, Color);
        foreach (var share in joints)
        {
            var (x, y) = (face.Min.X + share * face.Width, face.Max.Y - share * face.Height);
            brush.Panel(new Area(new(x - 1.5f, face.Min.Y), new(x + 1.5f, face.Max.Y)), 0, joint);
            brush.Panel(new Area(new(face.Min.X, y - 1.5f), new(face.Max.X, y + 1.5f)), 0, joint);
        }
        inside.Draw(brush, area.Grow(-21).Shift(0, 1), Color);
    }
}
