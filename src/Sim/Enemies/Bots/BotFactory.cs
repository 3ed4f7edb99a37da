namespace Cairnfall.Sim;

/// <summary>Hands heroes over to the computer: new ones from a bot setup, and those whose player has left.</summary>
public static class BotFactory
{
    /// <summary>Keeps the seeds of bots apart from those of their heroes.</summary>
    private const int SeedOffset = 1000;

    private static readonly int HeroLayer = GameLayers.Table.IndexOf("Hero");

    /// <summary>None when the hero could not be created; HeroFactory has logged why.</summary>
    public static EntityHandle CreateBot(Frame frame, HeroSetup setup)
    {
        var hero = HeroFactory.CreateHero(frame, setup);
        if (hero.IsValid)
            TrySetHeroOverBotControl(frame, hero);
        return hero;
    }

    /// <summary>The hero stops listening to its player, even when the result is false.</summary>
    public static bool TrySetHeroOverBotControl(Frame frame, EntityHandle entity)
    {
        frame.Remove<RealPlayerInputProvider>(entity);
        if (frame.Has<Bot>(entity))
        {
            SimLog.LogError($"Hero have already bot component. Entity: {entity}");
            return false;
        }
        if (frame.Find(frame.GlobalGameConfig.botConfig) is not { } config)
        {
            SimLog.LogError($"Missing bot config. Cant add Bot AI to entity '{entity}'.");
            return false;
        }
        SetupBotComponent(frame, entity, config);
        SetupAiComponent(frame, entity);
        SetupPathfindingComponents(frame, entity, config);
        var trees = config.GetBehaviourTrees();
        SetupPrimeBT(frame, entity, trees.primeBt);
        SetupAdditionalBT(frame, entity, trees.additionalBt);
        SimLog.Log(frame, $"Hero '{entity}' over bot control");
        return true;
    }

    private static void SetupBotComponent(Frame frame, EntityHandle entity, BotConfig config)
    {
        var seed = frame.RuntimeConfig.Seed - SeedOffset;
        var bot = new Bot { entity = entity, botConfig = config, rng = new SimRandom(seed - frame.Global.totalHeroCount) };
        bot.emojiData.rng = new SimRandom(seed + frame.Global.totalHeroCount);
        bot.safeAreaHeatMap.InitializeMap();
        frame.Set(entity, bot);
    }

    private static void SetupAiComponent(Frame frame, EntityHandle entity)
    {
        var ai = default(AI);
        ai.InitializeAI(frame, entity);
        ai.isAiEnabled = true;
        ai.updatePeriod = 1;
        frame.Set(entity, ai);
    }

    /// <summary>The bot avoids nothing until a service of its tree sets the mask.</summary>
    private static void SetupPathfindingComponents(Frame frame, EntityHandle entity, BotConfig config)
    {
        frame.Set(entity, new NavPathfinder { Config = config.navMeshAgentConfig });
        frame.Set(entity, new NavAvoidanceAgent { Layer = HeroLayer });
    }

    private static void SetupPrimeBT(Frame frame, EntityHandle entity, BTMainRefs refs)
    {
        frame.Set(entity, InitializeBlackboard(frame, entity, refs));
        frame.Set(entity, InitializeBehaviorTree(refs));
    }

    private static void SetupAdditionalBT(Frame frame, EntityHandle entity, BTMainRefs refs) =>
        frame.Get<Bot>(entity).additionalBT = new BT
        {
            blackboard = InitializeBlackboard(frame, entity, refs), agent = InitializeBehaviorTree(refs),
        };

    private static Blackboard InitializeBlackboard(Frame frame, EntityHandle entity, BTMainRefs refs)
    {
        var blackboard = default(Blackboard);
        blackboard.Fill(frame, refs.blackboardInitializer);
        BlackboardUtils.SetIsMeleeHero(frame, entity, ref blackboard);
        BlackboardUtils.SetWeaponRange(frame, entity, ref blackboard);
        return blackboard;
    }

    private static BehaviourTreeAgent InitializeBehaviorTree(BTMainRefs refs) => new() { root = refs.BTAssetRef, config = refs.AIConfig };
}
