using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Whether a camera sees a sphere in the world, checked once a frame after the late updates. Its owner disposes of it.</summary>
public sealed class CullingSphere : IDisposable
{
    private readonly DrawList list = DrawList.Here;

    public CullingSphere(CameraView camera, Vector3 centre, float radius)
    {
        (Camera, Centre, Radius) = (camera, centre, radius);
        list.Spheres.Add(this);
    }

    public CameraView Camera { get; }
    public Vector3 Centre { get; set; }
    public float Radius { get; set; }
    public bool IsVisible { get; private set; }

    public event Action<bool>? Changed;

    public void Dispose() => list.Spheres.Remove(this);

    internal void Look(bool visible)
    {
        if (visible == IsVisible)
            return;
        IsVisible = visible;
        Changed?.Invoke(visible);
    }
}
