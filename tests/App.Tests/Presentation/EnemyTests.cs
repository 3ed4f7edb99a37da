using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Presentation;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

public sealed class EnemyTests : Arena
{
    [Fact]
    public void A_fallen_champion_rises_again_as_an_ordinary_skeleton()
    {
        var champion = Meet(NpcId.Skeleton, isChampion: true, away: 5);
        Until(() => KelEntityViewUpdater.ViewOf(champion) is not null);
        var view = KelEntityViewUpdater.ViewOf(champion)!;
        var (body, figure) = (view.Object.Get<CharacterHandles>()!, view.Object.GetFirstBelow<SkinnedRenderer>()!);
        Until(() => body.MainHolder!.LocalScale.Y > 1.5f);
        Frame.Get<LivingObject>(champion).SetCurrentHealth(Frame, 1);
        Until(() =>
        {
            GameplayAPI.InputModel!.SetSkillJoystickClick(SkillType.Weapon);
            return Frame.Has<DeadObject>(champion);
        });
        Until(() => figure.IsInPieces);
        Until(() => !view.Object.Active);

        // The enemy is reused between two ticks, so its view gets no event and is reset by hand.
        Assert.Equal(champion, Meet(NpcId.Skeleton, isChampion: false, away: 5));
        view.Object.Active = true;
        view.Object.Get<NPCAnimationDataProvider>()!.ResetView();
        Assert.False(figure.IsInPieces);
        Until(() => body.MainHolder!.LocalScale.Y == 1);
        Assert.Null(view.Object.Get<NPCEffectsController>()!.ChampionVFX);
    }

    [Fact]
    public void Whoever_waits_looks_his_own_way_until_he_sees_the_hero()
    {
        EntityHandle[] guards =
            [Meet(NpcId.Skeleton, false, away: 9, isAwake: false), Meet(NpcId.Skeleton, false, away: 7, isAwake: false)];
        Until(() => guards.All(guard => KelEntityViewUpdater.ViewOf(guard) is not null));
        Wait(1);
        Assert.True(guards.All(guard => Aside(guard) is > 5 and < 90));

        Wake(guards[0]);
        Until(() => Aside(guards[0]) < 2);
        Assert.True(Aside(guards[1]) > 5);

        // Degrees between the direction in which the enemy guards or walks and the one in which it looks.
        static float Aside(EntityHandle guard)
        {
            var view = KelEntityViewUpdater.ViewOf(guard)!.Object;
            return Angles.Between(view.Forward, view.GetFirstBelow<NPCAnimationController>()!.Object.Forward);
        }
    }

    /// <summary>An armored champion or a boss is killed in the middle of an action, the treant while it is under the ground.</summary>
    [Theory]
    [InlineData(NpcId.SpearMan, "Attack")]
    [InlineData(NpcId.Lancer, "Charging")]
    [InlineData(NpcId.Kamikaze, "Attack")]
    [InlineData(NpcId.BallisticMan, "Warning")]
    [InlineData(NpcId.Shaman, "Warning")]
    [InlineData(NpcId.KurhanSpawnerNpc, "Attack")]
    [InlineData(NpcId.Treant, "Hide")]
    [InlineData(NpcId.TrollBoss, "Charging")]
    [InlineData(NpcId.FrogBoss, "WakeUp")]
    public void A_reused_enemy_looks_like_a_new_one(NpcId kind, string killedIn)
    {
        var isBoss = kind is NpcId.TrollBoss or NpcId.FrogBoss;
        var fresh = Sleeper();
        var enemy = Meet(kind, isChampion: !isBoss, away: 8);
        if (isBoss)
            Wake(enemy);
        else
            InTick(() => Frame.Get<AllModifiersComponent>(enemy).ActivateModifier(Frame, ModifierType.Armor, 0));
        Until(() => KelEntityViewUpdater.ViewOf(enemy)?.Object.GetFirstBelow<Animator>()!.Playing() == killedIn);
        var view = KelEntityViewUpdater.ViewOf(enemy)!.Object;
        Assert.True(isBoss || view.Get<ArmorView>()!.IsShown);
        Wait(kind == NpcId.Treant ? 0.4 : 0.1);
        Kill(enemy);
        Until(() => !view.Active);

        Assert.Equal(enemy, Sleeper());
        Wait(1);
        Assert.Equal(LookOf(KelEntityViewUpdater.ViewOf(fresh)!.Object), LookOf(view));

        EntityHandle Sleeper()
        {
            var sleeper = EntityHandle.None;
            InTick(() => sleeper = NpcFactory.CreateNpc(
                Frame, kind, false, HeroPlace + new FixedVec3(2, 0, 0), FixedQuat.Identity, new() { aggroTriggerId = -1 }, forcedLevel: 1));
            return sleeper;
        }
    }

    [Fact]
    public void A_spearman_keeps_his_free_hand_on_the_pike_until_he_thrusts()
    {
        var spearman = Meet(NpcId.SpearMan, isChampion: false, away: 6);
        Until(() => KelEntityViewUpdater.ViewOf(spearman) is not null);
        var body = KelEntityViewUpdater.ViewOf(spearman)!.Object.GetFirstBelow<SkinnedRenderer>()!;
        var (hand, grip) = (body.Anchor("Hand", "handL"), body.Anchor("Grip", "handR", new(0, 0, -.2f)));
        Wait(0.4);
        Assert.InRange((hand.LocalPosition - grip.LocalPosition).Length(), 0, 0.12f);
        Until(() => (hand.LocalPosition - grip.LocalPosition).Length() > 0.6f);
        Assert.Equal("Attack", body.Object.Get<Animator>()!.Playing());
    }

    [Fact]
    public void An_assassin_that_falls_while_it_arrives_gets_no_bar()
    {
        var assassin = Meet(NpcId.Assassin, isChampion: false, away: 7);
        var hasArrived = false;
        SimRunner.Events.Subscribe<EventMovingObjectFinishTeleport>(this, _ => hasArrived = true);
        Until(() => hasArrived);
        Kill(assassin);
        Wait(0.5);
        var hud = Show.Scenes.FindAll<NpcHudView>()
            .Single(hud => hud.EntityRefProxy.HasValue && hud.EntityRefProxy.ValueUnsafe == assassin);
        Assert.False(hud.Object.GetFirstBelow<HealthBarView>()!.Object.Active);
    }

    private static void Wait(double seconds)
    {
        var end = Show.Clock.Now + seconds;
        Until(() => Show.Clock.Now >= end);
    }

    /// <summary>The state of the body, and every visible part with its size, except particles, snores and the target's ring.</summary>
    private static List<string> LookOf(SceneObject view)
    {
        var body = view.GetFirstBelow<SkinnedRenderer>()!;
        return
        [
            .. view.GetBelow<Drawn>().Where(part => part is { Enabled: true, Object.ActiveInHierarchy: true } and not ParticleSystem)
                .Where(part => part.Object.Name is not ("TargetRing" or "Z"))
                .Select(part => $"{part.Object.Name} {(part as MeshRenderer)?.Model} {part.Object.WorldScale:F2}"),
            body.Object.Get<Animator>()!.Playing(),
            $"{body.IsInPieces} {body.Object.LocalPosition} {body.Values?.GetFloat("_Blend") ?? 0}",
        ];
    }
}
