using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// <summary>
/// Takes back what views still show of a predicted event that did not happen. Most events leave nothing behind, and those that steer
/// the course of the match are never predicted.
/// </summary>
internal sealed class PredictionRepair(EntityViewSync sync)
{
    /// <summary>Events whose effect on a view cannot be undone. The view is built anew from the frame.</summary>
    private static readonly HashSet<Type> irreversible =
    [
        typeof(EventControlledDestruction), typeof(EventCollected), typeof(EventEntityTakenFromPool), typeof(EventKamikazeExplode),
        typeof(EventExplosiveObjectTriggered), typeof(EventDummyRewardedHit),
    ];

    private readonly ShownValues values = new();
    private readonly ShownWarnings warnings = new();

    /// <summary>The modifiers that the views have been told are active.</summary>
    private readonly HashSet<(EntityHandle Entity, ModifierType Type)> shownModifiers = [];

    /// <summary>The tick since which the frame has disagreed with `shownModifiers` about a modifier.</summary>
    private readonly Dictionary<(EntityHandle Entity, ModifierType Type), int> wrongSince = [];

    public void Subscribe()
    {
        values.Subscribe(sync);
        warnings.Subscribe(sync);
        SimRunner.Callbacks.Subscribe<EventRevoked>(sync, Undo);
        SimRunner.Events.Subscribe<EventModifierActivated>(sync, modifier => shownModifiers.Add((modifier.objectRef, modifier.type)));
        SimRunner.Events.Subscribe<EventModifierDeactivated>(sync, modifier => shownModifiers.Remove((modifier.objectRef, modifier.type)));
    }

    /// <summary>A new view reads its entity's values and modifiers from the frame, but knows of no warning.</summary>
    public void NoteNewView(Frame frame, EntityHandle entity)
    {
        values.NoteEnemy(frame, entity);
        warnings.ShowAgain(frame, entity);
        if (!frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
            return;
        foreach (var entry in frame.JexResolveDictionary(modifiers.Value.modifiersData))
            _ = entry.Value.active ? shownModifiers.Add((entity, entry.Key)) : shownModifiers.Remove((entity, entry.Key));
    }

    /// <summary>Called after the views have been brought up to the frame.</summary>
    public void Compare(Frame frame)
    {
        CompareModifiers(frame);
        values.Compare(frame);
        warnings.Compare(frame);
    }

    /// <summary>Modifiers change too quickly for their events to be undone one by one, so the outcome is compared with the frame.</summary>
    private void CompareModifiers(Frame frame)
    {
        foreach (var shown in shownModifiers)
        {
            if (!frame.TryGet<AllModifiersComponent>(shown.Entity, out var modifiers))
                shownModifiers.Remove(shown);
            else if (IsOverdue(frame, shown, isWrong: !modifiers.Value.IsModifierActive(frame, shown.Type)) && shownModifiers.Remove(shown))
                SimulationEventDispatcher.Tell(new EventModifierDeactivated { objectRef = shown.Entity, type = shown.Type });
        }
        foreach (var (entity, modifiers) in frame.Each<AllModifiersComponent>())
        {
            foreach (var entry in frame.JexResolveDictionary(modifiers.Value.modifiersData))
            {
                var key = (entity, entry.Key);
                if (!shownModifiers.Contains(key) && IsOverdue(frame, key, isWrong: entry.Value.active) && shownModifiers.Add(key))
                    SimulationEventDispatcher.Tell(new EventModifierActivated { objectRef = entity, type = entry.Key });
            }
        }
    }

    /// <summary>True when the difference has lasted too long to be an event that a rollback has only moved.</summary>
    private bool IsOverdue(Frame frame, (EntityHandle, ModifierType) key, bool isWrong)
    {
        if (isWrong && (wrongSince.TryAdd(key, frame.Number) || frame.Number - wrongSince[key] <= SimEvent.LongestShift))
            return false;
        wrongSince.Remove(key);
        return isWrong;
    }

    private void Undo(EventRevoked revoked)
    {
        var (frame, entity, kind) = (revoked.Game.PredictedFrame, revoked.Key.Subject, revoked.Kind);
        if (irreversible.Contains(kind) && frame.Exists(entity) && frame.HasNot<Hero>(entity))
            sync.Rebuild(entity);
        else if (kind == typeof(EventMovingObjectBeginTeleport))
            SimulationEventDispatcher.Tell(new EventMovingObjectFinishTeleport { objectRef = entity });
        else if (kind == typeof(EventSpikesTriggered) || kind == typeof(EventSpikesShow))
            SimulationEventDispatcher.Tell(new EventSpikesHide { objectRef = entity });
        else if (kind == typeof(EventNpcAttackWarning) || kind == typeof(EventNpcStartAiming))
            ShownWarnings.Cancel(frame, entity);
        else if (kind == typeof(EventNpcAttackInterrupted))
            warnings.ShowAgain(frame, entity);
    }
}
