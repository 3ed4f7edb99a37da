using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// The row of one effect in the merge window. It appears after a delay, and may show an effect that the item did not have.
public sealed class ItemEffectUpgradeView : StatField
{
    public void SetNewValue(string value)
    {
        Plate.AddRibbon("NEW", Palette.Orange.Light).Rect.PinCenter(At.Right, -282, 0, 170, 48);
        AddValue("New", value, At.Left, -100).Color = Palette.Good;
    }

    /// Keeps the row's place free until then.
    public void ShowAfter(float seconds)
    {
        Plate.Object.Active = false;
        StartRoutine(Appear(seconds));
    }

    private IEnumerable<Wait> Appear(float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        Plate.ComeIn().Object.Active = true;
    }
}
