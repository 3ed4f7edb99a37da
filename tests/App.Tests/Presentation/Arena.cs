using Cairnfall.App.Match;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

/// <summary>Fixture: a hero on the practice meadow, with enemies that the test spawns.</summary>
public abstract class Arena : IDisposable
{
    private const double Picture = 1 / 60.0;

    private readonly Visit visit;

    protected Arena(string hero = "hunter", string match = "practice", string? seed = null, string[]? more = null)
    {
        visit = Visit.ThatPlays(["--match", match, "--hero", hero, .. seed is null ? [] : new[] { "--seed", seed }, .. more ?? []]);
        Until(() => GameplayAPI.LocalPlayerModel?.HeroEntityRef is not null);
    }

    protected static Frame Frame => KelSimulation.Frame!;
    protected static EntityHandle Hero => GameplayAPI.LocalPlayerModel!.HeroEntityRef!.Value;
    protected static ref FixedVec3 HeroPlace => ref Frame.Get<SimTransform>(Hero).Position;

    public void Dispose()
    {
        visit.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Spawns an enemy `away` units ahead of the hero.</summary>
    protected static EntityHandle Meet(NpcId kind, bool isChampion, int away, bool isAwake = true)
        => NpcFactory.CreateNpc(Frame, kind, isChampion, HeroPlace + FixedVec3.Forward * away, FixedQuat.Identity,
            new AggroData { isAggressive = isAwake, aggroTriggerId = -1 }, forcedLevel: 1);

    protected static void Wake(EntityHandle boss) => InTick(() => Frame.Signals.NpcAgression(boss));

    /// <summary>The damage is just enough, so that a frog's family loses no more than that frog's health.</summary>
    protected static void Kill(EntityHandle enemy) => InTick(() =>
    {
        var armor = Frame.TryGet<Armor>(enemy, out var worn) ? worn.Value.armorValue : 0;
        new Attack(Hero, Frame.Get<LivingObject>(enemy).CurrentHealth + armor, DamageType.Inevitable).AddSingleTarget(enemy).Perform(Frame);
    });

    /// <summary>Runs `act` while a tick's events are delivered, since events that are raised between two ticks reach no view.</summary>
    protected static void InTick(Action act)
    {
        var (listener, isDone) = (new object(), false);
        SimRunner.Events.Subscribe<EventEmojiSelected>(listener, _ =>
        {
            act();
            isDone = true;
        });
        KelSimulation.SendCommand(new ShowEmojiCommand());
        Until(() => isDone);
        SimRunner.Events.Unsubscribe(listener);
    }

    /// <summary>Runs frames until the condition holds, for 30 seconds at most.</summary>
    protected static void Until(Func<bool> condition)
    {
        for (var left = 1800; left > 0 && !condition(); left--)
            Show.Current.Frame(Picture);
        Assert.True(condition());
    }
}
