namespace Cairnfall.Sim;

/// The hero belongs to a human player.
public partial struct RealPlayer : IComponent
{
    public PlayerSlot playerRef;

    /// The tick in which the hero was made from the player's record.
    public int joinTick;

    /// The record's equipment failed its check, and the hero plays without any.
    public FrameBool isEquipmentRefused;

    /// The player is gone and a bot steers the hero, which keeps its name and equipment. The slot may belong to another player now.
    public FrameBool hasLeft;

    public readonly bool IsPlayedBy(PlayerSlot player) => playerRef == player && !hasLeft;

    /// The setup that the hero was made from, whatever the player has sent since.
    public readonly HeroSetup? GetSetup(Frame frame) => frame.GetPlayerData<RuntimePlayer>(playerRef, joinTick)?.heroSetup;

    /// None when the player has no hero.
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
