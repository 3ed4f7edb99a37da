using System.Reflection;

namespace Cairnfall.Engine;

/// <summary>The prime with which the hashes of a component or record begin, or which sets the ids of one kind of asset apart.</summary>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class HashSeedAttribute(Type type, int prime) : Attribute
{
    /// <summary>0 for a type without a seed.</summary>
    internal static int Of(Type type)
        => type.Assembly.GetCustomAttributes<HashSeedAttribute>().FirstOrDefault(seed => seed.Type == type)?.Prime ?? 0;

    public Type Type => type;
    public int Prime => prime;
}
