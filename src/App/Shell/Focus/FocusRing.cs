using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The white ring around the focused button, and the golden one that fills around a button while it is held.</summary>
public sealed class FocusRing : Graphic
{
    private const float Thickness = 6, GlideSeconds = 0.08f, PlainRadius = 22;

    /// <summary>From the corner of a badge's rectangle to where the ring meets its round edge.</summary>
    private const float BadgeInset = 3;

    /// <summary>A hold shows only after this share of its time, so that a click draws nothing.</summary>
    private const float HoldUnseen = 0.25f;

    private KelButton? target, held;
    private CounterView? badge;
    private Area shown, start;
    private float glided;

    /// <summary>Null hides the ring.</summary>
    public void Follow(KelButton? button, KelButton? heldButton)
    {
        held = heldButton is { HoldShare: > HoldUnseen } ? heldButton : null;
        if (button != target)
        {
            glided = target is null ? 1 : 0;
            start = shown;
            target = button;
            badge = button?.Object.GetFirstBelow<CounterView>();
        }
        glided = MathF.Min(1, glided + Show.Clock.UnscaledDelta / GlideSeconds);
    }

    /// <summary>Ring and key signs fade in with the window of their button, or they would stand alone before it.</summary>
    public static float OpacityOf(KelButton button)
    {
        var opacity = 1f;
        for (var above = button.Object; above is not null; above = above.Parent)
            opacity *= above.Get<CanvasGroup>() is { Enabled: true } group ? group.Alpha : 1;
        return opacity;
    }

    /// <summary>The control's place is read here, after the layout, so that the ring never lags behind it.</summary>
    protected override void Draw(Brush brush, Area area)
    {
        if (target is { IsDestroyed: false })
        {
            var opacity = OpacityOf(target);
            var goal = Around(target);
            var share = Eases.OutQuad(glided);
            shown = new Area(Vector2.Lerp(start.Min, goal.Min, share), Vector2.Lerp(start.Max, goal.Max, share));
            DrawFrame(brush, shown.Grow(2.5f), RadiusOf(target) + 2.5f, Thickness + 5, Palette.Ink.WithAlpha(opacity));
            DrawFrame(brush, shown, RadiusOf(target), Thickness, Color.White.WithAlpha(opacity));
        }
        if (held is not { IsDestroyed: false })
            return;
        var ring = Around(held).Grow(2);
        brush.Reveal(Fill.Clock, (held.HoldShare - HoldUnseen) / (1 - HoldUnseen), ring);
        brush.Frame(ring, RadiusOf(held) + 2, Thickness + 4, Palette.Golden);
    }

    /// <summary>The ring passes behind the button's badge: only what lies to the left of the badge and below it is drawn.</summary>
    private void DrawFrame(Brush brush, Area ring, float radius, float width, Color color)
    {
        if (badge is not { IsDestroyed: false, Object.Active: true })
        {
            brush.Frame(ring, radius, width, color);
            return;
        }
        var corner = (Rect.ToLocal(badge.CounterField.Rect.ScreenArea.Min) ?? ring.Max) + new Vector2(BadgeInset);
        var share = (corner - ring.Min) / ring.Size;
        brush.Reveal(Fill.Right, share.X, ring);
        brush.Frame(ring, radius, width, color);
        brush.Reveal(Fill.Up, share.Y, ring);
        brush.Frame(ring, radius, width, color);
        brush.Reveal(Fill.Whole, 1, ring);
    }

    private static float RadiusOf(KelButton button)
        => (button.Object.Get<Plate>()?.Radius ?? button.Object.Get<Panel>()?.Look.Radius ?? PlainRadius) + button.RingGap + Thickness;

    private Area Around(KelButton button)
    {
        var onScreen = button.Rect.ScreenArea;
        return new Area(Rect.ToLocal(onScreen.Min) ?? default, Rect.ToLocal(onScreen.Max) ?? default).Grow(button.RingGap + Thickness);
    }
}
