/*
 * Offers derived repairs two checks on the player's heroes, each of which logs and changes the
 * save only if its condition is not met. Unlocking should come before selecting, so that a save
 * without heroes has one to select.
 */
using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.App.Tutorial;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// <summary>Base of the repairs for lessons that are about the tutorial's hero.</summary>
public abstract class HeroSaveValidation : SaveValidation
{
    [Inject] protected readonly HeroModel heroModel = null!;
    [Inject] private readonly TutorialConfig tutorialConfig = null!;

    protected HeroId TutorialHero => tutorialConfig.defaultHeroId;

    protected void UnlockHeroIfThereIsNone()
    {
        // Another unlocked hero is enough, so the tutorial's hero can still be locked after this.
        if (playerSaveModel.GetAllUnlockedHeroes().Count > 0)
            return;
        LogRepair("Player don't have unlocked any hero");
        // Zero cards, because the call is made for the unlocking alone.
        playerSaveModel.AddHeroCards(TutorialHero, 0);
    }

    protected void SelectTutorialHero()
    {
        if (playerSaveModel.CurrentHeroId == TutorialHero)
            return;
        LogRepair($"Wrong selected hero ({playerSaveModel.CurrentHeroId})");
        heroModel.SelectHero(TutorialHero);
    }
}
