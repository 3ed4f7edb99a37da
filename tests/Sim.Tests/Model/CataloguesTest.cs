/*
 * Turns the loaded content into a table of named trials and runs each as a test case of its own.
 * Rows pairs every row of a catalogue with the Try method for its kind, Names hands the keys to
 * xUnit, and the theory looks the trial up again and runs it while LogLines collects errors. Most
 * trials assert little themselves: they provoke the rules in a CatalogueMatch and leave the
 * verdict to the log. The remaining tests check the loader against a folder with wrong files, and
 * the component types against the rules for death handlers.
 */
namespace Cairnfall.Sim.Tests;

/// <summary>
/// Creates every row of every catalogue in content/match and plays with it. A parameter, a related asset or an AI setting that
/// a rule reads and the content lacks is an error line, and so is a kind without a rule. New rows are picked up by themselves.
/// </summary>
public class CataloguesTest
{
    /// <summary>
    /// Only the delegates are stored, so no match starts before its test runs. Enemies are keyed by
    /// kind and champion flag together, since one kind may have a row for each. A new type of
    /// catalogue needs its own line here.
    /// </summary>
    private static readonly Dictionary<string, Action> Trials = new([
        .. Rows<AllHeroesCollection, HeroConfigRefWithInfo>(all => all.heroes, row => row.heroId, TryHero),
        .. Rows<AllNpcsCollection, NpcConfigRefWithInfo>(all => all.npcs, row => (row.npcId, row.isChampion), TryNpc),
        .. Rows<AllHeroPerksCollection, HeroPerkConfigRefWithInfo>(all => all.perks, row => row.PerkId, TryHeroPerk),
        .. Rows<AllWorldPerksCollection, WorldPerkConfigRefWithInfo>(all => all.perks, row => row.PerkId, TryWorldPerk),
        .. Rows<AllGameModesCollection, GameModeConfigRefWithInfo>(all => all.gameModes, row => row.gameModeId, TryGameMode),
        .. Rows<AllCollectiblesCollection, CollectiblePrototypeWithId>(all => all.collectibles, row => row.id, TryCollectible),
        .. Rows<AllElementalModifierConfigsCollection, ElementalConfigRefWithId>(
            all => all.elementalConfigs, row => row.Type, TryElement),
        .. Rows<AllEnviroMechanicsCollection, EnviroMechanicConfigRefWithInfo>(
            all => all.mechanics, row => row.enviroMechanicId, TryMechanic),
    ]);

    public static TheoryData<string> Names => [.. Trials.Keys];

    [Theory, MemberData(nameof(Names))]
    public void Every_row_plays_without_an_error(string row)
    {
        // Has to be open before the trial starts, or errors from setting up the match would be
        // missed.
        using var log = new LogLines(LogLevel.Error);
        Trials[row]();
        // A rule that runs each tick can repeat the same error hundreds of times, so only distinct
        // lines are shown, five at most.
        Assert.True(!log.Errors.Any(), string.Join('\n', log.Errors.Distinct().Take(5)));
    }

    [Theory]
    [InlineData("coin", "collectibles/coin is missing, the file of CollectibleId.Coin")]
    [InlineData("", "collectibles/pearl is surplus: no CollectibleId has this name")]
    public void A_kind_without_a_file_and_a_file_without_a_kind_are_refused(string left, string reason)
    {
        using var folder = new TemporaryFolder();
        Directory.CreateDirectory(folder.Path + "/collectibles");
        // The pearl is written in both cases. With the coin left out the folder therefore has two
        // defects, and the message has to name the missing file all the same.
        foreach (var name in new[] { "health-orb", "coin", "energy-orb", "equipment-orb", "pearl" }.Where(name => name != left))
            File.WriteAllText($"{folder.Path}/collectibles/{name}.toml", "type = \"EntityTemplate\"\n[SimTransform]\n[Collectible]");
        File.WriteAllText(folder.Path + "/all.toml", "type = \"AllCollectiblesCollection\"\nfolder = \"collectibles\"");
        Assert.Contains(reason, Assert.Throws<ContentException>(() => GameContent.Load(folder.Path)).Message);
    }

    /// <summary>
    /// Compares by name and sees public members only. A component that merely declares a method
    /// with a handler's name compiles without the interface, and this test is what reports it.
    /// </summary>
    [Fact]
    public void A_component_with_death_handlers_has_the_interface_that_gets_them_called() => Assert.All(
        typeof(Npc).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(IComponent))
            && typeof(ICharacterLifecycle).GetMethods().Any(handler => type.GetMember(handler.Name).Length > 0)),
        type => Assert.True(type.IsAssignableTo(typeof(ICharacterLifecycle)), $"{type.Name} lacks ICharacterLifecycle"));

    /// <summary>
    /// A new component of this sort has to be entered in one of the five lists. The check goes one
    /// way: it does not ask whether a listed component still reacts.
    /// </summary>
    [Fact]
    public void Every_component_that_reacts_to_a_death_has_a_place_in_the_order() => Assert.Empty(
        typeof(Npc).Assembly.GetTypes().Where(type => type.IsValueType && type.IsAssignableTo(typeof(ICharacterLifecycle))).Except(
            new[] { LifecycleOrder.Character, LifecycleOrder.Weapon, LifecycleOrder.Spell, LifecycleOrder.Dash, LifecycleOrder.Mind }
                .SelectMany(order => order).Select(reaction => reaction.Component)));

    /// <summary>A second row with the same id fails here, as a duplicate key.</summary>
    private static IEnumerable<KeyValuePair<string, Action>> Rows<TCatalogue, TRow>(
        Func<TCatalogue, List<TRow>> rows, Func<TRow, object> id, Action<TRow> trial) =>
        from catalogue in GameFolder.Assets.All.OfType<TCatalogue>()
        from row in rows(catalogue)
        select KeyValuePair.Create($"{catalogue}: {id(row)}", () => trial(row));

    private static void TryHero(HeroConfigRefWithInfo row)
    {
        using var match = new CatalogueMatch(row.heroId);
        match.Fight();
    }

    /// <summary>
    /// The enemy is created aggressive and gets ten seconds to use its abilities on the hero before
    /// it is killed. Kill then waits for the effects of its death.
    /// </summary>
    private static void TryNpc(NpcConfigRefWithInfo row)
    {
        using var match = new CatalogueMatch();
        var enemy = match.Call(row.npcId, row.isChampion);
        match.Wait(300);
        match.Kill(enemy);
    }

    /// <summary>With every hero, since many perks only work with one weapon or spell.</summary>
    private static void TryHeroPerk(HeroPerkConfigRefWithInfo row)
    {
        foreach (var hero in GameFolder.Assets.All.OfType<AllHeroesCollection>().Single().heroes)
        {
            // A fresh match for each hero keeps perks and wounds apart. Errors from all of them
            // end up in the log of this one row.
            using var match = new CatalogueMatch(hero.heroId);
            var parameters = GameFolder.Assets.Find(row.perkConfigRef)!.parameters;
            match.Do(frame => frame.Get<HeroPerksComponent>(match.Hero).ActivatePerk(frame, row.PerkId, parameters));
            match.Fight();
        }
    }

    private static void TryWorldPerk(WorldPerkConfigRefWithInfo row)
    {
        // The perk goes in through the configuration, which CatalogueMatch lets the caller change
        // before the simulation begins.
        using var match = new CatalogueMatch(configure: config => config.worldPerks = [new(row.PerkId, 1)]);
        match.Fight();
    }

    private static void TryGameMode(GameModeConfigRefWithInfo row)
    {
        using var match = new CatalogueMatch(configure: config => config.CurrentGameMode = row.gameModeId);
        match.Fight();
    }

    /// <summary>The hero is wounded first: a healthy one leaves health orbs lying.</summary>
    private static void TryCollectible(CollectiblePrototypeWithId row)
    {
        using var match = new CatalogueMatch();
        // Subscribed before the collectible exists, so that a pickup in its very first tick would
        // count too.
        var collected = match.Hear<EventCollected>(_ => "collected");
        match.Do(frame => frame.Get<LivingObject>(match.Hero).SetCurrentHealth(frame, 10));
        match.Do(frame => DropCollectibleHelper.CreateCollectible(frame, row.id, match.Ahead(1), match.Ahead(1)));
        match.Wait(90);
        // Fails both when the hero never picks it up within three seconds and when it is collected
        // twice.
        Assert.Single(collected);
    }

    private static void TryElement(ElementalConfigRefWithId row)
    {
        using var match = new CatalogueMatch();
        var enemy = match.Call(NpcId.Giant);
        // The blow itself does only 1 damage; the five seconds afterwards give the element time to
        // run its course.
        match.Do(frame => WithElement(frame, new Attack(match.Hero, 1, DamageType.Weapon).AddSingleTarget(enemy)).Perform(frame));
        match.Wait(150);

        // The last arm takes every type not named above it, so a new element needs its own arm or
        // its row is tried with corruption.
        Attack WithElement(Frame frame, Attack attack) => row.Type switch
        {
            ModifierType.FireElemental => attack.AddFireElemental(frame, 10),
            ModifierType.IceElemental => attack.AddIceElemental(frame, 10),
            ModifierType.ElectricElemental => attack.AddElectricElemental(frame, 10),
            _ => attack.AddCorruptionElemental(frame, 10),
        };
    }

    /// <summary>A mechanic that some module has is tried there, since the module completes its template; others are created bare.</summary>
    private static void TryMechanic(EnviroMechanicConfigRefWithInfo row)
    {
        // Takes the first module whose map has a template with this mechanic. Without one, the
        // match runs on the practice module.
        var module = GameFolder.Assets.All.OfType<MapModuleConfig>()
            .FirstOrDefault(module => GameFolder.Assets.Find(module.Map)!.Templates.Any(IsOfRow));
        using var match = module == null ? new CatalogueMatch() : new CatalogueMatch(module: module.Path);
        // First throws if no template has the mechanic, so a row without one fails instead of
        // passing untested.
        if (module == null)
            match.Do(frame => frame.Create(GameFolder.Assets.All.OfType<EntityTemplate>().First(IsOfRow).Id));
        var mechanic = EntityHandle.None;
        // Keeps the last match if the module holds several of the same kind.
        foreach (var each in match.Frame.Each<EnviroMechanic>())
            mechanic = each.Value.enviroMechanicId == row.enviroMechanicId ? each.Entity : mechanic;
        // Puts the hero right on the mechanic, so that rules that depend on his being near it get
        // to run.
        match.Do(frame => frame.Get<SimTransform>(match.Hero).Position = frame.Get<SimTransform>(mechanic).Position);
        match.Wait(240);
        // Kill skips a mechanic that no longer exists, so one that used itself up in the meantime
        // is fine.
        match.Kill(mechanic);

        // A template without the component yields null, which equals no id.
        bool IsOfRow(EntityTemplate template) => template.Find<EnviroMechanic_Prototype>()?.enviroMechanicId == row.enviroMechanicId;
    }
}
