using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>The log's channels for accounts and their database.</summary>
public static class CloudLogTags
{
    extension(LogTag)
    {
        public static LogTag Database => new("Database", "#FFA500");
        public static LogTag RemoteDBConfig => new("RemoteDBConfig", "#A52A2A");
        public static LogTag DatabaseAPI => new("DatabaseAPI", "#FA8072");
        public static LogTag LogIn => new("LogIn", "#A52A2A");
    }
}
