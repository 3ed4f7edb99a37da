using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>A live hero on a round stone, in front of whatever lies behind the picture. A drag turns the hero.</summary>
public sealed class HeroPreview : RenderTextureView
{
    /// <summary>In canvas units.</summary>
    private const float Width = 800, Height = 900, Outline = 4.5f;

    /// <summary>In world units.</summary>
    private const float TallestHero = 2.9f;

    private static readonly Model footShadow = new("Foot shadow", s => s
        .Painted(disc => disc.Ink(0xA8A0C4, 0xA8A0C4).Size(1, 1, .8f).Lathe(28, (0, 0), (.56f, 0), (.56f, .012f), (0, .012f))));

    private static readonly Template stage = new("HeroStage", BuildStage);

    /// <summary>Null for a hero that has no animator.</summary>
    public Animator? Animator { get; private set; }

    /// <summary>`x` and `y` are the picture's middle, from the middle of the page.</summary>
    public static HeroPreview Create(Rect page, float x, float y) => page.AddPicture("Hero", null).Rect
        .PinCenter(At.Center, x, y, Width, Height).Object.Add(new HeroPreview { RigTemplate = stage, DragStrength = 0.4f });

    /// <summary>A hero without a tall hat is enlarged a little, to fill the picture.</summary>
    public void ShowHero(Figure figure)
    {
        var heroView = figure.Stand();
        heroView.LocalScale *= MathF.Sqrt(TallestHero / figure.Height);
        SetTarget(heroView);
        Animator = heroView.GetFirstBelow<Animator>();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        Camera.Picture!.Outline = Outline * Object.Get<Rect>()!.RootCanvas!.ScaleFactor;
    }

    /// <summary>The plain rig, seen from further away and from a little above, with the turntable on the stone.</summary>
    private static void BuildStage(SceneObject root)
    {
        var rig = RenderTextureRig.BuildPlain(root);
        rig.Camera.FieldOfView = 24;
        rig.Camera.Object.LocalPosition = new(0, 2.75f, 8.9f);
        rig.Camera.Object.LocalRotation = Angles.Euler(8.2f, 180, 0);
        new SceneObject("Pedestal", rig.Object) { LocalScale = new(0.9f) }.Add(new MeshRenderer(CampModels.Pedestal));
        var top = new SceneObject("Top", rig.Object) { LocalPosition = new(0, CampModels.PedestalHeight * 0.9f, 0) };
        top.Add(new MeshRenderer(footShadow));
        rig.Container.SetParent(top);
    }
}
