using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The view of the link between two heroes: a burning ribbon while their connection is active.</summary>
public sealed class HeroLinkView : SimulationView<HeroLink>
{
    /// <summary>In units: the ribbon runs at the height of the chest.</summary>
    private static readonly Vector3 positionOffset = new(0, 0.9f, 0);

    private bool isGameOver;

    public required HeroLinkParticles Ribbon { get; init; }

    public static void Stand(SceneObject root)
        => root.Add(new HeroLinkView { Ribbon = new SceneObject("Ribbon", root).Add<HeroLinkParticles>() });

    protected override void Initialize(HeroLink component) => Ribbon.Stop();

    protected override void SubscribeSimulationListeners() => SimRunner.Events.Subscribe<EventGameOver>(this, _ => isGameOver = true);

    protected override void UnsubscribeSimulationListeners() => SimRunner.Events.Unsubscribe(this);

    /// <summary>The ends follow the heroes' views, which move smoothly between two ticks.</summary>
    protected override void OnLateUpdate()
    {
        if (KelSimulation.Frame is not { } frame || !frame.TryGet<HeroLink>(EntityRef, out var link))
            return;
        var ends = link.Value.connectedEntitiesStruct;
        if (isGameOver || !ends.activeConnection
            || KelEntityViewUpdater.ViewOf(ends.firstEntity) is not { } first
            || KelEntityViewUpdater.ViewOf(ends.secondEntity) is not { } second)
        {
            Ribbon.Stop();
            return;
        }
        var burns = link.Value.distance <= frame.GetSingleton<HeroLinkPerkSingleton>().maxDistance;
        Ribbon.Play(first.Object.Position + positionOffset, second.Object.Position + positionOffset, burns);
    }
}
