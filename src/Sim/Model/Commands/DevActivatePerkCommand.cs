/*
 * Turns on a perk by calling ActivatePerk directly, without the PickPerk step that
 * ActivatePerkCommand goes through, on the sender's hero or on a bot.
 */
namespace Cairnfall.Sim;

/// <summary>For developers: a perk without an altar.</summary>
public sealed class DevActivatePerkCommand : KelSimulationCommand
{
    public HeroPerkId perkId;
    public bool addToBot;

    public override void Serialize(SimBitStream stream)
    {
        stream.Serialize(ref perkId);
        stream.Serialize(ref addToBot);
    }

    public override void Execute(Frame frame, int playerIndex)
    {
        if (frame.GetHeroPerkConfig(perkId) is not { } config)
        {
            SimLog.LogError(frame, $"[DevActivatePerkCommand] Missing perk '{(int)perkId}' config.");
            return;
        }
        var hero = addToBot ? FirstBot(frame) : GetPlayerEntity(frame, playerIndex);
        if (frame.TryGet<HeroPerksComponent>(hero, out var perks))
            perks.Value.ActivatePerk(frame, perkId, config.parameters);
    }

    /// <summary>
    /// Returns on the first pass of the loop, so one bot at most gets the perk; with no bot the
    /// result is None, and Execute changes nothing.
    /// </summary>
    private static EntityHandle FirstBot(Frame frame)
    {
        foreach (var (entity, _, _) in frame.Each<Bot, HeroPerksComponent>())
            return entity;
        return EntityHandle.None;
    }
}
