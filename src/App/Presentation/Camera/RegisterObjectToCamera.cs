using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Makes the local hero the target of the camera and of the aiming pointers.</summary>
public sealed class RegisterObjectToCamera : SimulationView<Hero>
{
    protected override void Initialize(Hero component)
    {
        if (!EntityRef.IsLocalHeroEntity || Object.GetFirstBelow<HeroAnimationController>() is not { } hero)
            return;
        CameraRig.Instance.RegisterTarget(hero, snapDuration: 0);
        SkillPointerController.Instance.RegisterPlayerEntity(EntityView);
    }
}
