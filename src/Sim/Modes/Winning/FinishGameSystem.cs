namespace Cairnfall.Sim;

/// <summary>Ends the match a moment after it was won or lost.</summary>
public sealed class FinishGameSystem : TickSystem
{
    public override void Update(Frame frame)
    {
        ref var finish = ref frame.Global.finishGameData;
        if (!finish.finishGameTimer.IsCountingCompleted(frame) || finish.finishGameCompleted)
            return;

        // Collectibles that have dropped since the victory may still be on their way to the heroes.
        if (finish.isWin)
            frame.Signals.ForcePickupCollectibles();
        frame.DisableSystem<DeserializeInputSystem>();
        frame.DisableSystem<MovementSystem>();
        MovementSystem.DisableAndResetMovingObjects(frame);
        frame.Global.gameOver = true;
        frame.Events.GameOver(finish.isWin);
        frame.Signals.GameOver(finish.isWin);
        finish.finishGameCompleted = true;
        frame.DisableSystem<AllWeaponsSystem>();
        frame.DisableSystem<FinishGameSystem>();
    }

    /// <summary>Starts the delay before the match ends. Calling it again restarts the delay.</summary>
    public static void InitializeGameFinish(Frame frame, ref FinishGameData finish)
    {
        finish.finishGameInitialized = true;
        finish.stagesCompleted = CalculateFinishedStandardModules(frame);
        finish.finishGameTimer.SetAndStartTimer(frame, frame.GlobalGameConfig.finishGameDelay);
        if (finish.isWin)
        {
            KillAllNpc(frame);
            frame.Signals.ForcePickupCollectibles();
        }
        frame.DisableSystem<AllGameModesSystem>();
        frame.DisableSystem<AllSpellScrollsSystem>();
        frame.DisableSystem<RespawnSystem>();
        frame.DisableSystem<HeroSystem>();
        frame.DisableSystem<ForcedHeroTeleportSystem>();
    }

    /// <summary>Also kills the allies of heroes.</summary>
    private static void KillAllNpc(Frame frame)
    {
        foreach (var (entity, _, _) in frame.FilterAlive<Npc, LivingObject>())
            DeathMark.UseDeathMark(frame, entity);
    }

    /// <summary>Counts the fight modules behind the hero that came farthest, plus that hero's own module if any hero is alive.</summary>
    public static int CalculateFinishedStandardModules(Frame frame) =>
        CountStandardModules(frame, isCurrentFinished: !CheckIfAllHeroesDied(frame));

    /// <summary>Counts the fight modules behind the hero that came farthest, plus that hero's own module if it is finished.</summary>
    public static int CountStandardModules(Frame frame, bool isCurrentFinished)
    {
        var last = 0;
        foreach (var hero in frame.Each<Hero>())
        {
            if (frame.TryGetGlobalMapModuleIndex(hero.Entity, out var module))
                last = int.Max(last, module);
        }
        var (stages, reached) = (0, isCurrentFinished ? last + 1 : last);
        foreach (var module in frame.RuntimeConfig.proceduralMap.modules.AsSpan(0, reached))
        {
            if (module.GetModuleConfig(frame).moduleTypeEnum is not (ModuleTypeEnum.Start or ModuleTypeEnum.Rune))
                stages++;
        }
        return stages;
    }

    /// <summary>True when all heroes are dead and none will come back by a perk or the one revive.</summary>
    public static bool CheckIfAllHeroesDied(Frame frame)
    {
        var dead = 0;
        foreach (var (_, perks, living, _) in frame.Each<HeroPerksComponent, LivingObject, Hero>())
        {
            if (!living.Value.IsAlive && !perks.Value.IsPerkActive(frame, HeroPerkId.HeroResurrection))
                dead++;
        }
        return dead > 0 && dead == frame.Global.totalHeroCount && !frame.Global.heroWaitingForRevival;
    }

    /// <summary>
    /// Called on every hero death. A solo hero may be revived once, but not after the match is decided: a declined offer
    /// would turn a victory into a defeat.
    /// </summary>
    public static void CheckAndMarkHeroRevival(Frame frame)
    {
        if (!frame.Global.heroWasRevived && frame.Global.totalHeroCount == 1 && !frame.Global.finishGameData.finishGameInitialized)
            frame.Global.heroWaitingForRevival = true;
    }
}
