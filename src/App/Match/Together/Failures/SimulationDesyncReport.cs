using System.Globalization;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>Dumps of the frames at which a shared match diverged. A comparison with the other player's report shows the cause.</summary>
public sealed class SimulationDesyncReport(string accountId)
{
    private readonly FrameDifferState state = new([]);
    private string? roomName;

    private static string DataTimeString => ServerTime.Now.ToString("yy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    public void AddFrameData(ChecksumError error)
    {
        roomName = GetRoomName(error.Game);
        if (SimRunner.Default?.Game == error.Game)
            state.Entries.Add(new FrameDump(error.Game.ClientId, error.Game.LocalPlayers[0].Index, error.Tick, error.Dump));
    }

    public void Send(Action<StorageUploadCallback> callback)
        => StorageClient.Upload(PathIn(StorageConst.COMPRESSED_DESYNC_REPORTS_PATH, ".json"), Json.Write(state, indented: true), callback);

    /// <summary>For developers: uploads one dump as plain text.</summary>
    public void SendDecompressedFrame(ChecksumError error)
    {
        roomName = GetRoomName(error.Game);
        StorageClient.Upload(PathIn(StorageConst.DECOMPRESSED_DESYNC_REPORTS_PATH, ".txt"), error.Dump);
    }

    private static string? GetRoomName(SimGame game) => SimRunner.Default?.Game == game ? game.RoomName : "";

    private string PathIn(string folder, string ending)
        => $"{folder}/{Safe(DataTimeString)}_Match_{Safe(roomName)}_AccountId_{Safe(accountId)}{ending}";

    /// <summary>The room's name was chosen on another machine and must not be able to change the path.</summary>
    internal static string Safe(string? part)
        => string.Concat((part ?? "").Select(sign => char.IsAsciiLetterOrDigit(sign) || sign is '-' or '_' or '.' ? sign : '_'));

    private sealed record FrameDifferState(List<FrameDump> Entries);

    private sealed record FrameDump(string RunnerId, int ActorId, int FrameNumber, string Dump);
}
