/*
 * Sends the configuration of a match and the record of a player through their byte form and back,
 * and compares the results with what was sent. Both tests of the way there and back share one
 * hunter. The last test pins the exact bytes of a small record, because a writer and reader that
 * changed together would still agree with each other.
 */
using Cairnfall.Shelf;

namespace Cairnfall.Sim.Tests;

public class SetupTest
{
    /// <summary>
    /// The fields hold telling values instead of defaults, so that one lost on the way shows up in
    /// the comparison.
    /// </summary>
    private static readonly HeroSetup Hunter = new()
    {
        playerId = "p7",
        nickname = "Åsa",
        heroId = HeroId.Hunter,
        heroLevel = 12,
        trophyLevel = 3,
        dashConfigRef = new(AssetId.Of("dash/roll")),
        joinDelay = 4,
        heroItemEffects =
        [
            new(ItemEffectId.Damage, 5),
            new(ItemEffectId.IncreaseArrowCount, 2, new HeroItemEffectParameter(ParameterType.Special_angle, 6)),
        ],
    };

    [Fact]
    public void A_match_arrives_as_it_was_sent()
    {
        // The negative seed, the module without a name and the negative variation are the values
        // most easily lost in packing.
        var sent = new RuntimeConfig
        {
            Seed = -5,
            Map = AssetId.Of("modules/base"),
            bots = [Hunter],
            proceduralMap = new(new("start", AssetId.Of("modules/start")), new(null, AssetId.Of("modules/ford"))),
            difficulty = new() { baseLevel = 7, variationMin = -1, variationMax = 1,
                increasePerModuleMin = 2, increasePerModuleMax = 3, increasePerPlayer = 4 },
            heroPerks = [new(HeroPerkId.MoreHp, 12), new(HeroPerkId.Evasion, 10)],
            worldPerks = [new(WorldPerkId.Meteor, 10)],
            possibleNpcs = [NpcId.Giant, NpcId.IMP],
            targetPlayerCount = 2,
            bossUnfoldDatas = [new(NpcId.TrollBoss, 3)],
            mastersHeroId = HeroId.Wizard,
            CurrentGameMode = GameModeId.KillXEnemiesMode,
            DevVersion = true,
            GameStage = 9,
        };
        var received = RuntimeConfig.FromByteArray(RuntimeConfig.ToByteArray(sent));
        Assert.Equivalent(sent, received, strict: true);
        // A boss without an entry in bossUnfoldDatas gets the largest usable number as its stage,
        // not 0.
        Assert.Equal((3, Fixed.UsableMax),
            (received.GetBossUnfoldStage(NpcId.TrollBoss), received.GetBossUnfoldStage(NpcId.FrogBossContainer)));
    }

    [Fact]
    public void A_player_arrives_without_a_delay()
    {
        var received = RuntimePlayer.FromByteArray(RuntimePlayer.ToByteArray(new RuntimePlayer { heroSetup = Hunter })).heroSetup;
        // The delay of 4 is not carried in a player's record, though it is for a bot in the
        // configuration above. It is put back here so that the strict comparison covers all the
        // other fields.
        Assert.Equal(0, received.joinDelay);
        received.joinDelay = Hunter.joinDelay;
        Assert.Equivalent(Hunter, received, strict: true);
    }

    /// <summary>Peers with an older game must still understand the record, so every bit has its place.</summary>
    [Fact]
    public void A_small_player_record_has_these_bits()
    {
        // Bits fill each byte from the lowest up: the first byte, 02, holds the 0 of a given text
        // and then the lowest bit of its length, 1.
        var record = RuntimePlayer.ToByteArray(new RuntimePlayer
        {
            heroSetup = new HeroSetup { nickname = "A", playerId = null, heroId = HeroId.Shaman, heroLevel = 1, trophyLevel = 2 },
        });
        // A given text: 0, its length in 16 bits, "A". A missing one: 1.
        // Hero, level and trophies in 8 bits each, 64 for the dash, no effects twice.
        Assert.Equal("0200821204080000000000000000000000000000000000", Convert.ToHexString(record));
    }
}
