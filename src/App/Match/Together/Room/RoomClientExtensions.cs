using Cairnfall.Rooms;

namespace Cairnfall.App.Match;

public static class RoomClientExtensions
{
    extension(RoomClient client)
    {
        public bool CanUseFastReconnect => client.CanRejoin;
    }
}
