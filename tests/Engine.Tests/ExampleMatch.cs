using System.Text;

namespace Cairnfall.Engine.Tests;

/// <summary>
/// A whole match in one file, as an introduction to the engine. From top to bottom: the tests that play it, the components, the
/// systems, the AI, and the game's rules and records.
/// Sheep graze south of a barn. When a dog barks, every sheep that hears it runs home: round the barn, into the fold. Once all are
/// there they go out again. One dog obeys the player; the other is old and sleeps.
/// </summary>
public class ExampleMatch
{
    [Fact]
    public void The_dog_brings_the_sheep_home()
    {
        using var game = Start();
        var told = new List<string>();
        game.Events.Subscribe<EventSheepHome>(this, home => told.Add($"tick {home.Tick}: {home.sheep} is number {home.count}"));

        var ways = new StringBuilder();
        for (var tick = 1; tick <= 400; tick++)
        {
            game.Tick();
            foreach (var animal in game.VerifiedFrame.Each<SimTransform>())
                ways.Append(animal.Value.Position);
        }

        // The same in every run and on every machine. A change to movement changes these lines as well.
        Assert.Equal(
            [
                "tick 149: E.00001.001 is number 1", "tick 150: E.00002.001 is number 2", "tick 158: E.00003.001 is number 3",
                "tick 350: E.00002.001 is number 1", "tick 358: E.00003.001 is number 2", "tick 364: E.00007.001 is number 3",
            ],
            told);
        Assert.Equal("#96e5b9e766c074f2", AssetId.Of(ways.ToString()).ToString());
    }

    /// <summary>All state lies in the frame: a match can be left at any tick and entered again.</summary>
    [Fact]
    public void What_was_taken_back_happens_again()
    {
        using var game = Start(replayMode: false);
        Play(game, 200);
        using var saved = new Frame(game.VerifiedFrame.Match);
        saved.CopyFrom(game.VerifiedFrame);
        Play(game, 200);
        var hash = game.VerifiedFrame.Hash();

        game.VerifiedFrame.CopyFrom(saved);
        Assert.Equal(200, game.VerifiedFrame.Number);
        Play(game, 200);

        Assert.Equal(hash, game.VerifiedFrame.Hash());
    }

    /// <summary>A fight must not wait for the garbage collector. Pools may still grow in the first rounds.</summary>
    [Fact]
    public void A_warm_match_allocates_nothing()
    {
        using var game = Start(replayMode: false);
        var garbage = Enumerable.Range(0, 5).Select(_ => GarbageOf(game, 1000)).ToList();
        Assert.Equal(0, garbage.Min());

        static long GarbageOf(SimGame game, int ticks)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            Play(game, ticks);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    /// <summary>Replay mode runs every tick twice and throws if the results differ. Tests always use it.</summary>
    internal static SimGame Start(bool replayMode = true)
    {
        var game = new SimGame(new MatchSetup
        {
            Rules = new Farm(),
            Config = new FarmConfig { Seed = 7, Map = AssetId.Of("farm"), sheep = 3 },
            Assets = Farm.MakeContent(),
            ReplayMode = replayMode,
        });
        game.Callbacks.Subscribe<PollInput>(game, static poll => poll.SetInput(new Input { byteData = (uint)Press(poll.Tick) }));
        game.SendPlayerData(game.LocalPlayers[0], new Shepherd { dog = "Bran" });
        return game;
    }

    internal static void Play(SimGame game, int ticks)
    {
        for (; ticks > 0; ticks--)
            game.Tick();
    }

    /// <summary>The player's input: one word for each tick. The game decides what its bits mean.</summary>
    private static Keys Press(int tick) => (tick % 300) switch
    {
        < 30 => Keys.East,
        30 or 100 => Keys.Bark,
        > 30 and < 90 => Keys.West,
        >= 270 => Keys.East,
        _ => Keys.None,
    };
}

// Components are plain data, and an entity is the sum of its components.

public struct Dog : IComponent
{
    public FixedUtf8String32 name;

    /// <summary>None for the old dog, which no player controls.</summary>
    public PlayerSlot master;
    public FrameBool barks;

    /// <summary>The index of the bark's physics query: filed before the physics step, answered by it, valid in that tick only.</summary>
    public int bark;
}

public struct Sheep : IComponent
{
    public FixedVec2 heading;
}

/// <summary>One for the whole match.</summary>
public struct Fold : ISingletonComponent
{
    /// <summary>On the frame's heap: lists are part of the state as well.</summary>
    public FrameListPtr<EntityHandle> sheep;
}

// Signals go from rule to rule, at once. Events go to the application, after the tick.

public interface ISignalBarked : ISignal
{
    void Barked(Frame frame, EntityHandle hearer);
}

[EventId(2)]
public sealed class EventSheepHome : SimEvent
{
    public EntityHandle sheep;
    public int count;
}

// Systems are the rules: they hold no state and run in the order of Farm.CreateSystems.

public sealed class ShepherdSystem : TickSystem, IPlayerDataSet
{
    /// <summary>Units a second.</summary>
    private static readonly Fixed Speed = 4;

    public void OnPlayerDataSet(Frame frame, PlayerSlot player)
    {
        var dog = frame.Create(Farm.Dog.With(new Dog_Prototype { name = frame.GetPlayerData<Shepherd>(player)!.dog ?? "Dog" }));
        frame.Get<Dog>(dog).master = player;
    }

    public override void Update(Frame frame)
    {
        foreach (var (entity, dog, place) in frame.Each<Dog, SimTransform>())
        {
            if (!dog.Value.master.IsValid)
                continue;
            var keys = (Keys)frame.GetPlayerInput(dog.Value.master.Index).byteData;
            var way = new FixedVec3(keys == Keys.East ? 1 : keys == Keys.West ? -1 : 0, 0, 0);
            dog.Value.barks = keys == Keys.Bark;
            ref var position = ref place.Value.Position;
            if (frame.Physics.Line(position, position + way, frame.Match.Layers.MaskOf("Wall")).Count == 0)
                position += way * Speed * frame.DeltaTime;
            if (frame.GetPlayerCommand(dog.Value.master.Index) is CarryHome)
            {
                position = Farm.Kennel;
                frame.MarkJump(entity);
            }
        }
    }
}

/// <summary>Before the physics step: files the query for what is within earshot.</summary>
public sealed class BarkSystem : TickSystem
{
    /// <summary>How far a bark can be heard, in units.</summary>
    private static readonly Fixed Reach = 7;

    public override void Update(Frame frame)
    {
        foreach (var (_, dog, place) in frame.Each<Dog, SimTransform>())
        {
            dog.Value.bark = dog.Value.barks
                ? frame.Physics.FileOverlap(SimShape.Sphere(Reach), place.Value.Position, FixedQuat.Identity,
                    frame.Match.Layers.MaskOf("Animal"))
                : -1;
            dog.Value.barks = false;
        }
    }
}

/// <summary>After the physics step: reads the query's hits.</summary>
public sealed class HearingSystem : TickSystem
{
    public override void Update(Frame frame)
    {
        foreach (var dog in frame.Each<Dog>())
        {
            if (dog.Value.bark < 0)
                continue;
            foreach (var hit in frame.Physics.Hits(dog.Value.bark))
                frame.Signals.Barked(hit.Entity);
        }
    }
}

public sealed class SheepSystem : TickSystem, INavigationMove
{
    /// <summary>Units a second.</summary>
    private static readonly Fixed Speed = 3;

    public override void OnInit(Frame frame)
    {
        for (var left = ((FarmConfig)frame.Match.Config).sheep; left > 0; left--)
            frame.Create(Farm.Sheep);
        frame.Create(Farm.OldDog);
    }

    /// <summary>Navigation only supplies the direction round the barn; this system does the moving.</summary>
    public void OnAgentMove(Frame frame, EntityHandle entity, FixedVec2 direction) => frame.Get<Sheep>(entity).heading = direction;

    public override void Update(Frame frame)
    {
        foreach (var (_, sheep, place) in frame.Each<Sheep, SimTransform>())
            place.Value.Position += sheep.Value.heading.OnGround * Speed * frame.DeltaTime;
    }
}

public sealed class FoldSystem : SignalOnlySystem, ITriggerEnter
{
    public override void OnInit(Frame frame)
    {
        frame.SetSingleton(new Fold { sheep = frame.AllocateList<EntityHandle>().Ptr });
        var gate = frame.Create();
        frame.Set(gate, new SimTransform { Position = Farm.Home, Rotation = FixedQuat.Identity });
        frame.Set(gate,
            new SimCollider { Shape = SimShape.Sphere(1), Layer = frame.Match.Layers.IndexOf("Gate"), IsTrigger = true, Enabled = true });
    }

    public void OnTriggerEnter(Frame frame, in Contact contact)
    {
        if (frame.HasNot<Sheep>(contact.Other))
            return;
        var home = frame.Resolve(frame.GetSingleton<Fold>().sheep);
        home.Add(contact.Other);
        frame.Events.SheepHome(contact.Other, home.Count);
        if (home.Count < frame.Count<Sheep>())
            return;

        // The first one is sold, and a lamb takes its place.
        frame.Destroy(home[0]);
        home.RemoveAt(0);
        frame.Create(Farm.Sheep);
        foreach (var sheep in home)
            frame.Get<StateMachineAgent>(sheep).Raise(frame, sheep, SheepMind.Morning, default(Weather));
        home.Clear();
    }
}

// The AI. Graphs are created once and shared; an animal's state in one is part of the frame.

public sealed class MindSystem : TickSystem, ISignalBarked
{
    public void Barked(Frame frame, EntityHandle hearer)
    {
        if (frame.TryGet<StateMachineAgent>(hearer, out var mind))
            mind.Value.Raise(frame, hearer, SheepMind.Bark, default(Weather));
    }

    public override void Update(Frame frame)
    {
        foreach (var mind in frame.Each<StateMachineAgent>())
            mind.Value.Update(frame, mind.Entity, frame.DeltaTime, default(Weather));
        foreach (var (entity, mind, memory) in frame.Each<BehaviourTreeAgent, Blackboard>())
            mind.Value.Update(frame, entity, ref memory.Value, default(Weather));
    }
}

/// <summary>The context of all AI nodes; empty here.</summary>
public readonly struct Weather;

public sealed class SheepMind : StateMachine<Weather>
{
    public static readonly MachineEvent Bark = new("Bark"), Morning = new("Morning");

    public SheepMind()
    {
        var (graze, flee) = (State("Graze"), State("Flee"));
        graze.OnEnter(new Go(Farm.SomewhereToGraze)).On(Bark, flee);
        flee.OnEnter(new Go(_ => Farm.Home)).On(Morning, graze);
    }

    private sealed class Go(Func<Frame, FixedVec3> where) : MachineAction<Weather>
    {
        public override void Update(Frame frame, EntityHandle entity, in Weather weather) =>
            frame.Get<NavPathfinder>(entity).SetTarget(where(frame));
    }
}

/// <summary>The old dog sleeps, and now and then it barks in its dreams.</summary>
public sealed class OldDogMind() : BehaviourTree<Weather>(Sequence("Life", new Sleep(Fixed.Ratio(85, 10)), new Dream()))
{
    private sealed class Sleep(Fixed seconds) : TreeLeaf<Weather>
    {
        public override void OnEnter(in TreeUpdate tree, in Weather weather) => tree.Agent.LeafNumber = tree.Frame.BehaviourTime + seconds;

        public override TreeStatus OnUpdate(in TreeUpdate tree, in Weather weather) =>
            tree.Frame.BehaviourTime < tree.Agent.LeafNumber ? TreeStatus.Running : TreeStatus.Success;
    }

    private sealed class Dream : TreeLeaf<Weather>
    {
        public override TreeStatus OnUpdate(in TreeUpdate tree, in Weather weather)
        {
            tree.Frame.Get<Dog>(tree.Entity).barks = true;
            return TreeStatus.Success;
        }
    }
}

// The game: its systems in order, its map, and the records that come from outside.

public sealed class Farm : GameRules
{
    /// <summary>North is up. One sign stands for 2 × 2 units.</summary>
    private const string Yard = """
        ###########
        #.........#
        #.........#
        #...###...#
        #...###...#
        #.........#
        #.........#
        #.........#
        ###########
        """;

    public static readonly FixedVec3 Kennel = new(0, 0, 3);
    public static readonly FixedVec3 Home = new(0, 0, 15);

    // In the game such templates are files below content/.
    private static readonly SimCollider_Prototype Body =
        new() { Shape = SimShape.Cylinder(Fixed.Ratio(4, 10), 1), Layer = 1, Enabled = true };
    public static readonly EntityTemplate Dog = new(new SimTransform_Prototype { Position = Kennel }, Body, new Dog_Prototype());
    public static readonly EntityTemplate OldDog =
        Dog.With(new BehaviourTreeAgent_Prototype { root = new(AssetId.Of("old-dog")) }, new Blackboard_Prototype());
    public static readonly EntityTemplate Sheep = new(
        new SimTransform_Prototype { Position = Kennel }, Body, new Sheep_Prototype(),
        new NavPathfinder_Prototype(), new StateMachineAgent_Prototype { root = new(AssetId.Of("sheep")) });

    public override PhysicsLayers Layers { get; } = new PhysicsLayers("Animal", "Wall", "Gate").Meets("Gate", "Animal");

    public override SimSystem[] CreateSystems(MatchConfig config) =>
    [
        new ShepherdSystem(),
        new BarkSystem(),
        new PhysicsSystem(),
        new HearingSystem(),
        new NavigationSystem(),
        new BehaviourClockSystem(),
        new MindSystem(),
        new SheepSystem(),
        new FoldSystem(),
    ];

    public override MatchConfig CreateConfig() => new FarmConfig();
    public override PlayerRecord CreatePlayer() => new Shepherd();
    public override Func<PlayerCommand>[] CreateCommands(MatchConfig config) => [() => new CarryHome()];

    /// <summary>The match has one random generator, so the order of the draws is part of the rules.</summary>
    public static FixedVec3 SomewhereToGraze(Frame frame) => new(frame.Rng.NextFixed(-8, 8), 0, frame.Rng.NextFixed(3, 6));

    public static AssetDatabase MakeContent()
    {
        var rows = Yard.Split('\n').Reverse().ToList();
        var cells = rows.SelectMany(row => row).Select(sign => sign == '#' ? NavCell.Solid : NavCell.Free).ToArray();
        var corner = new FixedVec3(-rows[0].Length, 0, 0);
        var map = new SimMap { NavMesh = NavMeshBuilder.Build(cells, rows[0].Length, corner) };
        for (var i = 0; i < cells.Length; i++)
        {
            var middle = corner + new FixedVec3(2 * (i % rows[0].Length) + 1, 1, 2 * (i / rows[0].Length) + 1);
            if (!cells[i].IsFree)
                map.Colliders.Add(new StaticCollider(SimShape.Box(new(1, 1, 1)), middle, 2));
        }
        var assets = new AssetDatabase();
        assets.Add(map, "farm");
        assets.Add(new SheepMind(), "sheep");
        assets.Add(new OldDogMind(), "old-dog");
        return assets;
    }
}

/// <summary>The match's configuration, the same on every machine.</summary>
public sealed class FarmConfig : MatchConfig
{
    public int sheep;

    public override void Serialize(SimBitStream stream)
    {
        stream.Serialize(ref Seed);
        stream.Serialize(ref Map);
        stream.Serialize(ref sheep);
    }
}

/// <summary>A player's record, sent on joining.</summary>
public sealed class Shepherd : PlayerRecord
{
    public string? dog;

    public override void Serialize(SimBitStream stream) => stream.Serialize(ref dog);
}

/// <summary>A player's command, sent apart from the input words.</summary>
public sealed class CarryHome : PlayerCommand
{
    public override void Serialize(SimBitStream stream) { }
}

public enum Keys { None, East, West, Bark }
