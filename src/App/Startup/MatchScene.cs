using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Presentation;
using Cairnfall.App.Services;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// <summary>
/// Builds the part of the scene that every match has: context, flow supervisor, views, light, camera and controls. Module scenes
/// are loaded separately.
/// </summary>
public static class MatchScene
{
    /// <summary>In units. The hero stands below the middle of the picture, because most comes from ahead.</summary>
    private const float LookAhead = 1.5f;

    public static void Build()
    {
        Rehearsal.AskForWorld();
        var match = new SceneObject("Match");
        match.Add<GameplayContextView>();
        match.Add<GameFlowSupervisor>();
        match.Add(new KelEntityViewUpdater { CreateView = look => EntityLooks.Find(look)?.Stand() });
        new SceneObject("Sun").Add<LightOfPlace>();
        new SceneObject("CameraRig").Add(new CameraRig { Offset = new(0, 0, LookAhead) }).Object.Add<SetListenerToFollowPosition>();
        var effects = new SceneObject("Effects");
        effects.Add<VFXProvider>();
        effects.Add<GameOverEffectController>();
        effects.Add<NPCSpawnEffects>();
        CameraGlowView.Create(Canvas.Create("Glow", sortingOrder: -1));
        PerkPictureLoader.Create(Canvas.Create("Preload", sortingOrder: -1).Rect);
        var canvas = Canvas.Create("Controls");
        canvas.Object.Add<WindowOverdrawHandler>();
        var fight = canvas.Rect.AddRect("Fight");
        fight.Object.Add<GiveWayToCards>();
        fight.AddRect("Hud").Object.Add<HudContainerView>();
        ModuleNameLabel.Create(fight);
        var controls = fight.AddRect("Joysticks");
        controls.Object.Add<ComeWithHero>();
        MatchControls.Build(controls);
        MatchTopBar.Build(fight.AddRect("TopBar"));
        fight.AddRect("Arrows").Object.Add<NavigationContainerView>();
        PerksPanelView.Create(canvas.Rect);
        if (!Show.Device.IsDevelopment)
            return;
        GizmoCanvas.Create();
        BotDebugger.Create();
    }
}
