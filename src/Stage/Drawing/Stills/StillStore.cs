using System.Diagnostics;
using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>The stills of a window. The canvas asks for one while it draws; a missing one is drawn in one of the next frames.</summary>
internal sealed class StillStore : IDisposable
{
    /// <summary>Stills are drawn once, so they get the best level on every machine.</summary>
    public const int Quality = 2;

    private const int MostSizes = 4, PatienceFrames = 7200;
    private const float LongestSide = 1536;

    /// <summary>Prints keep at most the pixels of `MostWindows` windows, besides those shown in the last `RecentFrames` frames.</summary>
    private const int MostWindows = 8, RecentFrames = 2;

    /// <summary>A sprite in the world has dozens of pixels to the unit; the outline of its still must not grow with them.</summary>
    private const float MostOutlineScale = 2;

    /// <summary>
    /// A frame begins further stills while this time lasts. A still that kept a canvas waiting fades in, unless frames are stepped by hand.
    /// </summary>
    private const double SecondsPerFrame = 0.008, FadeSeconds = 0.12;

    private readonly Dictionary<Still, List<Print>> prints = [];

    /// <summary>The prints that a canvas has asked for, and those that were only prepared.</summary>
    private readonly List<Print> waiting = [], ahead = [];
    private WorldPainter? painter;
    private long frame;

    public int Missing => waiting.Count;

    public bool Has(Still still) => prints.TryGetValue(still, out var sizes) && sizes.Exists(print => print.Texture is not null);

    /// <summary>True if a still was painted in this frame.</summary>
    public bool HasPainted { get; private set; }
    public WorldPainter Painter => painter ??= new WorldPainter(PaintLevel.OfStills, Quality);

    /// <summary>`size` is in canvas units. Until the still is drawn in it, returns another size of the same shape, or null.</summary>
    public (Texture? Texture, float Opacity) Find(Still still, Vector2 size, float pixelsPerUnit)
    {
        var print = Order(still, size, pixelsPerUnit, waiting);
        if (print.Texture is not null)
            return (print.Texture, (float)Math.Min(1, (Show.Clock.Unscaled - print.FadesFrom) / FadeSeconds));
        if (ahead.Remove(print))
            waiting.Add(print);
        if (FindStandIn(print) is { } other)
        {
            other.LastUse = frame;
            print.MissedFrames = 0;
            return (other.Texture, 1);
        }
        print.MissedFrames++;
        return default;
    }

    public void Prepare(Still still, Vector2 size, float pixelsPerUnit) => Order(still, size, pixelsPerUnit, ahead);

    /// <summary>Once a frame, before anything is drawn into the window. Prepared stills get one frame each, when no other waits.</summary>
    public void DrawWaiting(int width, int height)
    {
        HasPainted = false;
        if (++frame % PatienceFrames == 0)
            ForgetUnused();
        PutOffUnseen();
        if (waiting.Count + ahead.Count == 0)
            return;
        if (waiting.Count == 0 && TryDraw(ahead[0], hasTime: Show.Current.IsInRealTime))
            ahead.RemoveAt(0);
        var began = Stopwatch.GetTimestamp();
        // While the window is being resized, every frame asks for new sizes. Stills with nothing to show meanwhile come first.
        foreach (var print in waiting.OrderBy(static print => print.MissedFrames == 0).ToList())
        {
            if (TryDraw(print, hasTime: false))
                waiting.Remove(print);
            if (Show.Current.IsInRealTime && Stopwatch.GetElapsedTime(began).TotalSeconds > SecondsPerFrame)
                break;
        }
        RenderTarget.BackToWindow(width, height);
    }

    public void Dispose()
    {
        foreach (var print in prints.Values.SelectMany(sizes => sizes))
            Unload(print);
        prints.Clear();
        painter?.Dispose();
    }

    /// <summary>
    /// A still that is no longer shown, as when pictures roll past, makes way for those that are. One that is now shown in another size,
    /// as while the window is being resized, is not needed in this one any more.
    /// </summary>
    private void PutOffUnseen()
    {
        for (var i = waiting.Count - 1; i >= 0; i--)
        {
            var print = waiting[i];
            if (print.LastUse >= frame - 1)
                continue;
            waiting.RemoveAt(i);
            if (prints[print.Still].Exists(other => other.LastUse >= frame - 1))
                Forget(print);
            else
                ahead.Insert(0, print);
        }
    }

    /// <summary>The drawn print of the same still and shape whose size comes closest, or null.</summary>
    private Print? FindStandIn(Print print) => prints[print.Still]
        .Where(other => other.Texture is not null && MathF.Abs(other.Size.X / other.Size.Y * print.Size.Y / print.Size.X - 1) < 0.05f)
        .MinBy(other => MathF.Abs(other.Size.Y - print.Size.Y));

    /// <summary>
    /// Finds the print of this size, or queues a new one. A rectangle that grows asks for a new size every frame; only the last few stay.
    /// </summary>
    private Print Order(Still still, Vector2 size, float pixelsPerUnit, List<Print> queue)
    {
        size *= pixelsPerUnit;
        var scale = MathF.Min(1, LongestSide / MathF.Max(size.X, size.Y));
        size = Vector2.Max(Vector2.One, Vector2.Round(size * scale));
        if (!prints.TryGetValue(still, out var sizes))
            prints[still] = sizes = [];
        foreach (var known in sizes)
        {
            if (known.Size != size)
                continue;
            known.LastUse = frame;
            return known;
        }
        if (sizes.Count >= MostSizes && sizes.MinBy(other => other.LastUse) is { } oldest && oldest.LastUse < frame - 1)
            Forget(oldest);
        var print = new Print(still, size, still.Outline * MathF.Min(pixelsPerUnit, MostOutlineScale) * scale) { LastUse = frame };
        sizes.Add(print);
        queue.Add(print);
        return print;
    }

    /// <summary>
    /// False while its models are being sculpted or its texture is being made. A still that fails is logged once and stays empty.
    /// With time to spare, the picture is drawn in one frame and taken in the next, so that the frame need not wait for its pixels.
    /// </summary>
    private bool TryDraw(Print print, bool hasTime)
    {
        try
        {
            if (print.Set is null)
                (print.Set = new StillSet(print.Still)).Build();
            if (!print.Set.IsReady(Quality))
                return false;
            var camera = print.Set.Aim(print.Size, print.Outline);
            if (!camera.Picture!.IsDue(Quality))
                return false;
            var target = camera.Picture.Open(Quality);
            if (!print.IsPainted)
            {
                Painter.Draw(print.Set.List, camera, target);
                print.IsPainted = HasPainted = true;
                if (hasTime)
                    return false;
            }
            print.Texture = target.TakePicture();
            Painter.ForgetShapes();
            KeepWithinMemory();
            if (print.MissedFrames > 1 && Show.Current.IsInRealTime)
                print.FadesFrom = Show.Clock.Unscaled - Show.Clock.UnscaledDelta;
        }
        catch (Exception exception)
        {
            Show.Log.Exception(exception, nameof(Still));
        }
        print.Set?.Dispose();
        print.Set = null;
        return true;
    }

    private void KeepWithinMemory()
    {
        var drawn = prints.Values.SelectMany(sizes => sizes).Where(print => print.Texture is not null);
        var room = MostWindows * Show.Canvases.ScreenSize.X * Show.Canvases.ScreenSize.Y;
        foreach (var print in drawn.OrderByDescending(print => print.LastUse).ToList())
        {
            room -= print.Texture!.Width * print.Texture.Height;
            if (room >= 0 || frame - print.LastUse < RecentFrames || print.Set is not null)
                continue;
            Forget(print);
        }
    }

    private void ForgetUnused()
    {
        foreach (var (still, sizes) in prints)
        {
            for (var i = sizes.Count - 1; i >= 0; i--)
            {
                if (frame - sizes[i].LastUse < PatienceFrames)
                    continue;
                Unload(sizes[i]);
                sizes.RemoveAt(i);
            }
            if (sizes.Count == 0)
                prints.Remove(still);
        }
    }

    private void Forget(Print print)
    {
        prints[print.Still].Remove(print);
        Unload(print);
    }

    private void Unload(Print print)
    {
        waiting.Remove(print);
        ahead.Remove(print);
        print.Set?.Dispose();
        if (print.Texture is { } texture)
            Rlgl.UnloadTexture(texture.Id);
    }

    /// <summary>One still in one size.</summary>
    private sealed class Print(Still still, Vector2 size, float outline)
    {
        public Still Still => still;
        public Vector2 Size => size;
        public float Outline => outline;
        public StillSet? Set { get; set; }
        public Texture? Texture { get; set; }
        public bool IsPainted { get; set; }
        public long LastUse { get; set; }

        /// <summary>For how many frames a canvas has had nothing to show for it, not even another size.</summary>
        public int MissedFrames { get; set; }
        public double FadesFrom { get; set; } = double.NegativeInfinity;
    }
}
