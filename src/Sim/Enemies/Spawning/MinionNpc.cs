namespace Cairnfall.Sim;

/// Marks an enemy that another enemy summoned.
public partial struct MinionNpc : IComponent
{
    /// The enemy that summoned this minion.
    public EntityHandle owner;

    /// Summoned enemies are awake from the start.
    internal static AggroData Awake => new() { aggroTriggerId = 1, isAggressive = true };

    /// Ties a new enemy to its summoner and holds it in place while it rises. Logs and returns false when no enemy was created.
    internal static bool TryBind(Frame frame, EntityHandle minion, EntityHandle owner, Fixed spawningTime)
    {
        if (!minion.IsValid)
        {
            SimLog.LogError($"{owner} summons nothing: its minion could not be created");
            return false;
        }
        frame.Set(minion, new MinionNpc { owner = owner });
        if (spawningTime > 0 && frame.TryGet<AllModifiersComponent>(minion, out var modifiers))
            modifiers.Value.ActivateModifier(frame, ModifierType.SteeringDisabled, spawningTime);
        return true;
    }
}
