using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Draws the hero link: a waving golden ribbon with flames. Stretched too far to hurt, it is a thread without flames.</summary>
public sealed class HeroLinkParticles : Behaviour
{
    private const int Points = 9;

    /// <summary>In units.</summary>
    private const float Width = 0.46f, ThreadWidth = 0.12f, Wave = 0.16f;

    /// <summary>Seconds from the thread to the whole ribbon.</summary>
    private const float Flare = 0.15f;

    /// <summary>The least time between two sounds of flaring up, in seconds. Walls break the link often.</summary>
    private const double SoundLock = 1.5;

    private static readonly AudioClipData kindling = Sounds.Sound(0.35f,
        [new SoundLayer { Seconds = 0.45f, Noise = 1, Filter = (250, 750), Floor = 120, Attack = 0.12f, Fall = 3 },
        .. Sounds.Hum(0, 0.5f, 1, 4)]);

    private readonly Vector3[] points = new Vector3[Points];
    private readonly LineRenderer band = new(), core = new();
    private ParticleSystem flames = null!;
    private SoundSource voice = null!;
    private float heat;
    private double nextSound;

    public bool IsPlaying => band.Enabled;
    public Vector3 Start => points[0];
    public Vector3 End => points[^1];

    /// <summary>Call in every frame, with both ends in the world.</summary>
    public void Play(Vector3 start, Vector3 end, bool burns)
    {
        if (burns && heat == 0)
            Kindle();
        heat = heat.Fade(burns, Show.Clock.Delta / Flare);
        var time = (float)(Show.Clock.Now % 1000);
        for (var i = 0; i < Points; i++)
        {
            var share = i / (Points - 1f);
            var sway = MathF.Sin(share * MathF.PI) * MathF.Sin(share * 11 - time * 9) * Wave * heat;
            points[i] = Vector3.Lerp(start, end, share) + new Vector3(sway, sway, sway);
        }
        band.Width = float.Lerp(ThreadWidth, Width, heat);
        core.Width = band.Width * 0.4f;
        // Lines are drawn in the order in which they are enabled.
        band.Enabled = true;
        core.Enabled = true;
        flames.IsEmitting = burns;
        flames.Object.Position = Vector3.Lerp(start, end, Random.Shared.NextSingle());
        voice.Object.Position = start;
    }

    public void Stop()
    {
        band.Enabled = core.Enabled = false;
        flames.IsEmitting = false;
        heat = 0;
    }

    protected override void OnWake()
    {
        foreach (var line in (LineRenderer[])[band, core])
        {
            line.Points = points;
            line.Profile = share => 0.35f + 0.65f * MathF.Sqrt(MathF.Abs(MathF.Sin(share * MathF.PI)));
            Object.Add(line);
        }
        band.OwnMaterial.Set("_Color", Color.Hex(0xFF9A2A, 0.85f));
        core.OwnMaterial.Set("_Color", Color.Hex(0xFFF3B8));
        flames = new SceneObject("Flames", Object).Add(new ParticleSystem(Swarms.RibbonFlames) { PlaysOnWake = true });
        voice = new SceneObject("Sound", Object).Add(new SoundSource { InWorld = true });
        Stop();
    }

    private void Kindle()
    {
        if (Show.Clock.Now < nextSound)
            return;
        nextSound = Show.Clock.Now + SoundLock;
        voice.PlayOnce(kindling.Clip, kindling.Volume);
    }
}
