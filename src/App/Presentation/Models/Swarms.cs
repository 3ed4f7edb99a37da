/*
 * Holds the looks for fights, running, healing and celebrations as static data that every user
 * shares. Looks that go on set Loops with a Rate or PerUnit, while single events rely on Burst.
 * This class is spread over several files, and C# sets no order between their field initialisers.
 * An initialiser should therefore build only on fields above it in its own file; a look that needs
 * a field from another file can be a property made on first read, as RibbonFlames is.
 */
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The particle swarms, named by their purpose.</summary>
public static partial class Swarms
{
    /// <summary>
    /// Most shapes are inked or glow in white, which takes on the particle's colour, so StartColor
    /// and OtherColor decide what is seen. Healing does not loop: it joins a Burst of 1 to a Rate
    /// of 5 within a Duration of .6. Embers is also the base of RibbonFlames, so a value changed
    /// here carries over unless it is overridden there.
    /// </summary>
    public static readonly ParticleLook
        // Behind running feet.
        Dust = new()
        {
            Shape = Bits.Puff, Loops = true, PerUnit = 2.6f, Lifetime = (.35f, .6f), Speed = (.3f, .8f), Size = (.13f, .26f), Spread = 60,
            EmitterRadius = .15f, SizeAtBirth = .6f, StartColor = Color.Hex(0xFFF0D8), OtherColor = Color.Hex(0xE2C49C),
        },
        // Sparks of a hit.
        Hit = new()
        {
            Shape = Bits.Spark, Burst = 9, Lifetime = (.14f, .24f), Speed = (4, 7), Size = (.1f, .17f), Drag = 3, Stretch = 2.2f,
            Over = .6f,
            StartColor = Color.Hex(0xFFFFFF), OtherColor = Color.Hex(0xFFD65A),
        },
        // Around a fully charged weapon.
        Charge = new()
        {
            Shape = Bits.Mote, Loops = true, Rate = 30, Lifetime = (.25f, .55f), Speed = (.5f, 1.4f), Size = (.09f, .19f),
            EmitterRadius = .25f,
            StartColor = Color.Hex(0xFFF3C0), OtherColor = Color.Hex(0xFFC652),
        },
        // At a bowstring that was just released.
        Snap = new()
        {
            Shape = Bits.Spark, Burst = 5, Lifetime = (.08f, .14f), Speed = (3, 6), Size = (.06f, .1f), Drag = 4, Stretch = 2.4f,
            StartColor = Color.Hex(0xFFFFFF), OtherColor = Color.Hex(0xFFF0C0),
        },
        // The puff of a death. It opens quickly, so that the falling bones are seen.
        Death = new()
        {
            Shape = Bits.Puff, Burst = 11, Lifetime = (.3f, .6f), Speed = (1.8f, 4), Size = (.14f, .32f), Drag = 3.5f,
            EmitterRadius = .3f, Spread = 100,
            SizeAtBirth = .5f, StartColor = Color.Hex(0xFFF8E8), OtherColor = Color.Hex(0xD9CBE6),
        },
        Splinters = new()
        {
            Shape = Bits.Chip, Burst = 14, Lifetime = (.6f, .9f), Speed = (3, 6), Size = (.1f, .22f), Gravity = 14, Spread = 70,
            Spin = 500,
            EmitterRadius = .3f, SizeAtDeath = .4f, StartColor = Color.Hex(0xC48A50), OtherColor = Color.Hex(0x8E582E),
        },
        Healing = new()
        {
            Shape = Bits.Heart, Burst = 1, Rate = 5, Duration = .6f, Lifetime = (.6f, .9f), Speed = (.8f, 1.3f), Size = (.1f, .16f),
            Spread = 12, KeepsFacing = true, EmitterRadius = .2f, Follows = true,
            StartColor = Color.Hex(0x61DC4A), OtherColor = Color.Hex(0xA2F47E),
        },
        Embers = new()
        {
            Shape = Bits.Mote, Loops = true, Rate = 14, Lifetime = (.5f, 1), Speed = (.6f, 1.4f), Size = (.04f, .09f), Spread = 30,
            EmitterRadius = .2f,
            StartColor = Color.Hex(0xFFE14D), OtherColor = Color.Hex(0xFF7A2E),
        },
        // A three-rayed star on a hit.
        HitStar = new()
        {
            Shape = Bits.Star, Burst = 1, Lifetime = (.12f, .14f), Speed = (0, 0), Size = (.8f, 1), SizeAtBirth = .35f,
            SizeAtDeath = .5f, Over = 1.5f,
            StartColor = Color.Hex(0xFFFFFF), OtherColor = Color.Hex(0xFFF2C0),
        },
        Leaves = new()
        {
            Shape = Bits.Leaf, Burst = 10, Lifetime = (.8f, 1.4f), Speed = (1, 2.6f), Size = (.09f, .16f), Gravity = 1.6f, Drag = 1.5f,
            Spin = 300,
            EmitterRadius = .5f, StartColor = Color.Hex(0x7DD25B), OtherColor = Color.Hex(0x4C9A44),
        };

    /// <summary>
    /// Has to come after Leaves, which its last entry copies while the array is being built. That
    /// copy triples the burst from 10 to 30 and throws the leaves much faster, but keeps their
    /// greens, gravity, drag and spin. The three bursts add up to 45 + 45 + 30 = 120 particles.
    /// </summary>
    public static readonly ParticleLook[] Confetti =
    [
        Paper(0x5FD0FF, 0xFFC652),
        Paper(0xF37635, 0x61DC4A),
        Leaves with { Burst = 30, Speed = (5, 11), Size = (.2f, .34f), EmitterRadius = .3f, Lifetime = (1.6f, 2.6f), Over = 2 },
    ];

    /// <summary>
    /// Only the colours differ between calls, so a change here alters both paper entries of
    /// Confetti alike.
    /// </summary>
    private static ParticleLook Paper(uint one, uint other) => new()
    {
        Shape = Bits.Paper, Burst = 45, Lifetime = (1.6f, 2.8f), Speed = (6, 13), Size = (.24f, .4f), Gravity = 5, Drag = 1.8f,
        Spin = 500, Spread = 65, Over = 2,
        SizeAtDeath = .6f, StartColor = Color.Hex(one), OtherColor = Color.Hex(other),
    };
}
