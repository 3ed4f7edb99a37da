using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>
/// A one-colour icon, given as a signed distance function: negative inside, in shares of its radius, y down. It is baked into the
/// atlas on first use, so a game can add its own.
/// </summary>
public class Icon(Func<Vector2, float> distance)
{
    internal Func<Vector2, float> Distance { get; } = distance;
    internal Cell? Cell { get; set; }

    /// <summary>For icons that are made from this one, by mirroring or turning it.</summary>
    public float DistanceAt(Vector2 point) => Distance(point);

    /// <summary>Bakes it on the worker thread, for a screen that will show many new icons at once.</summary>
    public void BakeAhead()
    {
        if (Cell is null && Show.Current.Screen is DesktopWindow)
            Show.Worker.Make(() => Atlas.CellOf(this), _ => { });
    }
}
