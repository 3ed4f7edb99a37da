using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>Builds a match's joysticks: movement on the left, skills on the right, the most used largest and nearest the corner.</summary>
public static class MatchControls
{
    /// <summary>The width of the ring around a skill's button, in canvas units. The weapon's ring must end inside the window.</summary>
    private const float RingWidth = 50;

    private static readonly Place WeaponPlace = new(-132, 134, 156), SpellPlace = new(-312, 102, 112), DashPlace = new(-262, 270, 112);

    private static readonly PanelLook CancelLook = new(Palette.Red.Light, Palette.Red.Full) { Radius = 999, Outline = 5, InnerEdge = 3 };

    internal static readonly PanelLook RingLook
        = new(Color.White.WithAlpha(0.26f), Color.White.WithAlpha(0.12f)) { Radius = 999, InnerEdge = 4 };

    /// <summary>How far the skills' buttons reach into the screen from its lower right corner, in canvas units.</summary>
    internal static Vector2 Corner { get; } = Vector2.Max(WeaponPlace.Reach, Vector2.Max(SpellPlace.Reach, DashPlace.Reach));

    public static void Build(Rect canvas)
    {
        var cancel = canvas.AddPanel("Cancel", CancelLook);
        cancel.Rect.PinCenter(At.LowerRight, -110, 388, 108, 108);
        cancel.Rect.AddPicture("Cross", Icons.Cross).Rect.Fill(26, 26, 26, 26);
        var cancelSign = cancel.Rect.AddKeySign("Key", "");
        cancelSign.Rect.PinCenter(At.UpperLeft, 8, -8, 44, 44);
        cancel.Rect.KeepClear(cancelSign.Rect);

        var walking = Add(new MovementJoystickView(Stick(canvas)));
        var dash = Add(new DashJoystickView(Skill(canvas, "Dash", Icons.Foot, Palette.Green, DashPlace, cancel)));
        var spell = Add(new SpellJoystickView(Skill(canvas, "Spell", Icons.Bolt, Palette.Violet, SpellPlace, cancel)));
        var weapon = Add(new WeaponJoystickView(Skill(canvas, "Weapon", Icons.Sword, Palette.Orange, WeaponPlace)));
        canvas.Object.Add(new MatchKeys(cancelSign, walking, weapon, spell, dash));
        canvas.Object.Add(new EmojiKeys(EmojiJoystickView.Create(canvas)));
    }

    /// <summary>No bar, number or arrow lies on the button or its key sign.</summary>
    internal static void KeepClear(this SkillButton button) => button.Rect.KeepClear(button.KeySign.Rect);

    /// <summary>No bar, number or arrow lies on this part of the screen, or on the smaller one that juts out of it.</summary>
    internal static void KeepClear(this Rect part, Rect jutting)
    {
        part.Object.Add<FixedPart>();
        jutting.Object.Add<FixedPart>();
    }

    private static T Add<T>(T joystick) where T : JexJoystick => joystick.Place.Object.Add(joystick);

    private static JoystickParts Stick(Rect canvas)
    {
        var look = canvas.AddJoystick("Movement");
        look.Rect.Pin(At.LowerLeft, 40, 40, 320, 320);
        var fade = look.Base.Object.Add(new CanvasGroup { CatchesTouches = false });
        look.Object.Add(new StickFade(look.Rect, fade, look.Base.Object.Add<FixedPart>()));
        return new JoystickParts(look.Rect, look.Base, look.Knob.Rect) { HandlePadding = 0.6f, HideBackground = false };
    }

    /// <summary>A skill button inside a ring. `cancel` is the cancel area, for a skill that can be cancelled.</summary>
    private static JoystickParts Skill(Rect canvas, string name, Icon icon, Hue hue, Place at, Panel? cancel = null)
    {
        var place = canvas.AddRect(name).PinCenter(At.LowerRight, at.X, at.Y, at.Size, at.Size);
        var ring = place.AddPanel("Ring", RingLook);
        ring.Rect.Fill(-RingWidth, -RingWidth, -RingWidth, -RingWidth);
        var button = ring.Rect.AddSkillButton("Button", icon, hue, "");
        button.Rect.PinCenter(At.Center, 0, 0, at.Size, at.Size);
        button.KeepClear();
        button.Stacks.Rect.PinCenter(At.Bottom, 0, 10, 60, 40);
        place.Object.Add(new SightClearance(place, ring.Object.Add(new CanvasGroup())));
        return new JoystickParts(place, ring, button.Rect)
        {
            HandlePadding = 0.7f,
            Cancel = cancel is null ? new() : new() { CancelRect = cancel.Rect, ImagesToColor = [ring, cancel] },
        };
    }

    /// <summary>Where a skill's button has its middle, from the lower right corner of the screen, and its size, in canvas units.</summary>
    private readonly record struct Place(float X, float Y, float Size)
    {
        /// <summary>How far the button reaches from the corner with its ring.</summary>
        public Vector2 Reach => new Vector2(-X, Y) + new Vector2(Size / 2 + RingWidth);
    }
}
