using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The islands in a strip, the trophy road, and the buttons that start a match. After a victory it shows only rewards.</summary>
public sealed class MapScreen : MenuScreen, IQuestsHost
{
    /// <summary>From one island to the next, and from the last one to the road.</summary>
    public const float Distance = 640, TrophyRoadOffset = 640;

    /// <summary>The height of the islands' middles above the window's, and how far every second one lies above or below that.</summary>
    private const float StripHeight = 36, Zigzag = 20;
    private const float SidePanelWidth = 760, ScrollSeconds = 0.4f, NarrowingSeconds = 0.25f;

    private readonly List<SceneObject> disableOnRewardAnimation = [];
    private IReadOnlyList<IslandView> islands = [];
    private ScrollView scrollRect = null!;
    private Rect scrollRT = null!;
    private MapSky sky = null!;
    private Ribbon worldRibbon = null!;
    private int? namedPlace;

    /// <summary>The viewport's width when the padding was last set.</summary>
    private float paddedFor;

    public Rect IslandContainer { get; private set; } = null!;
    public TrophyRoadView TrophyRoad { get; private set; } = null!;
    public bool IsRewardsOnly { get; private set; }
    public bool ShowsQuests => !IsRewardsOnly;

    /// <summary>First in the row of the map's buttons, where it covers no island.</summary>
    public Vector2? QuestsHandle { get; } = new(
        -CoopButton.FromRight - MenuLayout.Gap - ToggleQuestsPanelButton.Width / 2, MenuLayout.Margin + ButtonSize.Main.Height / 2);
    public bool IsScrollLocked => !scrollRect.Enabled;

    /// <summary>How far right of the middle the road stops, so that what lies behind it fills at most a third of the window.</summary>
    public float RoadAside => MathF.Min(paddedFor / 6, Distance / 2);

    protected override string Title => "Map";

    private float Length => TrophyRoadOffset + Distance * (islands.Count - 1);

    /// <summary>How far the strip can be scrolled, in canvas units.</summary>
    private float Range => Length - RoadAside;

    /// <summary>The index of the island in the window's middle, a fraction between two. The road comes after the last island.</summary>
    public float Place
    {
        get
        {
            var (travelled, last) = (scrollRect.NormalizedPosition.X * Range, Length - TrophyRoadOffset);
            return travelled <= last ? travelled / Distance : islands.Count - 1 + (travelled - last) / (Range - last);
        }
    }

    public void Initialize(IReadOnlyList<IslandView> islandViews)
    {
        islands = islandViews;
        foreach (var (index, island) in islands.Index())
            island.Rect.AnchoredPosition = new Vector2(Distance * index, HeightOf(index));
        TrophyRoad.Rect.AnchoredPosition = new Vector2(Length, HeightOf(islands.Count));
        sky.Places = [.. islands.Select(island => SkyLook.Of(island.Surroundings)), SkyLook.Night];
        RefreshMapPadding();
    }

    public IslandView? GetIslandViewByIndex(int index) => islands.ElementAtOrDefault(index);

    public void ScrollTo(int index, bool animate)
    {
        var target = new Vector2(float.Clamp(index * Distance / Range, 0, 1), 0);
        Show.Tweens.Kill(scrollRect);
        if (animate)
            scrollRect.TweenPosition(target, ScrollSeconds).Ease(Eases.InOutSine).Unscaled();
        else
            scrollRect.NormalizedPosition = target;
    }

    public void ScrollToEnd(bool animate) => ScrollTo(islands.Count, animate);

    public void LockScroll() => scrollRect.Enabled = false;
    public void UnlockScroll() => scrollRect.Enabled = true;

    /// <summary>The island in the middle stays in the middle of what the side panel leaves.</summary>
    public void AnimateViewportSize(bool sidePanelOpen)
    {
        Show.Tweens.Kill(scrollRT);
        Show.Tweens.Value(scrollRT, () => scrollRT.OffsetMax.X, SetViewportSize, sidePanelOpen ? -SidePanelWidth : 0, NarrowingSeconds)
            .Ease(Eases.OutBack).Unscaled();
    }

    public void SetViewportSize(float offset)
    {
        scrollRT.OffsetMax = new Vector2(offset, 0);
        RefreshMapPadding();
    }

    /// <summary>Half a viewport before the first island, so that it can be scrolled to the middle, and less behind the road.</summary>
    public void RefreshMapPadding()
    {
        paddedFor = scrollRT.Size.X;
        IslandContainer.OffsetMin = new Vector2(paddedFor / 2, 0);
        scrollRect.Content.SizeDelta = new Vector2(paddedFor + Range, 0);
    }

    public void InitForRewardsOnly()
    {
        IsRewardsOnly = true;
        EnterButton = null;
        foreach (var hidden in disableOnRewardAnimation)
            hidden.Active = false;
        Heading.AnchoredPosition = Heading.AnchoredPosition with { X = MenuLayout.Margin };
    }

    protected override void BuildBackdrop(Rect backdrop)
    {
        sky = backdrop.Object.Add(new MapSky { Spacing = Distance });

        // PERF: a diorama is sculpted when it is first drawn. The clip leaves out all but those in the window and the next to come.
        backdrop.Object.Add<Clip>();
        scrollRT = backdrop.AddRect("Strip");
        scrollRT.Object.Add<TouchArea>();
        var content = scrollRT.AddRect("Map").Pin(At.Left, 0, 0, 0, 0);
        content.AnchorMin = At.LowerLeft;
        content.AnchorMax = At.UpperLeft;
        scrollRect = scrollRT.Object.Add(new ScrollView { Content = content, Horizontal = true, Vertical = false });
        IslandContainer = content.AddRect("Islands");
        TrophyRoad = TrophyRoadView.Create(IslandContainer);
    }

    protected override void BuildScreen(Rect page)
    {
        worldRibbon = Heading.AddRibbon("", Color.White);
        var controls = page.AddRect("Controls");
        CoopButton.Create(controls);
        GameModePickerButtonView.Create(controls);
        EnterButton = PlayButton.Create(controls);
        disableOnRewardAnimation.AddRange(controls.Object, BackButton!.Object);
        GetTrophiesAnimation.Create(page, this, new Vector2(IslandProgress.SignPlace.X, IslandProgress.SignPlace.Y + StripHeight));
    }

    protected override void OnLateUpdate()
    {
        if (scrollRT.Size.X != paddedFor)
            RefreshMapPadding();
        sky.Travelled = Place * Distance;
        NameWorld((int)MathF.Round(Place));
    }

    /// <summary>Beside the title stands the world of the island in the middle; the road belongs to none.</summary>
    private void NameWorld(int place)
    {
        if (place == namedPlace)
            return;
        namedPlace = place;
        var island = GetIslandViewByIndex(place);
        worldRibbon.Object.Active = island is not null;
        if (island is not null)
            worldRibbon.Show(island.WorldName, SkyLook.Of(island.Surroundings).Ribbon);
    }

    private static float HeightOf(int index) => StripHeight + (index % 2 == 0 ? -Zigzag : Zigzag);
}
