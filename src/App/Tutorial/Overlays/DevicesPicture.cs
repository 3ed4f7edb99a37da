using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Tutorial;

/// <summary>Draws a keyboard, a mouse and a gamepad in a row of 680 by 140 units, with the walking keys and the left stick lit.</summary>
internal sealed class DevicesPicture : Graphic
{
    /// <summary>The keyboard's upper rows: a letter is a lit key, a dot a plain one.</summary>
    private static readonly string[] Rows = [".W......", "ASD....."];

    private const float Key = 34, Step = 40;

    private static readonly Color Light = Color.Hex(0xEEF1FA), Dim = Color.Hex(0xB4BEDA), Plain = Color.Hex(0x8E99BE);
    private static readonly PanelLook
        Body = new(Light, Dim) { Radius = 16, Outline = 4 },
        Lit = new(Palette.Gold.Light, Palette.Gold.Full) { Radius = 8, Outline = 2.5f };

    private readonly Dictionary<char, TextBlock> letters = "WASD".ToDictionary(name => name, name =>
    {
        var block = new TextBlock();
        block.Set(name.ToString(), 23, 0, 0.5f, 0);
        return block;
    });

    protected override void Draw(Brush brush, Area area)
    {
        var breath = 0.5f + 0.5f * (float)Math.Sin(Show.Clock.Unscaled * 5);
        DrawKeyboard(brush, new Area(area.Min, area.Min + new Vector2(346, area.Height)), breath);
        DrawMouse(brush, area.Min + new Vector2(408, area.Height / 2));
        DrawGamepad(brush, area.Min + new Vector2(576, area.Height / 2 - 2), breath);
    }

    private static Area Around(Vector2 middle, float width, float height)
        => new(middle - new Vector2(width, height) / 2, middle + new Vector2(width, height) / 2);

    private static void Disc(Brush brush, Vector2 middle, float radius, Color color)
        => brush.Panel(Around(middle, 2 * radius, 2 * radius), radius, color);

    private void DrawKeyboard(Brush brush, Area board, float breath)
    {
        Body.Draw(brush, board, Color.White);
        var first = board.At(At.UpperLeft) + new Vector2(31, -29);
        for (var row = 0; row < Rows.Length; row++)
        {
            for (var column = 0; column < Rows[row].Length; column++)
            {
                var key = Around(first + new Vector2(column * Step + row * 4, -row * Step), Key, Key);
                if (letters.TryGetValue(Rows[row][column], out var letter))
                    DrawLetter(brush, key, letter, breath);
                else
                    brush.Panel(key, 8, Plain);
            }
        }
        var bottom = first - new Vector2(0, 2 * Step + 1);
        brush.Panel(Around(bottom + new Vector2(10, 0), 54, Key), 8, Plain);
        brush.Panel(Around(bottom + new Vector2(142, 0), 198, Key), 8, Plain);
        brush.Panel(Around(bottom + new Vector2(274, 0), 54, Key), 8, Plain);
    }

    private static void DrawLetter(Brush brush, Area key, TextBlock letter, float breath)
    {
        brush.Panel(key.Grow(2 + 3 * breath), 14, Palette.Golden.WithAlpha(0.6f), 4);
        Lit.Draw(brush, key, Color.White);
        brush.Text(letter, key.Center + new Vector2(0, letter.Size.Y / 2), TextLook.Plain, Palette.Ink, Palette.Ink, default);
    }

    private static void DrawMouse(Brush brush, Vector2 middle)
    {
        brush.Panel(Around(middle, 80, 120), 40, Palette.Ink);
        brush.Panel(Around(middle, 72, 112), 36, Light, Dim);
        brush.Panel(Around(middle + new Vector2(0, 8), 72, 3), 0, Palette.Ink);
        brush.Panel(Around(middle + new Vector2(0, 32), 3, 48), 0, Palette.Ink);
        brush.Panel(Around(middle + new Vector2(0, 31), 13, 24), 7, Palette.Ink);
    }

    private static void DrawGamepad(Brush brush, Vector2 middle, float breath)
    {
        brush.IconOutline(LessonIcons.Gamepad, middle, 106, Palette.Ink, 4);
        brush.Icon(LessonIcons.Gamepad, middle, 106, Color.White, Plain);
        var stick = middle + new Vector2(-52, 18);
        Disc(brush, stick, 25 + 3 * breath, Palette.Golden.WithAlpha(0.6f));
        Disc(brush, stick, 21, Palette.Ink);
        brush.Panel(Around(stick, 36, 36), 18, Palette.Gold.Light, Palette.Gold.Full);
        Disc(brush, middle + new Vector2(22, -4), 13, Plain);
        brush.Panel(Around(middle + new Vector2(-17, -4), 26, 9), 3, Plain);
        brush.Panel(Around(middle + new Vector2(-17, -4), 9, 26), 3, Plain);
        for (var button = 0; button < 4; button++)
        {
            var (sine, cosine) = MathF.SinCos(button * MathF.PI / 2);
            Disc(brush, middle + new Vector2(55, 20) + 16 * new Vector2(cosine, sine), 8, Plain);
        }
    }
}
