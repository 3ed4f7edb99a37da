using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>Settings for a tool that exports enumerations to a spreadsheet. The game does not read them.</summary>
public sealed class EnumExporterConfig : AbstractConfig
{
    public static readonly EnumExporterConfig Instance = new();

    public List<EnumToExportData> data = [];
    public string moduleDirectory = "", questDirectory = "", definedMapsDirectory = "";
    public string simulationConfigsDirectory = "", equipmentConfigsDirectory = "";
    public string defaultSheetId = "", defaultTabName = "";
    public int defaultTabId;
    public List<string> simulationParameterEnumNames = [];
}

public sealed class EnumToExportData
{
    /// <summary>With its namespace.</summary>
    public string enumName = "";

    public List<string> supportedTypesByStrings = [], values = [];
    public bool isClassicEnum;
    public int columnId;

    public string ShortName => enumName[(enumName.LastIndexOf('.') + 1)..];
}
