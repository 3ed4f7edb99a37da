using Cairnfall.Stage;

namespace Cairnfall.App.Save;

public static class NicknameProvider
{
    private const int LettersOfId = 5;

    /// A name that differs from device to device. New players do not get it; see NewPlayer.
    public static string GetDefaultNickname() => $"Player#{string.Concat(Show.Device.Id.Take(LettersOfId))}";
}
