/*
 * Builds the particle looks of altars and perks, each in a property that makes its look on the
 * first read and hands out that same instance afterwards. The looks are plain data: a mesh from
 * Bits, or one taken over from another look, with timing, speed, size and colours. Because a
 * getter runs only when it is read, a look can build on a static field declared elsewhere in the
 * class.
 */
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

// The particle swarms of altars and perks.
public static partial class Swarms
{
    /// <summary>
    /// The values in braces replace those that Rising set, and the rest of its look stays.
    /// </summary>
    public static ParticleLook AltarMotes => field ??= Rising(0xFFF3B8, 0xFFC652, seconds: 1) with
    {
        Loops = true, Rate = 16, EmitterRadius = 1.5f, Lifetime = (.9f, 1.5f), Speed = (.8f, 1.8f), Size = (.08f, .18f),
    };

    /// <summary>Soft rings that rise around a hero.</summary>
    public static ParticleLook Veil => field ??= new()
    {
        Shape = Bits.Wave, Loops = true, Burst = 1, Duration = .3f, Lifetime = (.55f, .55f), Speed = (2.6f, 2.6f), Size = (.8f, .8f),
        Spread = 0, SizeAtDeath = .6f, Fades = true, Follows = true, StartColor = Color.Hex(0x9FE4FF, .8f),
    };

    /// <summary>Leaves that a fast hero whirls up.</summary>
    public static ParticleLook Wake => field ??= new()
    {
        Shape = Bits.Leaf, Loops = true, Burst = 3, PerUnit = 5, Lifetime = (.35f, .6f), Speed = (1, 2.4f), Size = (.13f, .22f),
        Spread = 50, EmitterRadius = .4f, Spin = 500, StartColor = Color.White, OtherColor = Color.Hex(0xFFE38A),
    };

    /// <summary>The pieces of a glass bubble.</summary>
    public static ParticleLook Shards => field ??= new()
    {
        Shape = Bits.Mote, Burst = 20, Lifetime = (.35f, .6f), Speed = (2, 4), Size = (.16f, .3f), Gravity = 9, EmitterRadius = 1.1f,
        Spin = 500, StartColor = Color.White, OtherColor = Color.Hex(0x9FE4FF),
    };

    /// <summary>
    /// Embers has been set by the time a caller reads this. The copy leaves Embers itself
    /// unchanged, but raises the rate from 14 to 60 and halves the lifetimes.
    /// </summary>
    public static ParticleLook RibbonFlames => field ??= Tinted(Embers, 0xFFF0A0, 0xFF7A2E) with
    {
        Rate = 60, Lifetime = (.25f, .5f), Speed = (1, 2), Size = (.14f, .3f),
    };

    /// <summary>The sparks of one stone when the altar's arch bursts.</summary>
    public static ParticleLook AltarSparks => field ??= new()
    {
        Shape = Bits.Mote, Burst = 20, Lifetime = (.5f, 1.1f), Speed = (3, 8), Size = (.14f, .32f), Drag = 3, Gravity = 2.5f,
        EmitterRadius = .2f, Spread = 35, Spin = 300, StartColor = Color.Hex(0xFFFBE0), OtherColor = Color.Hex(0xFFB02E),
    };
}
