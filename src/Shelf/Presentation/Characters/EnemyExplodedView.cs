using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// Plays a blast on a character when EventEnemyExploded is raised. Add it beside the character's animation data provider.
public sealed class EnemyExplodedView<T> : SimulationView<T> where T : unmanaged, IComponent
{
    protected override void Initialize(T component) { }

    protected override void SubscribeSimulationListeners() =>
        Listen<EventEnemyExploded>(_ => Object.GetFirstBelow<CharacterEffectsController>()?.EnemyExploded());
}

/// Plays EventEnemyExploded as a sound, if the enemy's table has an entry for it.
public sealed class ExplodingNpcSFXController : NPCSFXController
{
    protected override void SubscribeSimulationListeners()
    {
        base.SubscribeSimulationListeners();
        Listen<EventEnemyExploded>(PlaySFXOnEvent);
    }
}
