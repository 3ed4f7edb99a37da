namespace Cairnfall.Sim;

/// <summary>A player's character. Its weapon, spell scroll and dash are separate entities that refer back to it.</summary>
public partial struct Hero : IComponent
{
    public FixedUtf8String32 playerId;

    /// <summary>Critical hits, executions and rescues of this hero draw from it.</summary>
    public SimRandom heroRNG;
    public AssetId<HeroConfig> heroConfig;
    public int heroLevel;

    /// <summary>Counts heroes of the match in the order of their creation, humans and bots together, from 0.</summary>
    public int heroIndex;
    public EntityHandle weaponRef;
    public EntityHandle spellScrollRef;
    public EntityHandle dashAbilityRef;
    public Timer respawnTimer;

    /// <summary>Only templates write it: the revive rules look at the global flag of this name.</summary>
    public FrameBool heroWasRevived;

    /// <summary>The input of the hero's player or bot in this tick; empty when it has neither.</summary>
    public static InputData GetInput(Frame frame, EntityHandle entity)
    {
        if (frame.TryGet<RealPlayerInputProvider>(entity, out var player))
            return player.Value.inputData;
        return frame.TryGet<Bot>(entity, out var bot) ? bot.Value.botInput : default;
    }

    /// <summary>A copy, for views to read. Null when the skill is gone.</summary>
    public readonly ISkill? GetSkill(Frame frame, SkillType skillType) => skillType switch
    {
        SkillType.Weapon => frame.TryGet<WeaponComponent>(weaponRef, out var weapon) ? weapon.Value : null,
        SkillType.Spell => frame.TryGet<SpellScroll>(spellScrollRef, out var scroll) ? scroll.Value : null,
        SkillType.Dash => frame.TryGet<DashAbility>(dashAbilityRef, out var dash) ? dash.Value : null,
        _ => null,
    };

    public readonly HeroId GetHeroId(Frame frame) => frame.Find(heroConfig)!.heroId;

    public readonly bool IsMeleeHero(Frame frame) =>
        frame.TryGet<WeaponComponent>(weaponRef, out var weapon) && frame.Find(weapon.Value.weaponConfig)!.isMeleeWeapon;

    public static Fixed GetHeroColliderRadius(Frame frame, EntityHandle entity) =>
        frame.TryGet<SimCollider>(entity, out var collider) ? collider.Value.Shape.BoundingRadius : 0;

    /// <summary>From the player's record; for a bot, from the first bot setup with this player id and hero.</summary>
    public readonly string GetNickname(Frame frame)
    {
        foreach (var (_, hero, player) in frame.Each<Hero, RealPlayer>())
        {
            if (hero.Value.heroIndex == heroIndex && player.Value.GetSetup(frame) is { } setup)
                return Nicknames.Clean(setup.nickname);
        }
        foreach (var bot in frame.RuntimeConfig.bots)
        {
            if (playerId == bot.playerId && bot.heroId == GetHeroId(frame))
                return Nicknames.Clean(bot.nickname);
        }
        return Nicknames.Unknown;
    }
}
