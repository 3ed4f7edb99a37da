namespace Cairnfall.App;

/// Trophies measure how far somebody has come on the road.
public sealed class TrophiesModel
{
    private const int ForWin = 10, ForLoss = 0;

    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;

    public int CurrentTrophies => playerSaveModel.Trophies;

    /// What a match brings now.
    public int CurrentTrophiesReward(bool isWin) => isWin ? ForWin : ForLoss;
}

public sealed class TrophiesModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<TrophiesModel>().Shared();
}
