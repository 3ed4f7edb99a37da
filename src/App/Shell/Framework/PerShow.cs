using System.Runtime.CompilerServices;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// One instance of T per Show, in place of a static field, so that each test starts fresh.
public static class PerShow<T> where T : class, new()
{
    private static readonly ConditionalWeakTable<Show, T> all = [];

    public static T Current => all.GetOrAdd(Show.Current, static _ => new T());
}
