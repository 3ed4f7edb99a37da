using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// Keys and gamepad on the cards: a direction marks one, a confirming key takes it, a digit takes one at once.
internal sealed class PerkCardKeys(List<HeroPerkButton> cards) : Behaviour
{
    private readonly SteeredTouch touch = new();
    private int marked = -1, lastTilt;

    protected override void OnEnabled() => Show.Pointers.Steering += Steer;

    protected override void OnDisabled() => Show.Pointers.Steering -= Steer;

    private void Steer()
    {
        var devices = Show.Devices;
        var step = ReadStep(devices);
        var count = cards.FindLastIndex(static card => card.Interactable) + 1;
        if (count == 0)
            return;
        if (step != 0)
            marked = Math.Clamp(marked < 0 ? step < 0 ? 0 : count - 1 : marked + step, 0, count - 1);
        var isConfirmed = devices.WentDown(Key.Enter) || devices.WentDown(Key.Space) || devices.WentDown(Key.PadSouth);
        for (var i = 0; i < count; i++)
        {
            cards[i].IsMarked = i == marked;
            cards[i].Object.Get<CardLook>()!.IsChosen = i == marked;
            if (!devices.WentDown(Key.Digit1 + i) && !(isConfirmed && i == marked))
                continue;
            touch.Hold(cards[i].Rect);
            touch.Release();
        }
    }

    private int ReadStep(Devices devices)
    {
        var tilt = (int)MathF.Round(devices.LeftStick.X);
        var step = tilt == lastTilt ? 0 : tilt;
        lastTilt = tilt;
        return devices.WentDown(Key.A) || devices.WentDown(Key.Left) || devices.WentDown(Key.PadLeft) ? -1
            : devices.WentDown(Key.D) || devices.WentDown(Key.Right) || devices.WentDown(Key.PadRight) ? 1 : step;
    }
}
