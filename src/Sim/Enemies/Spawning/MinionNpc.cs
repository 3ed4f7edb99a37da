namespace Cairnfall.Sim;

/// <summary>Marks an enemy that another enemy summoned.</summary>
public partial struct MinionNpc : IComponent
{
    /// <summary>The enemy that summoned this minion.</summary>
    public EntityHandle owner;

    /// <summary>Summoned enemies are awake from the start.</summary>
    internal static AggroData Awake => new() { aggroTriggerId = 1, isAggressive = true };

    /// <summary>Ties a new enemy to its summoner and holds it while it rises. Logs and returns false when no enemy was created.</summary>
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
