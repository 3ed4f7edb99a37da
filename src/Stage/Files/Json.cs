namespace Cairnfall.Stage;

/// Plain records as text: their public fields and properties in the order of declaration.
public static class Json
{
    public static string Write(object? value, bool indented = false) => throw new NotImplementedException();

    /// None for an empty text. A text that does not fit fails with a JsonException.
    public static T? Read<T>(string text) => throw new NotImplementedException();

    /// What the text lacks stays as it is.
    public static void Overwrite(object target, string text) => throw new NotImplementedException();
}
