using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// Smaller frogs have higher voices.
public sealed class FrogBossNpcSFXController : NPCSFXController
{
    protected override void SubscribeSimulationListeners()
    {
        base.SubscribeSimulationListeners();
        Listen<EventNpcBossWakeUp>(Croak);
        Listen<EventFrogBossJump>(Croak);
        Listen<EventNpcFinishedAttack>(Croak);
    }

    private void Croak<TEvent>(TEvent raised) where TEvent : EventDispatchable
    {
        PlaySFXOnEvent(raised);
        GetEventSfxData<TEvent>()?.ForcedAudioSource?.Pitch = 1 / MathF.Sqrt(Object.LocalScale.X);
    }
}
