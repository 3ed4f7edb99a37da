namespace Cairnfall.Stage;

/// <summary>A graphic with the transform, clip, alpha, brightness and touchability that it inherits from its parents.</summary>
internal readonly record struct Placed(Graphic Graphic, Sheet Sheet, Area Clip, float Alpha, float Brightness, bool Touchable)
{
    /// <summary>How far outlines, shadows and glows reach beyond a rectangle, in canvas units.</summary>
    private const float Halo = 120;

    /// <summary>True if the graphic lies wholly outside its clip, so that drawing it would show nothing.</summary>
    public bool IsScrolledOut
    {
        get
        {
            if (Clip == Area.Everywhere)
                return false;
            var area = Graphic.Rect.Area;
            var middle = Sheet.At(area.Center);
            var reach = (area.Size.Length() / 2 + Halo) * MathF.Max(Sheet.Right.Length(), Sheet.Up.Length());
            return !Clip.Grow(reach).Contains(new(middle.X, middle.Y));
        }
    }
}

/// <summary>Collects the graphics of a canvas, from back to front.</summary>
internal static class CanvasWalk
{
    private const float Brighter = 1.13f;

    private readonly record struct State(Sheet Sheet, Area Clip, float Alpha, float Brightness, bool Touchable);

    public static void Collect(Canvas canvas, List<Placed> into)
    {
        var parent = canvas.Object.Parent;
        var sheet = parent?.Get<Rect>()?.Sheet ?? Sheet.Screen;
        var state = new State(sheet, Area.Everywhere, 1, 1, true);
        for (var above = parent; above is not null; above = above.Parent)
        {
            if (above.Get<Canvas>() is { IsOn: false })
                return;
            state = Group(above, state);
        }
        Visit(canvas.Object, canvas, state, into);
    }

    private static void Visit(SceneObject item, Canvas drawn, State state, List<Placed> into)
    {
        if (!item.Active || item.IsDestroyed)
            return;
        state = state with { Sheet = state.Sheet.Below(item.LocalPosition, item.LocalRotation, item.LocalScale) };
        state = Group(item, state);
        if (item.Get<Canvas>() is { } canvas && canvas != drawn && (!canvas.IsOn || canvas.OverridesSorting))
            return;
        if (state.Alpha <= 0 && !state.Touchable)
            return;
        for (var i = 0; i < item.Behaviours.Count; i++)
        {
            if (item.Behaviours[i] is Graphic { IsOn: true } graphic)
                into.Add(new(graphic, state.Sheet, state.Clip, state.Alpha, state.Brightness, state.Touchable && graphic.CatchesTouches));
        }
        if (item.Get<Clip>() is { IsOn: true } clip)
            state = state with { Clip = state.Clip.Overlap(clip.Object.Get<Rect>()!.ScreenArea.Grow(clip.Margin)) };
        for (var i = 0; i < item.Children.Count; i++)
            Visit(item.Children[i], drawn, state, into);
    }

    private static State Group(SceneObject item, State state)
    {
        if (item.Get<CanvasGroup>() is { IsOn: true } group)
            state = state with { Alpha = state.Alpha * group.Alpha, Touchable = state.Touchable && group.CatchesTouches };
        if (item.Get<Canvas>() is { CatchesTouches: false })
            state = state with { Touchable = false };
        if (item == Show.Canvases.Brightened)
            state = state with { Brightness = Brighter };
        return state;
    }
}
