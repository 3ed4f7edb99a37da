using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

internal sealed unsafe class GpuShape : IDisposable
{
    private const int Float = 0x1406, UnsignedByte = 0x1401;
    private const int FirstInstanceSlot = 6;

    private readonly uint array, vertices, triangles;
    private readonly int corners;

    public GpuShape(Shape shape)
    {
        Version = shape.Version;
        corners = shape.Triangles.Length;
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (Vertex* first = shape.Vertices)
            vertices = Rlgl.LoadVertexBuffer(first, shape.Vertices.Length * sizeof(Vertex), false);
        Slot(0, 3, Float, 0);
        Slot(1, 3, Float, 12);
        Slot(2, 3, Float, 24);
        Slot(3, 4, UnsignedByte, 36, share: true);
        Slot(4, 4, UnsignedByte, 40);
        Slot(5, 2, Float, 44);
        fixed (ushort* first = shape.Triangles)
            triangles = Rlgl.LoadVertexBufferElement(first, shape.Triangles.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    public int Version { get; }

    public void Draw()
    {
        DriverFences.MakeRoom(corners / 3);
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArrayElements(0, corners, null);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Draws `count` instances, starting at `first` in the buffer.</summary>
    public void Draw(InstanceBuffer copies, int first, int count)
    {
        if (count == 0)
            return;
        DriverFences.MakeRoom(corners / 3 * count);
        Rlgl.EnableVertexArray(array);
        Rlgl.EnableVertexBuffer(copies.Id);
        for (uint i = 0; i < 5; i++)
        {
            Rlgl.EnableVertexAttribute(FirstInstanceSlot + i);
            var offset = first * sizeof(Instance) + (int)i * sizeof(Vector4);
            Rlgl.SetVertexAttribute(FirstInstanceSlot + i, 4, Float, false, sizeof(Instance), offset);
            Rlgl.SetVertexAttributeDivisor(FirstInstanceSlot + i, 1);
        }
        Rlgl.DrawVertexArrayElementsInstanced(0, corners, null, count);
        Rlgl.DisableVertexArray();
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(vertices);
        Rlgl.UnloadVertexBuffer(triangles);
    }

    private static void Slot(uint slot, int parts, int type, int offset, bool share = false)
    {
        Rlgl.SetVertexAttribute(slot, parts, type, share, sizeof(Vertex), offset);
        Rlgl.EnableVertexAttribute(slot);
    }
}
