using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.MatchUi;

/// <summary>A text, bar or sign that a player sees in a match, with the HUD, number or fixed part that it belongs to.</summary>
internal sealed record Mark(object Owner, string Kind, Area Area, string Name)
{
    /// <summary>The least opacity at which a mark disturbs the reading of another.</summary>
    private const float Visible = 0.2f;

    /// <summary>The height of capital letters, as a share of the letter size.</summary>
    private const float Capitals = 0.72f;

    /// <summary>In pixels: the width of a mark's outline, which may touch another's, and half the width of a hero's body.</summary>
    private const float Touch = 2, HalfBody = 30;

    public bool LiesOn(Mark other) => Owner != other.Owner && !Area.Grow(-Touch).Overlap(other.Area.Grow(-Touch)).IsEmpty;

    /// <summary>All that is written above characters, and the own hero's body.</summary>
    public static List<Mark> AboveCharacters()
    {
        var marks = new List<Mark>();
        foreach (var hud in Show.Scenes.FindAll<HudView>())
        {
            Collect(hud.Object, hud, KindOf(hud), marks);
            if (hud.EntityRefProxy.ValueUnsafe.IsLocalHeroEntity && hud.Body is var (feet, head))
                marks.Add(new(hud, "own", new(feet - new Vector2(HalfBody, 0), head + new Vector2(HalfBody, 0)), "Body"));
        }
        foreach (var number in Show.Scenes.FindAll<HitpointsView>())
        {
            var text = number.Object.Get<TextInWorld>()!;
            if (text.Alpha < Visible || AreaOf(text) is not { IsEmpty: false } area)
                continue;
            marks.Add(new(number, "number", area, text.Text));
        }
        return marks;
    }

    /// <summary>The parts of the screen that stay where they are, with what is announced for a while.</summary>
    public static List<Mark> OfScreen()
    {
        var marks = new List<Mark>();
        var fight = Show.Scenes.Find<HudContainerView>()!.Object.Parent!;
        var banners = Show.Scenes.FindAll<Window>().Where(window => !window.BlockInput);
        SceneObject[] layers = [.. fight.Children.Where(child => child.Name is "TopBar" or "Joysticks"),
            Show.Scenes.Find<PerksPanelView>()!.Object, .. banners.Select(banner => banner.Object)];
        foreach (var layer in layers)
            Collect(layer, layer, layer.Name, marks);
        return marks;
    }

    /// <summary>The arrows that point at targets off camera.</summary>
    public static List<Mark> AtEdge()
    {
        var marks = new List<Mark>();
        foreach (var arrow in Show.Scenes.FindAll<NavigationArrowView>())
            Collect(arrow.Object, arrow, "arrow", marks);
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

    private static void Collect(SceneObject item, object owner, string kind, List<Mark> marks)
    {
        var alpha = 1f;
        for (var above = item.Parent; above is not null; above = above.Parent)
            alpha *= above.Get<CanvasGroup>()?.Alpha ?? 1;
        Collect(item, owner, kind, alpha, marks);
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
            case Panel or Picture when graphic.Object.Parent!.LocalRotation.IsIdentity:
                return graphic.Rect.ScreenArea;
            case Picture:
                // The tip of an arrow, about as large whichever way it points.
                var tip = graphic.Rect.ToScreen(graphic.Rect.Area.Center);
                return new Area(tip, tip).Grow(Vector2.Distance(tip, graphic.Rect.ToScreen(graphic.Rect.Area.Min)) / 2);
            default:
                return default;
        }
    }

    private static Area AreaOf(TextInWorld text)
    {
        var (camera, screen) = (GameplayAPI.MainCamera!, Show.Canvases.ScreenSize);
        var (place, next) = (See(default), See(Vector3.UnitX));
        var half = (next.X - place.X) * text.Object.LocalScale.X * new Vector2(text.Extent.X, text.Size * Capitals) / 2;
        return new(place - half, place + half);

        Vector2 See(Vector3 beside)
        {
            var seen = camera.ToViewport(text.Object.Position + Vector3.Transform(beside, camera.Object.Rotation));
            return new Vector2(seen.X, seen.Y) * screen;
        }
    }
}
