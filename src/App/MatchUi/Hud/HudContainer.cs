using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// The parent of all characters' HUDs, drawn under the joysticks.
public sealed class HudContainerView : KelView
{
    public void CreateHeroHudForView(EntitySceneView sceneView) => CreateHudForView(sceneView, HudTemplates.Hero);

    // In a crowd, the heroes' bars lie on top.
    public void CreateNpcHudForView(EntitySceneView sceneView) => CreateHudForView(sceneView, HudTemplates.Npc).SiblingIndex = 0;
    public void CreateAllyNpcHudForView(EntitySceneView sceneView) => CreateHudForView(sceneView, HudTemplates.AllyNpc).SiblingIndex = 0;

    private SceneObject CreateHudForView(EntitySceneView sceneView, Template template)
    {
        var hud = template.Copy(Object);
        hud.Get<HudView>()!.Initialize(sceneView);
        return hud;
    }
}

/// Creates a HUD for each new character view: always for heroes, for others unless their config has showHUD off.
public sealed class HudContainerMediator : KelMediator<HudContainerView>
{
    [Inject] private readonly HeroViewCreatedSignal heroViewCreatedSignal = null!;
    [Inject] private readonly NpcViewCreatedSignal npcViewCreatedSignal = null!;
    [Inject] private readonly AllyNpcViewCreatedSignal allyNpcViewCreatedSignal = null!;

    public override void OnRegister()
    {
        heroViewCreatedSignal.AddListener(view.CreateHeroHudForView, this);
        npcViewCreatedSignal.AddListener(CreateNpcHud, this);
        allyNpcViewCreatedSignal.AddListener(CreateAllyNpcHud, this);
    }

    private void CreateNpcHud(EntitySceneView sceneView)
    {
        if (KelSimulation.Frame is { } frame && WantsHud(frame, sceneView.EntityRef))
            view.CreateNpcHudForView(sceneView);
    }

    private void CreateAllyNpcHud(EntitySceneView sceneView)
    {
        if (KelSimulation.Frame is { } frame && WantsHud(frame, sceneView.EntityRef))
            view.CreateAllyNpcHudForView(sceneView);
    }

    /// An entity without an NpcConfig gets a HUD.
    private static bool WantsHud(Frame frame, EntityHandle entity)
        => !frame.TryGet<Npc>(entity, out var npc) || frame.Find(npc.Value.npcConfig) is not { showHUD: false };
}
