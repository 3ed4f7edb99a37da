using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Shows an ally appear: out of the ground when it is raised, and in a turquoise blink when it returns to its hero.</summary>
public sealed class AllyNpcView : SimulationView<AllyNPC>, IPoolObjectView
{
    /// <summary>Seconds from the spawn to the flash.</summary>
    private const float SpawnFlashDelay = 0.1f;

    /// <summary>How much `greeting` falls in a second, while the body turns from the camera to its own direction.</summary>
    private const float GreetingTurn = 7;

    private Tween? teleport;
    private float greeting;

    /// <summary>The ring underfoot. The remains of a fallen ally have none.</summary>
    public required SceneObject Ring { get; init; }

    private CharacterHandles Handles => field ??= Object.Get<CharacterHandles>()!;
    private Animator Body => field ??= Object.GetFirstBelow<Animator>()!;

    /// <summary>Runs for the first life too, whose pool event was raised before the view existed.</summary>
    public void ResetView()
    {
        teleport?.Kill();
        SetShown(true);
        Body.SetTrigger("Spawn");
        greeting = 1;
        Show.Tweens.After(SpawnFlashDelay, Flash);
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

    /// <summary>While it appears, the ally faces the player, whichever way the match has turned it.</summary>
    protected override void OnLateUpdate()
    {
        if (greeting <= 0)
            return;
        if (Body.Playing() != "Spawn")
            greeting -= GreetingTurn * Show.Clock.Delta;
        Body.Object.Rotation = Angles.Slerp(Body.Object.Rotation, Angles.Euler(0, 180, 0), greeting);
    }

    private void HandleTeleport(EventAllyNpcBeginTeleport begin)
    {
        teleport?.Kill();
        Flash();
        SetShown(false);
        teleport = Show.Tweens.After(begin.delay.ToStage(), Reappear);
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
