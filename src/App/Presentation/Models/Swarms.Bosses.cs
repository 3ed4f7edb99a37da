/*
 * Describes the one-off particle bursts for heavy impacts, splashes and blossoms as fixed settings
 * that effects share.
 */
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

// Particles of heavy things that land, burst or bloom.
public static partial class Swarms
{
    /// <summary>
    /// None of these sets Rate or Loops, so all bits come at once and a swarm is over when its
    /// longest Lifetime ends, 1.5 seconds for Petals. Pairs are ranges from low to high.
    /// </summary>
    public static readonly ParticleLook
        GroundDust = new()
        {
            Shape = Bits.Puff, Burst = 26, Lifetime = (.35f, .7f), Speed = (3, 6), Size = (.22f, .46f), Drag = 4, EmitterRadius = .9f,
            Spread = 92, Gravity = 3, SizeAtBirth = .5f, StartColor = Color.Hex(0xFFF0D8), OtherColor = Color.Hex(0xD9B48A),
        },
        Droplets = new()
        {
            Shape = Bits.Puff, Burst = 22, Lifetime = (.5f, .85f), Speed = (4, 7.5f), Size = (.09f, .2f), Gravity = 16, Spread = 60,
            EmitterRadius = .5f, SizeAtDeath = .5f, StartColor = Color.Hex(0x8FE3F2), OtherColor = Color.Hex(0xFFFFFF),
        },
        Petals = new()
        {
            Shape = Bits.Leaf, Burst = 18, Lifetime = (1, 1.5f), Speed = (2.5f, 5), Size = (.1f, .18f), Gravity = 2.4f, Drag = 2.4f,
            Spread = 70, Spin = 360, EmitterRadius = .4f, StartColor = Color.Hex(0xFFFFFF), OtherColor = Color.Hex(0xF56FA6),
        };
}
