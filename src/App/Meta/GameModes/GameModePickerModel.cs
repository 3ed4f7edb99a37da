using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// Chooses the next match.
public sealed class GameModePickerModel
{
    [Inject] private readonly StartOptions startOptions = null!;
    [Inject] private readonly TrophiesModel trophiesModel = null!;

    public GameSetup PrepareGameSetup() => DirectMatch.CreateSetup(startOptions, trophiesModel.RegularTier);

    public void GameplayStarted() { }

    public void GameplayFinished(bool isWon) { }
}

public sealed class GameModePickerModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<GameModePickerModel>().Shared();
}
