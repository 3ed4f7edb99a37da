using Cairnfall.App.MatchUi;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tutorial;

/// <summary>One piece of a lesson's signs.</summary>
public abstract record Sign;

/// <summary>A key with its name, or with an icon.</summary>
public sealed record Cap(string Text, Icon? Icon = null) : Sign;

/// <summary>The four walking keys: up, left, down, right.</summary>
public sealed record Cluster(params Cap[] Caps) : Sign;

/// <summary>A word between keys.</summary>
public sealed record Joint(string Text) : Sign;

/// <summary>One way to do what a lesson asks, with a few words below it.</summary>
public sealed record Way(string Caption, params Sign[] Signs);

/// <summary>The keys of one lesson. At a keyboard the way with the mouse comes first, the one without second.</summary>
public sealed record LessonKeys(Way[] Keyboard, Way[] Pad)
{
    private static readonly Joint And = new("+");
    private static readonly Cap Click = new("", KeyIcons.MouseLeft), Trigger = new("RT");

    public static readonly LessonKeys
        Walk = new(
            [
                new("", new Cluster(new("W"), new("A"), new("S"), new("D"))),
                new("", new Cluster(Arrow(-90), Arrow(180), Arrow(90), Arrow(0))),
            ],
            [new("left stick", new Cap("", LessonIcons.LeftStick))]),
        Dash = new(
            [new("", new Cap("    Space    ")), new("", new Cap("L"))],
            [new("lower button", new Cap("", KeyIcons.PadSouth)), new("left shoulder", new Cap("L1"))]),
        Attack = new(
            [new("left click", Click), new("tap or hold", new Cap("J"))],
            [new("left button", new Cap("", KeyIcons.PadWest)), new("right trigger", Trigger)]),
        Aim = new(
            [
                new("point and click", new Cap("", LessonIcons.Pointer), And, Click),
                new("stand, aim, shoot", new Cap("Shift"), And, new Cap("WASD"), And, new Cap("J")),
            ],
            [new("aim with the right stick, then shoot", new Cap("", LessonIcons.RightStick), And, Trigger)]),
        Skill = new(
            [
                new("point and right-click", new Cap("", KeyIcons.MouseRight), new Joint("/"), new Cap("Q")),
                new("aims by itself", new Cap("K")),
            ],
            [new("upper button", new Cap("", KeyIcons.PadNorth)), new("right shoulder", new Cap("R1"))]);

    /// <summary>The keys that do the same as the hand on this joystick; null outside a match.</summary>
    public static LessonKeys? Of(JexJoystick? joystick, TutorialHandMode mode) => joystick switch
    {
        MovementJoystickView => Walk,
        DashJoystickView => Dash,
        WeaponJoystickView => mode == TutorialHandMode.Click ? Attack : Aim,
        SpellJoystickView => Skill,
        _ => null,
    };

    private static Cap Arrow(float degrees) => new("", new Icon(p => Icons.Arrow.DistanceAt(Shapes.Turn(p * 1.25f, degrees)) / 1.25f));
}
