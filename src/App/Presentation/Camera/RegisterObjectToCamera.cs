using Cairnfall.Sim;

namespace Cairnfall.App;

/// The camera follows our hero, and nobody else.
public sealed class RegisterObjectToCamera : SimulationView<Hero>
{
    protected override void Initialize(Hero component)
    {
        if (EntityRef.IsLocalHeroEntity && Object.GetFirstBelow<HeroAnimationController>() is { } hero)
            CameraRig.Instance.RegisterTarget(hero, snapDuration: 0);
    }

    protected override void SubscribeSimulationListeners() { }
    protected override void UnsubscribeSimulationListeners() { }
}
