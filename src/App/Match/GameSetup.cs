namespace Cairnfall.App;

/// What kind of match the player asked for.
public sealed record GameSetup
{
    public SceneName MainScene { get; init; } = SceneName.GameplayScene_Forest;
}
