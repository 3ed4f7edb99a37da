using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Plays a gate's sounds: heavy wood, and a bell when it opens.
public sealed class GateSFXController : SFXController<Sim.Gate>
{
    private static readonly AudioClipData
        fall = Sounds.Sound(0.8f,
            new SoundLayer { Seconds = 0.24f, Noise = 0.5f, Filter = (180, 700), Attack = 0.2f, Fall = 0 },
            new SoundLayer { At = 0.24f, Seconds = 0.5f, Tone = 1, Pitch = (130, 44), Noise = 0.8f, Filter = (800, 90), Attack = 0.002f },
            new SoundLayer { At = 0.4f, Seconds = 0.2f, Tone = 0.6f, Pitch = (170, 60), Noise = 0.4f,
                Filter = (600, 90), Attack = 0.002f }),
        way = Sounds.Sound(0.6f,
            [new SoundLayer { Seconds = 0.7f, Tone = 0.3f, Pitch = (70, 48), Noise = 0.9f, Filter = (240, 420), Attack = 0.1f, Fall = 2 },
            .. Sounds.Chord(0.12f, 1.2f, 67, 74)]);

    public GateSFXController()
    {
        InstanceName = "Gate";
        SfxDatas = [new(SoundKey.Of<EventGateLocked>(), fall), new(SoundKey.Of<EventGateUnlocked>(), way)];
    }

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventGateLocked>(PlaySFXOnEvent);
        Listen<EventGateUnlocked>(PlaySFXOnEvent);
    }
}
