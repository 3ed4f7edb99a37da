using System.Runtime.CompilerServices;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// What the whole application has one of, such as its living contexts. A new show (a test) begins with a new one.
public static class PerShow<T> where T : class, new()
{
    private static readonly ConditionalWeakTable<Show, T> all = [];

    public static T Current => all.GetOrAdd(Show.Current, static _ => new T());
}
