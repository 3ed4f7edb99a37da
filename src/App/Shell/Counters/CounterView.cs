using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// A badge that says how many things wait. With none it is not there.
public class CounterView : KelView
{
    public required Label CounterField { get; init; }
    public bool ShowNumber { get; init; } = true;

    /// In place of the number; otherwise it is an exclamation mark.
    public bool ShowNew { get; init; }

    public void SetCount(int count)
    {
        CounterField.Text = ShowNumber ? $"{count}" : ShowNew ? "NEW" : "!";
        Object.Active = count > 0;
    }
}

/// Whoever derives from it calls Refresh when its number may have changed.
public abstract class CounterMediator<TView> : KelMediator<TView> where TView : CounterView
{
    protected abstract int GetCount { get; }

    protected void Refresh() => view.SetCount(GetCount);
}
