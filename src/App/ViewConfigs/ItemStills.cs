using System.Collections.Concurrent;
using Cairnfall.App.Presentation;
using Cairnfall.App.Save;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.ViewConfigs;

/// The pictures of items: each hero's weapon and clothes, trimmed in a colour. A model is sculpted when it is first drawn.
public static class ItemStills
{
    private const float WeaponLean = -43;

    private static readonly ConcurrentDictionary<(HeroId, EquipmentType, Trim), Still> stills = [];

    /// An item for any hero looks like the Hunter's.
    public static Still Of(HeroId hero, EquipmentType type, Trim trim) => stills.GetOrAdd((hero, type, trim), Create);

    private static Still Create((HeroId Hero, EquipmentType Type, Trim Trim) item)
    {
        var isWeapon = item.Type == EquipmentType.Weapon;
        Action<Sculptor, Trim> sculpt = item.Hero switch
        {
            HeroId.Warrior => isWeapon ? WeaponModels.Sword : TunicModels.Mail,
            HeroId.Wizard => isWeapon ? WeaponModels.Rod : TunicModels.Robe,
            HeroId.Shaman => isWeapon ? WeaponModels.Wand : TunicModels.Poncho,
            _ => isWeapon ? WeaponModels.Bow : TunicModels.Cloak,
        };
        var model = new Model($"{item.Hero} {item.Type} {item.Trim.Light:X6}", s => sculpt(s, item.Trim));
        var lean = Angles.Euler(0, 0, isWeapon ? WeaponLean : 0);
        return new Still(set => new SceneObject(model.Name, set) { LocalRotation = lean }.Add(new MeshRenderer(model)))
        {
            Turn = -12, Down = isWeapon ? 4 : 12, Outline = 4,
        };
    }
}
