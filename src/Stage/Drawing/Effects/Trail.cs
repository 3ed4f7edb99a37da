using System.Numerics;

namespace Cairnfall.Stage;

public sealed class Trail : Drawn
{
    private const int Steps = 32;

    private readonly (Vector3 Left, Vector3 Right, float Age)[] steps = new (Vector3, Vector3, float)[Steps];

    /// <summary>How long each segment stays, in seconds.</summary>
    public float Lifetime { get; set; } = 0.25f;

    /// <summary>From one edge to the other, in the object's space: the length of a blade, or the width of a tail.</summary>
    public Vector3 Across { get; set; } = new(0.3f, 0, 0);

    /// <summary>While false, the existing trail fades and nothing is added.</summary>
    public bool IsEmitting { get; set; } = true;

    /// <summary>Colour and alpha from the newest segment to the oldest, evenly spaced.</summary>
    public Color[] Colors { get; set; } = [Color.White, Color.White.WithAlpha(0)];

    internal int Count { get; private set; }

    public void Clear() => Count = 0;

    /// <summary>The newest first.</summary>
    internal (Vector3 Left, Vector3 Right, float Age) this[int step] => steps[step];

    internal Color ColorAt(float share)
    {
        var at = Math.Clamp(share, 0, 1) * (Colors.Length - 1);
        var from = Math.Min((int)at, Colors.Length - 1);
        return Color.Lerp(Colors[from], Colors[Math.Min(from + 1, Colors.Length - 1)], at - from);
    }

    internal void Advance(float seconds)
    {
        for (var i = 0; i < Count; i++)
            steps[i].Age += seconds;
        while (Count > 0 && steps[Count - 1].Age > Lifetime)
            Count--;
        if (!IsEmitting || seconds <= 0)
            return;
        var world = Object.World;
        var (left, right) = (Vector3.Transform(-Across / 2, world), Vector3.Transform(Across / 2, world));
        if (Count == Steps)
            Count--;
        Array.Copy(steps, 0, steps, 1, Count);
        steps[0] = (left, right, 0);
        Count++;
    }

    protected internal override void OnWorldShifted(Vector3 shift)
    {
        foreach (ref var step in steps.AsSpan(0, Count))
            step = (step.Left + shift, step.Right + shift, step.Age);
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }
}
