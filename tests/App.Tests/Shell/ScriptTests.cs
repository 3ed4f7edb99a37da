using System.Diagnostics;

namespace Cairnfall.App.Tests.Shell;

/// <summary>Runs copies of ./play and ./check. A stand-in for the SDK builds nothing and prints what it shall start.</summary>
public sealed class ScriptTests : IDisposable
{
    private const string Game = "games/-cairnfall/src/Game/bin/Release/net10.0/Cairnfall.dll";

    private const string Sdk = """
        #!/bin/sh
        case $1 in --list-sdks) echo 10.0.100 ;; build) ;; *) echo "$@" ;; esac
        """;

    private static readonly string project = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../.."));
    private readonly string folder = Directory.CreateTempSubdirectory("a player ").FullName;

    public ScriptTests() => Run($"""
        mkdir -p bin {Path.GetDirectoryName(Game)} && touch {Game}
        cp -r "$PROJECT/play" "$PROJECT/tools" games/-cairnfall
        echo '{Sdk}' > bin/dotnet && chmod +x bin/dotnet
        ln -s ../games/-cairnfall/play bin/cairnfall
        ln -s bin/cairnfall again
        ln -s games/-cairnfall linked
        """);

    [Theory]
    [InlineData("cairnfall")]
    [InlineData("bash cairnfall")]
    [InlineData("./again")]
    [InlineData("sh linked/play")]
    [InlineData("cd games && CDPATH=.. bash -- -cairnfall/play")]
    public void The_game_starts_from_anywhere_through_any_link(string command)
        => Assert.Equal($"{folder}/{Game} --help\n", Run($"{command} --help"));

    /// <summary>Here the stand-in is a test project that starts a game and ends the script.</summary>
    [Fact]
    public void A_check_that_is_interrupted_ends_its_tests_and_their_games()
    {
        var output = Run("""
            mkdir tools tests tests/Some.Tests && cp "$PROJECT/check" .
            echo 'need_sdk() { :; }; need_packages() { :; }; build() { :; }' > tools/need.sh
            echo '#!/bin/sh
                (sleep 5; echo "The game goes on." >&3) &
                kill $PPID
                wait' > bin/dotnet
            exec 2>/dev/null
            ./check 3>&1; echo $?
            """);

        Assert.Equal($"{128 + 15}\n", output);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>Reads until every program that has inherited the output has ended.</summary>
    private string Run(string commands)
    {
        var start = new ProcessStartInfo("bash", ["-c", commands]) { WorkingDirectory = folder, RedirectStandardOutput = true };
        start.Environment["PROJECT"] = project;
        start.Environment["PATH"] = $"{folder}/bin:{start.Environment["PATH"]}";
        using var shell = Process.Start(start)!;
        return shell.StandardOutput.ReadToEnd();
    }
}
