/*
 * Combines a perk's picture with its words and fills the numbers from the simulation's record into
 * its description. The base class does the formatting, while the hero and world versions supply
 * Word and Record for their id. The collections are made by Create from the picture tables, so a
 * perk without a picture has no entry and its lookup gives null. Description is worked out on the
 * first read and then kept by the instance.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.ViewConfigs;

/// <summary>How the interface shows a perk: picture, colour and words.</summary>
public abstract partial class PerkViewConfig(PerkPicture picture)
{
    private const string NumberColor = "#FFD65A";

    public Icon PerkIcon => picture.Still;
    public Icon SmallIcon => picture.Small;

    /// <summary>The colour of the card or stone behind the picture.</summary>
    public Hue Hue => picture.Hue;

    public string PerkName => Word.name;

    /// <summary>The perk's text, with each {Parameter} replaced by its value in the perk's record.</summary>
    public string Description => field ??= Placeholder.Replace(Word.description, Fill);

    protected abstract Word Word { get; }
    /// <summary>
    /// Read for each placeholder, so a description without any never needs the record.
    /// </summary>
    protected abstract PerkConfig Record { get; }

    /// <summary>
    /// Group 1 is the parameter's name. Group 2 takes a percent sign right after the brace, so that
    /// it is coloured along with the number.
    /// </summary>
    [GeneratedRegex(@"\{(\w+)\}(%?)")]
    private static partial Regex Placeholder { get; }

    /// <summary>
    /// The type is written in full because the plain name Match means the namespace
    /// Cairnfall.App.Match here.
    /// </summary>
    private string Fill(System.Text.RegularExpressions.Match placeholder)
    {
        // The name must match a ParameterType member, including its case, or Enum.Parse throws.
        // Values come from entry 0 of the parameters.
        var value = Record.parameters.At(0)[Enum.Parse<ParameterType>(placeholder.Groups[1].Value)].ToStage();
        // With a value of 12.5, a placeholder followed by % becomes
        // "<color=#FFD65A>12.5%</color>". At most two decimals are shown, with a point in every
        // culture.
        return $"<color={NumberColor}>{value.ToString("0.##", CultureInfo.InvariantCulture)}{placeholder.Groups[2].Value}</color>";
    }
}

public sealed class HeroPerkViewConfig(HeroPerkId heroPerkId, PerkPicture picture) : PerkViewConfig(picture)
{
    public HeroPerkId HeroPerkId => heroPerkId;

    protected override Word Word => Words.Of("hero-perks")[heroPerkId];

    /// <summary>
    /// Takes two steps: the collection gives the perk's reference, which then leads to the record.
    /// An id missing from the collection throws here.
    /// </summary>
    protected override PerkConfig Record => SimulationAssets.Find(
        SimulationAssets.Find<AllHeroPerksCollection>("match/hero-perks")!.GetHeroPerkById(heroPerkId)!.perkConfigRef)!;
}

public sealed class WorldPerkViewConfig(WorldPerkId worldPerkId, PerkPicture picture) : PerkViewConfig(picture)
{
    public WorldPerkId WorldPerkId => worldPerkId;

    protected override Word Word => Words.Of("world-perks")[worldPerkId];

    /// <summary>
    /// The same two steps as for hero perks, through the collection of world perks.
    /// </summary>
    protected override PerkConfig Record => SimulationAssets.Find(
        SimulationAssets.Find<AllWorldPerksCollection>("match/world-perks")!.GetWorldPerkById(worldPerkId)!.perkConfigRef)!;
}

public sealed class AllHeroPerksViewCollection : AllViewConfigsCollection<HeroPerkId, HeroPerkViewConfig>
{
    /// <summary>
    /// Entries keep the order of the picture table.
    /// </summary>
    public static AllHeroPerksViewCollection Create()
        => new() { AllViewConfigs = [.. HeroPerkPictures.All.Select(row => new HeroPerkViewConfig(row.Key, row.Value))] };

    protected override HeroPerkId IdOf(HeroPerkViewConfig config) => config.HeroPerkId;
}

public sealed class AllWorldPerksViewCollection : AllViewConfigsCollection<WorldPerkId, WorldPerkViewConfig>
{
    public static AllWorldPerksViewCollection Create()
        => new() { AllViewConfigs = [.. WorldPerkPictures.All.Select(row => new WorldPerkViewConfig(row.Key, row.Value))] };

    protected override WorldPerkId IdOf(WorldPerkViewConfig config) => config.WorldPerkId;
}
