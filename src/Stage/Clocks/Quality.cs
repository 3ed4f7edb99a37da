namespace Cairnfall.Stage;

/// <summary>The graphics quality level: 0 runs anywhere, 2 draws everything.</summary>
public sealed class Quality
{
    public int Level { get; set => field = Math.Clamp(value, 0, 2); } = 2;
}
