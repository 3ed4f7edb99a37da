using System.Numerics;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>Once per drawn frame, after the ticks, creates views for new entities with a look and moves all to their entities.</summary>
public abstract class EntityViewSync : Behaviour
{
    private readonly Dictionary<EntityHandle, EntitySceneView> activeViews = [];
    private readonly List<EntityHandle> gone = [];
    private readonly RollbackFollower follower;
    private readonly PredictionRepair repair;
    private bool hasResynced;

    protected EntityViewSync()
    {
        follower = new RollbackFollower(activeViews);
        repair = new PredictionRepair(this);
    }

    /// <summary>Builds the view that is registered for a record or template; null for entities without a look.</summary>
    public required Func<AssetId, EntitySceneView?> CreateView { get; init; }

    public IReadOnlyDictionary<EntityHandle, EntitySceneView> ActiveViews => activeViews;

    /// <summary>Null before the first map is loaded.</summary>
    private SimulationMapData? MapData => field is { IsDestroyed: false } ? field : field = Show.Scenes.Find<SimulationMapData>();

    /// <summary>Stops tracking the entity's view; the caller disposes of it.</summary>
    public void Release(EntityHandle entity) => activeViews.Remove(entity);

    /// <summary>
    /// What a view and an entity must have in common to belong together; none for an entity that is gone or has no look. An enemy's
    /// config does not count, because it changes when the enemy comes from its pool as a champion.
    /// </summary>
    internal static AssetId KindOf(Frame frame, EntityHandle entity)
    {
        if (!frame.TryGet<ViewAsset>(entity, out var look))
            return default;
        return frame.Has<Npc>(entity) ? look.Value.template : LookOf(frame, entity, look.Value.template);
    }

    /// <summary>Ends the entity's view; the next update creates another.</summary>
    internal void Rebuild(EntityHandle entity)
    {
        if (activeViews.Remove(entity, out var view) && !view.IsDestroyed)
            view.TellEntityReplaced();
    }

    protected override void OnEnabled()
    {
        repair.Subscribe();
        SimRunner.Callbacks.Subscribe<GameCorrected>(this, follower.Follow);
        SimRunner.Callbacks.Subscribe<GameResynced>(this, _ => hasResynced = true);
        SimRunner.Callbacks.Subscribe<GameViewUpdated>(this, update => UpdateViews(update.Game));
        SimRunner.Callbacks.Subscribe<GameDestroyed>(this, _ => ReportDestroyed(null));
    }

    protected override void OnDisabled()
    {
        SimRunner.Callbacks.Unsubscribe(this);
        SimRunner.Events.Unsubscribe(this);
    }

    private void UpdateViews(SimGame game)
    {
        var frame = game.PredictedFrame;
        ReportDestroyed(frame);
        foreach (var look in frame.Each<ViewAsset>())
        {
            if (!activeViews.ContainsKey(look.Entity) && FindOrCreate(game, look.Entity, look.Value.template) is { } view)
                Add(frame, look.Entity, view);
        }
        if (hasResynced)
            MapData?.HideViewsWithoutEntity();
        hasResynced = false;
        if (game.IsShared)
        {
            follower.NoteMap(frame);
            repair.Compare(frame);
        }
        var share = SimRunner.Default!.ShareOfTick.ToStage();
        foreach (var (entity, view) in activeViews)
        {
            if (!view.IsDestroyed && frame.TryGet<SimTransform>(entity, out var now))
                Move(view, game.LastTransform(entity), now.Value, share);
        }
    }

    protected virtual void OnCreated(EntitySceneView view) { }

    /// <summary>The view of a map entity already exists in its module's scene.</summary>
    private EntitySceneView? FindOrCreate(SimGame game, EntityHandle entity, AssetId template)
    {
        if (!game.PredictedFrame.TryGet<MapEntity>(entity, out var place))
            return CreateView(LookOf(game.PredictedFrame, entity, template));
        var view = MapData?.Find(place.Value);
        if (view?.EndTick is not { } endTick)
            return view;

        // The entity's end was a wrong prediction. Usually it was only some ticks early, so the view comes back after those.
        return game.VerifiedFrame.Number >= endTick + SimEvent.LongestShift ? MapData!.Replace(place.Value) : null;
    }

    /// <summary>Heroes, enemies and projectiles share templates, so their config picks the look; for others, the template does.</summary>
    private static AssetId LookOf(Frame frame, EntityHandle entity, AssetId template)
    {
        if (frame.TryGet<Hero>(entity, out var hero))
            return hero.Value.heroConfig.Id;
        if (frame.TryGet<ProjectileComponent>(entity, out var projectile))
            return projectile.Value.projectileConfig.Id;
        return frame.TryGet<Npc>(entity, out var npc) ? npc.Value.npcConfig.Id : template;
    }

    private void Add(Frame frame, EntityHandle entity, EntitySceneView view)
    {
        view.EntityRef = entity;
        view.Kind = KindOf(frame, entity);
        view.IsCharacter = frame.Has<Hero>(entity) || frame.Has<Npc>(entity);
        repair.NoteNewView(frame, entity);
        activeViews[entity] = view;
        OnCreated(view);
    }

    /// <summary>
    /// Notifies the views whose entity is gone (all views if frame is null); they dispose of themselves later. A destroyed view of
    /// an unloaded module is dropped too, so that a reloaded scene can supply a new one.
    /// </summary>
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
                view.TellEntityDestroyed(frame?.Number ?? 0);
        }
        gone.Clear();
    }

    /// <summary>Interpolates between the last two ticks. An entity at rest is placed exactly, and so is one that has teleported.</summary>
    private static void Move(EntitySceneView view, SimTransform? before, in SimTransform now, float share)
    {
        var (root, last) = (view.Object, before ?? now);
        if (before is null)
            view.Correction = new();
        view.Correction.Fade(Show.Clock.UnscaledDelta);
        var place = now.Position.ToStage();
        if (last.Position != now.Position)
            place = Vector3.Lerp(last.Position.ToStage(), place, share);
        place += view.Correction.Offset;
        if (root.Position != place)
            root.Position = place;
        var turn = now.Rotation.ToStage();
        if (last.Rotation != now.Rotation)
            turn = Quaternion.Slerp(last.Rotation.ToStage(), turn, share);
        turn = view.Correction.Turn * turn;
        if (root.Rotation != turn)
            root.Rotation = turn;
    }
}
