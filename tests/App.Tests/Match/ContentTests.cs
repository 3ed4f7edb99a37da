using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Tests.Match;

/// <summary>The content of the application fits what the code knows.</summary>
public sealed class ContentTests
{
    [Theory]
    [InlineData("Hunter = { name = 'Hunter' }", "HeroId.Wizard is missing")]
    [InlineData("Hunter = { name = 'Hunter' }\nWizard = { label = 'Wiz' }", "entries.Wizard: the other entries have a name")]
    [InlineData("Hunter = {}", "entries.Hunter: has no words")]
    public void Missing_words_are_refused(string entries, string fault)
    {
        var folder = Directory.CreateTempSubdirectory("words").FullName;
        File.WriteAllText(Path.Combine(folder, "heroes.toml"), $"type = 'Words'\nof = 'HeroId'\n[entries]\n{entries}");
        var refusal = Record.Exception(() => AssetDatabase.Load(folder, new ContentOptions { Below = AppContent.All }));
        Directory.Delete(folder, recursive: true);
        Assert.Contains(fault, Assert.IsType<ContentException>(refusal).Message);
    }

    [Fact]
    public void Every_perk_has_a_weight()
    {
        var weights = Config<AllPerksWithWeightsConfig>();
        Assert.Equal(Enum.GetValues<HeroPerkId>().Where(perk => perk != 0),
            weights.PossibleHeroPerks.Where(row => row.heroPerkWeight > 0).Select(row => row.possibleHeroPerkId));
        Assert.Equal(Enum.GetValues<WorldPerkId>().Where(perk => perk != 0),
            weights.PossibleWorldPerks.Where(row => row.worldPerkWeight > 0).Select(row => row.possibleWorldPerkId));
    }

    [Fact]
    public void Looks_bear_the_names_of_what_they_show()
        => Assert.DoesNotContain(EntityLooks.Paths, path => SimulationAssets.Find<ConfigAsset>(path) is null);

    /// <summary>The frogs' container is nothing to look at.</summary>
    [Fact]
    public void Whoever_fights_and_whatever_is_picked_up_has_a_look()
    {
        var shown = SimulationAssets.All.All.Where(record => record is NpcConfig or HeroConfig
            || (record is EntityTemplate template && template.Find<Collectible_Prototype>() is not null));
        Assert.Equal(["bosses/frog-family"], shown.Where(record => EntityLooks.Find(record.Id) is null).Select(record => record.Path));
    }

    [Fact]
    public void Skills_are_shown_with_their_records()
    {
        Assert.All(Config<AllWeaponsViewCollection>().AllViewConfigs, view => Assert.NotNull(SimulationAssets.Find(view.WeaponConfig)));
        Assert.All(Config<AllSpellsViewCollection>().AllViewConfigs, view => Assert.NotNull(SimulationAssets.Find(view.SpellConfig)));
        Assert.NotNull(SimulationAssets.Find(Config<DashViewConfig>().DashConfig));
    }

    [Fact]
    public void Every_id_has_its_picture()
    {
        AssertAll<HeroId>(Config<AllHeroesViewCollection>().GetConfigById);
        AssertAll<NpcId>(Config<AllNPCViewCollection>().GetConfigById);
        AssertAll<WeaponType>(Config<AllWeaponsViewCollection>().GetConfigById);
        AssertAll(Config<AllSpellsViewCollection>().GetConfigById, SpellId.TrollBossTrap, SpellId.FrogJump, SpellId.TreantRootsSpell);
        AssertAll<HeroPerkId>(Config<AllHeroPerksViewCollection>().GetConfigById);
        AssertAll<WorldPerkId>(Config<AllWorldPerksViewCollection>().GetConfigById);
        AssertAll<GameModeId>(Config<GameModesViewConfig>().GetDataByGameMode);
        AssertAll<EmojiId>(new EmojiViewConfig().GetEmojiIcon);
        AssertAll<CommonVFXType>(CommonEffects.All.GetValueOrDefault);
        AssertAll<PerkVFXType>(PerkEffects.All.GetValueOrDefault);

        // The spells of enemies have no button.
        static void AssertAll<T>(Func<T, object?> pictureOf, params T[] without) where T : struct, Enum
            => Assert.Equal(without, Enum.GetValues<T>().Where(id => $"{id}" is not ("None" or "none") && pictureOf(id) is null));
    }

    private static T Config<T>() => MatchConfigs.All().OfType<T>().Single();
}
