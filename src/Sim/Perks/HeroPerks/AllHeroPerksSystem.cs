namespace Cairnfall.Sim;

/// <summary>Forwards the match's ticks and signals to the rules of the perks that heroes hold. HeroPerkRules lists the rules.</summary>
public sealed class AllHeroPerksSystem : TickSystem,
    IPrePhysicsUpdate, ISignalDashBegin, ISignalDashFinished, ISignalAllyNpcDiedSignal, ISignalHeroKilled, ISignalObjectHit,
    ISignalLivingObjectDied, ISignalHeroPerkActivated, ISignalProjectileCreated, ISignalObjectHitByProjectileWeapon,
    IComponentAdded<HeroPerksComponent>
{
    private readonly Dictionary<HeroPerkId, IHeroPerkSystem> heroPerksSystems = HeroPerkRules.Create();
    private readonly IHeroPerkAfterObjectHit[] afterOtherHits;

    public AllHeroPerksSystem() => afterOtherHits = [.. heroPerksSystems.Values.OfType<IHeroPerkAfterObjectHit>()];

    public void HeroPerkActivated(Frame frame, EntityHandle hero, HeroPerkId type)
    {
        if (frame.TryGet<HeroPerksComponent>(hero, out var perks))
            heroPerksSystems[type].HeroPerkActivated(frame, new HeldPerk(frame, perks, type));
    }

    public void PrePhysicsUpdate(Frame frame)
    {
        foreach (var (hero, _, _) in frame.FilterAlive<HeroPerksComponent, SimTransform>())
        {
            foreach (var (rule, perk) in RulesOf<IPerkPrePhysicUpdateSystem>(frame, hero))
                rule.PrePhysicsUpdate(frame, perk);
        }
    }

    public override void Update(Frame frame)
    {
        foreach (var (hero, _, _) in frame.Each<HeroPerksComponent, SimTransform>())
        {
            foreach (var (rule, perk) in RulesOf<IPerkUpdateSystem>(frame, hero))
                rule.Update(frame, perk);
        }
    }

    public void DashBegin(Frame frame, EntityHandle owner)
    {
        foreach (var (rule, perk) in RulesOf<IPerkOnDashBegin>(frame, owner))
            rule.OnDashBegin(frame, perk);
    }

    public void DashFinished(Frame frame, EntityHandle owner)
    {
        foreach (var (rule, perk) in RulesOf<IPerkAfterDash>(frame, owner))
            rule.OnDashCompleted(frame, perk);
    }

    public void ObjectHit(Frame frame, EntityHandle invoker, EntityHandle target, Fixed damage, DamageDetails details)
    {
        if (frame.Has<HeroPerksComponent>(target))
        {
            foreach (var (rule, perk) in RulesOf<IPerkAfterObjectHitHero>(frame, target))
                rule.OnObjectHitHero(frame, perk, invoker, damage);
        }
        else if (frame.Has<HeroPerksComponent>(invoker))
        {
            foreach (var (rule, perk) in RulesOf<IPerkAfterHeroHitObject>(frame, invoker))
                rule.OnHeroHitObject(frame, perk, target, details);
        }
        else
        {
            foreach (var rule in afterOtherHits)
                rule.OnObjectHit(frame, target);
        }
    }

    public void ObjectHitByProjectileWeapon(Frame frame, EntityHandle invoker, EntityHandle target, ProjectileHitDetails details)
    {
        foreach (var (rule, perk) in RulesOf<IPerkAfterObjectHitByProjectileWeapon>(frame, invoker))
            rule.ObjectHitByProjectileWeapon(frame, perk, target, details);
    }

    public void ProjectileCreated(Frame frame, EntityHandle projectileEntity, EntityHandle invokerEntity)
    {
        foreach (var (hero, _, _) in frame.FilterAlive<HeroPerksComponent, SimTransform>())
        {
            foreach (var (rule, _) in RulesOf<IPerkAfterProjectileCreated>(frame, hero))
                rule.OnProjectileCreated(frame, projectileEntity);
        }
    }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType)
    {
        if (frame.TryGet<AllyNPC>(killer, out var ally))
            killer = ally.Value.owner;
        foreach (var (rule, perk) in RulesOf<IHeroPerkAfterObjectKilled>(frame, killer))
            rule.OnObjectKilledByHero(frame, perk, victim);
    }

    public void HeroKilled(Frame frame, EntityHandle heroRef)
    {
        foreach (var (rule, perk) in RulesOf<IPerkHeroKilled>(frame, heroRef))
            rule.OnHeroKilled(frame, perk);
    }

    public void AllyNpcDiedSignal(Frame frame, EntityHandle owner, EntityHandle killer, EntityHandle allyRef)
    {
        foreach (var (rule, perk) in RulesOf<IHeroPerkAfterAllyNpcKilled>(frame, owner))
            rule.OnAllyNpcKilled(frame, perk, allyRef);
    }

    public void OnAdded(Frame frame, EntityHandle entity, ref HeroPerksComponent perks) => perks.hero = entity;

    private ActivePerkRules<TRule> RulesOf<TRule>(Frame frame, EntityHandle hero) where TRule : class => new(frame, hero, heroPerksSystems);
}
