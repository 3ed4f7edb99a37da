namespace Cairnfall.Sim;

/// <summary>The hero belongs to a human player.</summary>
public partial struct RealPlayer : IComponent
{
    public PlayerSlot playerRef;

    /// <summary>The tick in which the hero was made from the player's record.</summary>
    public int joinTick;

    /// <summary>The record's equipment failed its check, and the hero plays without any.</summary>
    public FrameBool isEquipmentRefused;

    /// <summary>The player is gone and a bot steers the hero, which keeps name and equipment. Another player may have the slot.</summary>
    public FrameBool hasLeft;

    public readonly bool IsPlayedBy(PlayerSlot player) => playerRef == player && !hasLeft;

    /// <summary>The setup that the hero was made from, whatever the player has sent since.</summary>
    public readonly HeroSetup? GetSetup(Frame frame) => frame.GetPlayerData<RuntimePlayer>(playerRef, joinTick)?.heroSetup;

    /// <summary>None when the player has no hero.</summary>
    public static EntityHandle FindHero(Frame frame, PlayerSlot player)
    {
        foreach (var hero in frame.Each<RealPlayer>())
        {
            if (hero.Value.IsPlayedBy(player))
                return hero.Entity;
        }
        return EntityHandle.None;
    }
}
