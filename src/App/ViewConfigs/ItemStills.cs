using System.Collections.Concurrent;
using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.App.Save;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.ViewConfigs;

/// <summary>The pictures of items: each hero's weapon and clothes, trimmed in a colour. A model is sculpted when first drawn.</summary>
public static class ItemStills
{
    private const float WeaponLean = -43;

    private static readonly ConcurrentDictionary<(HeroId, EquipmentType, Trim), Still> stills = [];

    /// <summary>An open chest with a sword and a rod in it, for a list that is still empty.</summary>
    public static readonly Still Finds = new(set =>
    {
        OakChest.Model.Stand(set).LocalRotation = Angles.Euler(100, 0, 0);
        Lean(set,
            new Model("Found sword", s => WeaponModels.Sword(s, new(0x7CC8FF, 0x3D86E8, Charm.Shield))), new(-.42f, 1.3f, -.15f), 204);
        Lean(set, new Model("Found rod", s => WeaponModels.Rod(s, new(0xC89CFF, 0x7A50DC, Charm.Drop))), new(.45f, 1.15f, -.15f), -24);
    }) { Turn = -16, Down = 14 };

    /// <summary>An item for any hero looks like the Hunter's.</summary>
    public static Still Of(HeroId hero, EquipmentType type, Trim trim) => stills.GetOrAdd((hero, type, trim), Create);

    private static void Lean(SceneObject set, Model model, Vector3 at, float degrees)
        => set.AddMesh(model, at).Object.LocalRotation = Angles.Euler(0, 0, degrees);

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
