using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>A badge with a count; hidden at zero.</summary>
public class CounterView : KelView
{
    public Label CounterField { get; set; } = null!;
    public bool ShowNumber { get; set; } = true;

    /// <summary>Without a number, shows "NEW" instead of an exclamation mark.</summary>
    public bool ShowNew { get; init; }

    public void SetCount(int count)
    {
        CounterField.Text = ShowNumber ? $"{count}" : ShowNew ? "NEW" : "!";

        // A long badge grows to the left, where its button is; to the right the window may end.
        var rect = CounterField.Rect;
        rect.SizeDelta = rect.SizeDelta with { X = 40 + 17 * (CounterField.Text.Length - 1) };
        rect.Pivot = rect.Pivot with { X = 1 - 20 / rect.SizeDelta.X };
        Object.Active = count > 0;
    }
}

/// <summary>Base of counter mediators. A subclass calls Refresh when its count may have changed.</summary>
public abstract class CounterMediator<TView> : KelMediator<TView> where TView : CounterView
{
    protected abstract int GetCount { get; }

    protected void Refresh() => view.SetCount(GetCount);
}
