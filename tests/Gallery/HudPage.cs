/*
 * Places figures on a lit ground and gives each a HUD filled with fixed sample values, together
 * with the controls of a match on the same canvas. Build calls Over for each figure, which creates
 * the body and its HUD and sets level, health and armor. The returned HUD then goes through Energy
 * for the two heroes or through Champion for enemies and the ally, and some get a nickname or
 * modifiers on top.
 */
using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Presentation;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>The HUDs of heroes, enemies and allies, in every state, beside the controls of a match.</summary>
internal static class HudPage
{
    public static void Build()
    {
        Studio.MatchCamera(new Vector3(0, 0.5f, 0.6f));
        Studio.Light();
        Studio.Ground("""
            ................
            ................
            .....,,,,,,,,,,,
            ,,,,,,,,,,......
            ................
            ................
            """);
        var canvas = Canvas.Create("Controls");
        var huds = canvas.Rect.AddRect("Hud");
        MatchControls.Build(canvas.Rect);

        var hunter = Over(huds, Hunter.Figure, -3, 0, HudTemplates.Hero, 12, 700, 480);
        hunter.Object.GetFirstBelow<NicknameLabel>()!.TextField.Text = "Hunter";
        var warrior = Over(huds, Warrior.Figure, 0.6f, -1.6f, HudTemplates.Companion, 7, 950, 130);
        Energy(hunter, 5, 8);
        Energy(warrior, 2.6f, 10, isLocked: true);
        warrior.Object.GetFirstBelow<NicknameLabel>()!.TextField.Text = "Ada";
        Champion(Over(huds, Skeleton.Figure, -7, 3, HudTemplates.Npc, 3, 120, 120), null);
        Champion(Over(huds, Skeleton.Figure, -4, 3.4f, HudTemplates.Npc, 3, 120, 7), null);
        var armored = Over(huds, Shield.Figure, -1, 3, HudTemplates.Npc, 4, 200, 160, armor: 120);
        Champion(armored, ModifierType.Armor);
        Champion(Over(huds, SkeletonMage.Figure, 2, 3.4f, HudTemplates.Npc, 5, 90, 60), ModifierType.FireElementalDamage);
        var giant = Over(huds, Giant.Figure, 6, 2.4f, HudTemplates.Npc, 9, 900, 640);
        Champion(giant, null);
        // Three modifiers at once on one HUD show how their labels share the space.
        foreach (var type in new[] { ModifierType.Stun, ModifierType.FireElemental, ModifierType.IceElemental })
            giant.Object.GetFirstBelow<ModifiersLabelView>()!.ShowModifier(type);
        Champion(Over(huds, BoneFriend.Figure, 3.4f, -2, HudTemplates.AllyNpc, 7, 120, 80), null);
    }

    /// <summary>
    /// Stands the figure on the stage, adds the components that tie it to a HUD, and copies the
    /// template under the common parent. Initialize links the HUD to this one body before any value
    /// is set.
    /// </summary>
    private static HudView Over(
        Rect huds, Figure figure, float x, float z, Template template, int level, float maxHealth, float health, float armor = 0)
    {
        var body = Studio.Stand(figure, x, z).Object;
        body.Add<CharacterHandles>();
        var view = body.Add<EntitySceneView>();
        var hud = template.Copy(huds.Object).Get<HudView>()!;
        hud.Initialize(view);
        hud.Object.GetFirstBelow<LevelLabelView>()!.SetLevel(level);
        var bar = hud.Object.GetFirstBelow<HealthBarView>()!;
        bar.SetMaxHealth(maxHealth);
        // The armor bar takes the maximum health as its own maximum, so 120 armor on a figure with
        // 200 health stands for 0.6 of the bar.
        bar.SetMaxArmor(maxHealth);
        // Without animation the bar has its final value at once, whenever the picture is taken.
        bar.ChangeHealthValue(health, animate: false);
        bar.ChangeArmorValue(armor, animate: false);
        return hud;
    }

    private static void Energy(HudView hud, float energy, float maxEnergy, bool isLocked = false)
    {
        var bar = hud.Object.GetFirstBelow<WeaponHUDView>()!;
        bar.InitializeWeaponEnergyProgressBar(maxEnergy);
        bar.ChangeEnergyValue(energy, isLocked, animate: false);
    }

    /// <summary>
    /// A null type switches the champion's icon off and sets the modifier to None; any other type
    /// shows the icon with that modifier.
    /// </summary>
    private static void Champion(HudView hud, ModifierType? type)
    {
        var mark = hud.Object.GetFirstBelow<ChampionView>()!;
        mark.ChampionIcon.Enabled = type is not null;
        mark.SetModifier(type ?? ModifierType.None);
    }
}
