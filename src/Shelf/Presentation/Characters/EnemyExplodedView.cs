using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// <summary>Plays a blast on a character at EventEnemyExploded. Add it beside the character's animation data provider.</summary>
public sealed class EnemyExplodedView<T> : SimulationView<T> where T : unmanaged, IComponent
{
    protected override void Initialize(T component) { }

    protected override void SubscribeSimulationListeners() =>
        Listen<EventEnemyExploded>(_ => Object.GetFirstBelow<CharacterEffectsController>()?.EnemyExploded());
}

/// <summary>Plays EventEnemyExploded as a sound, if the enemy's table has an entry for it.</summary>
public sealed class ExplodingNpcSFXController : NPCSFXController
{
    protected override void SubscribeSimulationListeners()
    {
        base.SubscribeSimulationListeners();
        Listen<EventEnemyExploded>(PlaySFXOnEvent);
    }
}
