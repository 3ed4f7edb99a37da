/*
 * Checks the game modes that the picker offers in rotation: what each slot may draw, when an offer
 * is replaced, and what a restart or an unreadable save does to it. Start opens a Visit with a
 * given number of trophies, and Picker and Offer then look up the models of that visit, so a visit
 * has to be opened first. The tests pick a kind, prepare or play its match and compare the slot's
 * offer before and after. A restart is played by opening a second Visit on the same MemoryDisk.
 */
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Save.PreferredGameModeParameters;

namespace Cairnfall.App.Tests.Meta;

public sealed class RotationTests
{
    private static GameModePickerModel Picker => Visit.Get<GameModePickerModel>();

    private static GameModeSetup Offer(PreferredGameModeParameters kind) => Picker.GameModesInRotation[kind].Setup!.Value;

    [Fact]
    public void Every_slot_keeps_the_rules_of_its_kind_and_gives_a_valid_match()
    {
        // 600 trophies bring all four kinds into rotation; the restart test uses 70, where
        // Infinite is missing.
        using var visit = Start(new MemoryDisk(), trophies: 600);
        Assert.Equal([SingleNoInfiniteNoWorldPerks, Coop, WorldPerks, Infinite], Picker.GameModesInRotation.Keys);
        for (var round = 0; round < 40; round++)
        {
            foreach (var (kind, slot) in Picker.GameModesInRotation)
            {
                var before = Offer(kind).GameModeId;
                slot.Randomize();
                var offer = Offer(kind);
                Assert.Equal(kind == Infinite, offer.GameModeId == GameModeId.InfiniteRoguelikeMode);
                // A redraw must give another mode than the one before, except in the endless slot,
                // which has a single mode and so keeps its id.
                Assert.Equal(kind == Infinite, offer.GameModeId == before);
                Assert.InRange((offer.ExpirationTimestamp!.Value - ServerTime.Now).TotalMinutes, 15, 30);
                Picker.GameModePicked(kind);
                var setup = Picker.PrepareGameSetup()!;
                Assert.True(setup.IsValid());
                Assert.Equal(offer.WorldPerksEnabled, setup.PossibleWorldPerks.Count > 0);
            }
            var plain = Offer(SingleNoInfiniteNoWorldPerks);
            Assert.True(plain is { MatchmakingModeId: MatchmakingModeId.Singleplayer, WorldPerksEnabled: false });
            Assert.True(Offer(Coop).MatchmakingModeId == MatchmakingModeId.FakeMultiplayer && Offer(WorldPerks).WorldPerksEnabled);
        }
    }

    [Theory]
    [InlineData(false, false, false)]
    [InlineData(true, false, true)]
    [InlineData(false, true, true)]
    public void An_offer_stays_during_its_match_and_changes_after_a_win_or_its_expiry(bool isWon, bool expires, bool changes)
    {
        using var visit = Start(new MemoryDisk(), trophies: 70);
        Picker.GameModePicked(Coop);
        var (played, other) = (Offer(Coop), Offer(SingleNoInfiniteNoWorldPerks));
        Picker.GameplayStarted();
        // Fresh offers last 15 to 30 minutes, so 10 minutes end none of them and 40 end them all,
        // whatever was drawn.
        ServerTime.UpdateTime(ServerTime.Now.AddMinutes(expires ? 40 : 10));
        visit.Wait(0.2);
        // The played slot is held in both cases; the other slot is replaced as soon as its time is
        // over, which gives (true, false) after 10 minutes and (true, true) after 40.
        Assert.Equal((true, expires), (played == Offer(Coop), other != Offer(SingleNoInfiniteNoWorldPerks)));

        Picker.GameplayFinished(isWon);

        Assert.Equal(changes, played != Offer(Coop));
    }

    [Fact]
    public void Offers_and_the_pick_outlast_a_restart_and_a_slot_that_the_tier_lacks_is_ignored()
    {
        var disk = new MemoryDisk();
        GameModeSetup offer;
        using (var first = Start(disk, trophies: 70))
        {
            Picker.GameModePicked(Coop);
            // This second pick names a kind that 70 trophies don't offer, so Coop has to remain
            // the current one.
            Picker.GameModePicked(Infinite);
            offer = Offer(Coop);
            first.Wait(3);
        }
        using var visit = new Visit(disk);
        visit.Wait(3);
        Assert.Equal(Coop, Picker.CurrentGameMode);
        // The expiry is left out here and compared below with a tolerance of one second.
        Assert.True(offer.IsEqualWithoutTimer(Offer(Coop)));
        Assert.Equal(offer.ExpirationTimestamp!.Value, Offer(Coop).ExpirationTimestamp!.Value, TimeSpan.FromSeconds(1));
        Assert.False(Visit.Get<PlayerSaveModel>().HasPickedPreferredGameModeParameters(Infinite));
    }

    [Fact]
    public void A_saved_offer_that_only_another_version_can_play_is_drawn_anew()
    {
        using var visit = Start(new MemoryDisk(), trophies: 70);
        var save = Visit.Get<LocalPlayerSaveModel>();
        // 99 is defined in neither enum. Each slot gets one such value, and Initialize has to read
        // the saved rotation again and replace both offers.
        save.SaveGameModeToRotation(Coop, Offer(Coop) with { GameModeId = (GameModeId)99 });
        save.SaveGameModeToRotation(SingleNoInfiniteNoWorldPerks, Offer(Coop) with { MatchmakingModeId = (MatchmakingModeId)99 });

        Picker.Initialize();

        Assert.True(Enum.IsDefined(Offer(Coop).GameModeId));
        Assert.Equal(MatchmakingModeId.Singleplayer, Offer(SingleNoInfiniteNoWorldPerks).MatchmakingModeId);
    }

    [Theory]
    [InlineData(2299, 11)]
    [InlineData(2300, 11)]
    [InlineData(2900, 12)]
    [InlineData(90000, 15)]
    public void Beyond_the_last_tier_enemies_grow_slowly_except_in_the_endless_run(int trophies, int level)
    {
        using var visit = Start(new MemoryDisk(), trophies);
        Picker.GameModePicked(Coop);
        Assert.Equal(level, Picker.PrepareGameSetup()!.Difficulty.baseLevel);
        // The growth is added when the match is prepared: at 2900 trophies the setup gets 12 while
        // the tier itself still says 11.
        Assert.Equal(11, Visit.Get<TrophiesModel>().CurrentTier.difficulty.baseLevel);
        Picker.GameModePicked(Infinite);
        Assert.NotEqual(level, Picker.PrepareGameSetup()!.Difficulty.baseLevel);
    }

    private static Visit Start(IDisk disk, int trophies)
    {
        // The caller owns the returned visit and has to dispose it.
        var visit = TrophiesTests.Start(disk);
        Visit.Get<TrophiesModel>().AddTrophies(trophies);
        return visit;
    }
}
