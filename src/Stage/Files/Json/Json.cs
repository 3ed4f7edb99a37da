using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Cairnfall.Stage;

/// <summary>
/// Plain records as text: their public fields, then their properties, in the order of declaration.
/// Without a setter a member is written only; [JsonIgnore] keeps it out. Type names in a text are never followed.
/// </summary>
public static class Json
{
    private const int DeepestNesting = 64;

    public static string Write(object? value, bool indented = false)
    {
        using var stream = new MemoryStream();
        var options = new JsonWriterOptions
        {
            Indented = indented,
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            MaxDepth = DeepestNesting,
        };
        using (var writer = new Utf8JsonWriter(stream, options))
            JsonWriting.Write(writer, value);
        return Encoding.UTF8.GetString(stream.GetBuffer(), 0, (int)stream.Length);
    }

    /// <summary>Null for an empty text. A text that does not fit the type throws a JsonException.</summary>
    public static T? Read<T>(string? text)
        => string.IsNullOrWhiteSpace(text) ? default : (T?)Guard(text, root => JsonReading.Read(root, typeof(T)));

    /// <summary>Members that the text lacks keep their values. An empty text, or one that does not fit, changes nothing.</summary>
    public static void Overwrite(object target, string? text)
    {
        if (!string.IsNullOrWhiteSpace(text))
            Guard(text, root => { JsonOverwriting.Overwrite(root, target); return null; });
    }

    /// <summary>Whether an object anywhere in a text has a member that the same object in another text lacks.</summary>
    public static bool HasMore(string text, string than)
    {
        using JsonDocument one = JsonDocument.Parse(text), other = JsonDocument.Parse(than);
        return HasMore(one.RootElement, other.RootElement);
    }

    private static bool HasMore(JsonElement one, JsonElement other) => (one.ValueKind, other.ValueKind) switch
    {
        (JsonValueKind.Object, JsonValueKind.Object) => one.EnumerateObject().Any(
            member => !other.TryGetProperty(member.Name, out var same) || HasMore(member.Value, same)),
        (JsonValueKind.Array, JsonValueKind.Array) => one.EnumerateArray().Zip(other.EnumerateArray(), HasMore).Contains(true),
        _ => false,
    };

    private static object? Guard(string text, Func<JsonElement, object?> read)
    {
        using var document = JsonDocument.Parse(text);
        try
        {
            return read(document.RootElement);
        }
        catch (Exception exception)
            when (exception is InvalidOperationException or FormatException or OverflowException or ArgumentException)
        {
            throw new JsonException(exception.Message, exception);
        }
    }
}
