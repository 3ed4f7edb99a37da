using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

// Particle swarms of attack warnings, champions and spawns.
public static partial class Swarms
{
    public static readonly ParticleLook
        Flare = new()
        {
            Shape = Bits.Star, Burst = 2, Lifetime = (.16f, .2f), Speed = (0, 0), Size = (.4f, .55f),
            SizeAtBirth = .3f, Spin = 500, Follows = true, Over = 1,
        },
        // Motes that converge on the weapon.
        Tightening = new()
        {
            Shape = Bits.Mote, Rate = 26, Lifetime = (.18f, .24f), Speed = (-2.4f, -1.8f),
            Size = (.05f, .09f), EmitterRadius = .46f, SizeAtDeath = .6f,
            Follows = true, StartColor = Color.Hex(0xFFF1DC), OtherColor = Color.Hex(0xFF8A5C),
        },
        Spent = new()
        {
            Shape = Bits.Spark, Burst = 6, Lifetime = (.1f, .18f), Speed = (2, 4), Size = (.08f, .14f),
            Stretch = 2, StartColor = Color.Hex(0xFFF1DC),
        },
        // Motes that climb slowly around the feet of a champion.
        Crown = new()
        {
            Shape = Bits.Mote, Loops = true, Rate = 13, Lifetime = (.8f, 1.2f), Speed = (.5f, .9f),
            Size = (.07f, .12f), Spread = 90, EmitterRadius = .85f,
            Gravity = -.8f, Drag = 1.6f, Follows = true,
        },
        // Light from the ground at a spawn point.
        Glimmer = new()
        {
            Shape = Bits.Spark, Rate = 12, Duration = 1.7f, Lifetime = (.3f, .5f), Speed = (1.5f, 3),
            Size = (.16f, .3f), Stretch = 2.6f, Spread = 2,
            EmitterRadius = .7f, StartColor = Color.Hex(0xB98CFF), OtherColor = Color.Hex(0xF0E4FF),
        },
        // Dust along the foot of a gate, when its bars break through the ground or sink into it.
        GateDust = new()
        {
            Shape = Bits.Puff, Burst = 26, Lifetime = (.35f, .7f), Speed = (1.2f, 3), Size = (.16f, .34f),
            Drag = 4, EmitterRadius = 1.3f, Spread = 92,
            SizeAtBirth = .5f, StartColor = Color.Hex(0xFFF0D8), OtherColor = Color.Hex(0xD9B48A),
        };
}
