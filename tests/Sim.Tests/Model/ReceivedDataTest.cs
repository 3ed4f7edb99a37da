/*
 * Plays the part of a peer that sends forged, damaged or excessive data, and checks that a match
 * refuses it or plays on. Configurations go as bytes through RuntimeConfigCheck before any match
 * starts. Player records, commands and input words instead reach a running Duo, a match of a host
 * and a guest, mostly from the guest's side. Tests that ask for an idle Duo do so to keep the
 * heroes from acting by themselves, so that a change can be put down to what was sent.
 */
using Cairnfall.Shelf;
using Cairnfall.Sim.Tests.Modes;

namespace Cairnfall.Sim.Tests.Model;

public sealed class ReceivedDataTest
{
    /// <summary>
    /// Each action spoils a sound configuration in one respect, and its key is the field that the
    /// refusal must name. The two can differ: the entry for modules[3] overwrites modules 1 and 2
    /// with module 0, yet the fault is expected at index 3.
    /// </summary>
    private static readonly Dictionary<string, Action<RuntimeConfig>> Forgeries = new()
    {
        ["DevVersion"] = config => config.DevVersion = true,
        ["SimulationConfig"] = config => config.SimulationConfig = AssetId.Of("dash/roll"),
        ["Map"] = config => config.Map = config.proceduralMap.modules[1].mapAssetRef,
        ["CurrentGameMode"] = config => config.CurrentGameMode = (GameModeId)9,
        ["targetPlayerCount"] = config => config.targetPlayerCount = 1 << 24,
        ["difficulty.variationMax"] = config => config.difficulty.variationMax = 1 << 30,
        ["difficulty.baseLevel"] = config => config.difficulty.baseLevel = int.MaxValue,
        ["proceduralMap.modules"] = config => config.proceduralMap = new(),
        ["proceduralMap.modules[0]"] = config => config.proceduralMap = new(config.proceduralMap.modules[1..]),
        ["proceduralMap.modules[1].mapAssetRef"] = config => config.proceduralMap.modules[1].mapAssetRef = AssetId.Of("dash/roll"),
        ["proceduralMap.modules[2].moduleName"] = config => config.proceduralMap.modules[2].moduleName = "../save",
        ["proceduralMap.modules[3]"] = config =>
            config.proceduralMap.modules[1] = config.proceduralMap.modules[2] = config.proceduralMap.modules[0],
        ["possibleNpcs[0].kind"] = config => config.possibleNpcs = [(NpcId)12],
        ["heroPerks[0].Weight"] = config => config.heroPerks = [new(HeroPerkId.MoreHp, -1)],
        ["worldPerks[0].PerkId"] = config => config.worldPerks = [new((WorldPerkId)777, 1)],
        ["bots"] = config => config.bots = [config.bots[0], config.bots[0]],
        ["bots[0].heroLevel"] = config => config.bots[0].heroLevel = 226,
        ["bots[0].dashConfigRef"] = config => config.bots[0].dashConfigRef = new(AssetId.Of("match/enemies")),
    };

    public static TheoryData<string> ForgedFields => [.. Forgeries.Keys];

    [Theory, MemberData(nameof(ForgedFields))]
    public void A_forged_configuration_is_refused_by_the_name_of_its_field(string field)
    {
        var config = Duo.ConfigOf(GameModeId.BossFightMode, hasBot: true);
        // The configuration must pass before it is forged, or the fault found afterwards could
        // have another cause.
        Assert.Null(RuntimeConfigCheck.FindFault(config.ToByteArray(), GameFolder.Assets));
        Forgeries[field](config);
        // The colon belongs to the comparison: without it a fault in proceduralMap.modules[0]
        // would also satisfy the key proceduralMap.modules.
        Assert.StartsWith($"{field}: ", RuntimeConfigCheck.FindFault(config.ToByteArray(), GameFolder.Assets));
    }

    [Fact]
    public void A_mutated_configuration_is_refused_or_plays()
    {
        var chance = new Random(1);
        var sound = Duo.ConfigOf(GameModeId.KillXEnemiesMode, hasBot: true);
        // Entries in these three lists give the mutations something to hit there.
        sound.worldPerks = [new(WorldPerkId.Meteor, 1), new(WorldPerkId.HeroLink, 1)];
        sound.possibleNpcs = [NpcId.Giant, NpcId.Treant];
        sound.bossUnfoldDatas = [new(NpcId.TrollBoss, 1)];
        // ToList draws the mutations once. The bare query would draw new ones from chance each
        // time it is enumerated.
        var passed = Enumerable.Range(0, 5000).Select(_ => Mutations.Of(sound.ToByteArray(), chance))
            .Where(bytes => RuntimeConfigCheck.FindFault(bytes, GameFolder.Assets) == null).ToList();
        // Fewer than 100 of 5000 would leave hardly anything to play, and more than half would
        // mean that the check overlooks too much.
        Assert.InRange(passed.Count, 100, 2500);
        // Playing is slow compared with checking, so only the first 8 survivors are played, or a
        // multiple of that if MUTATIONS is set.
        foreach (var bytes in passed.Take(Mutations.Rounds(8)))
        {
            using var duo = new Duo(RuntimeConfig.FromByteArray(bytes));
            duo.JoinBoth();
            duo.Play(450);
        }
    }

    [Fact]
    public void Mutated_records_and_commands_and_any_input_words_leave_both_machines_playing_the_same_match()
    {
        var chance = new Random(2);
        for (var round = 0; round < Mutations.Rounds(8); round++)
        {
            using var duo = new Duo(Duo.ConfigOf(GameModeId.BossFightMode));
            duo.Host.Join(HeroId.Warrior);
            // The guest alternates between 45 ticks of ordinary input and 45 of noise. The cast
            // keeps the lower 32 bits, so any pattern of bits can occur.
            duo.Guest.Override = (word, tick) => tick % 90 < 45 ? word : (uint)chance.NextInt64();
            var record = new RuntimePlayer { heroSetup = Duo.SetupOf((HeroId)(1 + round % 4), Mutations.Equipment(chance)) };
            for (var tick = 0; tick < 900; tick++)
            {
                // A null stands for a record too damaged to read, and nothing is sent in that
                // tick.
                if (Mutations.Read(new RuntimePlayer(), record, chance) is { } forged)
                    duo.Guest.Game.SendPlayerData(duo.Guest.Slot, forged);
                var create = chance.GetItems(PlayerCommands.Of(new RuntimeConfig()), 1)[0];
                // Pausing is left out because a match that stands still would not put the other
                // commands to the test. It has tests of its own below.
                if (tick % 2 == 0 && Mutations.Read(create(), create(), chance) is { } command and not ChangePauseStateCommand)
                    duo.Guest.Send(command);
                duo.Play(1);
            }
            // The guest has sent up to 900 readable records, but still has only one hero.
            Assert.Equal(2, duo.Frame.Global.totalHeroCount);
        }
    }

    [Fact]
    public void A_second_record_changes_neither_equipment_nor_name()
    {
        using var duo = new Duo(Duo.ConfigOf(GameModeId.BossFightMode), isIdle: true);
        duo.JoinBoth();
        var setup = Duo.SetupOf(HeroId.Shaman, new HeroItemEffect(ItemEffectId.IncreaseResistsWhenLowHp, 100_000));
        setup.nickname = "Mallory";
        duo.Guest.Game.SendPlayerData(duo.Guest.Slot, new RuntimePlayer { heroSetup = setup });
        duo.Play(20);
        Assert.Equal(2, duo.Frame.Global.totalHeroCount);
        // The hero keeps what came with the first record: no effects, and the name Wizard.
        Assert.Empty(duo.Frame.Get<RealPlayer>(duo.Guest.Hero).GetSetup(duo.Frame)!.heroItemEffects);
        Assert.Equal("Wizard", duo.Frame.Get<Hero>(duo.Guest.Hero).GetNickname(duo.Frame));
    }

    [Fact]
    public void A_guest_with_absurd_equipment_plays_without_it_and_under_a_clean_name()
    {
        using var duo = new Duo(Duo.ConfigOf(GameModeId.BossFightMode), isIdle: true);
        // Mutations.Equipment takes 1000 as the limit for most effects but 24 for the arrow count.
        // So Health 500 would pass by itself, and 900 arrows would not.
        var setup = Duo.SetupOf(HeroId.Hunter, new(ItemEffectId.Health, 500), new(ItemEffectId.IncreaseArrowCount, 900));
        setup.nickname = "Ann\n\u202E" + new string('a', 5000);
        duo.Host.Join(HeroId.Hunter);
        duo.Guest.Game.SendPlayerData(duo.Guest.Slot, new RuntimePlayer { heroSetup = setup });
        duo.Play(20);
        // Both are hunters and the host wears nothing, so equal health shows that the one absurd
        // effect has cost the guest the acceptable one too.
        Assert.Equal(duo.Frame.Get<LivingObject>(duo.Host.Hero).MaxHealth, duo.Frame.Get<LivingObject>(duo.Guest.Hero).MaxHealth);
        // The line break and the character that reverses the writing direction are gone, and the
        // rest is cut to 24 characters: 3 + 21.
        Assert.Equal("Ann" + new string('a', 21), duo.Frame.Get<Hero>(duo.Guest.Hero).GetNickname(duo.Frame));
    }

    /// <summary>
    /// The last name ends in an emoji, which takes two chars in a .NET string, so cleaning must not
    /// judge or drop the halves separately.
    /// </summary>
    [Theory]
    [InlineData("Jürgen Ærø")]
    [InlineData("Святослав Игоревич")]
    [InlineData("石塚の勇者 🏹")]
    public void A_nickname_in_any_script_stays_as_it_is(string nickname) => Assert.Equal(nickname, Nicknames.Clean(nickname));

    [Fact]
    public void Neither_player_can_end_the_match_or_use_the_commands_of_the_tutorial()
    {
        using var duo = new Duo(Duo.ConfigOf(GameModeId.BossFightMode), isIdle: true);
        duo.JoinBoth();
        var start = duo.Guest.Position;
        // The host is tried as well, since being the host gives no right to these commands either.
        foreach (var player in duo.Players)
        {
            player.Send(new FinishGameCommand { isWin = true });
            player.Send(new ReviveHeroCommand());
            player.Send(new CallDashCommand());
            player.Send(new ActivatePerkCommand { perkId = HeroPerkId.MoreHp });
        }
        duo.Play(60);
        Assert.False(duo.Frame.Global.finishGameData.finishGameInitialized || duo.Frame.Global.heroWasRevived);
        Assert.False(duo.Frame.Get<HeroPerksComponent>(duo.Guest.Hero).IsPerkActive(duo.Frame, HeroPerkId.MoreHp));
        // An idle hero stays where he is, so another position would mean that the dash was carried
        // out.
        Assert.Equal(start, duo.Guest.Position);
    }

    /// <summary>
    /// The limit must also hold for a guest who has not joined with a hero.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_guest_who_pauses_again_and_again_holds_the_match_up_for_a_limited_time(bool hasHero)
    {
        using var duo = new Duo(Duo.ConfigOf(GameModeId.BossFightMode, hasBot: true), isIdle: true);
        duo.Host.Join(HeroId.Hunter);
        if (hasHero)
            duo.Guest.Join(HeroId.Wizard);
        duo.Play(10);
        var pausedTicks = 0;
        // The loop runs 200 ticks beyond the limit, so a pause that the repeated requests could
        // extend would show up as a higher count.
        for (var tick = 0; tick < ChangePauseStateCommand.LongestInCompany + 200; tick++)
        {
            if (tick % 20 == 0)
                duo.Guest.Send(new ChangePauseStateCommand { gamePaused = true });
            duo.Play(1);
            pausedTicks += duo.Frame.IsPaused ? 1 : 0;
        }
        // The count covers all pauses together, so asking again does not start a new allowance.
        Assert.Equal(ChangePauseStateCommand.LongestInCompany, pausedTicks);
    }

    [Fact]
    public void A_guest_can_neither_put_off_the_end_nor_bring_it_twice_by_pausing_and_resuming()
    {
        using var duo = new Duo(Duo.ConfigOf(GameModeId.BossFightMode), isIdle: true);
        var ends = 0;
        duo.Host.Game.Events.Subscribe<EventGameOver>(this, _ => ends++);
        duo.JoinBoth();
        // Both heroes die at once, which brings on the end of the match that the guest then tries
        // to disturb.
        duo.Do(frame =>
        {
            foreach (var player in duo.Players)
                new Attack(EntityHandle.None, 1_000_000, DamageType.Inevitable).AddSingleTarget(player.Hero).Perform(frame);
        });
        for (var round = 0; round < 40; round++)
        {
            // Rounds 2, 6, 10 and so on ask for a pause and the others for its end, over 200 ticks
            // in all.
            duo.Guest.Send(new ChangePauseStateCommand { gamePaused = round % 4 == 2 });
            duo.Play(5);
        }
        Assert.Equal(1, ends);
    }

    [Fact]
    public void A_guest_who_declines_before_the_offer_does_not_block_the_altar()
    {
        using var duo = new Duo(Duo.ConfigOf(GameModeId.BossFightMode), isIdle: true);
        duo.JoinBoth();
        duo.Guest.IsIdle = false;
        duo.PlayUntil(() => duo.Frame.Get<HeroPerksComponent>(duo.Guest.Hero).activeRandomizerRef.IsValid);
        duo.Guest.IsIdle = true;
        duo.Play(10);
        // A command without a perk declines. It is sent after the guest has reached the altar but
        // before the host has, hence before there is an offer.
        duo.Guest.Send(new ActivatePerkCommand());
        duo.Host.IsIdle = false;
        // The host must get his turn within the 20 seconds, or the early refusal has blocked the
        // altar.
        duo.PlayUntil(() => duo.Frame.Get<HeroPerksComponent>(duo.Host.Hero).HasVisitedAnyPerkRandomizers(duo.Frame), seconds: 20);
    }
}
