using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>Every part of the interface on one page; they answer to mouse, keys and gamepad.</summary>
public static class Widgets
{
    public static void Build(SceneObject root)
    {
        var page = Canvas.Create("Widgets", parent: root).Rect;
        page.AddPanel("Sky", new PanelLook(Color.Hex(0x4FB3FF), Color.Hex(0x2A4FB8)) { Radius = 0 });
        Hero(page);
        Counters(page);
        Collection(page);
        Buttons(page);
        Fight(page);
    }

    private static void Hero(Rect page)
    {
        var name = page.AddLabel("Name", "Warrior", 66, TextLook.Thick);
        (name.Color, name.Shade) = (Color.White, Color.Hex(0xD6ECFF));
        name.Rect.Pin(At.UpperLeft, 250, -24, 400, 84);
        var level = page.AddBar("Level", Palette.Violet, "Level 12", 26);
        level.Share = 0.64f;
        level.Object.Get<Rect>()!.Pin(At.UpperLeft, 320, -112, 260, 42);

        var tip = page.AddPanel("Tip", Palette.Bubble).Rect.PinCenter(At.UpperLeft, 450, -275, 460, 120);
        tip.AddStory("Text", "Deal <color=#8DFB7E>15%</color> more damage to <color=yellow>frozen</color> enemies.")
            .Rect.Fill(24, 24, 24, 24);
        tip.AddRect("Tail").PinCenter(At.Bottom, 0, -12, 44, 44).Object.Add<BubbleTail>();
    }

    private static void Counters(Rect page)
    {
        var row = page.AddRect("Counters").Pin(At.UpperRight, -36, -20, 640, 56);
        row.Object.Add(new Row { Spacing = 40, Alignment = At.Right });
        (string Name, Icon Icon, Hue Hue, string Text)[] counters =
        [
            ("Energy", Icons.Bolt, Palette.Gold, "18/20"), ("Coins", Icons.Coin, Palette.Gold, "1,250"),
            ("Gems", Icons.Gem, Palette.Charge, "86"),
        ];
        foreach (var counter in counters)
            row.AddCounter(counter.Name, counter.Icon, counter.Hue, counter.Text).Panel.Rect.Pin(At.Center, 0, 0, 180, 48);
    }

    private static void Collection(Rect page)
    {
        var window = page.AddWindow("Collection", "Equipment");
        window.Panel.Rect.Pin(At.UpperRight, -36, -104, 984, 680);
        var count = window.Panel.Rect.AddLabel("Count", "23 / 60", 30);
        count.Color = Palette.Pale;
        count.Alignment = At.Right;
        count.Rect.FillTop(86, 96, 3);

        var tabs = window.Content.AddRect("Tabs").FillTop(72, 16);
        tabs.Object.Add(new Row { Spacing = 12, Alignment = At.LowerLeft });
        foreach (var (text, icon) in new[] { ("Weapons", Icons.Sword), ("Armour", Icons.Shield), ("Charms", Icons.Leaf) })
        {
            var tab = tabs.AddTab(text, text, icon);
            tab.Rect.Pin(At.Center, 0, 0, 226, 72);
            tab.IsOpen = icon == Icons.Sword;
        }

        var well = window.Content.AddPanel("Well", Palette.Well).Rect.Fill(0, 0, 0, 66);
        var list = well.AddScrollView("List");
        list.Object.Get<Rect>()!.Fill(0, 8, 0, 8);
        list.Content.Object.Add(new Grid { CellSize = new(162, 196), Spacing = new(20, 20), Padding = 24, Columns = 5 });
        Icon[] icons = [Icons.Sword, Icons.Heart, Icons.Gem, Icons.Bow, Icons.Skull, Icons.Flask, Icons.Crown];
        Hue[] rarities = [Palette.Steel, Palette.Green, Palette.Blue, Palette.Violet, Palette.Gold];
        for (var i = 0; i < 20; i++)
        {
            var (icon, rarity) = (icons[i * 3 % icons.Length], rarities[(i * 7 + i / 5) % 5]);
            var card = list.Content.AddCard($"Card {i}", icon, $"Lv. {1 + i * 5 % 14}", rarity);
            card.IsChosen = i == 6;
            card.Object.Add<Pressed>();
            if (i % 4 == 1)
                card.Face.AddBadge("New");
        }
        list.NormalizedPosition = new(0, 0.9f);
    }

    private static void Buttons(Rect page)
    {
        var row = page.AddRect("Buttons").Pin(At.LowerRight, -36, 150, 984, 96);
        row.Object.Add(new Row { Spacing = 28, Alignment = At.Right });
        (string Text, Hue Hue, Action<ButtonLook> State)[] buttons =
        [
            ("Upgrade", Palette.Green, _ => { }), ("Heroes", Palette.Blue, _ => { }),
            ("Leave", Palette.Red, button => button.IsPressed = true), ("Locked", Palette.Blue, button => button.IsLocked = true),
        ];
        foreach (var (text, hue, set) in buttons)
        {
            var button = row.AddButton(text, text, hue);
            button.Rect.Pin(At.Center, 0, 0, 225, 84);
            button.Object.Add<Pressed>();
            set(button);
        }
        var play = page.AddButton("Play", "PLAY", Palette.Gold, Icons.Bolt, 58);
        play.Rect.Pin(At.LowerRight, -36, 24, 520, 108);
        play.IsCalling = true;
        play.Caption.Look = TextLook.Thick;
        play.Icon!.Color = Palette.Gold.Light;
        play.Icon.Shade = Palette.Gold.Full;
        play.Object.Add<Pressed>();
        var close = page.AddButton("Close", "", Palette.Red, Icons.Cross);
        close.Rect.PinCenter(At.UpperRight, -84, -148, 72, 72);
        close.Object.Add<Pressed>();
    }

    private static void Fight(Rect page)
    {
        var banner = page.AddPanel("Wave", new PanelLook(Palette.Red.Light, Palette.Red.Full) { Radius = 999, Outline = 5, InnerEdge = 3 });
        banner.Rect.PinCenter(At.UpperLeft, 250, -470, 330, 62);
        banner.Rect.AddPicture("Skull", Icons.Skull).Rect.Pin(At.Left, 18, 0, 50, 50);
        banner.Rect.AddLabel("Text", "Wave 3 / 5", 36).Rect.Fill(56);
        var hit = page.AddLabel("Hit", "248", 72, TextLook.Thick);
        (hit.Color, hit.Shade) = (Color.Hex(0xFFF3A0), Color.Hex(0xFF9A2A));
        hit.Rect.PinCenter(At.UpperLeft, 640, -480, 200, 90);
        page.AddLabel("Critical", "CRIT!", 32).Rect.PinCenter(At.UpperLeft, 640, -424, 200, 40);

        var health = page.AddBar("Health", Palette.Health, "1,840 / 2,560", 26);
        health.Share = 0.72f;
        health.Object.Get<Rect>()!.Pin(At.UpperLeft, 86, -560, 380, 40);
        var wound = page.AddBar("Enemy", Palette.Wound);
        wound.Share = 0.3f;
        wound.Object.Get<Rect>()!.Pin(At.UpperLeft, 540, -568, 200, 24);

        page.AddJoystick("Walk").Rect.Pin(At.LowerLeft, 30, 40, 320, 320);
        (string Name, Icon Icon, Hue Hue, string Key, float X, float Y, float Size)[] skills =
        [
            ("Attack", Icons.Sword, Palette.Orange, "J", 760, 130, 176), ("Skill", Icons.Bolt, Palette.Violet, "K", 584, 94, 116),
            ("Dash", Icons.Foot, Palette.Green, "L", 640, 286, 116), ("Emoji", Icons.Face, Palette.Steel, "E", 480, 230, 84),
        ];
        foreach (var skill in skills)
        {
            var button = page.AddSkillButton(skill.Name, skill.Icon, skill.Hue, skill.Key);
            button.Rect.PinCenter(At.LowerLeft, skill.X, skill.Y, skill.Size, skill.Size);
            if (skill.Name == "Skill")
            {
                button.Cooldown.FillAmount = 0.6f;
                button.Seconds.Text = "4";
            }
            if (skill.Name == "Dash")
                button.Stacks.Text = "2";
        }
    }

    /// <summary>The shortest possible press handler.</summary>
    private sealed class Pressed : Behaviour, IPointerDown, IPointerUp
    {
        public void PointerDown(Touch touch) => Object.Get<Plate>()!.IsPressed = true;
        public void PointerUp(Touch touch) => Object.Get<Plate>()!.IsPressed = false;
    }
}
