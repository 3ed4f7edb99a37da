using System.Numerics;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// Gives every entity that has a look its view, and puts all views where their entities are: once a picture, after the ticks.
public abstract class EntityViewSync : Behaviour
{
    private readonly Dictionary<EntityHandle, EntitySceneView> activeViews = [];
    private readonly List<EntityHandle> gone = [];

    /// Builds the view that is registered for a record or template; null for entities without a look.
    public required Func<AssetId, EntitySceneView?> CreateView { get; init; }

    public IReadOnlyDictionary<EntityHandle, EntitySceneView> ActiveViews => activeViews;

    /// None before the first map is loaded.
    protected SimulationMapData? MapData => field is { IsDestroyed: false } ? field : field = Show.Scenes.Find<SimulationMapData>();

    /// The view is somebody else's affair from now on.
    public void Release(EntityHandle entity) => activeViews.Remove(entity);

    protected override void OnEnabled()
    {
        SimRunner.Callbacks.Subscribe<GameViewUpdated>(this, update => UpdateViews(update.Game));
        SimRunner.Callbacks.Subscribe<GameDestroyed>(this, _ => ReportDestroyed(null));
    }

    protected override void OnDisabled() => SimRunner.Callbacks.Unsubscribe(this);

    protected virtual void UpdateViews(SimGame game)
    {
        var frame = game.PredictedFrame;
        ReportDestroyed(frame);
        foreach (var look in frame.Each<ViewAsset>())
        {
            if (!activeViews.ContainsKey(look.Entity) && FindOrCreate(frame, look.Entity, look.Value.template) is { } view)
                Add(look.Entity, view);
        }
        var share = SimRunner.Default!.ShareOfTick.ToStage();
        foreach (var (entity, view) in activeViews)
        {
            if (!view.IsDestroyed && frame.TryGet<SimTransform>(entity, out var now))
                Move(view.Object, game.LastTransform(entity) ?? now.Value, now.Value, share);
        }
    }

    protected virtual void OnCreated(EntitySceneView view) { }

    /// Things of a module are there already.
    private EntitySceneView? FindOrCreate(Frame frame, EntityHandle entity, AssetId template)
        => frame.TryGet<MapEntity>(entity, out var place)
            ? MapData?.Find(place.Value)
            : CreateView(LookOf(frame, entity, template));

    /// Heroes, enemies and shots share their templates and look like their records; everything else looks like its template.
    private static AssetId LookOf(Frame frame, EntityHandle entity, AssetId template)
    {
        if (frame.TryGet<Hero>(entity, out var hero))
            return hero.Value.heroConfig.Id;
        if (frame.TryGet<ProjectileComponent>(entity, out var projectile))
            return projectile.Value.projectileConfig.Id;
        return frame.TryGet<Npc>(entity, out var npc) ? npc.Value.npcConfig.Id : template;
    }

    private void Add(EntityHandle entity, EntitySceneView view)
    {
        view.EntityRef = entity;
        activeViews[entity] = view;
        OnCreated(view);
    }

    /// Without a frame all of them. The views are told, and dispose of themselves in their time. Those of a module whose
    /// scene is gone make room for the ones that come with it again.
    private void ReportDestroyed(Frame? frame)
    {
        foreach (var (entity, view) in activeViews)
        {
            if (frame?.Exists(entity) != true || (view.IsPlacedInModule && view.IsDestroyed))
                gone.Add(entity);
        }
        foreach (var entity in gone)
        {
            if (activeViews.Remove(entity, out var view) && !view.IsDestroyed)
                view.TellEntityDestroyed();
        }
        gone.Clear();
    }

    /// There are more pictures than ticks: between two of them things are on their way. What rests stands exactly where it is.
    private static void Move(SceneObject root, in SimTransform last, in SimTransform now, float share)
    {
        var place = now.Position.ToStage();
        if (last.Position != now.Position)
            place = Vector3.Lerp(last.Position.ToStage(), place, share);
        if (root.Position != place)
            root.Position = place;
        var turn = now.Rotation.ToStage();
        if (last.Rotation != now.Rotation)
            turn = Quaternion.Slerp(last.Rotation.ToStage(), turn, share);
        if (root.Rotation != turn)
            root.Rotation = turn;
    }
}
