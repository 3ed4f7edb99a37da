using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.MatchUi;

/// <summary>
/// The health that a bar shows. With a partner, a rollback may take back a blow that lands again a few ticks later, so a gain counts
/// only when it has lasted.
/// </summary>
internal struct ShownHealth
{
    private Fixed value;

    /// <summary>The last tick in which `value` was the entity's health.</summary>
    private int trueAt;

    /// <summary>An entity that no longer exists has no health.</summary>
    public float Read(Frame frame, EntityHandle entity)
    {
        var health = frame.TryGet<LivingObject>(entity, out var living) ? living.Value.CurrentHealth : 0;
        if (health <= value || KelSimulation.Game is not { IsShared: true } || frame.Number - trueAt > SimEvent.LongestShift)
        {
            value = health;
            trueAt = frame.Number;
        }
        return value.ToStage();
    }
}
