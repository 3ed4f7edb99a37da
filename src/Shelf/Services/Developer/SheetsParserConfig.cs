using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>Settings for a tool that imports content from spreadsheets. The game does not read them.</summary>
public sealed class SheetsParserConfig : AbstractConfig
{
    public const string SimulationConfigsFolder = "Configs/Simulation", ApplicationConfigsFolder = "Configs/Application";

    public List<ConfigSheetLink> simulationConfigSheetLinks = [], engineConfigSheetLinks = [];
    public int handledConfigs, configsToHandle;

    /// <summary>The HTTPS base address of the parsing function, ending in "/".</summary>
    public string host = "";

    public string AddressOf(ConfigSheetLink link) => $"{host}parseSheet?integers=false&columns=false"
        + $"&id={Uri.EscapeDataString(link.sheetId)}&sheet={Uri.EscapeDataString(link.sheetTabName)}";
}

/// <summary>Which tab of which spreadsheet fills which configuration.</summary>
public sealed class ConfigSheetLink
{
    public string sheetId = "", sheetTabName = "", configGuid = "", configPath = "";
    public bool selected;
    public AbstractConfig? selectableConfig;
}
