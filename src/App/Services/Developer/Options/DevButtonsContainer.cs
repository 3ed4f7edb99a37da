using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Services;

/// <summary>Tabs with a page of buttons and toggles each. New controls go on the page of the last tab.</summary>
public sealed class DevButtonsContainer : KelView
{
    private const float TabHeight = 64, Width = 264, Height = 76, Gap = 20;
    private const int Columns = 3;

    private readonly List<(TabLook Tab, Rect Page)> tabs = [];

    private Rect Page => tabs.Count > 0 ? tabs[^1].Page : CreateTab("General");

    public Rect CreateTab(string name)
    {
        var rect = Object.Get<Rect>()!;
        var tab = rect.AddTab(name, name);
        tab.Rect.Pin(At.UpperLeft, 28 + tabs.Count * 210, 0, 200, TabHeight);
        tab.Object.Add<KelButton>().OnClick += () => Open(tab);
        var page = rect.AddPanel($"{name} page", Palette.Well).Rect.Fill(top: TabHeight);
        tabs.Add((tab, page));
        Open(tabs[0].Tab);
        return page;
    }

    public KelButton CreateButton(string text, Action onClick)
    {
        var button = Place(Page.AddButton<KelButton>(text, text, Palette.Blue, size: 28));
        button.OnClick += onClick;
        return button;
    }

    public KelToggle CreateToggle(string text, bool isOn, Action<bool> onToggle)
    {
        var toggle = Place(Page.AddCheckBox(text, isOn));
        toggle.OnToggle += onToggle;
        return toggle;
    }

    private static T Place<T>(T button) where T : KelButton
    {
        var (row, column) = Math.DivRem(button.Object.SiblingIndex, Columns);
        button.Rect.PinCenter(At.Top, (column - 1) * (Width + Gap), -Gap - Height / 2 - row * (Height + Gap), Width, Height);
        return button;
    }

    private void Open(TabLook chosen)
    {
        foreach (var (tab, page) in tabs)
            page.Object.Active = tab.IsOpen = tab == chosen;
    }
}
