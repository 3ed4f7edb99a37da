/*
 * Overwrites a player's input in the frame through the reference that GetPlayerInput returns.
 */
using Cairnfall.Engine;

namespace Cairnfall.Shelf;

public static class PlayerInputWriting
{
    public static void SetPlayerInput(this Frame frame, int player, Input word) => frame.GetPlayerInput(player) = word;
}
