using static Cairnfall.Sim.BotMemory;

namespace Cairnfall.Sim;

/// <summary>What a bot presses. Only this tree presses: two trees that wrote one input would leave each other's buttons stuck.</summary>
public sealed class BotAttackTree() : BotTree(Sensing(Choices())
    .With(new RngService(Luck), 1)
    .With(new EnemiesPossibleToAttackCounterService(InReach), Tenths(1))
    .With(new CalculateSpellProfitabilityService(SpellWorth), Tenths(5)))
{
    private static TreeNode<BTContext> Choices() => Selector("Attack",
        Once("Dodge", [AtLeast(Danger, "DodgeDanger"), Below(Luck, "DodgeLuck"), new CanPerformDash()], new DashLeaf()),
        Once("Spell on a crowd", [Is(InReach), Is(SpellWorth), new CanUseSpell()], new CastSpellLeaf()),
        Once("Spell on one", [Is(InReach), Below(Luck, "SpellLuck"), new CanUseSpell()], new CastSpellLeaf()),
        While("Strike", [new ThereAreEnemiesNearby(InReach)], HoldWeapon()),
        Once("Clear the way", [Is(Blocked), new IsOnItsWay(), new IsSkillInputUnused()], new AttackFrontObstacle()),
        Once("Open the crate",
            [
                Is(HealthCrates), new NoEnemiesNearby(InReach), new HasHeroLowHealthLevel(Setting("LowHealth")),
                Below(CrateDistance, "CrateReach"), new IsSkillInputUnused(),
            ],
            new AttackDestructibleLeaf()),
        new NopLeaf());

    /// <summary>Holds the attack button for a second. A single leaf releases it every other tick, and the laser would flicker.</summary>
    private static TreeNode<BTContext>[] HoldWeapon() => [.. Enumerable.Range(0, Frame.TicksPerSecond).Select(_ => new AutoAttackLeaf())];
}
