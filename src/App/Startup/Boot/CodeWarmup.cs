using System.Reflection;
using System.Runtime.CompilerServices;
using Cairnfall.App.Robot;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// <summary>JIT-compiles the game's code on other threads. Otherwise the first attack and each new kind of enemy would stutter.</summary>
public static class CodeWarmup
{
    private const BindingFlags Everything = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic
        | BindingFlags.Static | BindingFlags.Instance;

    /// <summary>Seconds of the headless match that compiles what reflection cannot reach, above all generic code.</summary>
    private const double Length = 40;

    private static readonly Assembly[] assemblies =
        [typeof(CodeWarmup).Assembly, typeof(Show).Assembly, typeof(Hero).Assembly, typeof(Frame).Assembly];

    /// <summary>Not earlier: threads that compile wait for each other's locks, which would slow the boot by a fifth.</summary>
    public static void BeginAfterBoot() => Show.Routines.StartGlobal(WaitForBoot());

    private static IEnumerable<Wait> WaitForBoot()
    {
        yield return Wait.Until(() => SceneManagerHelper.IsSceneLoaded(SceneName.LoadingScene));
        yield return Wait.Until(() => !SceneManagerHelper.IsSceneLoaded(SceneName.LoadingScene));
        Task.Run(static () => Careful.Run(PlayMatch, static play => play()));
        Task.Run(static () => Careful.Run(CompileAll, static compile => compile()));
    }

    private static void PlayMatch()
    {
        using var match = new RobotMatch("first-fight", HeroId.Hunter, seed: 1);
        match.Play(Length);

        // The first reload of the map would compile this for every component type.
        match.Game.VerifiedFrame.ShiftWorld(FixedVec3.Zero);
    }

    private static void CompileAll()
    {
        var known = new HashSet<Type>();
        var types = assemblies.SelectMany(static room => room.GetTypes()).Where(static type => !type.ContainsGenericParameters).ToList();
        foreach (var type in types)
        {
            InjectedField.Of(type);
            if (!type.IsAbstract && (type.IsAssignableTo(typeof(KelCommand)) || type.IsAssignableTo(typeof(KelMediator))))
                Constructor.Of(type);
            // Each use of a generic base has code of its own: the first exploding arrow would compile forty methods for its view.
            for (var part = type; part is not null && assemblies.Contains(part.Assembly) && known.Add(part); part = part.BaseType)
                Compile(part);
        }
        var access = typeof(Frame).GetMethods(Everything).Where(IsComponentAccess).ToList();
        foreach (var component in types.Where(static type => type.IsValueType && type.IsAssignableTo(typeof(IComponent))))
        {
            Compile(typeof(Ref<>).MakeGenericType(component));
            Compile(typeof(ComponentType<>).MakeGenericType(component));
            access.ForEach(method => RuntimeHelpers.PrepareMethod(method.MakeGenericMethod(component).MethodHandle));
        }
    }

    private static void Compile(Type type)
    {
        // A delegate's methods have no body to compile.
        if (type.IsSubclassOf(typeof(Delegate)))
            return;
        foreach (var method in type.GetConstructors(Everything).Concat<MethodBase>(type.GetMethods(Everything)))
        {
            // Preparing a native function loads its library, which other systems may not have.
            if (!method.IsAbstract && !method.ContainsGenericParameters && !method.Attributes.HasFlag(MethodAttributes.PinvokeImpl))
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
        if (!type.IsGenericType)
            return;
        var arguments = type.GetGenericArguments();
        foreach (var closure in type.GetNestedTypes(BindingFlags.NonPublic))
        {
            if (closure.GetGenericArguments().Length == arguments.Length)
                Compile(closure.MakeGenericType(arguments));
        }
    }

    /// <summary>Has, Get, Set and the like.</summary>
    private static bool IsComponentAccess(MethodInfo method) => method.IsGenericMethod && method.GetGenericArguments() is [var component]
        && component.GetGenericParameterConstraints().Contains(typeof(IComponent));
}
