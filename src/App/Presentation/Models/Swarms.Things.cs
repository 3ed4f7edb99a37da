/*
 * Defines the particle looks of fires, sparks, meteors and treasure as static fields, set once and
 * then shared by their users. The flames come from Fire, which scales a common look by rate, size
 * and speed, and `with` then adjusts a copy for each purpose. The other looks are written out in
 * full or copied from one above them. Initialisers run from top to bottom, so the order of the
 * declarations matters.
 */
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

// The particles of traps, torches and treasure.
public static partial class Swarms
{
    /// <summary>
    /// Must stay above the looks below: Fire reads it while they are being initialised, and would
    /// store null as their Shape if it came later. The profile pairs a radius with a height and
    /// starts and ends at radius 0, which closes the flame at both tips.
    /// </summary>
    private static readonly Model Tongue = new("Tongue", s => s.Glow(0xFFFFFF).Lathe(6, (0, -.7f), (.62f, -.25f), (.4f, .45f), (0, 1.3f)))
    {
        HasOutline = false, CastsShadow = false,
    };

    /// <summary>
    /// The overrides apply after Fire has done its sums, so a changed Lifetime does not alter
    /// MaxCount. MeteorTail passes rate 0, for which Fire would allow a single particle, and
    /// therefore sets its own limit of 50. FuseSparks copies Sparks and has to follow it.
    /// </summary>
    public static readonly ParticleLook
        VentFire = Fire(rate: 24, size: .5f, speed: 2.6f) with { EmitterRadius = .55f },
        VentCore = Fire(rate: 9, size: .34f, speed: 2) with
        {
            EmitterRadius = .25f, Over = .7f, StartColor = Color.Hex(0xFFF0A0), OtherColor = Color.Hex(0xFFD65A),
        },
        TorchFire = Fire(rate: 16, size: .24f, speed: .9f) with { EmitterRadius = .05f, OtherColor = Color.Hex(0xFFE98A) },
        FuseFire = Fire(rate: 30, size: .3f, speed: 1.3f) with { Burst = 2, Over = .3f, OtherColor = Color.Hex(0xFFF0A0) },
        MeteorTail = Fire(rate: 0, size: .55f, speed: 1) with { PerUnit = 4, MaxCount = 50, EmitterRadius = .6f, Lifetime = (.2f, .34f) },
        MeteorSmoke = new()
        {
            Shape = Bits.Fume, Loops = true, PerUnit = .9f, Lifetime = (.45f, .6f), Speed = (.3f, .8f), Size = (.3f, .5f), SizeAtBirth = 0,
            Growth = .6f, EmitterRadius = .3f, StartColor = Color.Hex(0x8A7A8E), OtherColor = Color.Hex(0xD8CCD8),
        },

        // Sparks where a saw bites.
        Sparks = new()
        {
            Shape = Bits.Spark, Loops = true, Rate = 40, Lifetime = (.15f, .3f), Speed = (2, 4), Size = (.09f, .15f), Spread = 70,
            Gravity = 8, Stretch = 2, MaxCount = 16, StartColor = Color.Hex(0xFFFFFF), OtherColor = Color.Hex(0xFFC652),
        },

        FuseSparks = Sparks with { Rate = 60, Speed = (3, 5.5f), Size = (.14f, .24f), MaxCount = 20, OtherColor = Color.Hex(0xFF7A2E) },

        // Glints that fly off the tips of spikes.
        Sting = new()
        {
            Shape = Bits.Star, Burst = 6, Lifetime = (.2f, .32f), Speed = (4, 7), Size = (.25f, .42f), Drag = 5, Spread = 25,
            EmitterRadius = .7f, Over = 1, OtherColor = Color.Hex(0xFFE9B0),
        },

        // Hearts over a fallen hero while a friend revives him.
        Helping = new()
        {
            Shape = Bits.BigHeart, Loops = true, Burst = 1, Rate = 6, Lifetime = (.8f, 1.1f), Speed = (1.8f, 2.6f), Size = (.3f, .44f),
            Spread = 8, EmitterRadius = 1.6f, SizeAtBirth = .2f, Over = 1, MaxCount = 10,
            KeepsFacing = true, StartColor = Color.Hex(0x61DC4A), OtherColor = Color.Hex(0xC8FFA8),
        },

        // Stars that fly out of a treasure chest at every hit that pays.
        Riches = new()
        {
            Shape = Bits.ToyStar, Burst = 12, Lifetime = (.5f, .8f), Speed = (4.5f, 7), Size = (.14f, .26f), Gravity = 9, Spread = 35,
            Spin = 300, EmitterRadius = .3f, Over = .6f, StartColor = Color.Hex(0xFFFFFF), OtherColor = Color.Hex(0xFFD040),
        },

        // Glints around a closed treasure chest, or an item that lies on the ground.
        Glints = new()
        {
            Shape = Bits.Star, Loops = true, Rate = 4, Lifetime = (.6f, .9f), Speed = (.2f, .5f), Size = (.16f, .28f), Spread = 40,
            EmitterRadius = .8f, SizeAtBirth = 0, Growth = .4f, Over = 1, MaxCount = 6,
            StartColor = Color.Hex(0xFFFFFF), OtherColor = Color.Hex(0xFFE38A),
        },

        // Motes that rise beside the beam over an item.
        Pillar = new()
        {
            Shape = Bits.Mote, Loops = true, Rate = 9, Lifetime = (.7f, 1.1f), Speed = (1.6f, 2.8f), Size = (.12f, .2f), Spread = 2,
            EmitterRadius = .7f, Stretch = 1.4f, SizeAtBirth = .4f, MaxCount = 18, Follows = true,
        };

    /// <summary>
    /// MaxCount is the number alive at once if all reach the longest lifetime, .6, rounded down,
    /// plus one: rate 24 gives 14.4, so 15. Keep that factor in step with Lifetime. Speed and size
    /// are upper ends; size .5 gives .325 to .5.
    /// </summary>
    private static ParticleLook Fire(float rate, float size, float speed) => new()
    {
        Shape = Tongue, Loops = true, Rate = rate, Lifetime = (.35f, .6f), Speed = (speed * .7f, speed), Size = (size * .65f, size),
        Spread = 6, SizeAtBirth = .6f, MaxCount = (int)(rate * .6f) + 1, StartColor = Color.Hex(0xFF5A24), OtherColor = Color.Hex(0xFFB02E),
    };
}
