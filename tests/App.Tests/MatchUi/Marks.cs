using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Presentation;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.MatchUi;

/// A text, bar or sign that a player sees in a match, with the HUD, number or fixed part that it belongs to.
internal sealed record Mark(object Owner, string Kind, Area Area, string Name)
{
    /// Whatever is paler than this cannot disturb the reading.
    private const float Visible = 0.2f;

    // Of the letter size: capital letters, and from line to line in the world.
    private const float Capitals = 0.72f;

    [ThreadStatic] private static TextBlock? block;

    /// In pixels: outlines may touch.
    private const float Touch = 2;

    public bool LiesOn(Mark other) => Owner != other.Owner && !Area.Grow(-Touch).Overlap(other.Area.Grow(-Touch)).IsEmpty;

    /// All that is written above characters.
    public static List<Mark> AboveCharacters()
    {
        var marks = new List<Mark>();
        foreach (var hud in Show.Scenes.FindAll<HudView>())
            Collect(hud.Object, hud, KindOf(hud), 1, marks);
        foreach (var number in Show.Scenes.FindAll<HitpointsView>())
        {
            var text = number.Object.Get<TextInWorld>()!;
            if (text.Alpha < Visible || AreaOf(text) is not { IsEmpty: false } area)
                continue;
            marks.Add(new(number, "number", area, text.Text));
        }
        return marks;
    }

    /// The parts of the screen that stay where they are.
    public static List<Mark> OfScreen()
    {
        var marks = new List<Mark>();
        foreach (var name in new[] { "TopBar", "Joysticks", "Perks" })
        {
            var layer = Show.Scenes.FindAll<HudContainerView>()[0].Object.Parent!.Children.First(child => child.Name == name);
            Collect(layer, layer, name, 1, marks);
        }
        return marks;
    }

    public static string KindOf(HudView hud)
    {
        var entity = hud.EntityRefProxy.ValueUnsafe;
        if (entity.IsLocalHeroEntity)
            return "own";
        return hud switch
        {
            NpcHudView => KelSimulation.Frame!.TryGet<Npc>(entity, out var npc) && npc.Value.isChampion ? "champion" : "enemy",
            AllyNpcHudView => "helper",
            _ => "companion",
        };
    }

    private static void Collect(SceneObject item, object owner, string kind, float alpha, List<Mark> marks)
    {
        if (!item.Active || item.IsDestroyed)
            return;
        if (item.Get<CanvasGroup>() is { Enabled: true } group)
            alpha *= group.Alpha;
        if (alpha < Visible)
            return;
        foreach (var graphic in item.Behaviours.OfType<Graphic>())
        {
            if (graphic.Enabled && graphic.Alpha * alpha >= Visible && AreaOf(graphic) is { Width: > 4, Height: > 2 } area)
                marks.Add(new(owner, kind, area, $"{graphic.Object.Parent?.Name}.{graphic.Object.Name}"));
        }
        foreach (var child in item.Children)
            Collect(child, owner, kind, alpha, marks);
    }

    private static Area AreaOf(Graphic graphic)
    {
        switch (graphic)
        {
            case Label { Text: "" } or Panel { Fill: not Fill.Whole, FillAmount: <= 0 } or Picture { Icon: null, Texture: null }:
                return default;
            case Panel { Look.Top.A: < 0.5f }:
                return default;
            case Label label:
                var half = new Vector2(MathF.Min(label.Wish.X, label.Rect.Size.X), label.Size * Capitals) / 2;
                var middle = label.Rect.Area.Center;
                return new(label.Rect.ToScreen(middle - half), label.Rect.ToScreen(middle + half));
            case Panel or Picture:
                return graphic.Rect.ScreenArea;
            default:
                return default;
        }
    }

    private static Area AreaOf(TextInWorld text)
    {
        var camera = GameplayAPI.MainCamera!;
        var (seen, next) = (camera.ToViewport(text.Object.Position), camera.ToViewport(text.Object.Position + Vector3.Transform(Vector3.UnitX, camera.Object.Rotation)));
        var screen = Show.Canvases.ScreenSize;
        var unit = (next.X - seen.X) * screen.X * text.Object.LocalScale.X;
        block ??= new TextBlock();
        block.Set(text.Text, text.Size, align: 0.5f);
        var half = unit * new Vector2(block.Size.X, text.Size * Capitals) / 2;
        var place = new Vector2(seen.X, seen.Y) * screen;
        return new(place - half, place + half);
    }
}
