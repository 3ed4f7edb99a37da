namespace Cairnfall.Shelf;

public enum ExportableType { INT, Fixed, FLOAT, BOOL, STRING, ENUM, INTMINMAX, REFERENCE, CONFIG }

/// <summary>Marks a config field for the designers' export, with the kind of its value. The running game does not read it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ExportableAttribute(ExportableType type) : Attribute
{
    public string Tooltip { get; } = $"EXPORTABLE_{type}";
}
