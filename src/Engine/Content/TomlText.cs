using Tomlyn.Parsing;
using Tomlyn.Syntax;

namespace Cairnfall.Engine;

/// <summary>Parses a TOML file into values that know their line and column.</summary>
public static class TomlText
{
    /// <summary>The row of the whole file; empty when the text breaks the rules of TOML, such as a key that is given twice.</summary>
    public static ContentValue Read(ContentFile file)
    {
        var root = new ContentValue(file, 1, 1, ContentKind.Row);
        var document = SyntaxParser.Parse(file.Text, file.Name, validate: true);
        foreach (var fault in document.Diagnostics)
            file.Refuse(fault.Span.Start.Line + 1, fault.Span.Start.Column + 1, fault.Message.Split(" with `")[0]);
        if (document.HasErrors)
            return root;
        AddLines(root, document.KeyValues);
        foreach (var table in document.Tables)
            AddLines(Open(root, table), table.Items);
        return root;
    }

    /// <summary>The row below a heading: [a] opens a row, [[a]] appends one to a list.</summary>
    private static ContentValue Open(ContentValue root, TableSyntaxBase table)
    {
        var (parent, key) = Walk(root, table.Name!);
        if (table is TableSyntax)
            return Child(parent, key, ContentKind.Row);
        var rows = Child(parent, key, ContentKind.List).Items;
        rows.Add(At(root.File, table, ContentKind.Row));
        return rows[^1];
    }

    private static void AddLines(ContentValue row, IEnumerable<KeyValueSyntax> lines)
    {
        foreach (var line in lines)
        {
            var (parent, key) = Walk(row, line.Key!);
            parent.Fields.Add(new ContentField(key, Value(row.File, line.Value!)));
        }
    }

    private static ContentValue Value(ContentFile file, ValueSyntax value)
    {
        switch (value)
        {
            case StringValueSyntax text:
                return At(file, value, ContentKind.Text, text.Value!);
            case BooleanValueSyntax truth:
                return At(file, value, ContentKind.Truth, truth.Token!.Text!);
            case IntegerValueSyntax whole:
                return At(file, value, ContentKind.Number, whole.Token!.Text!);
            case FloatValueSyntax number:
                return At(file, value, ContentKind.Number, number.Token!.Text!);
            case DateTimeValueSyntax time:
                return At(file, value, ContentKind.Word, time.Token!.Text!);
            case ArraySyntax array:
                var list = At(file, value, ContentKind.List);
                list.Items.AddRange(array.Items.Select(item => Value(file, item.Value!)));
                return list;
            default:
                var row = At(file, value, ContentKind.Row);
                AddLines(row, ((InlineTableSyntax)value).Items.Select(item => item.KeyValue!));
                return row;
        }
    }

    /// <summary>The row that a dotted key leads to, and the key's last part. Creates missing rows; of a list it takes the last.</summary>
    private static (ContentValue Row, ContentValue Key) Walk(ContentValue row, KeySyntax path)
    {
        var key = Key(row.File, path.Key!);
        foreach (var next in path.DotKeys)
        {
            row = Child(row, key, ContentKind.Row);
            if (row.Kind == ContentKind.List)
                row = row.Items[^1];
            key = Key(row.File, next.Key!);
        }
        return (row, key);
    }

    private static ContentValue Child(ContentValue row, ContentValue key, ContentKind kind)
    {
        var there = row.Fields.Find(field => field.Name == key.Text).Value;
        if (there != null)
            return there;
        var made = new ContentValue(key.File, key.Line, key.Column, kind);
        row.Fields.Add(new ContentField(key, made));
        return made;
    }

    private static ContentValue Key(ContentFile file, BareKeyOrStringValueSyntax key) =>
        At(file, key, ContentKind.Word, key is StringValueSyntax text ? text.Value! : ((BareKeySyntax)key).Key!.Text!);

    private static ContentValue At(ContentFile file, SyntaxNode node, ContentKind kind, string text = "") =>
        new(file, node.Span.Start.Line + 1, node.Span.Start.Column + 1, kind, text);
}
