/*
 * Holds particle settings that many effects share, as fixed looks in static fields and as methods
 * for those that depend on a colour, size or time. A look releases its bits in a Burst, at a Rate
 * for a Duration, or at a Rate without end when it Loops. Several fields, such as Smoke, Glint and
 * Steam, set no colours of their own, and Tinted makes a coloured copy of any look. Ring and Ball
 * both start from Single, which gives one motionless particle, and add only how its size changes
 * over its life.
 */
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

// Generic particle swarms that effects tint and combine.
public static partial class Swarms
{
    /// <summary>
    /// Looks that combine Burst and Rate give some bits at once and the rest over the Duration:
    /// Hearts makes 1 + 5 × .4 = 3, and the last is gone after at most .4 + .7 = 1.1 seconds. Those
    /// with Loops, such as Dizzy and Steam, have no Duration, so whoever starts one must also end
    /// it. Positive Gravity pulls down, as on BoneChips, and negative lifts, as on Smoke and Licks.
    /// Colours left out here are for the user of the look to supply. Effects share these objects,
    /// so vary one through a copy.
    /// </summary>
    public static readonly ParticleLook
        Puff = new()
        {
            Shape = Bits.Puff, Burst = 12, Lifetime = (.3f, .6f), Speed = (1, 2.6f), Size = (.14f, .3f), Drag = 3.5f, Spread = 100,
            EmitterRadius = .25f,
            SizeAtBirth = .5f, StartColor = Color.Hex(0xFFF8E8), OtherColor = Color.Hex(0xD9CBE6),
        },
        Smoke = new()
        {
            Shape = Bits.Puff, Burst = 14, StartDelay = .12f, Lifetime = (.5f, .9f), Speed = (.8f, 2), Size = (.2f, .42f), Drag = 2,
            Gravity = -1.2f,
            Spread = 110, EmitterRadius = .6f, SizeAtBirth = .3f,
        },
        BoneChips = new()
        {
            Shape = Bits.Chip, Burst = 6, Lifetime = (.5f, .8f), Speed = (2.5f, 5), Size = (.08f, .15f), Gravity = 14, Spread = 60,
            Spin = 600,
            EmitterRadius = .2f, SizeAtDeath = .5f, StartColor = Color.Hex(0xFFF3D5), OtherColor = Color.Hex(0xB79E7C),
        },
        // Flames that lick at a body.
        Licks = new()
        {
            Shape = Bits.Drop, Burst = 2, Lifetime = (.25f, .45f), Speed = (.6f, 1.4f), Size = (.12f, .2f), Spread = 20,
            EmitterRadius = .16f, Gravity = -2, SizeAtBirth = .5f, KeepsFacing = true,
        },
        // Short sparks beside a body.
        Glint = new()
        {
            Shape = Bits.Spark, Burst = 4, Lifetime = (.14f, .24f), Speed = (2, 4), Size = (.08f, .13f), Drag = 3, Stretch = 2.2f,
            Spread = 60,
        },
        // A plate that drops out of the stacking shield.
        FallingSlate = new()
        {
            Shape = Bits.ShieldSlate, Burst = 1, Lifetime = (.5f, .6f), Speed = (1.5f, 2.2f), Size = (.3f, .3f), SizeAtDeath = .7f,
            Gravity = 12, Spread = 100, EmitterRadius = 1.1f, Spin = 400,
        },
        Upwards = new()
        {
            Shape = Bits.Leaf, Burst = 8, Rate = 26, Duration = .6f, Lifetime = (.6f, 1.1f), Speed = (2, 3.6f), Size = (.09f, .17f),
            Spread = 14,
            EmitterRadius = .7f, Spin = 400,
        },
        Stars = new()
        {
            Shape = Bits.ToyStar, Burst = 7, Lifetime = (.5f, .9f), Speed = (1.4f, 2.6f), Size = (.1f, .18f), Drag = 2.4f, Gravity = 2,
            Spin = 240,
            StartColor = Color.Hex(0xFFFFFF), OtherColor = Color.Hex(0xFFE38A),
        },
        // Stars over a stunned character's head.
        Dizzy = new()
        {
            Shape = Bits.ToyStar, Loops = true, Rate = 6, Lifetime = (.7f, .9f), Speed = (.05f, .1f), Size = (.22f, .3f),
            EmitterRadius = .55f, Spread = 90,
            Spin = 300, SizeAtBirth = .2f, StartColor = Color.Hex(0xFFE38A), OtherColor = Color.Hex(0xFFFFFF),
        },
        // Small flames or drops on a body.
        Drops = new()
        {
            Shape = Bits.Drop, Loops = true, Rate = 6, Lifetime = (.4f, .7f), Speed = (.5f, 1.1f), Size = (.15f, .25f), Spread = 20,
            EmitterRadius = .2f, SizeAtBirth = .5f, KeepsFacing = true, Over = .8f,
        },
        // Short bolts on a body.
        Crackle = new()
        {
            Shape = Bits.Spark, Loops = true, Rate = 12, Lifetime = (.1f, .18f), Speed = (2, 3), Size = (.16f, .28f), Stretch = 1.6f,
            EmitterRadius = .15f, Over = .8f,
        },
        // Snow around the feet.
        Frost = new()
        {
            Shape = SpellModels.Snowflake, Loops = true, Rate = 14, Lifetime = (.5f, .9f), Speed = (.3f, .8f), Size = (.12f, .2f),
            Spread = 80, EmitterRadius = .6f, Spin = 120, Over = .5f,
        },
        // Steam from the head of an enraged hero.
        Steam = new()
        {
            Shape = Bits.Puff, Loops = true, Rate = 14, Lifetime = (.35f, .6f), Speed = (1.2f, 2), Size = (.12f, .24f), Spread = 40,
            EmitterRadius = .35f, SizeAtBirth = .5f, Drag = 1.5f,
        },
        // Hearts that rise beside a body, and end below its health bar.
        Hearts = new()
        {
            Shape = Bits.BigHeart, Burst = 1, Rate = 5, Duration = .4f, Lifetime = (.5f, .7f), Speed = (1.6f, 2.2f), Size = (.2f, .3f),
            Spread = 4, KeepsFacing = true, EmitterRadius = .15f, SizeAtBirth = .3f, Follows = true,
            StartColor = Color.Hex(0xFF7A94), OtherColor = Color.Hex(0xFFA8B8),
        },
        // Warm drops of stolen life that run from an enemy to the hero, and end inside his body.
        Sips = new()
        {
            Shape = Bits.Flash, Rate = 70, Duration = .35f, Lifetime = (.22f, .36f), Speed = (0, .3f), Size = (.1f, .2f),
            EmitterRadius = .06f, StartColor = Color.Hex(0xFF5A5A), OtherColor = Color.Hex(0xFF9A6B),
        },
        Sheen = new()
        {
            Shape = Bits.Mote, Loops = true, Rate = 8, Lifetime = (.4f, .7f), Speed = (.5f, 1), Size = (.08f, .14f), EmitterRadius = .9f,
            Follows = true,
            StartColor = Color.Hex(0xFFE39A),
        },
        Stones = new()
        {
            Shape = Bits.Stone, Burst = 10, Lifetime = (.8f, 1), Speed = (3.4f, 4.2f), Size = (.11f, .17f), Gravity = 8.5f, Spread = 8,
            EmitterRadius = .9f,
            Spin = 200, StartColor = Color.Hex(0xC3C6D2), OtherColor = Color.Hex(0xFFE39A),
        };

    /// <summary>
    /// The with expression copies the look and replaces both colours, so the shared field passed in
    /// stays as it was and can be tinted differently by another effect. Shape, timing, speed and
    /// the rest carry over. Both colours are replaced even where the look had its own, so
    /// Tinted(Puff, one, other) keeps nothing of Puff's cream and lilac.
    /// </summary>
    public static ParticleLook Tinted(ParticleLook swarm, uint one, uint other)
        => swarm with { StartColor = Color.Hex(one), OtherColor = Color.Hex(other) };

    /// <summary>Motes that fly forward.</summary>
    public static ParticleLook Stream(uint one, uint other) => new()
    {
        Shape = Bits.Mote, Burst = 12, Lifetime = (.25f, .5f), Speed = (5, 8), Size = (.1f, .2f), Spread = 20, Drag = 2,
        LiesAhead = true, Over = 1,
        StartColor = Color.Hex(one), OtherColor = Color.Hex(other),
    };

    /// <summary>A ring that expands along the ground to its radius.</summary>
    public static ParticleLook Ring(uint color, float radius, float seconds)
        => Single(Bits.Wave, color, radius, seconds) with { SizeAtBirth = .15f, SizeAtDeath = 1, Growth = 1, Fades = true };

    /// <summary>A ball that swells and shrinks: the core of a blast.</summary>
    public static ParticleLook Ball(uint color, float radius, float seconds)
        => Single(Bits.Flash, color, radius, seconds) with { SizeAtBirth = .5f, SizeAtDeath = .2f, Growth = .35f };

    /// <summary>Beams that shoot up around a character.</summary>
    public static ParticleLook Beams(uint color) => new()
    {
        Shape = Bits.Spark, Burst = 14, Rate = 40, Duration = .35f, Lifetime = (.35f, .6f), Speed = (3, 6), Size = (.3f, .45f),
        Stretch = 2.6f, Spread = 2,
        EmitterRadius = .75f, StartColor = Color.Hex(color), OtherColor = Color.Hex(0xFFFFFF),
    };

    /// <summary>Motes that rise from the ground for the given time.</summary>
    public static ParticleLook Rising(uint one, uint other, float seconds) => new()
    {
        Shape = Bits.Mote, Rate = 34, Duration = seconds, Lifetime = (.5f, .9f), Speed = (1.2f, 2.4f), Size = (.12f, .24f), Spread = 6,
        EmitterRadius = .8f,
        StartColor = Color.Hex(one), OtherColor = Color.Hex(other),
    };

    /// <summary>
    /// Equal ends make each range a fixed value: one particle that stands still, lives exactly the
    /// given seconds and has exactly the given size. Ring and Ball rely on this, because their
    /// birth and death sizes are shares of that size. Ring with a radius of 3 starts at .15 × 3 =
    /// .45 and ends at the full 3; Ball with a radius of 2 starts at 1, swells, and ends at .4. A
    /// wider range here would make the radius they promise uncertain.
    /// </summary>
    private static ParticleLook Single(Model shape, uint color, float size, float seconds) => new()
    {
        Shape = shape, Burst = 1, Lifetime = (seconds, seconds), Speed = (0, 0), Size = (size, size), StartColor = Color.Hex(color),
    };
}
