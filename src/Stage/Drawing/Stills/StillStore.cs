using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// The stills of a window. The canvas asks for one while it draws; a missing one is drawn in one of the next frames.
internal sealed class StillStore : IDisposable
{
    /// Stills are drawn once, so they get the best level on every machine.
    public const int Quality = 2;

    private const int MostPerFrame = 3, MostSizes = 4, PatienceFrames = 7200;
    private const float LongestSide = 1536;

    private readonly Dictionary<Still, List<Print>> prints = [];
    private readonly List<Print> waiting = [];
    private WorldPainter? painter;
    private long frame;

    public int Missing => waiting.Count;

    /// Size and outline in pixels of the window. Until that size is drawn: another size of the same shape, or null.
    public Texture? Find(Still still, Vector2 size, float outline)
    {
        var scale = MathF.Min(1, LongestSide / MathF.Max(size.X, size.Y));
        size = Vector2.Max(Vector2.One, Vector2.Round(size * scale));
        if (!prints.TryGetValue(still, out var sizes))
            prints[still] = sizes = [];
        Print? exact = null, similar = null;
        foreach (var print in sizes)
        {
            if (print.Size == size)
                exact = print;
            else if (print.Texture is not null && MathF.Abs(print.Size.X / print.Size.Y * size.Y / size.X - 1) < 0.05f)
                similar = print;
        }
        exact ??= Order(sizes, new Print(still, size, outline * scale));
        exact.LastUse = frame;
        return exact.Texture ?? similar?.Texture;
    }

    /// Once a frame, before anything is drawn into the window.
    public void DrawWaiting(int width, int height)
    {
        if (++frame % PatienceFrames == 0)
            ForgetUnused();
        if (waiting.Count == 0)
            return;
        var drawn = 0;
        for (var i = 0; i < waiting.Count && drawn < MostPerFrame;)
        {
            if (!TryDraw(waiting[i]))
            {
                i++;
                continue;
            }
            waiting.RemoveAt(i);
            drawn++;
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

    /// A rectangle that grows asks for a new size in every frame; only the last few are kept.
    private Print Order(List<Print> sizes, Print print)
    {
        if (sizes.Count >= MostSizes && sizes.MinBy(other => other.LastUse) is { } oldest && oldest.LastUse < frame - 1)
        {
            sizes.Remove(oldest);
            Unload(oldest);
        }
        sizes.Add(print);
        waiting.Add(print);
        return print;
    }

    /// False while its models are being sculpted. A still that fails is logged once and stays empty.
    private bool TryDraw(Print print)
    {
        try
        {
            if (print.Set is null)
                (print.Set = new StillSet(print.Still)).Build();
            if (!print.Set.IsReady(Quality))
                return false;
            var camera = print.Set.Aim(print.Size, print.Outline);
            var target = camera.Picture!.Open(painter ??= new WorldPainter(Quality));
            painter.Draw(print.Set.List, camera, target);
            print.Texture = target.TakePicture();
        }
        catch (Exception exception)
        {
            Show.Log.Exception(exception, nameof(Still));
        }
        print.Set?.Dispose();
        print.Set = null;
        return true;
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

    private void Unload(Print print)
    {
        waiting.Remove(print);
        print.Set?.Dispose();
        if (print.Texture is { } texture)
            Rlgl.UnloadTexture(texture.Id);
    }

    /// One still in one size.
    private sealed class Print(Still still, Vector2 size, float outline)
    {
        public Still Still => still;
        public Vector2 Size => size;
        public float Outline => outline;
        public StillSet? Set { get; set; }
        public Texture? Texture { get; set; }
        public long LastUse { get; set; }
    }
}
