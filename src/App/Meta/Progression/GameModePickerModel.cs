namespace Cairnfall.App;

/// Chooses the next match.
public sealed class GameModePickerModel
{
    public GameSetup PrepareGameSetup() => new();
}

public sealed class GameModePickerModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<GameModePickerModel>().Shared();
}
