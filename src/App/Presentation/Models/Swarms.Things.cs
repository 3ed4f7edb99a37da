using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The particles of traps, torches and treasure.
public static partial class Swarms
{
    private static readonly Model Tongue = new("Tongue", s => s.Glow(0xFFFFFF).Lathe(6, (0, -.7f), (.62f, -.25f), (.4f, .45f), (0, 1.3f)))
    {
        HasOutline = false, CastsShadow = false,
    };

    public static readonly ParticleLook
        VentFire = Fire(rate: 24, size: .5f, speed: 2.6f) with { EmitterRadius = .55f },
        VentCore = Fire(rate: 9, size: .34f, speed: 2) with
        {
            EmitterRadius = .25f, Over = .7f, StartColor = Color.Hex(0xFFF0A0), OtherColor = Color.Hex(0xFFD65A),
        },
        TorchFire = Fire(rate: 16, size: .24f, speed: .9f) with { EmitterRadius = .05f, OtherColor = Color.Hex(0xFFE98A) },
        MeteorTail = Fire(rate: 70, size: .7f, speed: 1) with { EmitterRadius = .35f },

        /// At a burning fuse, and where a saw bites.
        Sparks = new()
        {
            Shape = Bits.Spark, Loops = true, Rate = 40, Lifetime = (.15f, .3f), Speed = (2, 4), Size = (.09f, .15f), Spread = 70,
            Gravity = 8, Stretch = 2, MaxCount = 16, StartColor = Color.Hex(0xFFFFFF), OtherColor = Color.Hex(0xFFC652),
        },

        /// Around treasure that waits.
        Glints = new()
        {
            Shape = Bits.Star, Loops = true, Rate = 4, Lifetime = (.6f, .9f), Speed = (.2f, .5f), Size = (.16f, .28f), Spread = 40,
            EmitterRadius = .8f, SizeAtBirth = 0, Growth = .4f, Over = 1, MaxCount = 6,
            StartColor = Color.Hex(0xFFFFFF), OtherColor = Color.Hex(0xFFE38A),
        },

        /// A pillar of light over an item.
        Pillar = new()
        {
            Shape = Bits.Spark, Loops = true, Rate = 14, Lifetime = (.7f, 1.1f), Speed = (1.6f, 2.8f), Size = (.22f, .36f), Spread = 2,
            EmitterRadius = .3f, Stretch = 2.6f, SizeAtBirth = .4f, MaxCount = 18, Follows = true,
        };

    private static ParticleLook Fire(float rate, float size, float speed) => new()
    {
        Shape = Tongue, Loops = true, Rate = rate, Lifetime = (.35f, .6f), Speed = (speed * .7f, speed), Size = (size * .65f, size),
        Spread = 6, SizeAtBirth = .6f, MaxCount = (int)(rate * .6f) + 1, StartColor = Color.Hex(0xFF5A24), OtherColor = Color.Hex(0xFFB02E),
    };
}
