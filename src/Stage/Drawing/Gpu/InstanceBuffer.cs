using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>A GPU buffer of instances. It grows when needed and never shrinks.</summary>
internal sealed unsafe class InstanceBuffer(int capacity = 16) : IDisposable
{
    private Instance[] copies = new Instance[capacity];
    private int room;

    public uint Id { get; private set; }
    public int Count { get; private set; }

    public void Clear() => Count = 0;

    public void Add(in Instance copy)
    {
        if (Count == copies.Length)
            Array.Resize(ref copies, Count * 2);
        copies[Count++] = copy;
    }

    public void Upload()
    {
        fixed (Instance* first = copies)
        {
            if (copies.Length > room)
            {
                Dispose();
                Id = Rlgl.LoadVertexBuffer(first, copies.Length * sizeof(Instance), true);
                room = copies.Length;
            }
            else if (Count > 0)
            {
                Rlgl.UpdateVertexBuffer(Id, first, Count * sizeof(Instance), 0);
            }
        }
    }

    public void Dispose()
    {
        if (Id != 0)
            Rlgl.UnloadVertexBuffer(Id);
        Id = 0;
    }
}
