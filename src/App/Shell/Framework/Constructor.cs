using System.Collections.Concurrent;
using System.Reflection;

namespace Cairnfall.App.Shell;

/// <summary>The one public constructor of a class that the binder makes, and what it asks for.</summary>
internal sealed record Constructor(ConstructorInvoker Call, Asked[] Parameters)
{
    private static readonly ConcurrentDictionary<Type, Constructor> known = [];

    public static Constructor Of(Type type) => known.GetOrAdd(type, static type => Describe(type.GetConstructors().Single()));

    private static Constructor Describe(ConstructorInfo constructor)
        => new(ConstructorInvoker.Create(constructor), [.. constructor.GetParameters().Select(static parameter
            => new Asked(parameter.ParameterType, parameter.Name, MayBeNull(parameter)))]);

    private static bool MayBeNull(ParameterInfo parameter)
        => new NullabilityInfoContext().Create(parameter).WriteState == NullabilityState.Nullable;
}
