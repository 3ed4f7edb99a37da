using System.Numerics;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// <summary>
/// Keeps the views with their entities through a rollback, before the replay's events are delivered. A replay creates the entities of
/// the predicted ticks anew. If the partner has shot meanwhile, they get other handles, and their old ones name other entities.
/// </summary>
internal sealed class RollbackFollower(Dictionary<EntityHandle, EntitySceneView> views)
{
    /// <summary>In units. An entity this near its old place is the same one; within `Reach`, one of its kind is taken for it.</summary>
    private const float Unmoved = 0.05f, Reach = 2.5f;

    /// <summary>A view whose entity has to be looked for, and what it showed.</summary>
    private readonly record struct Stray(EntitySceneView View, SimTransform Shown);

    private readonly List<Stray> strays = [];
    private readonly List<EntitySceneView> lost = [];
    private readonly List<(EntityHandle From, EntityHandle To)> moves = [];

    /// <summary>The last loaded module of the map on which the views stand.</summary>
    private DynamicMapModuleData anchor;

    /// <summary>Called whenever the views have been brought up to the frame.</summary>
    public void NoteMap(Frame frame) => anchor = frame.JexResolveList(frame.Global.DynamicMapData.modules)[^1];

    public void Follow(GameCorrected corrected)
    {
        var frame = corrected.Game.PredictedFrame;
        var anchorNow = frame.Global.DynamicMapData.GetModuleByGlobalIndex(frame, anchor.globalModuleIndex);
        var shift = (anchorNow.offset - anchor.offset).ToFixedVec3;
        NoteMap(frame);
        foreach (var (entity, view) in views)
        {
            if (!view.IsDestroyed)
                Sort(frame, view, corrected.Before(entity) is { } before ? before with { Position = before.Position + shift } : null);
        }
        foreach (var stray in strays)
            views.Remove(stray.View.EntityRef);
        foreach (var view in lost)
            Discard(view);
        lost.Clear();
        foreach (var stray in strays)
            Adopt(frame, stray);
        foreach (var view in lost)
            EndLost(frame, view);
        SimulationEventDispatcher.MoveListeners(moves);
        strays.Clear();
        lost.Clear();
        moves.Clear();
    }

    /// <summary>
    /// The views of characters and map entities are never strays: they are older than any predicted tick, or their HUD keeps their handle.
    /// </summary>
    private void Sort(Frame frame, EntitySceneView view, SimTransform? shown)
    {
        var entity = view.EntityRef;
        var isSameKind = EntityViewSync.KindOf(frame, entity) == view.Kind;
        var now = isSameKind && frame.TryGet<SimTransform>(entity, out var transform) ? transform.Value : default(SimTransform?);
        if (shown is not { } before || view.IsCharacter || view.IsPlacedInModule || (now is { } at && Distance(before, at) < Unmoved))
        {
            if (shown != null && now != null)
                Smooth(view, shown.Value, now.Value);
            else if (!isSameKind && frame.Exists(entity))
                lost.Add(view);
        }
        else
            strays.Add(new Stray(view, before));
    }

    private void Discard(EntitySceneView view)
    {
        views.Remove(view.EntityRef);
        view.TellEntityReplaced();
    }

    private void Adopt(Frame frame, in Stray stray)
    {
        var (nearest, distance) = (EntityHandle.None, Reach);
        foreach (var (entity, _, transform) in frame.Each<ViewAsset, SimTransform>())
        {
            if (Distance(stray.Shown, transform.Value) is var away && away < distance && !views.ContainsKey(entity)
                && EntityViewSync.KindOf(frame, entity) == stray.View.Kind)
                (nearest, distance) = (entity, away);
        }
        if (!nearest.IsValid)
        {
            lost.Add(stray.View);
            return;
        }
        if (nearest != stray.View.EntityRef)
            moves.Add((stray.View.EntityRef, nearest));
        stray.View.EntityRef = nearest;
        views[nearest] = stray.View;
        Smooth(stray.View, stray.Shown, frame.Get<SimTransform>(nearest));
    }

    /// <summary>If the handle is free, the replay has destroyed the entity, and the view stays for the events of its end.</summary>
    private void EndLost(Frame frame, EntitySceneView view)
    {
        if (frame.Exists(view.EntityRef))
            view.TellEntityReplaced();
        else
            views[view.EntityRef] = view;
    }

    private static void Smooth(EntitySceneView view, in SimTransform shown, in SimTransform now)
    {
        if (shown.Position != now.Position || shown.Rotation != now.Rotation)
            view.Correction.Add((shown.Position - now.Position).ToStage(), shown.Rotation.ToStage() / now.Rotation.ToStage());
    }

    private static float Distance(in SimTransform one, in SimTransform other)
        => Vector3.Distance(one.Position.ToStage(), other.Position.ToStage());
}
