using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Draws one straight beam: three ribbons from halo to core, motes that wind around it, and splinters at its end.</summary>
public sealed class LaserParticles(BeamLook look) : Behaviour
{
    /// <summary>Seconds until the beam has its whole width.</summary>
    private const float Rise = 0.07f;

    // The gap between two motes in units, their speed in units a second, and the turns of their spiral per unit.
    private const float MoteGap = 0.42f, MoteSpeed = 9, MoteTwist = 0.38f;
    private const int MostMotes = 34;

    /// <summary>The halo turns to this colour when the weapon is about to run dry: that of the blast which follows.</summary>
    private static readonly Color strained = Color.Hex(BeamLook.Special.Halo);

    private readonly LineRenderer halo = Line(), body = Line(), core = Line();
    private readonly SceneObject[] motes = new SceneObject[MostMotes];
    private SceneObject drawn = null!, flare = null!, head = null!, spark = null!, end = null!;
    private ParticleSystem splinters = null!;
    private Lamp glow = null!;
    private float strength, swell, length, time;

    public bool IsPlaying { get; private set; }

    // The ends of the beam, as places in the world.
    public Vector3 Start { get; set; }
    public Vector3 End { get; set; }

    /// <summary>When set, the beam leaves from this object in place of `Start`.</summary>
    public SceneObject? Muzzle { get; set; }

    /// <summary>From 0 to 1: how close the weapon is to running dry.</summary>
    public float Strain { get; set; }

    public void Play()
    {
        if (!IsPlaying)
            splinters.Play();
        IsPlaying = true;
    }

    public void Stop()
    {
        IsPlaying = false;
        splinters.Stop();
    }

    /// <summary>Appears at full width and dies down by itself.</summary>
    public void Flash()
    {
        end.Position = End;
        splinters.Play();
        Stop();
        Pulse();
        strength = 1;
    }

    /// <summary>Swells for a moment, when damage lands.</summary>
    public void Pulse() => swell = 1;

    protected override void OnWake()
    {
        drawn = new SceneObject("Beam", Object) { Active = false };
        foreach (var line in (LineRenderer[])[halo, body, core])
            drawn.Add(line).Profile = WidthAt;
        body.OwnMaterial.Set("_Color", Color.Hex(look.Body, 0.92f));
        flare = Bit(Bits.Star, 0xFFFFFF);
        spark = Bit(Bits.Star, 0xFFFFFF);
        head = Bit(Bits.Bubble, look.Body);
        glow = head.Add(new Lamp { Color = Color.Hex(look.Body), Reach = 2.6f });
        for (var i = 0; i < motes.Length; i++)
            motes[i] = Bit(look.Mote, look.Motes[i % look.Motes.Length]);
        end = new SceneObject("End", Object);
        splinters = end.Add(new ParticleSystem(Swarms.Tinted(Swarms.Hit, 0xFFFFFF, look.Body) with
        {
            Loops = true, Rate = 46, Size = (.16f, .26f),
        }));
    }

    protected override void OnLateUpdate()
    {
        var delta = Show.Clock.Delta;
        strength = Math.Clamp(strength + (IsPlaying ? delta / Rise : -delta / look.Fade), 0, 1);
        swell = MathF.Max(0, swell - delta * 6);
        time = (float)(Show.Clock.Now % 1000);
        drawn.Active = strength > 0;
        if (strength > 0)
            Draw(Muzzle is { IsDestroyed: false } muzzle ? muzzle.Position : Start);
    }

    private static LineRenderer Line() => new() { Points = new Vector3[2] };

    private static void Lay(LineRenderer line, Vector3 from, Vector3 to, float width)
    {
        line.Points[0] = from;
        line.Points[1] = to;
        line.Width = width;
    }

    private SceneObject Bit(Model model, uint color)
    {
        var bit = new SceneObject(model.Name, drawn);
        bit.Add(new MeshRenderer(model)).OwnMaterial.Set("_Color", Color.Hex(color));
        return bit;
    }

    /// <summary>Narrow at the crystal, with waves that run outward.</summary>
    private float WidthAt(float share)
    {
        var along = share * length;
        return MathF.Min(1, 0.25f + along * 0.9f) * (1 + 0.11f * MathF.Sin(along * 3.2f - time * 26));
    }

    private void Draw(Vector3 from)
    {
        length = Vector3.Distance(from, End);
        var flicker = (0.05f + 0.2f * Strain) * MathF.Sin(time * 43);
        var width = look.Width * Eases.OutQuad(strength) * (1 + flicker + 0.35f * swell);
        Lay(halo, from, End, width * 1.1f);
        Lay(body, from, End, width * 0.66f);
        Lay(core, from, End, width * 0.3f);
        halo.OwnMaterial.Set("_Color", Color.Lerp(Color.Hex(look.Halo), strained, Strain).WithAlpha(0.74f));
        Place(flare, from, width * 1.1f);
        flare.Rotation = Angles.Euler(0, time * 400, 0);
        Place(head, End, width * 0.5f);
        Place(spark, End, width * 1.5f);
        spark.Rotation = Angles.Euler(50, 0, time * -520);
        end.Position = End;
        glow.Strength = 0.5f * strength;
        DrawMotes(from);
    }

    private void DrawMotes(Vector3 from)
    {
        var turn = Angles.Look(End - from);
        var radius = look.Width * (IsPlaying ? 0.62f : 1.5f - strength);
        for (var i = 0; i < motes.Length; i++)
        {
            var along = (i * MoteGap + time * MoteSpeed) % (MostMotes * MoteGap);
            motes[i].Active = along < length;
            if (along >= length)
                continue;
            var (sine, cosine) = MathF.SinCos((along * MoteTwist + i % 2 * 0.5f) * MathF.Tau);
            var opening = MathF.Min(1, MathF.Min(along, length - along) + 0.2f);
            var offset = new Vector3(sine * radius * opening, cosine * radius * opening, along);
            Place(motes[i], from + Vector3.Transform(offset, turn), 0.3f * MathF.Sqrt(look.Width) * strength * opening);
        }
    }

    private static void Place(SceneObject bit, Vector3 position, float size)
    {
        bit.Position = position;
        bit.LocalScale = new Vector3(size);
    }
}
