using System.Reflection;

namespace Cairnfall.App.Services;

/// Tells one build of the program from another.
public static class BuildInfo
{
    private static readonly Assembly app = typeof(BuildInfo).Assembly;

    /// The same for the same code.
    public static string Id => app.ManifestModule.ModuleVersionId.ToString("N")[..12];

    /// Empty for a build outside a repository.
    public static string CommitHash
        => app.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+').ElementAtOrDefault(1) ?? "";
}
