/*
 * Reads a text as an enum member, or a text with | or a list as a set of flags. Each name of a set
 * goes back through ToEnum, so unknown names are refused one by one.
 */
namespace Cairnfall.Engine;

public sealed partial class ContentValue
{
    /// <summary>A member by its name. Sets of flags are written as "Melee | Spell" or as a list.</summary>
    public T ToEnum<T>() where T : struct, Enum
    {
        if (Kind == ContentKind.List && EnumNames<T>.IsSet)
            return Union(Items.Select(item => item.ToEnum<T>()));
        if (!Is(ContentKind.Text, $"the name of a {typeof(T).Name}"))
            return default;
        return EnumNames<T>.IsSet && Text.Contains('|')
            ? Union(Text.Split('|').Select(name => Part(name.Trim()).ToEnum<T>()))
            : Member<T>();
    }

    private T Member<T>() where T : struct, Enum
    {
        // The lookup is by exact name, so "3" or a wrong case is refused, though Enum.Parse would
        // take the number.
        if (EnumNames<T>.Members.TryGetValue(Text, out var member))
            return member;
        Refuse($"there is no {typeof(T).Name} \"{Text}\"{Spelling.Hint(Text, EnumNames<T>.Members.Keys)}");
        return default;
    }

    /// <summary>
    /// Enum.Parse combines names joined by commas. A refused name arrives as the default and adds
    /// no bits.
    /// </summary>
    private static T Union<T>(IEnumerable<T> members) where T : struct, Enum => Enum.Parse<T>(string.Join(',', members));

    private static class EnumNames<T> where T : struct, Enum
    {
        public static readonly Dictionary<string, T> Members = Enum.GetNames<T>().ToDictionary(name => name, Enum.Parse<T>);
        public static readonly bool IsSet = typeof(T).IsDefined(typeof(FlagsAttribute), false);
    }
}
