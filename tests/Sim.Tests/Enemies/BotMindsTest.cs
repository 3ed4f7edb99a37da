/*
 * Runs BtUpdateSystem on bots whose behaviour trees consist of one leaf, and reads from counters
 * in the Bot component which trees ran. Tree registers such a tree as an asset, and Add builds a
 * bot with a first tree in its BehaviourTreeAgent and a second one inside Bot. One test looks at
 * how the two trees and several bots get along, the other at the decorators that let a leaf run or
 * hold it back. Assets and entities belong to the frame that each test starts.
 */
using Cairnfall.Shelf;

using static Cairnfall.Sim.BlackboardComparison;

namespace Cairnfall.Sim.Tests.Enemies;

public class BotMindsTest
{
    /// <summary>
    /// Both keys have to be in the BlackboardLayout that Add registers, since the tests store
    /// values under them.
    /// </summary>
    private static readonly BlackboardKey<bool> IsHungry = new("IsHungry");
    private static readonly BlackboardKey<EntityHandle> Friend = new("Friend");
    private static readonly AISetting<Fixed> Courage = new("Courage");

    /// <summary>One tree walks, one fights. The first bot throws, the third lacks its second tree's config, the last is dead.</summary>
    [Fact]
    public void A_bot_walks_and_fights_at_once_and_keeps_its_troubles_to_itself()
    {
        using var frame = SmallMatch.Start(new RuntimeConfig());
        var config = new AIConfig();
        frame.Match.Assets.Add(config, "brave");
        // The two frame numbers serve as plain counters here. Each tree raises a different one, so
        // the pair shows which tree ran and how often.
        var walk = Tree(frame, "walk", new Do((ref bot) => bot.pathfinderFrameNumber++));
        var fight = Tree(frame, "fight", new Do((ref bot) => bot.skillSetFrameNumber++));
        var panic = Tree(frame, "panic", new Do((ref _) => throw new InvalidOperationException("where am I?")));
        var bots = new[]
        {
            Add(frame, panic, fight, config), Add(frame, walk, fight, config),
            Add(frame, walk, fight, null), Add(frame, walk, fight, config),
        };
        // Its trees and config are complete, so only the DeadObject can keep this bot still.
        frame.Set(bots[3], new DeadObject());

        for (var tick = 0; tick < 3; tick++)
            new BtUpdateSystem().Update(frame);
        var deeds = bots.Select(bot => frame.Get<Bot>(bot)).Select(bot => (bot.pathfinderFrameNumber, bot.skillSetFrameNumber));
        // After three ticks the second bot has done both deeds three times. The first bot's throw
        // also costs it its second tree, yet does not stop the bots after it. The third walks
        // three times without fighting.
        Assert.Equal([(0, 0), (3, 3), (3, 0), (0, 0)], deeds);
    }

    /// <summary>A hungry bot with a courage of 1, twenty seconds into the match.</summary>
    [Theory]
    [InlineData("is as hungry as brave", true)]
    [InlineData("is hungrier than brave", false)]
    [InlineData("has a friend", true)]
    [InlineData("has a dead friend", false)]
    [InlineData("has no friend", false)]
    [InlineData("after 19 seconds", true)]
    [InlineData("after 20 seconds", false)]
    public void A_bot_acts_when_it(string condition, bool expected)
    {
        using var frame = SmallMatch.Start(new RuntimeConfig());
        // Read from text, so that Courage gets its value by name, as the AISetting looks it up.
        var config = ContentRecords.Read(new ContentFile("brave.toml", "brave", "type = \"AIConfig\"\nCourage = 1"))!;
        frame.Match.Assets.Add(config, "brave");
        // The two time cases lie on either side of the limit: 20 is later than 19 but not later
        // than 20, so the decorator wants strictly more.
        frame.Global.simulationTime = 20;
        // True on the blackboard compares as 1, equal to Courage. The comparison without a third
        // argument accepts that, while MoreThan refuses it. The last arm serves the living and the
        // dead friend alike; what differs is the DeadObject set below.
        var tree = Tree(frame, "act", new Do((ref bot) => bot.skillSetFrameNumber++).When(condition switch
        {
            "is as hungry as brave" => new BTBlackboardConfigCompare(IsHungry, Courage),
            "is hungrier than brave" => new BTBlackboardConfigCompare(IsHungry, Courage, MoreThan),
            "has no friend" => new EntityNotExistDecorator(Friend),
            "after 19 seconds" => new SimTimeDecorator(19),
            "after 20 seconds" => new SimTimeDecorator(20),
            _ => new EntityExistDecorator(Friend),
        }));
        // No second tree, so the counter can be raised by the tree under test alone.
        var bot = Add(frame, tree, default, (AIConfig)config);
        var friend = frame.Create();
        if (condition == "has a dead friend")
            frame.Set(friend, new DeadObject());
        // Values go in after Add, which sets up and fills the blackboard.
        BlackboardUtils.Set(frame, bot, IsHungry, true);
        BlackboardUtils.Set(frame, bot, Friend, friend);

        new BtUpdateSystem().Update(frame);
        // One update has run, so the counter is 1 if the decorator let the leaf through and 0 if
        // not.
        Assert.Equal(expected, frame.Get<Bot>(bot).skillSetFrameNumber == 1);
    }

    private static AssetId<BehaviourTree> Tree(Frame frame, string name, TreeNode<BTContext> top)
    {
        var tree = new OneThought(top);
        frame.Match.Assets.Add(tree, name);
        // The return converts the asset to its id, after it has been registered.
        return tree;
    }

    private static EntityHandle Add(Frame frame, AssetId<BehaviourTree> first, AssetId<BehaviourTree> second, AIConfig? config)
    {
        // The layout is shared by the bots of a match, so only the first call adds it.
        if (frame.Match.Assets.Find<BlackboardLayout>("memory") == null)
            frame.Match.Assets.Add(new BlackboardLayout(IsHungry, Friend), "memory");
        var bot = frame.Create();
        frame.Set(bot, new SimTransform());
        frame.Set(bot, new AI { entity = bot, isAiEnabled = true });
        frame.Set(bot, new BehaviourTreeAgent { root = first, config = config });
        frame.Set(bot, new Bot { additionalBT = new() { agent = new() { root = second, config = config } } });
        frame.Set(bot, new Blackboard());
        // Fill works on the component in the frame, so the blackboard has to be set before.
        frame.Get<Blackboard>(bot).Fill(frame, new(AssetId.Of("memory")));
        return bot;
    }

    private sealed class OneThought(TreeNode<BTContext> top) : BehaviourTree<BTContext>(top);

    /// <summary>
    /// Action has no ref parameter, and a deed must change the bot in the frame rather than a copy.
    /// </summary>
    private delegate void Deed(ref Bot bot);

    private sealed class Do(Deed deed) : TreeLeaf<BTContext>
    {
        public override TreeStatus OnUpdate(in TreeUpdate tree, in BTContext mind)
        {
            deed(ref mind.Bot);
            // The leaf finishes within the tick, so its deed is done once in each update that
            // reaches it.
            return TreeStatus.Success;
        }
    }
}
