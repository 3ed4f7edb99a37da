using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>Turns keys, mouse and sticks into directions of length up to 1. Zero leaves the aim to the game.</summary>
internal sealed class Aim
{
    /// <summary>The mouse is projected onto a plane at this height: players point at an enemy's chest, not at its feet.</summary>
    private const float ChestHeight = 0.9f;

    /// <summary>An ordinary enemy's height in units, and its width on the screen as a share of its height there.</summary>
    private const float FigureHeight = 1.8f, FigureWidth = 0.8f;

    /// <summary>The shortest aim. It lies outside the joystick's dead zone, so a mouse on the hero still aims.</summary>
    private const float Nearest = 0.25f;

    /// <summary>Keys aim at an enemy up to this many units away.</summary>
    private const float FarthestSnap = 12;

    /// <summary>Keys aim at an enemy up to 30 degrees beside their direction.</summary>
    private static readonly float SnapCosine = MathF.Cos(MathF.PI / 6);

    private static readonly (Key Key, Vector2 Way)[] walkingKeys =
    [
        (Key.W, Vector2.UnitY), (Key.S, -Vector2.UnitY), (Key.D, Vector2.UnitX), (Key.A, -Vector2.UnitX),
        (Key.Up, Vector2.UnitY), (Key.Down, -Vector2.UnitY), (Key.Right, Vector2.UnitX), (Key.Left, -Vector2.UnitX),
    ];

    private CameraView? camera;

    /// <summary>The direction of the left stick and the walking keys.</summary>
    public static Vector2 Walk(Devices devices)
    {
        var way = devices.LeftStick;
        foreach (var (key, direction) in walkingKeys)
        {
            if (devices.IsDown(key))
                way += direction;
        }
        return way.LengthSquared() > 1 ? Vector2.Normalize(way) : way;
    }

    /// <summary>With the keyboard alone, holding Shift stops the hero and aims with the walking keys.</summary>
    public static bool StandsAndAims(Devices devices, Hands hands) => hands == Hands.Keys && devices.IsDown(Key.Shift);

    public Vector2 Of(SkillKey key, Devices devices)
    {
        if (key.Skill == SkillType.Dash)
            return Walk(devices);
        if (StandsAndAims(devices, key.Hands))
            return AlongKeys(key.Skill, Walk(devices));
        return key.Hands switch
        {
            Hands.KeysAndMouse => AtMouse(key.Skill, devices.MousePosition),
            Hands.Pad => devices.RightStick,
            _ => Vector2.Zero,
        };
    }

    public bool IsAtEnemy(Vector2 mouse)
        => FindCamera() is { } view && KelSimulation.Frame is { } frame && FindEnemyAt(mouse, view, frame) is not null;

    /// <summary>Keys know only eight directions, so the nearest enemy in about that direction is aimed at exactly.</summary>
    private static Vector2 AlongKeys(SkillType skill, Vector2 way)
    {
        if (way == Vector2.Zero || KelSimulation.Frame is not { } frame || FindHero(frame) is not { } from)
            return way;
        Vector2? nearest = null;
        var least = FarthestSnap;
        foreach (var (entity, _, place) in frame.FilterAlive<Npc, SimTransform>().Without<NonTargetableObject>())
        {
            if (frame.Has<AllyNPC>(entity))
                continue;
            var to = Flat(place.Value.Position.ToStage() - from);
            var distance = to.Length();
            if (distance >= least || Vector2.Dot(to, way) < SnapCosine * distance)
                continue;
            nearest = to;
            least = distance;
        }
        return nearest is { } enemy ? ShareOfRange(enemy, skill, frame) : way;
    }

    /// <summary>The direction from the local hero to the mouse.</summary>
    private Vector2 AtMouse(SkillType skill, Vector2 mouse)
    {
        if (FindCamera() is not { } view || KelSimulation.Frame is not { } frame || FindHero(frame) is not { } from)
            return Vector2.Zero;
        var height = from.Y + (skill == SkillType.Weapon ? ChestHeight : 0);
        var enemy = skill == SkillType.Weapon ? FindEnemyAt(mouse, view, frame) : null;
        return (enemy ?? view.OnGround(mouse / Show.Canvases.ScreenSize, height)) is { } to
            ? ShareOfRange(Flat(to - from), skill, frame)
            : Vector2.Zero;
    }

    private CameraView? FindCamera() => camera is { IsDestroyed: false } ? camera : camera = GameplayAPI.MainCamera;

    private static Vector3? FindHero(Frame frame)
        => GameplayAPI.LocalPlayerModel?.HeroEntityRef is { } hero && frame.TryGet<SimTransform>(hero, out var place)
            ? place.Value.Position.ToStage()
            : null;

    private static Vector2 Flat(Vector3 way) => new(way.X, way.Z);

    /// <summary>Scales a way on the ground so that the spell's range is 1, a joystick's radius. A weapon uses only the direction.</summary>
    private static Vector2 ShareOfRange(Vector2 way, SkillType skill, Frame frame)
    {
        var length = way.Length();
        if (length <= 0)
            return Vector2.Zero;
        var range = skill != SkillType.Weapon && GameplayAPI.LocalPlayerModel?.HeroComponent is { } hero
            && frame.TryGet<SpellScroll>(hero.spellScrollRef, out var scroll) ? scroll.Value.GetRange(frame).ToStage() : 0;
        return way / length * (range <= 0 ? 1 : Math.Clamp(length / range, Nearest, 1));
    }

    /// <summary>The place of the enemy whose figure is under the mouse: a click on its feet or its horns must not shoot past it.</summary>
    private static Vector3? FindEnemyAt(Vector2 mouse, CameraView camera, Frame frame)
    {
        foreach (var (entity, _, place) in frame.FilterAlive<Npc, SimTransform>().Without<NonTargetableObject>())
        {
            if (frame.Has<AllyNPC>(entity))
                continue;
            var at = place.Value.Position.ToStage();
            var feet = camera.ToScreen(at);
            var height = camera.ToScreen(at + FigureHeight * Vector3.UnitY).Y - feet.Y;
            var (beside, above) = (MathF.Abs(mouse.X - feet.X), mouse.Y - feet.Y);
            if (beside < FigureWidth * height / 2 && above > -0.2f * height && above < height)
                return at;
        }
        return null;
    }
}
