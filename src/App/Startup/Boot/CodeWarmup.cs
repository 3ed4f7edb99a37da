using System.Reflection;
using System.Runtime.CompilerServices;
using Cairnfall.App.Robot;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// Has the program compiled while the player still looks at the loading screen. Otherwise every first blow and every new kind
/// of enemy would stop the picture until its code is there.
public static class CodeWarmup
{
    private const BindingFlags Everything = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic
        | BindingFlags.Static | BindingFlags.Instance;

    /// Of the match that shows what cannot be found by its name, generic code above all. In seconds.
    private const double Length = 40;

    private static readonly Type[] rooms = [typeof(CodeWarmup), typeof(Show), typeof(Hero), typeof(Frame)];

    public static void Begin()
    {
        Task.Run(PlayMatch);
        Task.Run(CompileAll);
    }

    private static void PlayMatch()
    {
        using var match = new RobotMatch("first-fight", HeroId.Hunter, seed: 1);
        match.Play(Length);
    }

    private static void CompileAll()
    {
        foreach (var type in rooms.SelectMany(static room => room.Assembly.GetTypes()))
        {
            // Delegates have methods that only look like some.
            if (type.ContainsGenericParameters || type.IsSubclassOf(typeof(Delegate)))
                continue;
            foreach (var method in type.GetMethods(Everything))
            {
                if (!method.IsAbstract && !method.ContainsGenericParameters)
                    RuntimeHelpers.PrepareMethod(method.MethodHandle);
            }
        }
    }
}
