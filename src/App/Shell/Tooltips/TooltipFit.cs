using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>
/// Where a tooltip stands, in canvas units: the arrow's tip from the canvas's lower left corner, the bubble's centre from that
/// tip, and the direction in which the arrow points.
/// </summary>
public readonly record struct TooltipFit(Vector2 Tip, Vector2 Bubble, Vector2 Pointing)
{
    public const float ArrowLength = 28;

    /// <summary>Kept free at the edges of the canvas.</summary>
    public const float BorderSize = 24;

    /// <summary>The arrow stays this far from the bubble's round corners, however far the bubble has to move.</summary>
    private const float Corner = 40;

    /// <summary>Above the target, or below it where there is no room.</summary>
    public static TooltipFit Above(Area target, Vector2 size, Vector2 canvas)
    {
        var reach = size.X / 2 + BorderSize + target.Width / 2;
        var shift = KeepArrowOn(Inwards(target.Center.X, reach, canvas.X), size.X);
        var distance = ArrowLength + size.Y / 2;
        var fitsAbove = target.Max.Y + MathF.Max(target.Height / 2 - ArrowLength + BorderSize, ArrowLength) + size.Y <= canvas.Y;
        return fitsAbove
            ? new(target.At(At.Top), new(shift, distance), -Vector2.UnitY)
            : new(target.At(At.Bottom), new(shift, -distance), Vector2.UnitY);
    }

    /// <summary>Left of the target, or right of it where there is no room.</summary>
    public static TooltipFit Beside(Area target, Vector2 size, Vector2 canvas)
    {
        var position = target.Min.X + ArrowLength;
        var leftBorder = position - size.X - BorderSize - target.Width / 2;
        Show.Log.Info($"currentTooltipPosition {position} tooltipSize.x {size.X} rectSize {target.Width}");
        Show.Log.Info($"leftBorder {leftBorder} screenLowerLeft.x0");
        var reach = size.Y / 2 + MathF.Max(target.Height / 2 - BorderSize, 0);
        var shift = KeepArrowOn(Inwards(target.Center.Y, reach, canvas.Y), size.Y);
        var distance = ArrowLength + size.X / 2;
        return leftBorder >= 0 && target.Min.X >= ArrowLength + size.X
            ? new(target.At(At.Left), new(-distance, shift), Vector2.UnitX)
            : new(target.At(At.Right), new(distance, shift), -Vector2.UnitX);
    }

    /// <summary>How far a span that reaches to both sides of its middle must move to lie between 0 and the length.</summary>
    private static float Inwards(float middle, float reach, float length)
        => middle - reach < 0 ? reach - middle : MathF.Min(0, length - middle - reach);

    private static float KeepArrowOn(float shift, float side)
    {
        var most = MathF.Max(0, side / 2 - Corner);
        return Math.Clamp(shift, -most, most);
    }
}
