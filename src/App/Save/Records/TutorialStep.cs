namespace Cairnfall.App.Save;

/// What the player has learned. Everything above 4999 is all of it.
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
