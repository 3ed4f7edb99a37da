using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// Settings for a tool that imports content from spreadsheets. The game does not read them.
public sealed class SheetsParserConfig : AbstractConfig
{
    public const string SimulationConfigsFolder = "Configs/Simulation", ApplicationConfigsFolder = "Configs/Application";

    public List<ConfigSheetLink> simulationConfigSheetLinks = [], engineConfigSheetLinks = [];
    public int handledConfigs, configsToHandle;

    /// The HTTPS base address of the parsing function, ending in "/".
    public string host = "";

    public string AddressOf(ConfigSheetLink link) => $"{host}parseSheet?integers=false&columns=false"
        + $"&id={Uri.EscapeDataString(link.sheetId)}&sheet={Uri.EscapeDataString(link.sheetTabName)}";
}

/// Which tab of which spreadsheet fills which configuration.
public sealed class ConfigSheetLink
{
    public string sheetId = "", sheetTabName = "", configGuid = "", configPath = "";
    public bool selected;
    public AbstractConfig? selectableConfig;
}
