namespace Cairnfall.App.Save;

/// The initial save of a new player.
internal static class NewPlayer
{
    // There is no tutorial yet: a new player counts as one who has finished it.
    private const TutorialStep Learned = TutorialStep.ThirdTutorialCompleted;
    private const int Stage = 3, FirstEnergy = 20;

    public static PlayerSave Save(string? token) => new()
    {
        Token = token,
        SaveVersion = PlayerSaveModel.CURRENT_SUPPORTED_APP_VERSION,
        Nickname = "Hero12",
        Currency = new Currency { Gems = 100, Energy = FirstEnergy },
        AccountCreationTime = ServerTime.Timestamp,
        Last6hQuestRefillTime = -1,
        LastDailyQuestRefillTime = -1,
        Quest6HourlyRefillDelay = -1,
        QuestDailyRefillDelay = -1,
        TutorialStep = Learned,
        CurrentStage = Stage,
    };
}
