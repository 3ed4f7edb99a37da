using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// A live hero on a round stone, in front of whatever lies behind the picture. A drag turns the hero.
public sealed class HeroPreview : RenderTextureView
{
    /// In canvas units.
    private const float Width = 800, Height = 900, Outline = 4.5f;

    /// In world units.
    private const float TallestHero = 2.9f;

    private static readonly Model footShadow = new("Foot shadow", s => s
        .Painted(disc => disc.Ink(0xA8A0C4, 0xA8A0C4).Size(1, 1, .8f).Lathe(28, (0, 0), (.56f, 0), (.56f, .012f), (0, .012f))));

    private static readonly Template stage = new("HeroStage", BuildStage);

    /// Null for a hero that has no animator.
    public Animator? Animator { get; private set; }

    /// `x` and `y` are the picture's middle, from the middle of the page.
    public static HeroPreview Create(Rect page, float x, float y) => page.AddPicture("Hero", null).Rect
        .PinCenter(At.Center, x, y, Width, Height).Object.Add(new HeroPreview { RigTemplate = stage, DragStrength = 0.4f });

    /// A hero without a tall hat is enlarged a little, to fill the picture.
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

    /// The plain rig, seen from further away and from a little above, with the turntable on the stone.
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
