using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Lines for the player, on the terminal that started the game.</summary>
public static class Terminal
{
    public static event Action<string>? Said
    {
        add => PerShow<Listeners>.Current.Hear += value;
        remove => PerShow<Listeners>.Current.Hear -= value;
    }

    public static void Say(string text)
    {
        var line = text.Replace('\n', ' ');
        Console.Out.TryWriteLine(line);
        PerShow<Listeners>.Current.Hear?.Invoke(line);
    }

    private sealed class Listeners
    {
        public Action<string>? Hear { get; set; }
    }
}
