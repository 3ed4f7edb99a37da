using System.Runtime.CompilerServices;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>One instance of T per Show, in place of a static field, so that each test starts fresh.</summary>
public static class PerShow<T> where T : class, new()
{
    private static readonly ConditionalWeakTable<Show, T> all = [];

    public static T Current => all.GetOrAdd(Show.Current, static _ => new T());
}
