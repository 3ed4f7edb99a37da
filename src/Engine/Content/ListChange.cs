namespace Cairnfall.Engine;

/// <summary>Changes an inherited list without repeating it: `possibleNpcs.add = ["Giant"]`, `possibleNpcs.remove = ["Skeleton"]`.</summary>
internal static class ListChange
{
    private const string Add = "add", Remove = "remove";

    public static bool IsOne(ContentValue value) =>
        value.Kind == ContentKind.Row && value.Fields.Count > 0 && value.Fields.TrueForAll(field => field.Name is Add or Remove);

    /// <summary>What is added takes the place of what is removed, or else comes last.</summary>
    public static ContentValue Apply(ContentValue inherited, ContentValue change)
    {
        var changed = new ContentValue(change.File, change.Line, change.Column, ContentKind.List);
        changed.Items.AddRange(inherited.Items);
        var place = changed.Items.Count;
        foreach (var item in Listed(change, Remove))
        {
            var index = changed.Items.FindIndex(other => IsSame(other, item));
            if (index < 0)
                item.Refuse($"{item} is not in the inherited list{Spelling.Hint(item.Text, inherited.Items.Select(other => other.Text))}");
            else
                changed.Items.RemoveAt(place = index);
        }
        foreach (var item in Listed(change, Add))
        {
            if (changed.Items.Exists(other => IsSame(other, item)))
                item.Refuse($"{item} is in the list already");
            changed.Items.Insert(place++, item);
        }
        return changed;
    }

    private static ContentValue[] Listed(ContentValue change, string key) =>
        change.Fields.Find(field => field.Name == key).Value?.ToArray(static item => item) ?? [];

    private static bool IsSame(ContentValue one, ContentValue other) =>
        one.Kind is not (ContentKind.List or ContentKind.Row) && one.Kind == other.Kind && one.Text == other.Text;
}
