using System.Collections;
using System.Reflection;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

/// <summary>Finds every sound of the game: in the audio configuration, static fields and the views of all looks. Needs a show.</summary>
internal static class AllClips
{
    private const BindingFlags Any = BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Each sound once, named after the first place that holds it.</summary>
    public static List<(string Name, AudioClipData Sound)> Find()
    {
        var fields = typeof(AudioConfig).Assembly.GetTypes().Where(type => !type.ContainsGenericParameters)
            .SelectMany(type => type.GetFields(Any | BindingFlags.Static)).Where(field => MayHoldSounds(field.FieldType));
        var views = EntityLooks.Paths.SelectMany(
            path => EntityLooks.Find(AssetId.Of(path))!.Stand().Object.GetBelow<Behaviour>(), (path, view) => Members(path, view));
        return
        [
            .. Members("Menu", AppSounds.Create())
                .Concat(fields.SelectMany(field => In($"{field.DeclaringType!.Name}.{field.Name}", field.GetValue(null))))
                .Concat(views.SelectMany(sounds => sounds)).DistinctBy(found => found.Sound),
        ];
    }

    private static bool MayHoldSounds(Type type) => type == typeof(AudioClipData) || type == typeof(AudioClipData[]);

    private static IEnumerable<(string Name, AudioClipData Sound)> Members(string name, object holder)
        => holder.GetType().GetProperties()
            .Where(property => holder is not Behaviour || MayHoldSounds(property.PropertyType) || property.Name == "SfxDatas")
            .SelectMany(property => In($"{name}.{property.Name}", property.GetValue(holder)));

    private static IEnumerable<(string Name, AudioClipData Sound)> In(string name, object? value) => value switch
    {
        AudioClipData sound => [(name, sound)],
        EventSFXData entry => In($"{name.Split('.')[0]}.{entry.EventName}", entry.AudioClipDataList),
        IDictionary table => table.Keys.Cast<object>().SelectMany(key => In($"{name}.{key}", table[key])),
        Array row => row.Cast<object>().SelectMany((item, i) => In(row.Length > 1 ? $"{name}.{i}" : name, item)),
        PerkWindowSounds or ChestSounds or EquipmentSounds or CurrencySounds => Members(name, value),
        _ => [],
    };
}
