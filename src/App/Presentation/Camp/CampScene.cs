using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The scene Camp: the four friends on their logs around the fire, seen from a seat's height.</summary>
public static class CampScene
{
    public const string CameraTag = "CampCamera";

    /// <summary>Far from the main menu's stage and from everything else.</summary>
    public static readonly Vector3 Origin = new(-300, -2000, 0);

    /// <summary>Where each friend sits, and the direction of the gaze in degrees: 180 is into the camera.</summary>
    private static readonly (Figure Figure, float X, float Z, float Yaw)[] friends =
    [
        (Warrior.Posing, -2.7f, 0.4f, 128), (Hunter.Posing, -1.3f, 1.9f, 160),
        (Wizard.Figure, 1.3f, 1.9f, 200), (Shaman.Figure, 2.7f, 0.4f, 232),
    ];

    /// <summary>Laid over the hero's own idle motion, so that the upper body keeps breathing.</summary>
    private static readonly MotionLayer sitting = new("Sit", ["hips", "legL", "legR", "shinL", "shinR"], new Motion("Sit",
        new PoseClip(2.6f, true, (0, Seated(66, 78)), (1.3f, Seated(80, 64)))));

    /// <summary>The site and its camera share one root, which is inactive while the camp is closed.</summary>
    public static void Build()
    {
        var camp = new SceneObject("Camp") { Position = Origin };
        var site = new CampSite(camp, fire: default);
        site.Clear(0, 0.6f, 3.5f, 2.3f);
        site.Put(CampModels.RedTent, -5.6f, 4.4f, -38, 1.05f);
        site.Put(CampModels.BlueTent, 5.7f, 4.6f, 40);
        site.Put(CampModels.LongGarland, 0, 6);
        site.Put(Wayside.Logs, -5.2f, 0.6f, 40, 0.5f);
        site.RaiseCairn(0, 7.4f);
        site.PlantWoods(from: 7);
        site.SowMeadow();
        foreach (var (index, (figure, x, z, yaw)) in friends.Index())
            Seat(figure, site.Put(CampModels.Seat, x, z, yaw), index);
        var eye = new SceneObject("Camera", camp) { LocalPosition = new(0, 1.8f, -7.3f), LocalRotation = Angles.Euler(4, 0, 0) };
        eye.Add(new CameraNoise { Amplitude = 0.15f, Frequency = 0.2f });
        eye.Add(new CameraView
        {
            Tag = CameraTag, FieldOfView = 36, Far = 40, Light = CampSite.Dusk, Focus = Origin,
            Picture = new CameraPicture { Outline = 2, FollowsQuality = true, LeastLines = 960 },
        });
    }

    private static Pose Seated(int left, int right)
        => Biped.Pose($"hips@ 0 .04 0; legL -78 -8 -6; legR -78 8 6; shinL {left} 0 0; shinR {right} 0 0");

    private static void Seat(Figure figure, SceneObject seat, int index)
    {
        var motions = new MotionTable(figure.Motions.Bones, [.. figure.Motions.Layers, sitting]);
        var hero = (figure with { Motions = motions }).Stand(seat);
        hero.LocalPosition = new(0, 0, 0.06f);
        hero.Add(new Sitter(index * 0.53f));
    }

    /// <summary>An animator resets whenever its object is activated. The head start keeps the friends from breathing in step.</summary>
    private sealed class Sitter(float headStart) : Behaviour
    {
        protected override void OnEnabled()
        {
            var animator = Object.Get<Animator>()!;
            var layer = animator.Table.Layers.Length - 1;
            animator.SetLayerWeight(layer, 1);
            animator.JumpTo(animator.Playing(), headStart);
            animator.JumpTo("Sit", headStart, layer);
        }
    }
}

/// <summary>Lets a camera drift gently around the place where it woke.</summary>
public sealed class CameraNoise : Behaviour
{
    private Vector3 start;

    public float Amplitude { get; init; }
    public float Frequency { get; init; }

    protected override void OnWake() => start = Object.LocalPosition;

    protected override void OnUpdate()
    {
        var along = (float)(Show.Clock.Real * Frequency % 1000);
        Object.LocalPosition = start + new Vector3(Noise.At(along, 0) - 0.5f, Noise.At(0, along) - 0.5f, 0) * 2 * Amplitude;
    }
}
