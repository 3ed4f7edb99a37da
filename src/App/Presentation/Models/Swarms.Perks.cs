using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The particle swarms of altars and perks.
public static partial class Swarms
{
    public static ParticleLook AltarMotes => field ??= Rising(0xFFF3B8, 0xFFC652, seconds: 1) with
    {
        Loops = true, Rate = 16, EmitterRadius = 1.5f, Lifetime = (.9f, 1.5f), Speed = (.8f, 1.8f), Size = (.08f, .18f),
    };

    /// One stone of the arch.
    public static ParticleLook AltarSparks => field ??= new()
    {
        Shape = Bits.Mote, Burst = 22, Lifetime = (.6f, 1.4f), Speed = (2, 6), Size = (.14f, .32f), Drag = 3, Gravity = 2.5f,
        EmitterRadius = .35f, Spin = 300, StartColor = Color.Hex(0xFFFBE0), OtherColor = Color.Hex(0xFFB02E),
    };
}
