using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

// The parts of a blast of radius 1. Its puffs are small, so that figures and marks show between them at any scale.
public static partial class Swarms
{
    /// <summary>Lobes of fire that rush out and brake at the rim; `heat`, 0 to 1, pales them and keeps them nearer the middle.</summary>
    public static ParticleLook Lobes(uint color, int count, float heat)
    {
        var (full, speed) = (Color.Hex(color), 1 - 0.6f * heat);
        return new ParticleLook
        {
            Shape = Bits.Fire, Burst = count, StartDelay = .03f, Lifetime = (.3f - .1f * heat, .44f - .2f * heat), Drag = 10,
            Speed = (6 * speed, 10.5f * speed),
            Size = (.18f, .28f), SizeAtBirth = .7f, Growth = .3f, Spread = 100, Over = heat,
            StartColor = Color.Lerp(full, Color.Hex(0xFFF690), .45f + .55f * heat),
            OtherColor = heat > 0 ? Color.Lerp(full, Color.White, heat) : Color.Lerp(full, Color.Hex(0x8A1A2A), .35f),
        };
    }

    /// <summary>Sooty pieces that powder throws high.</summary>
    public static readonly ParticleLook Rubble = new()
    {
        Shape = Bits.Chip, Burst = 12, Lifetime = (.6f, .85f), Speed = (2, 3.6f), Size = (.05f, .1f), Gravity = 7, Spread = 55, Spin = 600,
        SizeAtDeath = .6f, Over = .8f, StartColor = Color.Hex(0x4A3F5C), OtherColor = Color.Hex(0x8A2B36),
    };

    public static ParticleLook BlastSmoke(uint color) => new()
    {
        Shape = Bits.Fume, Burst = 9, StartDelay = .27f, Lifetime = (.45f, .8f), Speed = (.2f, .6f), Size = (.13f, .22f), Drag = 2,
        Gravity = -2.2f, Spread = 100, EmitterRadius = .55f, SizeAtBirth = .4f,
        StartColor = Color.Lerp(Color.Hex(color), Color.White, .62f), OtherColor = Color.Hex(0xFFF4E8),
    };
}
