namespace Cairnfall.Sim;

/// <summary>Makes a hero for every player whose record arrives, and hands it to a bot when the player is gone.</summary>
public sealed class RealPlayerSystem : TickSystem, IPlayerDataSet, IPlayerLeft
{
    public override void Update(Frame frame) { }

    /// <summary>A player that has a hero keeps it; later records are ignored.</summary>
    public void OnPlayerDataSet(Frame frame, PlayerSlot player)
    {
        if (frame.GetPlayerData<RuntimePlayer>(player) is not { heroSetup: var setup } || RealPlayer.FindHero(frame, player).IsValid)
            return;
        var fault = HeroSetupCheck.FindFault(setup, frame.Match.Assets, frame.GlobalGameConfig)
            ?? (HasLeftTheStart(frame) ? "the match has left its start" : null)
            ?? (HasPlaceForHuman(frame) ? null : "the hero of an earlier player has the last place");
        if (fault != null)
        {
            SimLog.LogError(frame, $"The record of {player} is refused. {fault}");
            return;
        }
        SimLog.Log(frame, $"Received player data from player with ref '{player}'.\nNumPlayerId:{setup.playerId}");
        var equipmentFault = HeroSetupCheck.FindEquipmentFault(setup);
        if (equipmentFault != null)
            SimLog.LogError(frame, $"The equipment of {player} is refused. {equipmentFault}");
        PrepareHeroForRealPlayer(frame, HeroFactory.CreateHero(frame, setup), player, isEquipmentRefused: equipmentFault != null);
    }

    public void OnPlayerLeft(Frame frame, PlayerSlot player)
    {
        var hero = RealPlayer.FindHero(frame, player);
        if (!hero.IsValid)
            return;
        frame.Get<RealPlayer>(hero).hasLeft = true;
        frame.Get<MovingObject>(hero).standardMovement.inputMovementVector = default;
        BotFactory.TrySetHeroOverBotControl(frame, hero);

        // With an open offer, the bot picks a perk and can walk again. Without one, only a command of the player could have ended
        // SteeringDisabled.
        if (frame.Get<HeroPerksComponent>(hero).maxTimeToPickPerk.IsStarted())
            frame.Signals.PerksReadyToPick(hero);
        else
            frame.Get<AllModifiersComponent>(hero).DeactivateModifierManually(frame, ModifierType.SteeringDisabled);
    }

    /// <summary>A player counts as connected even when its hero could not be created.</summary>
    public static void PrepareHeroForRealPlayer(Frame frame, EntityHandle entity, PlayerSlot player, bool isEquipmentRefused = false)
    {
        frame.Set(entity, new RealPlayer { playerRef = player, joinTick = frame.Number, isEquipmentRefused = isEquipmentRefused });
        frame.Set(entity, new RealPlayerInputProvider { playerRef = player });
        if (++frame.Global.realPlayersCount >= frame.RuntimeConfig.targetPlayerCount)
            frame.Events.AllPlayersConnected();
    }

    private static bool HasPlaceForHuman(Frame frame) =>
        frame.Global.realPlayersCount + frame.RuntimeConfig.bots.Length < HeroPositions.Length;

    /// <summary>A hero that appeared now would be shut out of a room, or stand on a module that is no longer loaded.</summary>
    private static bool HasLeftTheStart(Frame frame)
    {
        if (frame.Global.realPlayersCount == 0)
            return false;
        foreach (var area in frame.JexResolveDictionary(frame.Global.lockedAreas))
        {
            if (area.Value.state != LockedAreaState.PreInitialDelayFight)
                return true;
        }
        return frame.Global.activeLockedArea >= 0 || frame.Global.DynamicMapData.from > 0
            || frame.Global.finishGameData.finishGameInitialized;
    }
}
