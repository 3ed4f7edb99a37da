/*
 * Builds buttons, cards, tabs, skill buttons, key signs and the joystick as children of the
 * rectangle they are called on. Each method adds a named rectangle, puts a look on it and returns
 * that look; the caller still has to place its rectangle. The inner pictures, labels and panels
 * that change later are stored in the look's properties. Buttons and cards hang their content on
 * Face, the others on the look's own Rect.
 */
using System.Numerics;

namespace Cairnfall.Stage;

public static partial class Parts
{
    extension(Rect parent)
    {
        /// <summary>Without a text the icon is centred.</summary>
        public ButtonLook AddButton(string name, string text, Hue hue, Icon? icon = null, float size = 32)
        {
            var button = parent.AddRect(name).Object.Add(new ButtonLook { Hue = hue });
            // The gap grows with the text: 9.6 for a size of 32, beside an icon of 48.
            var row = button.Face.Object.Add(new Row { Spacing = size * 0.3f });
            if (icon is not null)
            {
                button.Icon = button.Face.AddPicture("Icon", icon);
                button.Icon.Rect.Pin(At.Center, 0, 0, size * 1.5f, size * 1.5f);
            }
            button.Caption = button.Face.AddLabel("Caption", text, size);
            // An inactive caption is passed over by ActiveRects, so the row counts no gap for it
            // and centres the icon alone.
            button.Caption.Object.Active = text.Length > 0;
            row.Alignment = At.Center;
            return button;
        }

        /// <summary>A card with a large icon and a line of text below it.</summary>
        public CardLook AddCard(string name, Icon icon, string text, Hue hue)
        {
            var card = parent.AddRect(name).Object.Add(new CardLook { Hue = hue, Radius = 24, Gloss = 0 });
            // The second inset leaves the lowest 48 units free for the caption's strip; the icon
            // below keeps 56, a little more.
            card.Face.AddPanel("Light", CardLight).Rect.Fill(11, 48, 11, 11);
            card.Icon = card.Face.AddPicture("Icon", icon);
            card.Icon.Rect.Fill(22, 56, 22, 18);
            card.Caption = card.Face.AddLabel("Caption", text, 24);
            card.Caption.Rect.FillBottom(48, 6, 2);
            card.Caption.Shrinks = true;
            return card;
        }

        public TabLook AddTab(string name, string text, Icon? icon = null)
        {
            var tab = parent.AddRect(name).Object.Add<TabLook>();
            tab.Caption = tab.Rect.AddLabel("Caption", text, 28);
            // With an icon the text starts at 62, just past the icon's right side at 14 + 46 = 60.
            tab.Caption.Rect.Fill(icon is null ? 12 : 62, 0, 12, 8);
            tab.Caption.Shrinks = true;
            if (icon is null)
                return tab;
            tab.Icon = tab.Rect.AddPicture("Icon", icon);
            tab.Icon.Rect.Pin(At.Left, 14, -4, 46, 46);
            return tab;
        }

        public SkillButton AddSkillButton(string name, Icon icon, Hue hue, string key)
        {
            var button = parent.AddRect(name).Object.Add(new SkillButton { Hue = hue });
            // Anchors at 0.2 and 0.8 let the icon span the middle 60 percent of the button,
            // whatever size the caller gives it.
            button.Icon = button.Rect.AddPicture("Icon", icon);
            (button.Icon.Rect.AnchorMin, button.Icon.Rect.AnchorMax) = (new(0.2f), new(0.8f));
            button.Cooldown = button.Rect.AddPicture("Cooldown", Icons.Disc);
            button.Cooldown.Color = Palette.Ink.WithAlpha(0.72f);
            // Without shade and outline only the translucent colour remains, and the icon stays
            // visible through the disc.
            button.Cooldown.Shade = null;
            button.Cooldown.Outline = 0;
            button.Cooldown.Fill = Fill.Clock;
            // Starts at 0, so a new button shows no cooldown.
            button.Cooldown.FillAmount = 0;
            button.Seconds = button.Rect.AddLabel("Seconds", "", 52, TextLook.Thick);
            button.Stacks = button.Rect.AddLabel("Stacks", "", 30);
            button.Stacks.Rect.Pin(At.LowerRight, 0, 4, 50, 44);
            button.KeySign = button.Rect.AddKeySign("Key", key);
            // The centre is 18 units inside the corner and half the sign is 22, so it juts out by
            // 4 on both sides.
            button.KeySign.Rect.PinCenter(At.UpperLeft, 18, -18, 44, 44);
            return button;
        }

        public KeySign AddKeySign(string name, string key) => parent.AddRect(name).Object.Add(new KeySign { Text = key });

        public JoystickLook AddJoystick(string name)
        {
            var joystick = parent.AddRect(name).Object.Add<JoystickLook>();
            joystick.Base = joystick.Rect.AddPanel("Base", JoystickRing);
            joystick.Base.Rect.PinCenter(At.Center, 0, 0, 240, 240);
            foreach (var (side, degrees) in JoystickArrows)
            {
                var arrow = joystick.Base.Rect.AddPicture("Arrow", Chevron);
                arrow.Outline = 3;
                // The ring's radius is 120. An arrow centred at 90 reaches 110 and stays inside
                // it.
                arrow.Rect.PinCenter(At.Center, side.X * 90, side.Y * 90, 40, 40).Object.LocalRotation = Angles.Euler(0, 0, degrees);
            }
            // The knob is a child of the ring, so its position counts from the ring's centre and
            // it moves along with the ring.
            joystick.Knob = joystick.Base.Rect.AddPanel("Knob", JoystickKnob);
            joystick.Knob.Rect.PinCenter(At.Center, 0, 0, 104, 104);
            return joystick;
        }
    }

    private static readonly Icon Chevron = new(p => Shapes.Polygon(p, [0, -50, 75, 45, -75, 45]));
    /// <summary>
    /// Each angle is the counterclockwise turn from straight up to that side, so one shape serves
    /// all four directions.
    /// </summary>
    private static readonly (Vector2 Side, float Degrees)[] JoystickArrows
        = [(Vector2.UnitY, 0), (-Vector2.UnitX, 90), (-Vector2.UnitY, 180), (Vector2.UnitX, 270)];

    /// <summary>
    /// PanelLook.Draw cuts the radius to half the side, which turns the square of 240 into a
    /// circle.
    /// </summary>
    private static readonly PanelLook JoystickRing = new(Palette.Ink.WithAlpha(0.22f), Palette.Ink.WithAlpha(0.34f)) { Radius = 999 };
    private static readonly PanelLook JoystickKnob = new(Color.White, Color.Hex(0xC8D6F2)) { Radius = 999, Outline = 4, Shadow = 10 };
    private static readonly PanelLook CardLight = new(Color.White.WithAlpha(0.28f), Color.White.WithAlpha(0.08f)) { Radius = 15 };
}
