using System.Reflection;
using System.Runtime.CompilerServices;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App;

/// Has the program compiled while the player still looks at the loading screen. Otherwise every first blow and every new kind
/// of enemy would stop the picture until its code is there.
public static class CodeWarmup
{
    private const BindingFlags Everything = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic
        | BindingFlags.Static | BindingFlags.Instance;

    /// The match first: it stutters most.
    private static readonly Type[] rooms = [typeof(Hero), typeof(Frame), typeof(CodeWarmup), typeof(Show)];

    public static void Begin() => Task.Run(static () =>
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
    });
}
