using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// A badge with a count; hidden at zero.
public class CounterView : KelView
{
    public required Label CounterField { get; init; }
    public bool ShowNumber { get; init; } = true;

    /// Without a number, shows "NEW" instead of an exclamation mark.
    public bool ShowNew { get; init; }

    public void SetCount(int count)
    {
        CounterField.Text = ShowNumber ? $"{count}" : ShowNew ? "NEW" : "!";
        Object.Active = count > 0;
    }
}

/// Base of counter mediators. A subclass calls Refresh when its count may have changed.
public abstract class CounterMediator<TView> : KelMediator<TView> where TView : CounterView
{
    protected abstract int GetCount { get; }

    protected void Refresh() => view.SetCount(GetCount);
}
