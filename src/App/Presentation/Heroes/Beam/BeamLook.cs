using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The colours and measures of one kind of beam. Units and seconds.</summary>
public sealed record BeamLook(float Width, uint Halo, uint Body, uint[] Motes)
{
    public static readonly BeamLook
        Normal = new(0.5f, 0x4A7CFF, 0x8FDCFF, [0xFF8AD0, 0xFFE38A, 0x8AFFE0]),
        Frozen = new(0.5f, 0x6FD8FF, 0xD8F6FF, [0xFFFFFF, 0x7FE3FF]) { Mote = SpellModels.Snowflake },
        Special = new(1.2f, 0xFF6AC8, 0xFFC2EC, [0xFFFFFF, 0xFFE38A, 0x7CC4FF]) { Fade = 0.42f };

    /// <summary>What winds around the beam.</summary>
    public Model Mote { get; init; } = Bits.Mote;

    /// <summary>How long the beam takes to die down.</summary>
    public float Fade { get; init; } = 0.09f;
}
