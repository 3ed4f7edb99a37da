using Tomlyn.Parsing;
using Tomlyn.Syntax;

namespace Cairnfall.Engine;

/// Turns the text of a TOML file into values that know their place. Keys are unique: what is given twice is refused.
public static class TomlText
{
    public static ContentValue Read(ContentFile file)
    {
        var document = SyntaxParser.Parse(file.Text, file.Name, validate: true);
        foreach (var fault in document.Diagnostics)
            file.Refuse(fault.Span.Start.Line + 1, fault.Span.Start.Column + 1, fault.Message);
        var root = new ContentValue(file, 1, 1, ContentKind.Row);
        if (document.HasErrors)
            return root;
        AddLines(file, root, document.KeyValues);
        var headings = new HashSet<ContentValue>();
        foreach (var table in document.Tables)
            AddLines(file, Open(file, root, table, headings), table.Items);
        return root;
    }

    /// The row below a heading. [a] opens a row once, [[a]] appends one to a list.
    private static ContentValue Open(ContentFile file, ContentValue root, TableSyntaxBase table, HashSet<ContentValue> headings)
    {
        var path = Path(file, table.Name!);
        var parent = Walk(root, path);
        var key = path[^1];
        if (table is TableSyntax)
        {
            var row = Child(parent, key, ContentKind.Row);
            if (!headings.Add(row))
                key.Refuse($"[{key.Text}] is given twice");
            return row;
        }
        var rows = Child(parent, key, ContentKind.List);
        rows.Items.Add(At(file, table, ContentKind.Row));
        return rows.Items[^1];
    }

    private static void AddLines(ContentFile file, ContentValue row, IEnumerable<KeyValueSyntax> lines)
    {
        foreach (var line in lines)
        {
            var path = Path(file, line.Key!);
            var parent = Walk(row, path);
            if (Find(parent, path[^1].Text) is { } first)
                path[^1].Refuse($"\"{path[^1].Text}\" is given twice; first in line {first.Line}");
            else
                parent.Fields.Add(new ContentField(path[^1], Value(file, line.Value!)));
        }
    }

    private static ContentValue Value(ContentFile file, ValueSyntax value)
    {
        switch (value)
        {
            case StringValueSyntax text:
                return At(file, value, ContentKind.Text, text.Value ?? "");
            case BooleanValueSyntax truth:
                return At(file, value, ContentKind.Truth, truth.Value ? "true" : "false");
            case IntegerValueSyntax whole:
                return At(file, value, ContentKind.Number, whole.Token!.Text!);
            case FloatValueSyntax number:
                return At(file, value, ContentKind.Number, number.Token!.Text!);
            case ArraySyntax array:
                var list = At(file, value, ContentKind.List);
                list.Items.AddRange(array.Items.Select(item => Value(file, item.Value!)));
                return list;
            case InlineTableSyntax table:
                var row = At(file, value, ContentKind.Row);
                AddLines(file, row, table.Items.Select(item => item.KeyValue!));
                return row;
            default:
                file.Refuse(value.Span.Start.Line + 1, value.Span.Start.Column + 1, "dates and times are not used in content");
                return At(file, value, ContentKind.Text);
        }
    }

    /// The row that the path's last key belongs to; rows on the way there come into being.
    private static ContentValue Walk(ContentValue row, ContentValue[] path)
    {
        foreach (var key in path[..^1])
            row = Find(row, key.Text) is { Kind: ContentKind.List, Items: [.., { Kind: ContentKind.Row } last] } ? last : Child(row, key, ContentKind.Row);
        return row;
    }

    private static ContentValue Child(ContentValue row, ContentValue key, ContentKind kind)
    {
        var there = Find(row, key.Text);
        if (there?.Kind == kind)
            return there;
        var made = new ContentValue(key.File, key.Line, key.Column, kind);
        if (there == null)
            row.Fields.Add(new ContentField(key, made));
        else
            key.Refuse($"\"{key.Text}\" is {there} already; see line {there.Line}");
        return made;
    }

    private static ContentValue? Find(ContentValue row, string key)
    {
        foreach (var field in row.Fields)
        {
            if (field.Name == key)
                return field.Value;
        }
        return null;
    }

    private static ContentValue[] Path(ContentFile file, KeySyntax key) =>
        [KeyPart(file, key.Key!), .. key.DotKeys.Select(part => KeyPart(file, part.Key!))];

    private static ContentValue KeyPart(ContentFile file, BareKeyOrStringValueSyntax key) =>
        At(file, key, ContentKind.Word, key is StringValueSyntax text ? text.Value! : ((BareKeySyntax)key).Key!.Text!);

    private static ContentValue At(ContentFile file, SyntaxNode node, ContentKind kind, string text = "") =>
        new(file, node.Span.Start.Line + 1, node.Span.Start.Column + 1, kind, text);
}
