using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public static class NicknameProvider
{
    private const int LettersOfId = 5;

    /// <summary>A name that differs from device to device. New players do not get it; see NewPlayer.</summary>
    public static string GetDefaultNickname() => $"Player#{string.Concat(Show.Device.Id.Take(LettersOfId))}";
}
