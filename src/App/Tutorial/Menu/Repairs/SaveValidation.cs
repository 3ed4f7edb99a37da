using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Tutorial;

/// Base of the checkpoints that bring the save into the shape that a lesson assumes. They finish within Run, and log each repair.
public abstract class SaveValidation : MenuTutorialCPListener
{
    [Inject] protected readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] protected readonly HeroModel heroModel = null!;
    [Inject] private readonly TutorialConfig tutorialConfig = null!;

    protected HeroId TutorialHero => tutorialConfig.defaultHeroId;

    public sealed override void Run()
    {
        LockInput();
        Validate();
        FinishCheckpoint();
    }

    protected abstract void Validate();

    protected void LogRepair(string fault) => LogWarning($"{fault}. Trying to repair ...");

    protected void UnlockHeroIfThereIsNone()
    {
        if (playerSaveModel.GetAllUnlockedHeroes().Count > 0)
            return;
        LogRepair("Player don't have unlocked any hero");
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
