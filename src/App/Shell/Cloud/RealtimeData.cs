using System.Text.Json.Serialization;

namespace Cairnfall.App.Shell;

/// <summary>A record that knows its place in the realtime database.</summary>
public interface IRealtimeData
{
    DatabaseReference? Reference { get; set; }
}

public abstract class RealtimeData : IRealtimeData
{
    [JsonIgnore] public DatabaseReference? Reference { get; set; }
}
