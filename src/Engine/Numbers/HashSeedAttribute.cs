using System.Reflection;

namespace Cairnfall.Engine;

/// The prime with which the hashes of a component or record begin, or which sets the ids of one kind of asset apart.
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class HashSeedAttribute(Type type, int prime) : Attribute
{
    /// 0 for a type without a seed.
    internal static int Of(Type type)
        => type.Assembly.GetCustomAttributes<HashSeedAttribute>().FirstOrDefault(seed => seed.Type == type)?.Prime ?? 0;

    public Type Type => type;
    public int Prime => prime;
}
