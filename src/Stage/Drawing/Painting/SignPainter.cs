using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Draws the sprites and texts in the world with the interface's brush.</summary>
internal sealed class SignPainter
{
    private readonly Brush brush = new();

    public void Draw(DrawList list, FrameView view)
    {
        if (list.Sprites.Count + list.Texts.Count == 0)
            return;
        var turn = view.Camera.Object.Rotation;
        var (right, up) = (Vector3.Transform(Vector3.UnitX, turn), Vector3.Transform(Vector3.UnitY, turn));
        foreach (var sprite in list.Sprites)
        {
            var world = sprite.Object.World;
            if (sprite.FacesCamera)
                Lay(sprite, right, up);
            else
                Lay(sprite, Direction(world.M11, world.M12, world.M13), Direction(world.M21, world.M22, world.M23));
            var (half, color) = (new Vector2(sprite.Width, sprite.Height) / 2, Tint(sprite, sprite.Color));
            if (sprite.Icon is { } icon)
                brush.Icon(icon, default, MathF.Min(half.X, half.Y), color, color);
            else
                brush.Panel(new Area(-half, half), sprite.CornerRadius, color);
        }
        foreach (var text in list.Texts)
        {
            Lay(text, right, up);
            var (block, top) = (text.Laid, Tint(text, text.Color));
            brush.Text(block, new Vector2(0, block.Size.Y / 2), text.Look, top,
                text.Shade is { } shade ? Tint(text, shade.WithAlpha(text.Alpha)) : top, text.Ink.WithAlpha(text.Ink.A * top.A));
        }
        brush.Show(view.ViewProjection);
    }

    private void Lay(Drawn drawn, Vector3 right, Vector3 up)
    {
        var world = drawn.Object.World;
        var scale = new Vector3(world.M11, world.M12, world.M13).Length();
        brush.Lay(new Sheet(world.Translation, right * scale, up * scale));
    }

    private static Vector3 Direction(float x, float y, float z) => Vector3.Normalize(new Vector3(x, y, z));

    private static Color Tint(Drawn drawn, Color color)
    {
        var tint = drawn.Input(MaterialInput.Color, Vector4.One);
        return new Color(color.R * tint.X, color.G * tint.Y, color.B * tint.Z, color.A * tint.W * drawn.Input(MaterialInput.Alpha, 1));
    }
}
