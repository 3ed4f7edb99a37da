using System.Reflection;

namespace Cairnfall.App.Services;

/// <summary>Tells one build of the program from another.</summary>
public static class BuildInfo
{
    private static readonly Assembly app = typeof(BuildInfo).Assembly;

    /// <summary>The same for the same code.</summary>
    public static string Id => app.ManifestModule.ModuleVersionId.ToString("N")[..12];

    /// <summary>Empty for a build outside a repository.</summary>
    public static string CommitHash
        => app.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+').ElementAtOrDefault(1) ?? "";
}
