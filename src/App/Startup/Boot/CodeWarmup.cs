using System.Reflection;
using System.Runtime.CompilerServices;
using Cairnfall.App.Robot;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// JIT-compiles the game's code on other threads. Otherwise the first attack and each new kind of enemy would cause a hitch.
public static class CodeWarmup
{
    private const BindingFlags Everything = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic
        | BindingFlags.Static | BindingFlags.Instance;

    /// Seconds of the headless match that compiles what reflection cannot reach, above all generic code.
    private const double Length = 40;

    private static readonly Type[] rooms = [typeof(CodeWarmup), typeof(Show), typeof(Hero), typeof(Frame)];

    /// Not earlier: threads that compile wait for each other's locks, which would slow the boot by a fifth.
    public static void BeginAfterBoot() => Show.Routines.StartGlobal(WaitForBoot());

    private static IEnumerable<Wait> WaitForBoot()
    {
        yield return Wait.Until(() => SceneManagerHelper.IsSceneLoaded(SceneName.LoadingScene));
        yield return Wait.Until(() => !SceneManagerHelper.IsSceneLoaded(SceneName.LoadingScene));
        Task.Run(PlayMatch);
        Task.Run(CompileAll);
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
        foreach (var type in rooms.SelectMany(static room => room.Assembly.GetTypes()))
        {
            // A delegate's methods have no body to compile.
            if (type.ContainsGenericParameters || type.IsSubclassOf(typeof(Delegate)))
                continue;
            InjectedField.Of(type);
            foreach (var method in type.GetConstructors(Everything).Concat<MethodBase>(type.GetMethods(Everything)))
            {
                if (!method.IsAbstract && !method.ContainsGenericParameters)
                    RuntimeHelpers.PrepareMethod(method.MethodHandle);
            }
        }
    }
}
