using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public static class NicknameProvider
{
    private const int LettersOfId = 5;

    /// A name that differs from device to device. New players do not get it; see NewPlayer.
    public static string GetDefaultNickname() => $"Player#{string.Concat(Show.Device.Id.Take(LettersOfId))}";
}
