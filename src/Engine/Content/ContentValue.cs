using System.Globalization;
using System.Numerics;

namespace Cairnfall.Engine;

/// <summary>The kind of a content value. Word is a key or a part of a text, and can be read as any simple value.</summary>
public enum ContentKind { Text, Number, Truth, Word, List, Row }

/// <summary>A value from a content file. One that cannot be converted is reported with its position, and reads as a default.</summary>
public sealed partial class ContentValue(ContentFile file, int line, int column, ContentKind kind, string text = "")
{
    public ContentFile File { get; } = file;
    public int Line { get; } = line;
    public int Column { get; } = column;
    public ContentKind Kind { get; } = kind;

    /// <summary>A simple value's text: without quotes, the digits as written, or "true" and "false".</summary>
    public string Text { get; } = text;

    public void Refuse(string reason) => File.Refuse(Line, Column, reason);

    /// <summary>A part of the text as a value of its own: "36" out of "36^".</summary>
    public ContentValue Part(string part) => new(File, Line, Column, ContentKind.Word, part);

    public string ToText() => Is(ContentKind.Text, "a text in quotes") ? Text : "";

    public bool ToBool() => Is(ContentKind.Truth, "true or false") && Text == "true";

    public Fixed ToFixed()
    {
        if (!Is(ContentKind.Number, "a number"))
            return Fixed.Zero;
        if (!Fixed.TryParse(Text.Replace("_", ""), out var number))
            Refuse($"{Text} is no plain decimal number");
        return number;
    }

    /// <summary>A whole number within the bounds of its type.</summary>
    public T ToWhole<T>() where T : struct, IBinaryInteger<T>, IMinMaxValue<T>
    {
        if (!Is(ContentKind.Number, "a whole number"))
            return T.Zero;
        if (!T.TryParse(Text.Replace("_", ""), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number))
            Refuse($"{Text} is no whole number from {T.MinValue} to {T.MaxValue}");
        return number;
    }

    /// <summary>A number of a type that the engine itself does not use.</summary>
    public T ToNumber<T>() where T : struct, INumberBase<T>
    {
        if (!Is(ContentKind.Number, "a number"))
            return T.Zero;
        if (!T.TryParse(Text.Replace("_", ""), NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint,
            CultureInfo.InvariantCulture, out var number))
            Refuse($"{Text} is no number written in digits");
        return number;
    }

    /// <summary>Reads the path of an asset of any kind.</summary>
    public AssetId ToAssetId() => Reference(typeof(ConfigAsset));
    public AssetId<T> ToAssetId<T>() where T : ConfigAsset => new(Reference(typeof(T)));

    private AssetId Reference(Type kind)
    {
        if (!Is(ContentKind.Text, "the path of another file, such as \"weapons/split-bow\""))
            return AssetId.None;
        var id = AssetId.Of(Text);
        File.References.Add(new ContentReference(this, id, kind));
        return id;
    }

    private bool Is(ContentKind expected, string description)
    {
        if (Kind == expected || Kind == ContentKind.Word)
            return true;
        Refuse($"expected {description}, found {this}");
        return false;
    }

    public override string ToString() => Kind switch
    {
        ContentKind.Text => $"\"{Text}\"",
        ContentKind.List => "a list",
        ContentKind.Row => "a row",
        _ => Text,
    };
}
