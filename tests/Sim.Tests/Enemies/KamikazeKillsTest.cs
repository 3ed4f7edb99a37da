/*
 * Checks when a kamikaze's death enters the kill counters that quests use, for several ways of
 * lighting it and of ending it. The test sets a hero and a kamikaze three units apart in a
 * HeadlessMatch, then Light starts the fuse, and halfway through Finish may cut it short. What is
 * left of the fuse burns out in the long wait, after which the kamikaze must be dead in every
 * case, but counted only where it burst or was shot.
 */
using Cairnfall.Sim.Tests.Modes;

namespace Cairnfall.Sim.Tests.Enemies;

public class KamikazeKillsTest
{
    public enum Lit { ByHero, ByAlly, ByFire, ByItself }
    public enum End { Bursts, IsShot, FallsWithVictory, IsLeftBehind }

    /// <summary>The fuse burns for a second.</summary>
    [Theory]
    [InlineData(Lit.ByHero, End.Bursts, 1)]
    [InlineData(Lit.ByAlly, End.Bursts, 1)]
    [InlineData(Lit.ByFire, End.Bursts, 1)]
    [InlineData(Lit.ByItself, End.Bursts, 1)]
    [InlineData(Lit.ByHero, End.IsShot, 1)]
    [InlineData(Lit.ByHero, End.FallsWithVictory, 0)]
    [InlineData(Lit.ByHero, End.IsLeftBehind, 0)]
    public void A_kamikaze_counts_for_quests_however_it_was_lit_unless_it_is_taken_away(Lit lit, End end, int kills)
    {
        using var match = new HeadlessMatch("start-landing", "bridge-planks", "bridge-roots", "bridge-planks");
        var bursts = match.Hear<EventKamikazeExplode>(_ => "");
        var hero = match.Do(RoomMatch.CreateHero);
        match.Do(frame => frame.Get<SimTransform>(hero).Position = HeadlessMatch.At(frame, 1, new(0, 0, 3)));
        var kamikaze = match.Do(frame => NpcFactory.CreateNpc(
            frame, NpcId.Kamikaze, false, HeadlessMatch.At(frame, 1, new(0, 0, 6)), FixedQuat.Identity,
            new() { isAggressive = lit == Lit.ByItself, aggroTriggerId = -1 }));
        match.Do(frame => Light(frame, lit, hero, kamikaze));
        match.Wait(15);
        // Guards the cases that cut the fuse short: a kamikaze already dead here would make Finish
        // meaningless.
        Assert.False(match.Frame.Has<DeadObject>(kamikaze));
        match.Do(frame => Finish(frame, end, hero, kamikaze));
        match.Wait(150);

        Assert.Equal(end == End.Bursts ? 1 : 0, bursts.Count);
        Assert.True(match.Frame.Get<LivingObject>(kamikaze).IsDead);
        match.Frame.JexResolveDictionary(match.Frame.Global.gameplayData.npcKilledCounters).TryGet(NpcId.Kamikaze, out var counted);
        Assert.Equal(kills, counted.allKills);
    }

    private static void Light(Frame frame, Lit lit, EntityHandle hero, EntityHandle kamikaze)
    {
        // Nothing to do: this kamikaze was created aggressive and lights its own fuse near the
        // hero.
        if (lit == Lit.ByItself)
            return;
        var who = lit != Lit.ByAlly ? hero : AllyNpcSystem.TrySpawnAllyNpc(
            frame, EntityHandle.None, hero, AssetId.Of("allies/bone-friend"), frame.Get<SimTransform>(hero), isSpell: true);
        // For fire the hit itself deals 0, so it is the added element that must light the fuse;
        // the others deal 1, too little to kill.
        var hit = new Attack(who, lit == Lit.ByFire ? 0 : 1, DamageType.Character | DamageType.Weapon).AddSingleTarget(kamikaze);
        (lit == Lit.ByFire ? hit.AddFireElemental(frame, 4) : hit).Perform(frame);
    }

    private static void Finish(Frame frame, End end, EntityHandle hero, EntityHandle kamikaze)
    {
        // Bursts has no case, since the fuse simply runs out.
        switch (end)
        {
            case End.IsShot:
                new Attack(hero, 1000, DamageType.Character | DamageType.Weapon).AddSingleTarget(kamikaze).Perform(frame);
                break;
            case End.FallsWithVictory:
                frame.Signals.GameVictory();
                break;
            case End.IsLeftBehind:
                // Hero and kamikaze end up two rooms apart, in 2 and 0. The cached position is
                // written along with the transform, so that both agree when the map is refreshed.
                frame.Global.heroPositionsCache[0] = frame.Get<SimTransform>(hero).Position = HeadlessMatch.At(frame, 2, new(0, 0, 7));
                frame.Get<SimTransform>(kamikaze).Position = HeadlessMatch.At(frame, 0, new(0, 0, 3));
                frame.Signals.RefreshDynamicMap();
                break;
        }
    }
}
