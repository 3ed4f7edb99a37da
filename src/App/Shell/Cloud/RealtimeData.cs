using System.Text.Json.Serialization;

namespace Cairnfall.App.Shell;

/// A record that knows its place in the realtime database.
public interface IRealtimeData
{
    DatabaseReference? Reference { get; set; }
}

public abstract class RealtimeData : IRealtimeData
{
    [JsonIgnore] public DatabaseReference? Reference { get; set; }
}
