using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The field around a beaten hero, which grows and turns blue while a friend stands in it.</summary>
public sealed class RespawnFieldView : SimulationView<RespawnComponent>
{
    private const float ChangeSeconds = 0.2f;

    private static readonly Color normalColor = Color.Hex(0xFFE14D), heroActiveColor = Color.Hex(0x5FE8FF);

    private EntityHandle hero;
    private float radius;
    private bool isHelped;

    public required ProgressCircle Circle { get; init; }

    /// <summary>Hearts rise while a friend helps.</summary>
    public required ParticleSystem Hearts { get; init; }

    public static void Stand(SceneObject root) => root.Add(new RespawnFieldView
    {
        Circle = ProgressCircle.Lay(root, normalColor, diameter: 0),
        Hearts = root.AddSwarm(Swarms.Helping),
    });

    protected override void Initialize(RespawnComponent component)
    {
        hero = component.objectToRespawn;
        radius = component.radius.ToStage();
        RefreshSize(isHeroActive: component.closeHeroesCount > 0, seconds: 0);
    }

    protected override void SubscribeSimulationListeners()
        => SimRunner.Events.Subscribe<EventHeroRespawned>(this, respawned => Circle.Object.Active &= respawned.objectRef != hero);

    protected override void UnsubscribeSimulationListeners() => SimRunner.Events.Unsubscribe(this);

    /// <summary>Reads the entity: events about progress and helpers name no field, and two of three heroes may lie at once.</summary>
    protected override void OnUpdate()
    {
        if (!hero.IsValid || KelSimulation.Frame is not { } frame || !frame.TryGet<RespawnComponent>(EntityRef, out var point))
            return;
        Circle.Progress = point.Value.progress.ToStage();
        if (isHelped != point.Value.closeHeroesCount > 0)
            RefreshSize(!isHelped, ChangeSeconds);
    }

    private void RefreshSize(bool isHeroActive, float seconds)
    {
        isHelped = isHeroActive;
        Circle.Change(isHeroActive ? heroActiveColor : normalColor, (isHeroActive ? 2.2f : 1.8f) * radius, seconds);
        if (isHeroActive)
            Hearts.Play();
        else
            Hearts.Stop();
    }
}
