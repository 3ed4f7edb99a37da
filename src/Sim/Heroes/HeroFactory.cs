namespace Cairnfall.Sim;

/// <summary>Creates heroes. Each is one entity plus three more: a weapon, a spell scroll and a dash.</summary>
public static partial class HeroFactory
{
    /// <summary>
    /// Uses the first free spawn point. Returns None when all are taken or when the setup names unknown content; setups come from other
    /// machines.
    /// </summary>
    public static EntityHandle CreateHero(Frame frame, HeroSetup setup)
    {
        if (frame.GetHeroConfig(setup.heroId) is not { } config || frame.Find(setup.dashConfigRef) == null)
        {
            SimLog.LogError(frame, $"No such hero or dash! {setup} dash:{setup.dashConfigRef}");
            return EntityHandle.None;
        }
        if (!GetSpawnPointAndMarkOccupied(frame, out var point))
        {
            SimLog.LogError(frame, $"No spawning point for hero! Type:{config.heroId} numPlayerId:{setup.playerId}");
            return EntityHandle.None;
        }
        var entity = CreateHeroPrototype(frame, config);
        SetHeroStartPosition(frame, entity, point);
        AddComponents(frame, entity, setup, config);
        SendEventsAndSignals(frame, entity);
        SimLog.Log(frame, $"Hero created! Type:{config.heroId} EntityRef:{entity} numPlayerId:{setup.playerId}");
        return entity;
    }

    /// <summary>A spawn point is never freed again.</summary>
    private static bool GetSpawnPointAndMarkOccupied(Frame frame, out FixedVec3 point)
    {
        foreach (ref var place in frame.JexResolveList(frame.Global.heroSpawnPoints))
        {
            if (place.status != SimSpawnPointStatus.empty)
                continue;
            place.status = SimSpawnPointStatus.occupied;
            point = place.point;
            return true;
        }
        point = default;
        return false;
    }

    private static EntityHandle CreateHeroPrototype(Frame frame, HeroConfig config) => frame.Create(config.prototype.Id);

    private static void SetHeroStartPosition(Frame frame, EntityHandle entity, FixedVec3 point) =>
        frame.Get<SimTransform>(entity) = new SimTransform { Position = point, Rotation = FixedQuat.Identity };

    private static void AddComponents(Frame frame, EntityHandle entity, HeroSetup setup, HeroConfig config)
    {
        ref var hero = ref frame.Get<Hero>(entity);
        var maxHealth = config.GetHealthValue(setup.heroLevel);
        SetupHeroComponent(frame, ref hero, setup, config);
        SetupLivingObjectComponent(frame, entity, maxHealth);
        SetupArmorComponent(frame, entity, maxHealth);
        SetupMovingObjectComponent(frame, entity, config);
        SetupHeroPerksComponent(frame, entity);
        hero.weaponRef = CreateWeapon(frame, entity, setup, config);
        hero.spellScrollRef = CreateSpellScroll(frame, entity, frame.Find(config.spellConfig)!, setup.heroLevel);
        hero.dashAbilityRef = AddDashAbility(frame, entity, setup);
    }

    private static void SetupHeroComponent(Frame frame, ref Hero hero, HeroSetup setup, HeroConfig config)
    {
        hero.heroConfig = config;
        hero.heroIndex = frame.Global.totalHeroCount++;
        hero.heroLevel = setup.heroLevel;
        hero.heroRNG = new SimRandom(frame.RuntimeConfig.Seed - hero.heroIndex - 2);
        hero.playerId = setup.playerId;
        hero.respawnTimer.SetTimer(frame.GlobalGameConfig.heroData.respawnTime);
    }

    private static void SetupLivingObjectComponent(Frame frame, EntityHandle entity, Fixed maxHealth)
    {
        ref var living = ref frame.Get<LivingObject>(entity);
        living.Initialize(frame, maxHealth);
        living.canBeRespawned = true;
    }

    private static void SetupArmorComponent(Frame frame, EntityHandle entity, Fixed maxHealth) =>
        frame.Get<Armor>(entity).maxArmor = maxHealth;

    private static void SetupMovingObjectComponent(Frame frame, EntityHandle entity, HeroConfig config)
    {
        ref var mover = ref frame.Get<MovingObject>(entity);
        mover.standardMovement.baseSpeed = config.movementData.maxMovementSpeed;
        mover.standardMovement.baseAcceleration = config.movementData.acceleration;
        mover.gravitionalMovement.freeFallSpeed = config.movementData.freeFallSpeed;
    }

    /// <summary>totalHeroCount counts this hero already.</summary>
    private static void SetupHeroPerksComponent(Frame frame, EntityHandle entity)
    {
        if (frame.TryGet<HeroPerksComponent>(entity, out var perks))
            perks.Value.rng = new SimRandom(frame.RuntimeConfig.Seed - frame.Global.totalHeroCount - 2);
    }

    private static void SendEventsAndSignals(Frame frame, EntityHandle entity)
    {
        frame.Signals.HeroInitialized(entity, frame.Get<Hero>(entity));
        frame.Events.HeroSpawned(entity);
    }
}
