using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The parts of a blast of radius 1. Its puffs are small, so that figures and marks show between them at any scale.
public static partial class Swarms
{
    /// Lobes of fire that rush out and brake at the rim; `heat` from 0 to 1 makes them paler and keeps them nearer the middle.
    public static ParticleLook Lobes(uint color, int count, float heat)
    {
        var (full, speed) = (Color.Hex(color), 1 - 0.6f * heat);
        return new ParticleLook
        {
            Shape = Bits.Flash, Burst = count, StartDelay = .03f, Lifetime = (.28f, .42f), Speed = (8 * speed, 10.5f * speed), Drag = 10,
            Size = (.2f, .3f), SizeAtBirth = .7f, Growth = .3f, Spread = 100, Over = heat,
            StartColor = Color.Lerp(full, Color.Hex(0xFFF6D0), heat), OtherColor = Color.Lerp(full, Color.Hex(0x5A2A3A), .3f - .3f * heat),
        };
    }

    public static ParticleLook BlastSmoke(uint color) => new()
    {
        Shape = Bits.Puff, Burst = 16, StartDelay = .18f, Lifetime = (.35f, .65f), Speed = (.2f, .6f), Size = (.08f, .17f), Drag = 2,
        Gravity = -1, Spread = 100, EmitterRadius = .7f, SizeAtBirth = .4f,
        StartColor = Color.Lerp(Color.Hex(color), Color.White, .3f), OtherColor = Color.Hex(0xE8DCE4),
    };
}
