namespace Cairnfall.App.Shell;

/// <summary>A channel of the log: the label and colour of its lines. Some print another name than their own.</summary>
public sealed record LogTag(string Name, string Color)
{
    public static readonly LogTag GameLoader = new("GameLoader", "#008000");
    public static readonly LogTag DevOptions = new("DevOptions", "#DC143C");
    public static readonly LogTag UnitTests = new("UnitTests", "#CCFF33");
    public static readonly LogTag Auth = new("Auth", "#2E8B57");
    public static readonly LogTag Account = new("Account", "#32CD32");
    public static readonly LogTag SceneManager = new("SceneManager", "#FFD700");
    public static readonly LogTag GameUI = new("GameUI", "#FFD700");
    public static readonly LogTag Level = new("MapLoader", "#597037");
    public static readonly LogTag Game = new("Game", 0.5f, 0.2f, 0.5f);
    public static readonly LogTag Matchmaking = new("Matchmaking", 0.4f, 0.1f, 0.5f);
    public static readonly LogTag RoomSession = new("RoomSession", 0.8f, 0.2f, 0.5f);
    public static readonly LogTag Client = new("Client", 0.6f, 0.3f, 0.7f);
    public static readonly LogTag Navigation = new("Navigation", 0.2f, 0.4f, 0.9f);
    public static readonly LogTag Tutorial = new("Tutorial", 0.7f, 0.2f, 0.2f);
    public static readonly LogTag Quests6h = new("Quests 6h", 0.1f, 0.8f, 1);
    public static readonly LogTag QuestsDaily = new("Quests Daily", 0, 0.9f, 0.5f);
    public static readonly LogTag Quest = new("Quest", 1, 0.5f, 0.1f);
    public static readonly LogTag QuestHard = new("Quest", 1, 0.1f, 0.1f);
    public static readonly LogTag CrashReport = new("CrashReport", 0.7f, 0, 0);
    public static readonly LogTag Shop = new("Shop", 0.3f, 0.1f, 0.7f);
    public static readonly LogTag GameModes = new("Shop", 0.6f, 0.7f, 0.3f);

    private LogTag(string name, float red, float green, float blue) : this(name, $"#{Hex(red)}{Hex(green)}{Hex(blue)}")
    {
    }

    private static string Hex(float share) => ((int)MathF.Round(share * 255)).ToString("X2");
}
