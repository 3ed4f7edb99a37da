namespace Cairnfall.Engine.Tests;

public class BlackboardTest
{
    private static readonly BlackboardKey<bool> IsAngry = new("IsAngry");
    private static readonly BlackboardKey<byte> Mood = new("Mood");
    private static readonly BlackboardKey<int> Coins = new("Coins");
    private static readonly BlackboardKey<Fixed> Speed = new("Speed");
    private static readonly BlackboardKey<FixedVec2> Wind = new("Wind");
    private static readonly BlackboardKey<FixedVec3> Heading = new("Heading"), Home = new("Home") { IsPlace = true };
    private static readonly BlackboardKey<EntityHandle> Friend = new("Friend");
    private static readonly BlackboardKey<AssetId> Song = new("Song");

    private static readonly AssetId<BlackboardLayout> Memory = new(AssetId.Of("memory"));

    private readonly AssetDatabase assets = new();

    public BlackboardTest() => assets.Add(
        new BlackboardLayout(IsAngry, Mood.StartsAt(3), Coins, Speed.StartsAt(Fixed.Ratio(5, 2)), Wind, Heading, Home, Friend, Song),
        "memory");

    [Fact]
    public void What_is_written_stays_until_the_blackboard_is_filled_again()
    {
        using var frame = Camp.Start(assets);
        var entity = frame.Arrive(new Blackboard());
        ref var board = ref frame.Get<Blackboard>(entity);
        Assert.False(board.Set(frame, Coins, 5) || board.HasLayout(frame));
        Assert.Equal(0, board.Get(frame, Coins));

        board.Fill(frame, Memory);
        var fresh = board.List(frame);
        Assert.Equal([("IsAngry", false), ("Mood", (byte)3), ("Coins", 0), ("Speed", Fixed.Ratio(5, 2))], fresh.Take(4));
        Assert.True(board.Set(frame, IsAngry, true) && board.Set(frame, Coins, -5) && board.Set(frame, Wind, new(1, 2)));
        Assert.True(board.Set(frame, Heading, new(1, 2, 3)) && board.Set(frame, Home, new(4, 5, 6)) && board.Set(frame, Friend, entity));
        Assert.True(board.Set(frame, Song, Memory));
        Assert.Equal((true, 3, -5), (board.Get(frame, IsAngry), board.Get(frame, Mood), board.Get(frame, Coins)));
        Assert.Equal((new(1, 2), new(1, 2, 3)), (board.Get(frame, Wind), board.Get(frame, Heading)));
        Assert.Equal((entity, Memory.Id), (board.Get(frame, Friend), board.Get(frame, Song)));
        BlackboardKey[] keys = [IsAngry, Mood, Coins, Speed, Friend];
        Assert.Equal([1, 3, -5, Fixed.Ratio(5, 2), 0], keys.Select(key => frame.Get<Blackboard>(entity).GetNumber(frame, key)));

        frame.ShiftWorld(new FixedVec3(0, 0, -4));
        Assert.Equal((new(4, 5, 2), new(1, 2, 3)), (board.Get(frame, Home), board.Get(frame, Heading)));

        board.Fill(frame, Memory);
        Assert.Equal(fresh, board.List(frame));
    }

    [Fact]
    public void A_layout_that_cannot_be_right_is_refused_when_it_is_made()
    {
        Assert.Throws<ArgumentException>(() => new BlackboardLayout(Coins, new BlackboardKey<Fixed>("Coins")));
        Assert.Throws<ArgumentException>(() => new BlackboardLayout(new BlackboardKey<FixedVec2>("Home") { IsPlace = true }));
        var tooMany = Enumerable.Range(0, 14).Select(i => (BlackboardEntry)new BlackboardKey<FixedVec3>($"{i}"));
        Assert.Throws<ArgumentException>(() => new BlackboardLayout([.. tooMany]));
    }

    [Fact]
    public void A_node_asks_for_its_value_wherever_the_graph_says()
    {
        using var folder = new ContentFolder()
            .Add("sentry.toml", "type = \"SentryGraph\"")
            .Add("mind.toml", "type = \"AIConfig\"\nSpeed = 1.5\nIsBrave = true\nRange = [2, 5]\nHeading = [0, 0, 1]")
            .Add("enemy.toml", "type = \"EntityTemplate\"\n[StateMachineAgent]\nroot = \"sentry\"\nconfig = \"mind\"\n[Blackboard]");
        using var frame = Camp.Start(folder.Load(new ContentOptions { Below = assets }));
        var enemy = frame.Create(AssetId.Of("enemy"));
        frame.Get<Blackboard>(enemy).Fill(frame, Memory);

        Assert.Equal(7, Value<Fixed>((Fixed)7));
        Assert.Equal((Fixed.Ratio(3, 2), true), (Value<Fixed>(new AISetting<Fixed>("Speed")), Value<bool>(new AISetting<bool>("IsBrave"))));
        Assert.Equal(new FixedVec2(2, 5), Value<FixedVec2>(new AISetting<FixedVec2>("Range")));
        Assert.Equal(FixedVec3.Forward, Value<FixedVec3>(new AISetting<FixedVec3>("Heading")));
        using var log = new LogLines(LogLevel.Error);
        Assert.Equal((0, 0), (Value<Fixed>(new AISetting<Fixed>("Sped")), Value<Fixed>(new AISetting<Fixed>("IsBrave"))));
        Assert.Equal(["has no Fixed Sped.", "has no Fixed IsBrave."], log.Errors.Select(line => line[line.IndexOf("has no")..]));
        Assert.Equal((Fixed.Ratio(5, 2), 3), (Value<Fixed>(Speed), Value(Mood.AsNumber)));
        Assert.Equal(enemy, Value(NodeParameter<EntityHandle>.From((_, entity) => entity)));

        T Value<T>(NodeParameter<T> parameter) where T : unmanaged => parameter.Of(frame, enemy);
    }
}
