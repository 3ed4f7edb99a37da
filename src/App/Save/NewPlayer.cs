namespace Cairnfall.App.Save;

/// <summary>The initial save of a new player.</summary>
internal static class NewPlayer
{
    public const string Nickname = "Hero12";

    public static PlayerSave Save(string? token) => new()
    {
        Token = token,
        SaveVersion = PlayerSaveModel.CURRENT_SUPPORTED_APP_VERSION,
        Nickname = Nickname,
        Currency = new Currency { Gems = 100 },
        AccountCreationTime = ServerTime.Timestamp,
        Last6hQuestRefillTime = -1,
        LastDailyQuestRefillTime = -1,
        Quest6HourlyRefillDelay = -1,
        QuestDailyRefillDelay = -1,
    };
}
