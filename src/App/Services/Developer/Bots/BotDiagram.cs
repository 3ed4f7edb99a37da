using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Services;

/// <summary>The base of round diagrams with the bot in their middle. They are turned like the camera, so up is up on the screen.</summary>
public abstract class BotDiagram : Graphic
{
    protected static readonly Color Green = Palette.Green.Full, Red = Palette.Wound.Full;

    private float cameraYaw;

    public void Refresh(Frame frame, EntityHandle bot)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, CameraView.Main?.Object.Rotation ?? Quaternion.Identity);
        cameraYaw = float.RadiansToDegrees(MathF.Atan2(forward.X, forward.Z));
        Read(frame, bot);
    }

    protected abstract void Read(Frame frame, EntityHandle bot);

    /// <summary>The angle is in degrees, counted like input angles; the length is a share of the diagram's radius.</summary>
    protected void Sector(Brush brush, Area area, float angle, float width, float length, Color color)
        => brush.Triangle(area.Center, Point(area, angle - width / 2, length), Point(area, angle + width / 2, length), color, color, color);

    protected Vector2 Point(Area area, float angle, float length)
    {
        var (sine, cosine) = MathF.SinCos(Angles.Radians(angle + cameraYaw));
        return area.Center + new Vector2(-sine, cosine) * length * area.Height / 2;
    }
}

/// <summary>The danger sensor's heat map, from green to red.</summary>
public class BotAngleHeatMapDiagram : BotDiagram
{
    protected AngleHeatMap Map { get; set; }

    protected override void Read(Frame frame, EntityHandle bot)
    {
        if (frame.TryGet<DangerSensorComponent>(bot, out var sensor))
            Map = sensor.Value.angleHeatMap;
    }

    protected sealed override void Draw(Brush brush, Area area)
    {
        var map = Map;
        var width = map.degreesPerOneCell.ToStage();
        for (var cell = 0; cell < AngleHeatMap.Resolution; cell++)
            Sector(brush, area, cell * width, width, 1, Color.Lerp(Green, Red, Fixed.Clamp01(map.heatMap[cell].value).ToStage()));
    }
}

/// <summary>Dangers and walls together, as dashes and escapes see them.</summary>
public sealed class BotOverallDiagram : BotAngleHeatMapDiagram
{
    protected override void Read(Frame frame, EntityHandle bot) => Map = frame.Get<Bot>(bot).safeAreaHeatMap;
}

/// <summary>The wall sensor's rays: short and red at a wall, long and green in the open.</summary>
public sealed class BotWallSensorDiagram : BotDiagram
{
    /// <summary>The length of a ray that is blocked at once, as a share of a free one.</summary>
    private const float Shortest = 10 / 180f;

    private WallDistances hits;

    protected override void Read(Frame frame, EntityHandle bot)
    {
        if (frame.TryGet<WallSensorComponent>(bot, out var sensor))
            hits = sensor.Value.hits;
    }

    protected override void Draw(Brush brush, Area area)
    {
        const float step = WallSensorComponent.AngleBetweenRaycasts;
        for (var ray = 0; ray < WallSensorComponent.Resolution; ray++)
        {
            var free = Fixed.Clamp01(hits[ray]).ToStage();
            Sector(brush, area, ray * step, 0.6f * step, float.Lerp(Shortest, 1, free), Color.Lerp(Red, Green, free));
        }
    }
}

/// <summary>An arrow in the direction in which a moving bot would dash.</summary>
public sealed class BotDirectionsDiagram : BotDiagram
{
    private static readonly Color Arrow = new(1, 0, 0, 0.5f);

    /// <summary>In degrees; null while the bot stands.</summary>
    public float? EscapeDir { get; private set; }

    protected override void Read(Frame frame, EntityHandle bot)
    {
        var movement = frame.TryGet<MovingObject>(bot, out var mover) ? mover.Value.currentFrameMovement.XZ : FixedVec2.Zero;
        EscapeDir = movement.SquaredLength > 0
            ? frame.Get<Bot>(bot).safeAreaHeatMap.FindTheSafestAngle(InputData.DirectionToAngleWithSign(movement)).ToStage()
            : null;
    }

    protected override void Draw(Brush brush, Area area)
    {
        if (EscapeDir is not { } angle)
            return;
        Sector(brush, area, angle, 12, 0.7f, Arrow);
        brush.Triangle(Point(area, angle - 18, 0.73f), Point(area, angle, 1), Point(area, angle + 18, 0.73f), Arrow, Arrow, Arrow);
    }
}
