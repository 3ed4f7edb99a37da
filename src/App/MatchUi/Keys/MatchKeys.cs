using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>Drives the match's joysticks from keys, mouse and gamepad. Whatever blocks touches blocks these too.</summary>
public sealed class MatchKeys(KeySign cancelSign, MovementJoystickView walking, params SkillJoystickView[] skills) : Behaviour
{
    private const Key CancelKey = Key.C;

    /// <summary>Seconds after the last step by keys for which the mouse belongs to the attack.</summary>
    private const double MouseAttacks = 10;

    private readonly SkillTouch[] touches = [.. skills.Select(skill => new SkillTouch(skill))];
    private readonly SteeredTouch walk = new();
    private readonly Aim aim = new();

    /// <summary>Kept for the next match, so that its signs name the right keys from the start.</summary>
    private readonly BoolPP playsWithoutMouse = new("Match.PlaysWithoutMouse", false);
    private double walkedAt = -MouseAttacks;
    private Hands? handsShown;
    private bool isWeaponAiming = true;

    private Hands HandsAtKeyboard => playsWithoutMouse ? Hands.Keys : Hands.KeysAndMouse;

    /// <summary>If false, mouse, Shift and right stick no longer aim the weapon. A held attack begins anew, without its aim.</summary>
    public void SetWeaponAiming(bool isAiming)
    {
        isWeaponAiming = isAiming;
        if (!isAiming)
            Array.Find(touches, static touch => touch.Key?.Skill == SkillType.Weapon)?.Restart();
    }

    protected override void OnEnabled() => Show.Pointers.Steering += Steer;

    protected override void OnDisabled()
    {
        Show.Pointers.Steering -= Steer;
        walk.Release();
        foreach (var touch in touches)
            touch.Release();
    }

    private void Steer()
    {
        var devices = Show.Devices;
        foreach (var key in SkillKey.All)
        {
            if (devices.WentDown(key.Key) && !HitsControl(key.Key, devices))
                Press(key, devices);
        }
        Walk(devices);
        foreach (var touch in touches)
            Push(touch, devices);
        YieldToAttacks(devices.MousePosition);
        ShowSigns(devices.PlaysWithPad ? Hands.Pad : HandsAtKeyboard);
    }

    /// <summary>A left click on a control is a touch, not an attack. On a banner, which may show during a fight, it is both.</summary>
    private static bool HitsControl(Key key, Devices devices)
        => key == Key.MouseLeft && Show.Canvases.FindAt(devices.MousePosition) is { } control
            && control.Object.GetAbove<JexJoystick>() is not { IgnoresMouse: true }
            && control.Object.GetAbove<Window>() is not { BlockInput: false };

    private void Press(SkillKey key, Devices devices)
    {
        // Space dashes with and without a mouse, so it says nothing about the player's hands.
        if (key.Hands != Hands.Pad && key.Key != Key.Space && key.Hands != HandsAtKeyboard)
            playsWithoutMouse.Value = key.Hands == Hands.Keys;
        for (var i = 0; i < skills.Length; i++)
        {
            if (skills[i].SkillType == key.Skill)
                touches[i].Press(key, devices);
        }
    }

    private void Walk(Devices devices)
    {
        var way = isWeaponAiming && Aim.StandsAndAims(devices, HandsAtKeyboard) ? Vector2.Zero : Aim.Walk(devices);
        if (way != Vector2.Zero)
            walkedAt = Show.Clock.Unscaled;
        if (way == Vector2.Zero)
            walk.Release();
        else
            walk.Hold(walking.Place, way, walking.RadiusOnScreen.X);
    }

    /// <summary>After a step by keys, clicks attack: the stick ignores them, and so does a button with an enemy behind it.</summary>
    private void YieldToAttacks(Vector2 mouse)
    {
        walking.IgnoresMouse = Show.Clock.Unscaled < walkedAt + MouseAttacks;
        foreach (var skill in skills)
            skill.IgnoresMouse = walking.IgnoresMouse && skill.Place.Contains(mouse) && aim.IsAtEnemy(mouse);
    }

    private void Push(SkillTouch touch, Devices devices)
    {
        if (touch.Key is not { } key)
            return;
        touch.Push(isWeaponAiming || key.Skill != SkillType.Weapon ? aim.Of(key, devices) : Vector2.Zero);
        if (devices.WentDown(CancelKey) || devices.WentDown(Key.PadEast))
            touch.Cancel();
        touch.ReleaseWhenOver(devices);
    }

    private void ShowSigns(Hands now)
    {
        if (now == handsShown)
            return;
        handsShown = now;
        cancelSign.Text = now == Hands.Pad ? "" : CancelKey.ToString();
        cancelSign.Icon = now == Hands.Pad ? KeyIcons.PadEast : null;
        foreach (var skill in skills)
        {
            var key = SkillKey.SignOf(skill.SkillType, now);
            var sign = skill.Button.KeySign;
            sign.Text = key.Sign is null ? key.Key.ToString() : "";
            sign.Icon = key.Sign;
            // A long word grows away from the button.
            sign.Rect.Pivot = At.Right;
            sign.Rect.AnchoredPosition = new(30, -10);
            sign.Rect.SizeDelta = sign.Wish;
        }
    }
}
