namespace Cairnfall.Sim;

/// <summary>The order of everything that happens in a tick.</summary>
public static class SystemSetup
{
    public static SimSystem[] CreateSystems(RuntimeConfig gameConfig)
    {
        var movement = new MovementSystem();
        var spellEffects = new AllSpellsEffectsSystem();
        var spellScrolls = new AllSpellScrollsSystem();
        var weapons = new AllWeaponsSystem();
        var mechanics = new AllEnviroMechanicsSystem();
        var targeting = new TargetingSystem();
        var dashes = new DashAbilitySystem();
        var pushes = new PushableObjectSystem();
        var enemies = new AllNpcsSystem();
        var projectiles = new AllProjectilesSystem();
        var sensors = new ExternalAiSensorsSystem();
        var areas = new AllAOESystem();
        var heroPerks = new AllHeroPerksSystem();
        var collectibles = new CollectibleSystem();
        var worldPerks = gameConfig.WorldPerksEnabled ? new AllWorldPerksSystem() : null;
        var isFirstGame = IsFirstTutorialGame(gameConfig);

        // Skills come first: they add the requests for which targeting then files queries.
        IPrePhysicsUpdate?[] beforePhysics =
        [
            new PlayerMovementInputSystem(), movement, spellEffects, spellScrolls, weapons, mechanics, targeting, dashes, pushes,
            enemies, projectiles, sensors, areas, heroPerks, collectibles, worldPerks,
        ];

        SimSystem?[] systems =
        [
            isFirstGame ? null : new PerkRandomizerSystem(),
            new MapInitializationSystem(),
            new NavMeshValidationSystem(),
            new DeserializeInputSystem(),
            new MatchSystem(),
            new EntityPoolSystem(),
            new NpcPoolFillSystem(),
            new CullingSystem(),
            new QueryInjectionSystem(Present(beforePhysics)),
            new PhysicsSystem(),
            new EngineCommandsSystem(),
            new TemplateSystem(),
            new NavigationSystem(),
            new PlayerConnectionSystem(),
            new BehaviourClockSystem(),
            new BehaviourDebuggerSystem(),
            new CommandsSystem(),
            new FirstUserPostPhysicsSystem(),
            new AllModifiersSystem(),
            new CollisionDispatcherSystem(),
            new AiSystem(),
            sensors,
            new BotSystem(),
            new RealPlayerSystem(),
            new HeroSystem(),
            new HeroPerksSystem(),
            new ElementalNpcsSystem(),
            new NpcSpawningSystem(),
            new HfsmUpdateSystem(),
            new BtUpdateSystem(),
            movement,
            projectiles,
            areas,
            targeting,
            spellScrolls,
            spellEffects,
            weapons,
            mechanics,
            dashes,
            new DashEffectSystem(),
            pushes,
            enemies,
            new NavMeshAgentMediator(),
            new LockedAreasSystem(),
            new GateSystem(),
            new AllGameModesSystem(),
            worldPerks,
            heroPerks,
            new DropSystem(),
            collectibles,
            new CharacterLifecycleSystem(),
            new AggroTriggerSystem(),
            new ForcedHeroTeleportSystem(),
            new FinishGameSystem(),
            new RespawnSystem(),
            new SafeAreaInvincibilitySystem(),
            new QuestsSystem(),
            new AllItemEffectsSystem(),
            new FireElementalSystem(),
            new ElectricElementalSystem(),
            new IceElementalSystem(),
            new CorruptionElementalSystem(),
            new DropEquipmentOrbSystem(),
            new ArmorSystem(),
            new AllyNpcSystem(),
            isFirstGame ? new TutorialTriggerSystem() : null,
            isFirstGame ? new TutorialSystem() : null,
            new DynamicMapLoaderSystem(),
        ];
        SimLog.Log($"Current gameMode: {gameConfig.CurrentGameMode}");
        return Present(systems);
    }

    public static bool IsFirstTutorialGame(RuntimeConfig gameConfig) => gameConfig.GameStage == 0;

    private static T[] Present<T>(T?[] all) where T : class => all.OfType<T>().ToArray();
}
