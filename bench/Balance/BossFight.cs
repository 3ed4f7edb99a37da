using Cairnfall.App.Match;
using Cairnfall.App.Robot;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

/// <summary>
/// The outcome of a fight that the robot played against a boss: both on level 1, without perks. Time is in seconds from the waking to
/// the end; Attacks names each attack that the boss began; Wounds is the damage that the hero took.
/// </summary>
public sealed record BossFight(bool IsWon, double Time, List<string> Attacks, float Wounds)
{
    /// <summary>The victories are those of earlier fights, which unfold the boss.</summary>
    public static BossFight Play(NpcId boss, int victories, HeroId hero, int seed, bool isFlawless = false)
    {
        string[] modules = ["modules/start-landing", boss == NpcId.TrollBoss ? "modules/boss-troll-hall" : "modules/boss-frog-pond"];
        var config = new RuntimeConfig
        {
            Seed = seed,
            GameStage = 1,
            CurrentGameMode = GameModeId.BossFightMode,
            proceduralMap = new([.. modules.Select(path => new SimulationMapModule(SimulationAssets.Find<MapModuleConfig>(path)!))]),
            bossUnfoldDatas = [new(boss, victories)],
        };
        using var match = new RobotMatch(config, hero, new MatchRules(), isFlawless);
        var frame = match.Game.VerifiedFrame;
        var attacks = new List<string>();
        var wounds = 0f;
        var (start, end) = (0.0, 0.0);
        match.Game.Events.Subscribe<EventBossAwake>(attacks, _ => start = match.Time);
        match.Game.Events.Subscribe<EventNpcAttackWarning>(attacks, warning =>
        {
            if (AttackOf(frame, warning.objectRef) is { } attack)
                attacks.Add($"{attack}");
        });
        match.Game.Events.Subscribe<EventObjectDealDamage>(attacks, hit =>
        {
            wounds += frame.Has<Hero>(hit.objectRef) ? hit.damageAmount.ToStage() : 0;
            end = match.Time;
        });
        match.Play();
        return new BossFight(match.IsWon, end - start, attacks, wounds);
    }

    /// <summary>Null for an ally of the hero.</summary>
    private static BossAttackConfig? AttackOf(Frame frame, EntityHandle attacker) =>
        frame.TryGet<TrollBossNpc>(attacker, out var troll) ? troll.Value.GetCurrentAttack(frame)
        : frame.TryGet<FrogBossNpc>(attacker, out var frog) ? frog.Value.GetCurrentAttack(frame)
        : null;
}
