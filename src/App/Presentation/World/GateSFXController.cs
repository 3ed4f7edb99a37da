using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Plays a gate's sounds: heavy wood, and a bell when it opens.</summary>
public sealed class GateSFXController : SFXController<Sim.Gate>
{
    private static readonly AudioClipData
        shut = Sounds.Ringing(0.8f,
            [new SoundLayer { Seconds = 0.24f, Noise = 0.5f, Filter = (180, 700), Attack = 0.2f, Fall = 0 }, .. Beam(0.24f, 130, 1),
            .. Beam(0.4f, 165, 0.4f), .. Timbre.Iron.Struck(3300, 0.5f, 0.05f, at: 0.25f)]),

        // The bars sink over cogs of wood, and a bell tells that the way is free.
        way = Sounds.Ringing(0.5f,
            [new SoundLayer { Seconds = 0.7f, Tone = 0.3f, Pitch = (70, 48), Noise = 0.9f, Filter = (240, 420), Attack = 0.1f, Fall = 2 },
            .. Enumerable.Range(0, 6).SelectMany(cog => Timbre.Wood.Struck(250 + 14 * cog, 0.09f, 0.4f, at: 0.075f * cog)),
            .. Timbre.Chime.Struck(Pentatonic.Pitch(3), 1.4f, at: 0.4f),
            .. Timbre.Chime.Struck(Pentatonic.Pitch(6), 1.2f, 0.8f, at: 0.52f)]);

    public GateSFXController()
    {
        InstanceName = "Gate";
        SfxDatas = [new(SoundKey.Of<EventGateLocked>(), shut), new(SoundKey.Of<EventGateUnlocked>(), way)];
    }

    private static SoundLayer[] Beam(float at, float pitch, float loudness) =>
    [
        new() { At = at, Seconds = 0.5f, Tone = loudness, Pitch = (pitch, pitch / 3), Noise = loudness, Filter = (800, 90) },
        .. Timbre.Wood.Struck(pitch * 1.7f, 0.25f, loudness * 0.5f, at),
    ];

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventGateLocked>(PlaySFXOnEvent);
        Listen<EventGateUnlocked>(PlaySFXOnEvent);
    }
}
