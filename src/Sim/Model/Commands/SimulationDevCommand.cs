/*
 * Applies one developer cheat per command: Execute finds the sender's hero and hands it to the
 * helper that devCommand selects. Some cheats touch only that hero, some run over living bots, and
 * others change the frame itself, such as its tick length or whether AiSystem runs. The helpers
 * look up the components they need first, so a sender without a hero, or a hero without the
 * component, leaves the match as it was. Nothing here is timed; a change stays until other code or
 * another command overwrites it.
 */
namespace Cairnfall.Sim;

/// <summary>For developers: cheats that change a running match.</summary>
public sealed class SimulationDevCommand : KelSimulationCommand
{
    /// <summary>
    /// Used both as the damage of Kill and as the health of MakeGod, so a kill deals as much as a
    /// god has: 1,000,000 - 1,000,000 = 0.
    /// </summary>
    private static readonly Fixed AnyHealth = 1_000_000;
    private static readonly Fixed SlowTick = Fixed.Ratio(1, 100);
    private static readonly Fixed SpeedUpFactor = Fixed.Ratio(4, 3);

    /// <summary>In seconds.</summary>
    private static readonly Fixed ShortCooldown = Fixed.Ratio(3, 4);

    public enum DevCommandType
    {
        None = 0,
        KillYourself = 1,
        DisableAI = 2,
        EnableAI = 3,
        GodMode = 4,
        SlowdownSim = 5,
        SpeedUpSim = 6,
        Respawn = 7,
        TerminatorMode = 8,
        KillBots = 9,
        GodModeForBots = 10,
        SpeedUpHero = 11,
        ReduceSkillCooldown = 12,
        DropItem = 13,
    }

    public DevCommandType devCommand;

    public DevCommandType DevCommand => devCommand;

    public override void Serialize(SimBitStream stream) => stream.Serialize(ref devCommand);

    /// <summary>
    /// IsAllowedInCompany only decides for matches in company, so the check of DevVersion here also
    /// covers a match played alone.
    /// </summary>
    public override void Execute(Frame frame, int playerIndex)
    {
        if (!frame.RuntimeConfig.DevVersion)
            return;
        var hero = GetPlayerEntity(frame, playerIndex);
        // None, and any number outside the enum that the stream delivers, matches no case and
        // changes nothing.
        switch (DevCommand)
        {
            case DevCommandType.KillYourself: Kill(frame, hero); break;
            case DevCommandType.DisableAI: DisableAI(frame); break;
            case DevCommandType.EnableAI: frame.EnableSystem<AiSystem>(); break;
            case DevCommandType.GodMode: MakeGod(frame, hero); break;
            case DevCommandType.SlowdownSim: frame.DeltaTime = SlowTick; break;
            // Gives each tick its full share of a second again, so it ends SlowdownSim and does
            // nothing more when the tick already has that length.
            case DevCommandType.SpeedUpSim: frame.DeltaTime = Fixed.Ratio(1, Frame.TicksPerSecond); break;
            case DevCommandType.Respawn: Respawn(frame, hero); break;
            case DevCommandType.TerminatorMode: MakeTerminator(frame, hero); break;
            case DevCommandType.KillBots: ForEachBot(frame, Kill); break;
            case DevCommandType.GodModeForBots: ForEachBot(frame, MakeGod); break;
            case DevCommandType.SpeedUpHero: SpeedUp(frame, hero); break;
            case DevCommandType.ReduceSkillCooldown: ReduceCooldowns(frame, hero); break;
            case DevCommandType.DropItem: DropItem(frame, hero); break;
        }
    }

    /// <summary>
    /// The attack names no aggressor, so no one is given as the killer. The signature matches the
    /// delegate of ForEachBot, as does that of MakeGod, which lets both serve heroes and bots.
    /// </summary>
    private static void Kill(Frame frame, EntityHandle hero)
    {
        if (hero.IsValid)
            new Attack(EntityHandle.None, AnyHealth, DamageType.Inevitable).AddSingleTarget(hero).Perform(frame);
    }

    private static void MakeGod(Frame frame, EntityHandle hero)
    {
        if (!frame.TryGet<LivingObject>(hero, out var living))
            return;
        // The maximum goes up first, so that the current health is never set above it.
        living.Value.SetMaxHealth(frame, hero, AnyHealth);
        living.Value.SetCurrentHealth(frame, AnyHealth);
    }

    private static void ForEachBot(Frame frame, Action<Frame, EntityHandle> act)
    {
        foreach (var bot in frame.FilterAlive<Bot>())
            act(frame, bot.Entity);
    }

    /// <summary>
    /// Switches off the system and also marks each AI as disabled. Paths already under way are
    /// stopped separately; an entity without a NavPathfinder only gets the flag.
    /// </summary>
    private static void DisableAI(Frame frame)
    {
        frame.DisableSystem<AiSystem>();
        foreach (var ai in frame.Each<AI>())
        {
            ai.Value.isAiEnabled = false;
            if (frame.TryGet<NavPathfinder>(ai.Entity, out var path))
                path.Value.Stop(frame, ai.Entity);
        }
    }

    private static void Respawn(Frame frame, EntityHandle hero)
    {
        if (frame.TryGet<LivingObject>(hero, out var living))
            living.Value.Respawn(frame, hero, 100);
    }

    /// <summary>
    /// Damage is set to a fixed value, but the other changes build on the present ones: after two
    /// uses attack speed is four times the first value and both cooldowns are a quarter.
    /// </summary>
    private static void MakeTerminator(Frame frame, EntityHandle entity)
    {
        if (!frame.TryGet<Hero>(entity, out var hero) || !frame.TryGet<WeaponComponent>(hero.Value.weaponRef, out var weapon))
            return;
        weapon.Value.damage = 100_000;
        weapon.Value.attackSpeed *= 2;
        weapon.Value.basicAttack.cooldown /= 2;
        weapon.Value.specialAttack.cooldown /= 2;
    }

    private static void SpeedUp(Frame frame, EntityHandle hero)
    {
        // Repeated use compounds: two commands give 4/3 * 4/3 = 16/9 of the first speed.
        if (frame.TryGet<MovingObject>(hero, out var mover))
            mover.Value.standardMovement.baseSpeed *= SpeedUpFactor;
    }

    private static void ReduceCooldowns(Frame frame, EntityHandle entity)
    {
        // Scroll and dash must both be there, or neither is changed.
        if (!frame.TryGet<Hero>(entity, out var hero) || !frame.TryGet<SpellScroll>(hero.Value.spellScrollRef, out var scroll)
            || !frame.TryGet<DashAbility>(hero.Value.dashAbilityRef, out var dash))
            return;
        // The stored length governs later cooldowns, while setting the timer replaces the one that
        // may be running now; each ability needs both.
        scroll.Value.currentCooldown = ShortCooldown;
        scroll.Value.castCooldown.SetTimer(ShortCooldown);
        dash.Value.currentCooldown = ShortCooldown;
        dash.Value.dashCooldown.SetTimer(ShortCooldown);
    }

    private static void DropItem(Frame frame, EntityHandle hero)
    {
        // Handed over by ref, so that what the drop changes is kept in the singleton and not in a
        // copy.
        if (frame.TryGetSingleton<DropEquipmentOrbSingleton>(out var drops))
            DropEquipmentOrbSystem.DropItem(frame, hero, ref drops.Value);
    }
}
