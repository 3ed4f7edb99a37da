using System.Globalization;
using Cairnfall.App.Presentation;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.ViewConfigs;

/// <summary>
/// How one item effect is shown. `Trim` colours its sign, and the gems of an item that has it as its first effect.
/// `EffectSign` is the unit behind its value.
/// </summary>
public sealed record ItemEffectViewConfig(ItemEffectId ItemEffectId, Icon EffectIcon, Trim Trim, string EffectSign = "%")
{
    public string Description => Word.name;

    /// <summary>What an item with this first effect is called after.</summary>
    public string FirstEffectItemName => Word.label == "" ? Word.name : Word.label;

    public Hue Hue => new(Color.Lerp(Color.Hex(Trim.Light), Color.White, 0.45f), Color.Hex(Trim.Light));

    private Word Word => Words.Of("item-effects")[ItemEffectId];

    public Still ItemIcon(HeroId heroId, EquipmentType type) => ItemStills.Of(heroId, type, Trim);

    /// <summary>Such as "+4.5%".</summary>
    public string Format(float stat) => string.Create(CultureInfo.InvariantCulture, $"+{stat:0.#}{EffectSign}");
}
