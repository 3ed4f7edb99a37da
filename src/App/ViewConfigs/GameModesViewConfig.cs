using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.ViewConfigs;

/// <summary>How the interface shows a game mode; its description is the goal.</summary>
public sealed record GameModeViewData(GameModeId GameModeId, ModuleTypeEnum ModuleType, Icon Icon, Hue ButtonColor, Icon ButtonArt)
{
    private Word Words => Shell.Words.Of("game-modes")[GameModeId];

    /// <summary>On the cards of offers with a companion, so that two offers of a mode do not look alike.</summary>
    public Icon CompanionArt { get; init; } = ButtonArt;

    public string Description => Words.description;
    public string ButtonTitle => Words.name;
    public string ShortButtonTitle => Words.label;
}

public sealed class GameModesViewConfig : AbstractConfig
{
    public IReadOnlyList<GameModeViewData> GameModes { get; init; } = [];

    // Both return the first match, or null.
    public GameModeViewData? GetDataByGameMode(GameModeId mode) => GameModes.FirstOrDefault(data => data.GameModeId == mode);
    public GameModeViewData? GetDataByModuleType(ModuleTypeEnum type) => GameModes.FirstOrDefault(data => data.ModuleType == type);
}
