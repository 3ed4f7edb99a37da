using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>A row of the merge window: one effect, which appears after a delay and may be new to the item.</summary>
public sealed class ItemEffectUpgradeView : StatField
{
    public void SetNewValue(string value)
    {
        Plate.AddRibbon("NEW", Palette.Orange.Light).Rect.PinCenter(At.Right, -282, 0, 170, 48);
        AddValue("New", value, At.Left, -100).Color = Palette.Good;
    }

    /// <summary>Keeps the row's place free until then.</summary>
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
