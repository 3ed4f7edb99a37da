using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Shows an ally appear: out of the ground when it is raised, and in a turquoise blink when it returns to its hero.
public sealed class AllyNpcView : SimulationView<AllyNPC>, IPoolObjectView
{
    /// Seconds from the spawn to the flash.
    private const float SpawnFlashDelay = 0.1f;

    private Tween? teleport;

    /// The ring underfoot. The remains of a fallen ally have none.
    public required SceneObject Ring { get; init; }

    private CharacterHandles Handles => field ??= Object.Get<CharacterHandles>()!;

    /// Runs for the first life too, whose pool event was raised before the view existed.
    public void ResetView()
    {
        teleport?.Kill();
        SetShown(true);
        Object.GetFirstBelow<Animator>()?.SetTrigger("Spawn");
        Show.Tweens.After(SpawnFlashDelay, Flash, unscaled: true);
    }

    protected override void Initialize(AllyNPC component) { }

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventAllyNpcBeginTeleport>(HandleTeleport);
        Listen<EventCorpseExploded>(_ => SetShown(false));
    }

    protected override void HandleControlledDestruction()
    {
        teleport?.Kill();
        Ring.Active = false;
    }

    private void HandleTeleport(EventAllyNpcBeginTeleport begin)
    {
        teleport?.Kill();
        Flash();
        SetShown(false);
        teleport = Show.Tweens.After(begin.delay.ToStage(), Reappear, unscaled: true);
    }

    private void Reappear()
    {
        Flash();
        SetShown(true);
    }

    private void SetShown(bool isShown)
    {
        if (!IsDestroyed)
            Ring.Active = Handles.MainHolder!.Active = isShown;
    }

    private void Flash()
    {
        if (!IsDestroyed && Handles.Root is { } root)
            VFXProvider.Instance?.GetCommonVFXPool(CommonVFXType.AllyNpcTeleport)?.Get(Object, root.Position)?.Play();
    }
}
