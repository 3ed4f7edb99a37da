namespace Cairnfall.Sim.Tests.Modes;

public class DropsTest
{
    private static readonly string Landing = File.ReadAllText(Path.Combine(GameFolder.Path, "modules", "start-landing.map"));

    /// <summary>
    /// What a thousand skeletons drop. The killer's perk adds 20 percent to the chance of energy orbs. The world perk doubles each drop and
    /// adds 10 percent to its chance, but to that of energy orbs only when the killer has his perk.
    /// </summary>
    [Theory]
    [InlineData(false, false, 350, 30, 40)]
    [InlineData(false, true, 350, 30, 240)]
    [InlineData(true, false, 900, 260, 80)]
    [InlineData(true, true, 900, 260, 680)]
    public void Things_fall_as_often_as_their_table_says(bool isWorldRich, bool killerWantsOrbs, int coins, int hearts, int orbs)
    {
        using var match = new RoomMatch(Landing);
        var killer = match.Heroes[0];
        AddPerks(match);
        match.Do(frame =>
        {
            frame.Global.currentWorldPerk = isWorldRich ? WorldPerkId.MoreLoot : WorldPerkId.None;
            var perks = frame.AllocateDictionary<HeroPerkId, PerkData>();
            perks.Set(HeroPerkId.EnergyOrbAfterKill, new() { active = killerWantsOrbs });
            frame.Get<HeroPerksComponent>(killer).perksData = perks.Ptr;
        });

        var fallen = match.Do(frame => KillSkeletons(frame, 1000, match.At(0, 7), killer));
        foreach (var (what, expected) in
            new[] { (CollectibleId.Coin, coins), (CollectibleId.HealthOrb, hearts), (CollectibleId.EnergyOrb, orbs) })
            Assert.InRange(fallen[what], expected - 3 * Math.Sqrt(expected), expected + 3 * Math.Sqrt(expected));
    }

    private static Dictionary<CollectibleId, int> KillSkeletons(Frame frame, int count, FixedVec3 place, EntityHandle killer)
    {
        var skeleton = frame.Create();
        frame.Set(skeleton, new SimTransform { Position = place });
        frame.Set(skeleton, new DropComponent { dropConfig = new(AssetId.Of("drops/common")) });
        var fallen = new Dictionary<CollectibleId, int>();
        for (; count > 0; count--)
        {
            DropCollectibleHelper.TryDropCollectiblesFromObject(frame, skeleton, killer);
            foreach (var (entity, collectible, transform) in frame.Each<Collectible, SimTransform>())
            {
                var what = collectible.Value.collectibleId;
                fallen[what] = fallen.GetValueOrDefault(what) + 1;
                Assert.True(FixedVec3.Distance(place, transform.Value.Position) <= Fixed.Ratio(18, 10));
                frame.Destroy(entity);
            }
        }
        return fallen;
    }

    /// <summary>Adds test versions of the two perks to the match's assets.</summary>
    private static void AddPerks(RoomMatch match)
    {
        var assets = match.Frame.Match.Assets;
        var loot = Perk((ParameterType.Chance, 10), (ParameterType.Count, 1));
        assets.Add(loot, "perks/more-loot");
        assets.Find<AllWorldPerksCollection>("match/world-perks")!.perks.Add(new() { PerkId = WorldPerkId.MoreLoot, perkConfigRef = loot });
        var orbs = Perk((ParameterType.Chance, 20));
        assets.Add(orbs, "perks/energy-orb-after-kill");
        assets.Find<AllHeroPerksCollection>("match/hero-perks")!.perks.Add(
            new() { PerkId = HeroPerkId.EnergyOrbAfterKill, perkConfigRef = orbs });
    }

    private static PerkConfig Perk(params (ParameterType Key, Fixed Value)[] values) => new()
    {
        parameters = new() {
            parameters = [.. values.Select(value => new LeveledParameter { key = value.Key, progressionValue = [value.Value] })] },
    };
}
