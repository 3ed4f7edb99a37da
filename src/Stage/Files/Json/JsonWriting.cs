/*
 * Writes a value to a Utf8JsonWriter in the form that JsonReading expects. Write chooses by the
 * value's runtime type, and maps, lists and records call it again for what they hold, down to the
 * depth that the writer allows.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;

namespace Cairnfall.Stage;

internal static class JsonWriting
{
    public static void Write(Utf8JsonWriter to, object? value)
    {
        // Order matters: strings and maps are also IEnumerable, so both have to be caught before
        // the list case.
        switch (value)
        {
            case null: to.WriteNullValue(); break;
            case string text: to.WriteStringValue(text); break;
            case bool flag: to.WriteBooleanValue(flag); break;
            case float or double: WriteFraction(to, (IFormattable)value); break;
            // The text already has its quotes and escaped slashes; WriteStringValue would escape
            // the backslashes again.
            case DateTime date: to.WriteRawValue(JsonDate.Write(date)); break;
            // Stored as its number, because JsonReading takes an enumeration's value with
            // GetInt64.
            case Enum named: to.WriteRawValue(named.ToString("D")); break;
            case decimal or sbyte or byte or short or ushort or int or uint or long or ulong:
                to.WriteRawValue(((IFormattable)value).ToString(null, CultureInfo.InvariantCulture));
                break;
            case IDictionary map: WriteMap(to, map); break;
            case IEnumerable list: WriteList(to, list); break;
            default: WriteRecord(to, value); break;
        }
    }

    /// <summary>The shortest text that reads back to the same number; ".0" marks it as floating point.</summary>
    private static void WriteFraction(Utf8JsonWriter to, IFormattable value)
    {
        var text = value.ToString("R", CultureInfo.InvariantCulture);
        // NaN and Infinity end in a letter and become strings; 1E+20 ends in a digit and stays a
        // number, and 5 becomes 5.0.
        if (char.IsLetter(text[^1]))
            to.WriteStringValue(text);
        else
            to.WriteRawValue(text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0");
    }

    private static void WriteMap(Utf8JsonWriter to, IDictionary map)
    {
        to.WriteStartObject();
        foreach (DictionaryEntry entry in map)
        {
            // Unlike a value, an enumeration key is written by name, which JsonReading parses
            // back.
            to.WritePropertyName(Convert.ToString(entry.Key, CultureInfo.InvariantCulture)!);
            Write(to, entry.Value);
        }
        to.WriteEndObject();
    }

    private static void WriteList(Utf8JsonWriter to, IEnumerable list)
    {
        to.WriteStartArray();
        foreach (var item in list)
            Write(to, item);
        to.WriteEndArray();
    }

    private static void WriteRecord(Utf8JsonWriter to, object record)
    {
        to.WriteStartObject();
        foreach (var member in RecordPlan.Of(record.GetType()).Members)
        {
            to.WritePropertyName(member.Name);
            Write(to, member.Get(record));
        }
        to.WriteEndObject();
    }
}
