using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// The strip of the shop's sections. It scrolls to a section, and reports which one the player has scrolled to.
public sealed class ShopScrollRectView(ScrollView scroll) : KelView
{
    private const float SnapSeconds = 0.3f;

    private readonly List<ShopTabContainer> containers = [];

    private Tween? snapTween;
    private ShopTabCategory currentCategory = ShopTabCategory.DailyOffers;

    public event Action<ShopTabCategory>? OnCategoryChanged;

    public static ShopScrollRectView Create(Rect parent)
    {
        var scroll = parent.AddStrip("Strip");
        scroll.Content.Object.Add(new Row { Spacing = MenuLayout.Gap });
        return parent.Object.Add(new ShopScrollRectView(scroll));
    }

    public void Add(ShopTabContainer section, ShopTabCategory category, string name)
    {
        section.BuildOn(scroll.Content.AddOpenWell($"{category}"), category, name);
        containers.Add(section);
    }

    public void SnapToTab(ShopTabCategory category)
    {
        var index = containers.FindLastIndex(section => section.Category == category);
        if (index < 0)
            return;
        var middle = (StartOf(index) + containers[index].Width / 2) / StartOf(containers.Count);
        var target = index == 0 ? 0 : index == containers.Count - 1 ? 1 : middle;
        snapTween?.Kill();
        snapTween = scroll.TweenPosition(scroll.NormalizedPosition with { X = target }, SnapSeconds).Ease(Eases.OutQuint).Unscaled();
        Report(category);
    }

    /// The scroll position, from 0 to 1, is shared out among the sections by their widths.
    public void FollowScrolling()
    {
        if (snapTween is { IsRunning: true })
            return;
        var place = scroll.NormalizedPosition.X * StartOf(containers.Count);
        var index = 0;
        while (index < containers.Count - 1 && place >= StartOf(index + 1))
            index++;
        if (containers[index].Category != currentCategory)
            Report(containers[index].Category);
    }

    private float StartOf(int index)
    {
        var start = 0f;
        for (var i = 0; i < index; i++)
            start += containers[i].Width + MenuLayout.Gap;
        return start;
    }

    private void Report(ShopTabCategory category)
    {
        currentCategory = category;
        OnCategoryChanged?.Invoke(category);
    }
}

public sealed class ShopTabContainerMediator : KelMediator<ShopScrollRectView>
{
    [Inject] private readonly ShowShopCategorySignal showCategorySignal = null!;
    [Inject] private readonly ShopCategoryChangedSignal changedSignal = null!;

    public override void OnRegister()
    {
        view.OnCategoryChanged += changedSignal.Dispatch;
        showCategorySignal.AddListener(view.SnapToTab, this);
    }

    public override void OnUpdate() => view.FollowScrolling();

    public override void OnRemove() => view.OnCategoryChanged -= changedSignal.Dispatch;
}
