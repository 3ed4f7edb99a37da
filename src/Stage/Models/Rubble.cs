using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Settings of how a figure falls to pieces. Bones are given by name.</summary>
public sealed record Crumbling
{
    /// <summary>The bone that hangs in the air for a moment, looks down, and falls.</summary>
    public string? Last { get; init; }

    /// <summary>The bone that sails down, like cloth.</summary>
    public string? Light { get; init; }

    /// <summary>The bone that vanishes at once, like a flame.</summary>
    public string? Out { get; init; }

    /// <summary>The speed at which the pieces fly apart, in units per second.</summary>
    public float Force { get; init; } = 1.6f;

    /// <summary>Seconds that the figure plays its fall before it is broken apart. The pieces lie that much shorter.</summary>
    public float After { get; init; }
}

/// <summary>
/// The pieces of a figure that has fallen apart: each bone flies by itself, bounces, lies still and is gone. Over water it sinks, and
/// above the clouds it falls on.
/// </summary>
internal sealed class Rubble(BoneTree bones, Model model)
{
    /// <summary>For a figure 2 units tall; units and seconds.</summary>
    private const float Gravity = 17, Bounce = 0.36f, Hesitation = 0.3f, LiesUntil = 1.2f, GoneAt = 1.7f, Vanishing = 0.16f,
        Sinking = 0.9f, SinksFor = 0.5f, FallsFor = 0.8f;

    private readonly Piece[] pieces = new Piece[bones.Count];
    private readonly Matrix4x4[] held = new Matrix4x4[bones.Count];
    private float time;

    public bool IsLoose { get; private set; }

    /// <summary>Raised with the place in the world at which a piece dips into water.</summary>
    public event Action<Vector3>? Sank;

    /// <summary>Starts from the figure's current pose. The push is in the figure's space.</summary>
    public void Begin(ReadOnlySpan<Matrix4x4> places, Crumbling way, Vector3 push)
    {
        time = 0;
        IsLoose = true;
        for (var i = 0; i < pieces.Length; i++)
        {
            var parent = bones.Parents[i];
            if (parent >= 0 && Matrix4x4.Invert(places[parent], out var inverse))
                held[i] = places[i] * inverse;
            pieces[i] = Loosen(places[i], model.PartOf(i), way, push);
            if (Is(way.Last, i))
                pieces[i].Waits = Hesitation;
            if (Is(way.Out, i))
                pieces[i].GoneAt = 0;
            if (Is(way.Light, i))
            {
                pieces[i].Lightness = 0.9f;
                pieces[i].Velocity = pieces[i].Velocity * 0.5f + Vector3.UnitY;
            }
        }
    }

    public void End() => IsLoose = false;

    /// <summary>Bones without geometry stay with their parent. The figure's own place in the world tells where there is water.</summary>
    public void Advance(float seconds, Span<Matrix4x4> places, in Matrix4x4 world)
    {
        time += seconds;
        for (var i = 0; i < pieces.Length; i++)
        {
            ref var piece = ref pieces[i];
            if (piece.Radius <= 0)
            {
                places[i] = bones.Parents[i] < 0 ? places[i] : held[i] * places[bones.Parents[i]];
                continue;
            }
            if (time > piece.Waits)
                Fall(ref piece, seconds, world);
            var size = Math.Clamp((piece.GoneAt - time) / Vanishing, 0, 1);
            places[i] = Matrix4x4.CreateTranslation(-piece.Middle) * Matrix4x4.CreateScale(piece.Size * size)
                * Matrix4x4.CreateFromQuaternion(piece.Turn) * Matrix4x4.CreateTranslation(piece.Place);
        }
    }

    private bool Is(string? name, int bone) => name is not null && bones.Index(name) == bone;

    private static Piece Loosen(in Matrix4x4 place, (Vector3 Middle, float Radius) part, Crumbling way, Vector3 push)
    {
        var random = Random.Shared;
        Matrix4x4.Decompose(place, out var size, out var turn, out _);
        var middle = Vector3.Transform(part.Middle, place);
        var aside = new Vector3(middle.X, 0, middle.Z) * 2 + new Vector3(random.NextSingle() - 0.5f, 0, random.NextSingle() - 0.5f);
        return new Piece
        {
            Middle = part.Middle,
            Radius = part.Radius * size.X,
            Size = size,
            Place = middle,
            Turn = turn,
            Velocity = push * (0.6f + 0.8f * random.NextSingle()) + way.Force * (aside + Vector3.UnitY * (1 + random.NextSingle())),
            Axis = Vector3.Normalize(new Vector3(random.NextSingle() - 0.5f, 0.3f, random.NextSingle() - 0.5f)),
            Spin = 5 + 9 * random.NextSingle(),
            GoneAt = float.Lerp(LiesUntil, GoneAt, random.NextSingle()) - way.After,
        };
    }

    private void Fall(ref Piece piece, float seconds, in Matrix4x4 world)
    {
        if (piece.Opening != GroundOpening.Water)
            piece.Velocity.Y -= Gravity * (1 - piece.Lightness) * seconds;
        if (piece.Lightness > 0)
            piece.Velocity *= MathF.Max(0, 1 - 2 * seconds);
        piece.Place += piece.Velocity * seconds;
        piece.Turn = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(piece.Axis, piece.Spin * seconds) * piece.Turn);
        var floor = piece.Radius * 0.45f;
        if (piece.Place.Y > floor || piece.Opening is not null)
            return;
        var place = Vector3.Transform(piece.Place with { Y = 0 }, world);
        piece.Opening = GroundRenderer.OpeningAt(place);
        if (piece.Opening is { } opening)
        {
            piece.GoneAt = MathF.Min(piece.GoneAt, time + (opening == GroundOpening.Water ? SinksFor : FallsFor));
            if (opening == GroundOpening.Water)
            {
                piece.Velocity = new Vector3(piece.Velocity.X * 0.2f, -Sinking, piece.Velocity.Z * 0.2f);
                piece.Spin *= 0.3f;
                Sank?.Invoke(place);
            }
            return;
        }
        piece.Place.Y = floor;
        piece.Velocity = new Vector3(piece.Velocity.X * 0.55f, MathF.Max(0, -piece.Velocity.Y * Bounce - 0.4f), piece.Velocity.Z * 0.55f);
        piece.Spin *= piece.Velocity.Y > 0 ? 0.5f : 0;
    }

    private struct Piece
    {
        /// <summary>In the bone's own space.</summary>
        public Vector3 Middle;
        public Vector3 Size, Place, Velocity, Axis;
        public Quaternion Turn;
        public float Radius, Spin, Waits, Lightness, GoneAt;

        /// <summary>What the piece has fallen into; null above firm ground.</summary>
        public GroundOpening? Opening;
    }
}
