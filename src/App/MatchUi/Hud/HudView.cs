using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>The HUD that floats over one character and is destroyed with its view.</summary>
public class HudView : KelView
{
    private readonly SceneObject container;
    private SceneObject? target;
    private CameraView? camera;
    private Rect interfaceRect = null!;

    /// <summary>All visible parts must be children of the container.</summary>
    public HudView(SceneObject container) => this.container = container;

    public LazyProxy<EntityHandle> EntityRefProxy { get; } = new();

    /// <summary>Where the character's feet and the top of its head are seen, in screen pixels.</summary>
    public (Vector2 Feet, Vector2 Head)? Body => camera is { IsDestroyed: false } && target is { IsDestroyed: false, Parent: { } figure }
        ? (camera.ToScreen(figure.Position), camera.ToScreen(target.Position))
        : null;

    /// <summary>Binds the HUD to a character; its elements initialise in this call.</summary>
    public void Initialize(EntitySceneView sceneView)
    {
        camera = GameplayAPI.MainCamera;
        interfaceRect = Object.Get<Rect>()!;
        target = sceneView.Object.GetFirstBelow<CharacterHandles>()?.Overhead ?? sceneView.Object;
        EntityRefProxy.SetValue(sceneView.EntityRef);
        sceneView.Object.Get<RendererBehaviourCulling>()?.RegisterBehaviour(this);
        Follow();
    }

    /// <summary>The character has moved while the HUD was culled.</summary>
    protected override void OnEnabled()
    {
        container.Active = true;
        if (target is not null)
            Follow();
    }

    protected override void OnDisabled() => container.Active = false;
    protected override void OnLateUpdate() => Follow();

    private void Follow()
    {
        if (target is not { IsDestroyed: false } figure)
        {
            Object.Destroy();
            return;
        }
        if (camera is not { IsDestroyed: false } || interfaceRect.Parent is not { } screen)
            return;
        interfaceRect.AnchoredPosition = camera.ToCanvas(figure.Position, screen);
    }
}
