namespace Cairnfall.Sim;

public sealed class AllGameModesCollection : ConfigAsset
{
    public List<GameModeConfigRefWithInfo> gameModes = [];

    private Dictionary<GameModeId, GameModeConfigRefWithInfo> Rows => field ??= Catalogue.Of(gameModes, row => row.gameModeId);

    public GameModeConfigRefWithInfo? GetGameModeById(GameModeId id) => Rows.GetValueOrDefault(id);
}

public sealed class GameModeConfigRefWithInfo
{
    public GameModeId gameModeId;
    public AssetId<GameModeSystemConfig> gameModeConfigRef;
}
