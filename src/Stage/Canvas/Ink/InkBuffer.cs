/*
 * Gathers convex polygons as triangles in one array and draws them with one call per run of equal
 * texture ids. Add is called in painting order; Show uploads everything, lets the InkShader set up
 * each run, and empties the buffer for the next round. Clear drops the vertices without drawing.
 * The arrays keep their size, so memory grows only until the largest load fits.
 */
using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>Collects a frame's 2D vertices and uploads them in one piece, with as few texture changes as their order allows.</summary>
internal sealed unsafe class InkBuffer
{
    /// <summary>
    /// A run ends where the next one begins, the last at count.
    /// </summary>
    private readonly List<(uint Texture, int First)> runs = [];
    private InkVertex[] corners = new InkVertex[6144];
    private int count;
    private uint array, buffer;
    /// <summary>
    /// How many vertices the graphics buffer can hold, not how many are in use.
    /// </summary>
    private int room;

    public void Add(in Polygon polygon, uint texture)
    {
        if (polygon.Count < 3)
            return;
        // Only neighbours share a run. Sorting by texture would change what covers what.
        if (runs.Count == 0 || runs[^1].Texture != texture)
            runs.Add((texture, count));
        // A polygon of 12 corners becomes 10 triangles, 30 vertices, so room for 36 is enough and
        // one doubling suffices.
        if (count + 3 * Polygon.Most > corners.Length)
            Array.Resize(ref corners, corners.Length * 2);
        for (var i = 2; i < polygon.Count; i++)
        {
            corners[count++] = polygon[0];
            corners[count++] = polygon[i - 1];
            corners[count++] = polygon[i];
        }
    }

    /// <summary>Draws the collected vertices and clears the buffer.</summary>
    public void Show(InkShader shader, in Matrix4x4 toClip)
    {
        if (count > 0)
        {
            Upload();
            shader.Begin();
            Rlgl.EnableVertexArray(array);
            for (var i = 0; i < runs.Count; i++)
            {
                shader.Paint(runs[i].Texture, toClip);
                var end = i + 1 < runs.Count ? runs[i + 1].First : count;
                Rlgl.DrawVertexArray(runs[i].First, end - runs[i].First);
            }
            Rlgl.DisableVertexArray();
            shader.End();
        }
        Clear();
    }

    public void Clear()
    {
        runs.Clear();
        count = 0;
    }

    private void Upload()
    {
        fixed (InkVertex* first = corners)
        {
            // The vertex array still refers to this buffer, so its slots need no new setup.
            if (room >= count)
            {
                Rlgl.UpdateVertexBuffer(buffer, first, count * sizeof(InkVertex), 0);
                return;
            }
            if (buffer != 0)
                Rlgl.UnloadVertexBuffer(buffer);
            if (array == 0)
                array = Rlgl.LoadVertexArray();
            // Takes the whole array's length, so the buffer is replaced only after corners has
            // grown.
            room = corners.Length;
            Rlgl.EnableVertexArray(array);
            buffer = Rlgl.LoadVertexBuffer(first, room * sizeof(InkVertex), true);
        }
        // Offsets in bytes follow InkVertex's fields: 3 floats end at 12, 2 more at 20, 4 more at
        // 36.
        Slot(0, 3, 0);
        Slot(1, 2, 12);
        Slot(2, 4, 20);
        Slot(3, 4, 36);
        Rlgl.DisableVertexArray();
    }

    private static void Slot(uint slot, int parts, int offset)
    {
        const int floats = 0x1406;
        Rlgl.SetVertexAttribute(slot, parts, floats, false, sizeof(InkVertex), offset);
        Rlgl.EnableVertexAttribute(slot);
    }
}
