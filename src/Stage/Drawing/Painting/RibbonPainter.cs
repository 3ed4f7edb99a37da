using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>Draws trails, lines and swooshes as flat, translucent ribbons.</summary>
internal sealed unsafe partial class RibbonPainter : IDisposable
{
    private const int Float = 0x1406, UnsignedByte = 0x1401;
    private const int MostCorners = 24 * 1024;

    private static readonly Vector4 Ink = new(Paint.Of(0x2A2140), 1);

    private readonly Corner[] corners = new Corner[MostCorners];
    private readonly uint array, buffer;
    private int count;

    public RibbonPainter()
    {
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (Corner* first = corners)
            buffer = Rlgl.LoadVertexBuffer(first, MostCorners * sizeof(Corner), true);
        Rlgl.SetVertexAttribute(0, 3, Float, false, sizeof(Corner), 0);
        Rlgl.EnableVertexAttribute(0);
        Rlgl.SetVertexAttribute(3, 4, UnsignedByte, true, sizeof(Corner), sizeof(Vector3));
        Rlgl.EnableVertexAttribute(3);
        Rlgl.DisableVertexArray();
    }

    public void Draw(Programs programs, DrawList list, FrameView view)
    {
        count = 0;
        foreach (var trail in list.Trails)
            AddTrail(trail);
        foreach (var line in list.Lines)
        {
            if (line.IsBolt)
                AddBolt(line, view.Eye);
            else
                AddLine(line, view.Eye);
        }
        foreach (var swoosh in list.Swooshes)
            AddSwoosh(swoosh);
        if (count == 0)
            return;
        programs.Ribbons.Use();
        fixed (Corner* first = corners)
            Rlgl.UpdateVertexBuffer(buffer, first, count * sizeof(Corner), 0);
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArray(0, count);
        Rlgl.DisableVertexArray();
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(buffer);
    }

    /// <summary>Bright at its outer edge, so that it reads on bright ground.</summary>
    private void AddTrail(Trail trail)
    {
        var tint = trail.Input(MaterialInput.Color, Vector4.One);
        tint.W *= trail.Input(MaterialInput.Alpha, 1);
        for (var i = 0; i + 1 < trail.Count; i++)
        {
            var (young, old) = (trail[i], trail[i + 1]);
            var fresh = trail.ColorAt(young.Age / trail.Lifetime).AsVector() * tint;
            var faded = trail.ColorAt(old.Age / trail.Lifetime).AsVector() * tint;
            var (inner, innerOld) = (fresh with { W = fresh.W * 0.25f }, faded with { W = faded.W * 0.25f });
            Band(young.Left, young.Right, old.Left, old.Right, inner, fresh, innerOld, faded);
        }
    }

    private void AddLine(LineRenderer line, Vector3 eye)
    {
        var color = line.Input(MaterialInput.Color, Vector4.One);
        color.W *= line.Input(MaterialInput.Alpha, 1);
        var before = LinePath.At(line, 0);
        for (var i = 1; i <= LinePath.Steps; i++)
        {
            var here = LinePath.At(line, i / (float)LinePath.Steps);
            var aside = Vector3.Cross(here - before, eye - here);
            if (aside.LengthSquared() > 1e-9f)
            {
                aside = Vector3.Normalize(aside) * line.Width / 2;
                var near = aside * (line.Profile?.Invoke((i - 1f) / LinePath.Steps) ?? 1);
                var far = aside * (line.Profile?.Invoke(i / (float)LinePath.Steps) ?? 1);
                Band(before - near, before + near, here - far, here + far, color, color, color, color);
            }
            before = here;
        }
    }

    private void Band(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector4 colorA, Vector4 colorB, Vector4 colorC, Vector4 colorD)
    {
        if (count + 6 > MostCorners)
            return;
        Add(a, colorA); Add(b, colorB); Add(d, colorD);
        Add(a, colorA); Add(d, colorD); Add(c, colorC);
    }

    private void Add(Vector3 place, Vector4 color)
        => corners[count++] = new Corner { Place = place, Color = new Color(color.X, color.Y, color.Z, color.W).Packed() };

    private struct Corner
    {
        public Vector3 Place;
        public uint Color;
    }
}
