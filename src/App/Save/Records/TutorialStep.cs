namespace Cairnfall.App.Save;

/// <summary>The player's progress in the tutorial. Any value above 4999 means finished.</summary>
public enum TutorialStep
{
    None = 0,
    FirstGameCompleted = 100,
    SecondGameCompleted = 200,
    MapChestOpened = 300,
    HeroUpgraded = 400,
    FirstTutorialCompleted = 1000,
    ItemEquipped = 1100,
    SecondTutorialCompleted = 2000,
    ItemsMerged = 2100,
    ThirdTutorialCompleted = 5000,
}
