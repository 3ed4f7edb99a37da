using System.Numerics;
using Cairnfall.App.Meta.Screens;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>
/// The HUD layouts of heroes, enemies and allies, anchored over the figure's head. Lengths in canvas units. Only the own hero's bar
/// is green, so that the eye finds it in a crowd; companions and helpers are blue.
/// </summary>
public static class HudTemplates
{
    private const float AboveHead = 12;

    /// <summary>
    /// How much higher a hero's bars are. They stay clear of hair, hat and crest, also while the hero leans forward. Any higher, they would
    /// cover the face of a character behind.
    /// </summary>
    private const float AboveHair = 4;

    /// <summary>The width of a hero's health and energy bars, in canvas units.</summary>
    private const float BarsWidth = 122;

    /// <summary>The colour of the part of a bar that has just been lost.</summary>
    private static readonly Color Lost = Color.Hex(0xFFF1DC);

    private static readonly PanelLook
        Track = new(Palette.Track) { Radius = 999, Outline = 3 },
        Pearl = new(Palette.Violet.Light, Palette.Violet.Full) { Radius = 999, Outline = 3, InnerEdge = 2 },
        Bubble = Palette.Bubble with { Radius = 999 },
        Speech = new(Color.White, Palette.Pale) { Radius = 999, Outline = 4 };

    public static readonly Template
        Hero = new("HeroHud", root => BuildHero(Begin(root, container => new HudView(container)), Palette.Health, isOwn: true)),
        Companion = new("CompanionHud", root => BuildHero(Begin(root, container => new HudView(container)), Palette.Blue, isOwn: false)),
        Npc = new("NpcHud", root => BuildNpc(Begin(root, container => new NpcHudView(container)), Palette.Wound, width: 72)),
        AllyNpc = new("AllyNpcHud",
            root => BuildNpc(Begin(root, container => new AllyNpcHudView(container)), Palette.Blue, width: 44, isHelper: true));

    private static Rect Begin(SceneObject root, Func<SceneObject, HudView> view)
    {
        var place = root.Add<Rect>().Pin(At.Center, 0, 0, 0, 0);
        var container = place.AddRect("Container").Pin(At.Center, 0, AboveHead, 0, 0);
        root.Add(view(container.Object));
        return container;
    }

    /// <summary>A companion's name, bars and signs are smaller; its pop-ups are messages, and stay as they are.</summary>
    private static void BuildHero(Rect hud, Hue hue, bool isOwn)
    {
        var status = hud.AddRect("Status").Pin(At.Center, 0, AboveHair, 0, 0);
        var name = status.AddLabel("Nickname", "", 24);
        name.Rect.PinCenter(At.Center, 0, 50, 260, 30);
        name.Object.Add(new Hug { Height = false });
        name.Object.Add(new NicknameLabel { TextField = name });

        var energy = WeaponHUDView.Build(status.AddRect("Energy").PinCenter(At.Center, 0, 4, BarsWidth, 10)).PotionFlashImage.Rect;
        var health = status.AddRect("Health").PinCenter(At.Center, 0, 22, BarsWidth, 20);
        var bar = AddBar(health, "Health", hue, Track);
        var armor = AddBar(health, "Armor", Palette.Steel);
        var label = health.AddLabel("Overall", "", 22);
        health.Object.Add(new HealthBarView { HealthBar = bar, ArmorBar = armor, OverallLabel = label });
        var level = health.AddLevel(-BarsWidth / 2 - 10, 32, text => new HeroLevelLabelView { TextField = text });
        var signs = AddModifiers(status, BarsWidth / 2 + 7, 22);
        status.Object.Add(new HeroCaption(isOwn) { Parts = [health, energy, level.Object.Get<Rect>()!, name.Rect, .. signs] });
        foreach (var popup in new[] { AddPerkPopup(hud), AddTextPopup(hud), AddEmojiPopup(hud), AddItemPopup(hud) })
            popup.Object.Add(new PopUpCaption(isOwn) { Parts = [popup] });
        if (!isOwn)
            status.Object.LocalScale = new Vector3(0.86f);
    }

    private static void BuildNpc(Rect hud, Hue hue, float width, bool isHelper = false)
    {
        var health = hud.AddRect("Health").PinCenter(At.Center, 0, 6, width, 11);
        var bar = AddBar(health, "Health", hue, Track);
        var armor = AddBar(health, "Armor", Palette.Steel);
        var corruption = AddBar(health, "Corruption", Palette.Violet);
        var view = health.Object.Add(new HealthBarView { HealthBar = bar, ArmorBar = armor, CorruptionBar = corruption });
        var level = health.AddLevel(-width / 2 - 14, 32, text => new NpcLevelLabelView { TextField = text });

        var champion = health.AddPicture("Champion", Icons.Crown, Palette.Gold);
        champion.Rect.PinCenter(At.Center, -width / 2 - 14, 32, 40, 40);
        var mark = champion.Object.Add(new ChampionView { ChampionIcon = champion });
        var signs = AddModifiers(hud, width / 2 + 5, 6);
        hud.Object.Add(new NpcCaption(view, mark, level, signs, isHelper)
        {
            Parts = [health, level.Object.Get<Rect>()!, champion.Rect, .. signs],
        });
    }

    internal static AnimatedProgressBar AddBar(Rect parent, string name, Hue hue, PanelLook? track = null)
    {
        var rect = parent.AddRect(name);
        if (track is not null)
            rect.Object.Add(new Panel { Look = track });
        var below = AddLayer(rect, "Transition", new PanelLook(Color.White) { Radius = 999 });
        var above = AddLayer(rect, "Main", new PanelLook(hue.Light, hue.Full) { Radius = 999, Gloss = 0.35f });
        return rect.Object.Add(new AnimatedProgressBar { MainSlider = above, TransitionSlider = below, RemoveTransitionColor = Lost });
    }

    private static Slider AddLayer(Rect bar, string name, PanelLook look)
    {
        var panel = bar.AddPanel(name, look);
        panel.Fill = Fill.Right;
        panel.FillAmount = 0;
        return panel.Object.Add(new Slider { FillImage = panel });
    }

    /// <summary>The level badge is a child of the bar, so that it does not give away an invisible character.</summary>
    private static LevelLabelView AddLevel(this Rect bar, float x, float size, Func<Label, LevelLabelView> view)
    {
        var pearl = bar.AddPanel("Level", Pearl);
        pearl.Rect.PinCenter(At.Center, x, 0, size, size);
        return pearl.Object.Add(view(pearl.Rect.AddLabel("Text", "", 22)));
    }

    /// <summary>The signs stand at the right end of the bar, clear of the numbers that rise above it.</summary>
    private static Rect[] AddModifiers(Rect hud, float x, float y)
    {
        var row = hud.AddRect("Modifiers").PinCenter(At.Center, x + 100, y, 200, 34);
        row.Object.Add(new Row { Alignment = At.Left, Spacing = 2 });
        Rect[] signs = [.. ModifierSign.OfVictims.Select(sign => AddSign(row, sign))];
        row.Object.Add(new ModifiersLabelView
        {
            Modifiers = [.. ModifierSign.OfVictims.Zip(signs, (sign, picture) => (sign.Type, picture.Object))],
        });
        return signs;
    }

    private static Rect AddSign(Rect row, ModifierSign sign)
    {
        var picture = row.AddPicture(sign.Type.ToString(), sign.Icon, sign.Hue);
        picture.Rect.PinCenter(At.Center, 0, 0, 34, 34);
        picture.Outline = 3;
        picture.Object.Active = false;
        return picture.Rect;
    }

    private static Rect AddTextPopup(Rect hud)
    {
        var bubble = hud.AddPanel("TextPopup", Bubble);
        bubble.Rect.PinCenter(At.Center, 0, 116, 380, 64);
        bubble.Object.LocalScale = Vector3.Zero;
        bubble.Object.Add(new HudTextPopupView { Label = bubble.Rect.AddLabel("Text", "", 28), HideAfter = 3 });
        return bubble.Rect;
    }

    private static Rect AddEmojiPopup(Rect hud)
    {
        var bubble = hud.AddRect("EmojiPopup").PinCenter(At.Center, 0, 140, 104, 104);
        bubble.Object.LocalScale = Vector3.Zero;
        var tail = bubble.AddPanel("Tail", Speech with { Radius = 5 }).Rect.PinCenter(At.Bottom, 0, 4, 28, 28);
        tail.Object.LocalRotation = Angles.Euler(0, 0, 45);
        var icon = bubble.AddPanel("Bubble", Speech).Rect.AddPicture("Icon", null);
        icon.Rect.Fill(10, 10, 10, 10);
        bubble.Object.Add(new EmojiPopUpView { Icon = icon, HideAfter = 2.2f });
        return bubble;
    }

    private static Rect AddItemPopup(Rect hud)
    {
        var popup = hud.AddRect("ItemPopup").PinCenter(At.Center, 0, 140, 150, 180);
        popup.Object.LocalScale = Vector3.Zero;
        var card = new SceneObject("Card", popup.AddRect("Content").Object) { LocalScale = new(0.64f) };
        ItemPickupCardView.Build(card);
        card.Get<Rect>()!.PinCenter(At.Center, 0, 0, ItemCardLook.Width, ItemCardLook.Height);
        popup.Object.Add(new ItemPickupShowView { ItemCard = card.Get<ItemPickupCardView>()!, HideAfter = 2.2f });
        return popup;
    }

    private static Rect AddPerkPopup(Rect hud)
    {
        var bubble = hud.AddPanel("PerkPopup", Bubble);
        bubble.Rect.PinCenter(At.Center, 0, 126, 84, 84);
        bubble.Object.LocalScale = Vector3.Zero;
        var icon = bubble.Rect.AddPicture("Icon", null);
        icon.Rect.Fill(2, 2, 2, 2);
        bubble.Object.Add(new PerkPopupView { Icon = icon });
        return bubble.Rect;
    }
}
