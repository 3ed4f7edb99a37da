using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The stage of an opening: the night, the slab with the camera that films the chest, and the light and dust around it.</summary>
public sealed class ChestRenderRig
{
    /// <summary>Where the chest's foot is seen, in canvas units above the page's middle, and how far it sinks away in the end.</summary>
    private const float FootY = -300, SinksBy = 620;

    /// <summary>Where the chest's mouth is seen, in canvas units above the page's middle.</summary>
    public const float MouthY = -30;

    /// <summary>The width of the chest's outline, in canvas units: the same as on its button.</summary>
    private const float Outline = 4.5f;

    private static readonly Vector3 eye = new(0, 3, 7), focus = new(0, 0.86f, 0);
    private static readonly Color light = Color.Hex(0xFFE28A);

    private readonly RaysBackdrop backdrop;
    private readonly Rect stage;
    private readonly CanvasGroup stageGroup;
    private readonly RenderTextureView renderView;
    private readonly LightPillar pillar;
    private SceneObject? mount;

    public ChestRenderRig(RaysBackdrop backdrop, Rect page)
    {
        this.backdrop = backdrop;
        Background = Celebration.Night.Light;
        RewardParticles = Place(page, "Sparks", 0, 300, 440).Object.Add(new CanvasParticles
        {
            Icon = Icons.Spark, Size = (36, 96), Speed = (900, 2300), Life = (0.7f, 1.4f), Drag = 3.2f, Gravity = 180, Spin = 200,
        });
        stage = page.AddRect("Stage");
        stageGroup = stage.Object.Add<CanvasGroup>();
        stage.Object.Active = false;
        Halo = Place(stage, "Halo", MouthY, 1500, 1500).AddRays(light.WithAlpha(0));
        ChargeParticles = Place(stage, "Drawn", MouthY - 40, 120, 80).Object.Add(new CanvasParticles
        {
            Icon = Icons.Spark, Colors = [light, Color.White], Size = (22, 58), Speed = (-1700, -1100), Life = (0.4f, 0.65f), Spin = 300,
        });
        // The chest's picture is higher than the page, because a narrow window also shows the foot of the slab.
        renderView = Place(stage, "Chest", 0, 1200, 1254).AddPicture("Picture", null).Object
            .Add(new RenderTextureView { AllowDragToRotate = false });
        DustParticles = [AddDust(-230, (165, 200)), AddDust(230, (-20, 15))];
        pillar = stage.AddRect("Pillar").Pin(At.Bottom, 0, MenuLayout.PageHeight / 2 + MouthY, 480, 1100).Object.Add<LightPillar>();
        pillar.Color = light;
        FountainParticles = Place(stage, "Fountain", MouthY + 60, 300, 60).Object.Add(new CanvasParticles
        {
            Icon = Icons.Star, Colors = [light, Palette.Golden, Color.White], Size = (24, 64), Speed = (700, 1900), Direction = (40, 140),
            Life = (0.7f, 1.1f), Gravity = 2000, Drag = 1, Spin = 400,
        });
    }

    public CanvasParticles[] DustParticles { get; }
    public CanvasParticles ChargeParticles { get; }
    public CanvasParticles FountainParticles { get; }
    public CanvasParticles RewardParticles { get; }

    /// <summary>The light that leaks out behind the chest.</summary>
    public Rays Halo { get; }

    /// <summary>Null without a chest.</summary>
    public SceneObject? Camera { get; private set; }

    /// <summary>The colour of the glow and the rays; a dark one also darkens the night around them.</summary>
    public Color Background
    {
        get;
        set
        {
            field = value;
            var night = Celebration.Night;
            var brightness = MathF.Min(1, (value.R + value.G + value.B) / (night.Light.R + night.Light.G + night.Light.B));
            backdrop.Hue = new Hue(value, Color.Lerp(Color.Black, night.Full, brightness));
            backdrop.RayColor = Color.Lerp(value, Color.White, 0.3f * brightness).WithAlpha(0.5f);
        }
    }

    /// <summary>In units above the camera's resting place. It keeps looking at the chest.</summary>
    public float CameraHeight
    {
        get;
        set
        {
            field = value;
            var at = eye + Vector3.UnitY * value;
            mount!.LocalPosition = at;
            mount.LocalRotation = Angles.Look(focus - at);
        }
    }

    public void ShowChest(ChestView chest)
    {
        stage.Object.Active = true;
        renderView.SetTarget(chest.Object);
        chest.Pillar = pillar;
        var rig = renderView.Container.GetAbove<RenderTextureRig>()!;
        rig.Object.AddMesh(ChestStageModels.Slab);
        rig.Camera.FieldOfView = 30;
        rig.Camera.Picture!.Outline = Outline * stage.RootCanvas!.ScaleFactor;
        mount = new SceneObject("Mount", rig.Object);
        Camera = rig.Camera.Object;
        Camera.SetParent(mount);
        Camera.LocalPosition = Vector3.Zero;
        Camera.LocalRotation = Quaternion.Identity;
        CameraHeight = 0;
    }

    /// <summary>The open chest sinks away with its slab. In the end this also stops the camera.</summary>
    public void SendChestAway(Sequence step, float seconds)
    {
        if (!stage.Object.Active)
            return;
        step.Insert(0, stage.TweenAnchored(new Vector2(0, -SinksBy), seconds).Ease(Eases.InQuad).OnDone(() => stage.Object.Active = false))
            .Insert(seconds / 2, stageGroup.TweenAlpha(0, seconds / 2));
    }

    private static Rect Place(Rect parent, string name, float y, float width, float height)
        => parent.AddRect(name).PinCenter(At.Center, 0, y, width, height);

    private CanvasParticles AddDust(float x, (float, float) direction)
        => stage.AddRect("Dust").PinCenter(At.Center, x, FootY, 160, 60).Object.Add(new CanvasParticles
        {
            Icon = Icons.Disc, Colors = [Color.Hex(0xE3DDF5), Color.Hex(0xC4BCE4)], Size = (50, 130), Speed = (400, 1700),
            Direction = direction, Life = (0.35f, 0.7f), Drag = 5, Gravity = -260,
        });
}
