using System.Collections;
using System.Text.Json;

namespace Cairnfall.Stage;

/// <summary>Changes an existing record, and the records in it. Lists and maps are replaced as a whole.</summary>
internal static class JsonOverwriting
{
    /// <summary>Reads everything before it changes anything.</summary>
    public static void Overwrite(JsonElement from, object target)
    {
        var changes = new List<Action>();
        Collect(from, target, changes);
        changes.ForEach(change => change());
    }

    private static void Collect(JsonElement from, object target, List<Action> changes)
    {
        foreach (var (member, value) in RecordPlan.Of(target.GetType()).Settable(from))
        {
            if (value.ValueKind == JsonValueKind.Object && IsRecord(member.Type) && member.Get(target) is { } inner)
            {
                Collect(value, inner, changes);
                // `inner` is a copy of the struct, so the member has to be set to it.
                if (member.Type.IsValueType)
                    changes.Add(() => member.Set!(target, inner));
                continue;
            }
            var read = JsonReading.Read(value, member.Type);
            changes.Add(() => member.Set!(target, read));
        }
    }

    private static bool IsRecord(Type type) => Type.GetTypeCode(type) == TypeCode.Object && !type.IsAssignableTo(typeof(IEnumerable));
}
