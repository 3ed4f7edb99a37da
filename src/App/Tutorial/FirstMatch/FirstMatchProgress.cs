using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Tutorial;

/// What the hero has done since the running match began. A trigger fires once and an enemy dies once, so checkpoints ask here
/// instead of listening: a player who runs ahead of a lesson must not stall it.
public sealed class FirstMatchProgress : IDisposable
{
    private readonly HashSet<TutorialTriggerId> crossed = [];

    /// Deaths of enemies only.
    public int Kills { get; private set; }

    /// The last gate has shut behind the hero, so that the skeletons of earlier lessons are out of reach.
    public bool IsInLastFight { get; private set; }

    public bool HasCrossed(TutorialTriggerId trigger) => crossed.Contains(trigger);

    public void Subscribe()
    {
        SimRunner.Callbacks.Subscribe<GameDestroyed>(this, _ => Reset());
        SimRunner.Events.Subscribe<EventHeroOverlappedTutorialTrigger>(this, entered => crossed.Add(entered.tutorialTriggerId));
        SimRunner.Events.Subscribe<EventLivingObjectDied>(this, died => Kills += died.objectType == LivingObjectType.NPC ? 1 : 0);
        SimRunner.Events.Subscribe<EventLockedAreaStarted>(this, _ => IsInLastFight = true);
    }

    public void Dispose()
    {
        SimRunner.Callbacks.Unsubscribe(this);
        SimRunner.Events.Unsubscribe(this);
    }

    private void Reset()
    {
        crossed.Clear();
        Kills = 0;
        IsInLastFight = false;
    }
}

public sealed class FirstMatchModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<FirstMatchProgress>();

    public override void Initialize() => GetInstance<FirstMatchProgress>().Subscribe();
}
