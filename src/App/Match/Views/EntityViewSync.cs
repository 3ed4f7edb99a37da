using System.Numerics;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// Creates a view for every entity that has a look and moves all views to their entities, once per drawn frame, after the ticks.
public abstract class EntityViewSync : Behaviour
{
    private readonly Dictionary<EntityHandle, EntitySceneView> activeViews = [];
    private readonly List<EntityHandle> gone = [];

    /// Builds the view that is registered for a record or template; null for entities without a look.
    public required Func<AssetId, EntitySceneView?> CreateView { get; init; }

    public IReadOnlyDictionary<EntityHandle, EntitySceneView> ActiveViews => activeViews;

    /// Null before the first map is loaded.
    private SimulationMapData? MapData => field is { IsDestroyed: false } ? field : field = Show.Scenes.Find<SimulationMapData>();

    /// Stops tracking the entity's view; the caller disposes of it.
    public void Release(EntityHandle entity) => activeViews.Remove(entity);

    protected override void OnEnabled()
    {
        SimRunner.Callbacks.Subscribe<GameViewUpdated>(this, update => UpdateViews(update.Game));
        SimRunner.Callbacks.Subscribe<GameDestroyed>(this, _ => ReportDestroyed(null));
    }

    protected override void OnDisabled() => SimRunner.Callbacks.Unsubscribe(this);

    private void UpdateViews(SimGame game)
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

    /// The view of a map entity already exists in its module's scene.
    private EntitySceneView? FindOrCreate(Frame frame, EntityHandle entity, AssetId template)
        => frame.TryGet<MapEntity>(entity, out var place)
            ? MapData?.Find(place.Value)
            : CreateView(LookOf(frame, entity, template));

    /// Heroes, enemies and projectiles share templates, so their config picks the look; for other entities the template does.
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

    /// Notifies the views whose entity is gone (all views if frame is null); they dispose of themselves later. A destroyed view of
    /// an unloaded module is dropped too, so that a reloaded scene can supply a new one.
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

    /// Interpolates between the last two ticks. An entity at rest is placed exactly.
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
