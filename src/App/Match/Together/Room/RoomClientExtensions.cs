using Cairnfall.Rooms;

namespace Cairnfall.App.Match;

public static class RoomClientExtensions
{
    extension(RoomClient client)
    {
        public bool CanUseFastReconnect => client.CanRejoin;

        /// The region's name before its first slash; null without a connection.
        public string? GetRegionWithoutSpecialCharacters() => RemoveSpecialCharactersFromRegionNameTests(client.Region);
    }

    public static string? RemoveSpecialCharactersFromRegionNameTests(string? region) => region?.Split('/')[0];
}
