using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Rooms;
using Cairnfall.Stage;
using static Cairnfall.App.Match.SessionStatus;

namespace Cairnfall.App.Tests.Together;

/// <summary>One session against the real service, with the show's clock moved by hand.</summary>
public sealed class RoomSessionTests : IDisposable
{
    private static readonly MatchmakingConfig keepsPlaces = new() { MaxTimeForReconnect = 600 };

    private readonly Show show = new();
    private readonly RoomHost host;
    private readonly RoomClient client = new();
    private readonly RoomSession session;
    private readonly List<SessionStatus> statuses = [];

    public RoomSessionTests()
    {
        host = RoomHost.Open(StartOptions.Read("--host", "0"))!;
        session = new RoomSession(client, new SessionSettings("me", "1", keepsPlaces, host.Server.HostSettings));
        session.OnSessionStatusChanged += statuses.Add;
    }

    public void Dispose()
    {
        session.Destroy();
        client.Dispose();
        host.Dispose();
        show.Dispose();
    }

    [Fact]
    public void A_refused_connect_stays_an_error()
    {
        client.Switches.Refused.Add(RoomRequest.Connect);
        session.Connect();
        Assert.Equal([Error_RoomService], statuses);
    }

    [Theory]
    [InlineData(false, 30)]
    [InlineData(true, 15)]
    public void The_watchdog_ends_an_attempt_that_makes_no_progress(bool isInRoom, int seconds)
    {
        if (isInRoom)
        {
            EnterRoom();
        }
        else
        {
            client.Switches.Refused.Add(RoomRequest.JoinRandom);
            session.Connect();
            Serve(() => client.IsConnected);
        }
        Pass(seconds - 0.1);
        Assert.False(session.Status.IsErrorStatus);
        Pass(0.2);
        Assert.Equal(Error_RoomService, session.Status);
    }

    [Theory]
    [InlineData(DisconnectCause.ClosedByClient, SessionStatus.Disconnected)]
    [InlineData(DisconnectCause.ServerTimeout, Error_ServerTimeout)]
    [InlineData(DisconnectCause.AuthenticationExpired, Error_Authentication)]
    [InlineData(DisconnectCause.Dropped, Error_RoomService)]
    public void A_disconnect_becomes_the_status_of_its_cause(DisconnectCause cause, SessionStatus status)
    {
        EnterRoom();
        client.Switches.Disconnect(cause);
        Pass(0);
        Assert.Equal([SearchingRoom, RoomNotFound, CreatingRoom, JoinedToRoom, status], statuses);
    }

    [Fact]
    public void An_error_in_the_service_call_fails_the_session()
    {
        EnterRoom();
        client.Switches.ThrowInService(new InvalidOperationException());
        Pass(0);
        Assert.Equal(Error_RoomService, session.Status);
    }

    [Theory]
    [InlineData(true, false, JoinedToRoom)]
    [InlineData(false, false, JoinedToRoom)]
    [InlineData(true, true, Error_ReconnectImpossible)]
    public void A_dropped_guest_returns_to_his_kept_place_unless_the_match_is_over(bool knowsServer, bool isOver, SessionStatus expected)
    {
        EnterRoom();
        using RoomClient first = new(), restarted = new();
        var settings = session.Settings with { AccountId = "friend", ReconnectRoomName = client.RoomName! };
        var dropped = Attempt(first, settings);
        var number = first.LocalPlayer!.Number;
        Serve(() => session.SlaveClientLogic!.GetPlayersCountProperty() == 2);
        Assert.Equal((Error_RoomService, RoomFailure.StillActive), Return(restarted, settings));
        Assert.Equal((Error_ReconnectImpossible, RoomFailure.NotFound), Return(restarted, settings with { ReconnectRoomName = "gone" }));

        host.Server.Switches.Drop("friend");
        ForeignDataTests.Serve(first, () => dropped.Status.IsErrorStatus);
        dropped.Destroy();
        if (isOver)
        {
            session.OnGameOver();
            Serve(() => session.MasterClientLogic!.IsGameResultSet());
        }
        var returned = Attempt(knowsServer ? first : restarted, settings with { Reconnect = true });

        Assert.Equal((expected, number), (returned.Status, returned.Client.LocalPlayer!.Number));
        returned.Destroy();

        static (SessionStatus, RoomFailure?) Return(RoomClient line, SessionSettings settings)
        {
            var attempt = Attempt(line, settings with { Reconnect = true });
            attempt.Destroy();
            return (attempt.Status, attempt.Failure);
        }
    }

    private static RoomSession Attempt(RoomClient line, SessionSettings settings)
    {
        var attempt = new RoomSession(line, settings);
        attempt.Connect();
        ForeignDataTests.Serve(line, () => attempt.Status != SearchingRoom);
        return attempt;
    }

    private void EnterRoom()
    {
        session.Connect();
        Serve(() => session.Status == RoomNotFound);
        session.CreateRoom(new PropertyTable());
        Serve(() => session.Status == JoinedToRoom);
    }

    private void Serve(Func<bool> until) => ForeignDataTests.Serve(client, until);

    private void Pass(double seconds)
    {
        for (var left = seconds; left > 0.01; left -= 0.1)
            show.Frame(0.1);
        session.Service();
    }
}
