using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Plays a frog's sounds, higher for a smaller frog.</summary>
public sealed class FrogBossNpcSFXController : NPCSFXController
{
    protected override void SubscribeSimulationListeners()
    {
        base.SubscribeSimulationListeners();
        Listen<EventNpcBossWakeUp>(PlaySFXOnEvent);
        Listen<EventFrogBossJump>(PlaySFXOnEvent);
        Listen<EventNpcFinishedAttack>(PlaySFXOnEvent);
    }

    /// <summary>A warning keeps its pitch: a higher one would be shorter, and end before the blow.</summary>
    protected override float PitchOf(EventSFXData entry)
        => entry.EventName == SoundKey.Of<EventNpcAttackWarning>() ? 1 : 1 / MathF.Sqrt(Object.LocalScale.X);
}
