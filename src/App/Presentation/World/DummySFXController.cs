using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Plays the sound of a hit that shakes a reward out of a dummy or chest.</summary>
public sealed class DummySFXController : SFXController<DummyObject>
{
    public DummySFXController(string name, AudioClipData reward)
    {
        InstanceName = name;
        SfxDatas = [new(SoundKey.Of<EventDummyRewardedHit>(), reward) { PitchVariation = 0.05f }];
    }

    protected override void SubscribeSimulationListeners() => Listen<EventDummyRewardedHit>(PlaySFXOnEvent);
}
