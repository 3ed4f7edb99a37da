using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// <summary>
/// The EntityViewSync of the running match. It goes on while modules load: ModuleLoaderModel has already shifted the stage, and
/// a map entity gets its view when its module is there.
/// </summary>
public sealed class KelEntityViewUpdater : EntityViewSync
{
    private readonly List<EntitySceneView> newEntityViews = [];

    /// <summary>Null without a match.</summary>
    public static KelEntityViewUpdater? Instance
    {
        get => PerShow<Place>.Current.Instance is { IsDestroyed: false } updater ? updater : null;
        private set => PerShow<Place>.Current.Instance = value;
    }

    /// <summary>Null for an entity without a view.</summary>
    public static EntitySceneView? ViewOf(EntityHandle entity)
        => Instance?.ActiveViews.GetValueOrDefault(entity) is { IsDestroyed: false } view ? view : null;

    /// <summary>A view placed in a module is only deactivated; its scene destroys it.</summary>
    public static void DisposeView(EntitySceneView view)
    {
        if (view.IsDestroyed)
            return;
        if (view.IsPlacedInModule)
            view.Object.Active = false;
        else
            view.Object.Destroy();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Instance = this;
    }

    protected override void OnCreated(EntitySceneView view) => newEntityViews.Add(view);

    /// <summary>Announces new views one frame after their creation, when they have woken and started.</summary>
    protected override void OnUpdate()
    {
        foreach (var view in newEntityViews)
        {
            if (view.IsDestroyed)
                continue;
            if (KelSimulation.Frame is { } frame)
                Announce(frame, view);
            else
                AppLog.LogWarning("Frame is null. Can't check components on entity", LogTag.Game);
        }
        newEntityViews.Clear();
    }

    private static void Announce(Frame frame, EntitySceneView view)
    {
        if (frame.Has<Hero>(view.EntityRef))
            GameplayAPI.OnHeroViewCreated(view);
        else if (frame.Has<Npc>(view.EntityRef) && frame.Has<AllyNPC>(view.EntityRef))
        {
            AppLog.Log("Ally npc hud", LogTag.Game);
            GameplayAPI.OnAllyNpcViewCreated(view);
        }
        else if (frame.Has<Npc>(view.EntityRef))
            GameplayAPI.OnNpcViewCreated(view);
    }

    private sealed class Place
    {
        public KelEntityViewUpdater? Instance { get; set; }
    }
}
