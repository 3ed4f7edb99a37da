namespace Cairnfall.App;

/// Aiming signs lie around our own hero.
public sealed class PinPointersToHeroCommand : KelCommand
{
    [Inject] private readonly EntitySceneView view = null!;

    public override void Execute()
    {
        if (view.EntityRef.IsLocalHeroEntity)
            SkillPointerController.Instance.RegisterPlayerEntity(view);
    }
}
