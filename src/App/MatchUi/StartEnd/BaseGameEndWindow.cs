using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Presentation;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>What every result window shows.</summary>
public interface IGameEndWindow
{
    /// <summary>Null shows no hero.</summary>
    void SetHero(HeroViewConfig? hero);
    void UpdateRewards(RewardsData rewards);
}

/// <summary>
/// Base of the result windows. They fill the screen: the live hero on the left, rewards and found items on the right, and below
/// them the button back to the menu.
/// </summary>
public abstract class BaseGameEndWindow : Window, IGameEndWindow
{
    /// <summary>In canvas units.</summary>
    private const float HeroX = -440, ColumnX = 410, RowWidth = 690, ItemsHeight = 180, UsualSpacing = 30,
        CampHeight = 470, CampSinks = 110;

    /// <summary>In canvas units. The cards of many found items shrink to fit, but not below `SmallestCard`; then they overlap.</summary>
    private const float SmallestCard = 100, LeastSpacing = 12;

    /// <summary>The place of the first found item in the order of ComeIn, among the rewards.</summary>
    private const int FirstItemTurn = 10;

    /// <summary>In seconds.</summary>
    private const float MusicFade = 1;

    private static readonly Color evening = Color.Hex(0xD8CCF0);

    [Inject] protected readonly AudioConfig audioConfig = null!;
    [Inject] private readonly AudioPlayerModel audioPlayer = null!;
    [Inject] private readonly ItemPickupCardFactory itemPickupCardFactory = null!;
    [Inject] private readonly TrophiesModel trophiesModel = null!;

    private HeroPreview heroImage = null!;
    private Label coinsField = null!;
    private Label trophiesField = null!;
    private SceneObject rewardsContainer = null!;
    private SceneObject coinsRewardContainer = null!;
    private SceneObject trophiesRewardContainer = null!;
    private SceneObject equipmentDropContainer = null!;
    private SceneObject camp = null!;
    private Row equipmentHorizontalGroup = null!;
    private Figure? figure;

    protected BaseGameEndWindow()
    {
        IsFullScreen = true;
        FadeMode = WindowFadeMode.None;
        OnShow += Open;
    }

    protected abstract AudioClipData Sound { get; }
    protected abstract ResultMood Mood { get; }

    protected Word Words => Shell.Words.Of("windows")[GetType().Name];

    public void SetHero(HeroViewConfig? hero) => figure = hero?.HeroView;

    public void UpdateRewards(RewardsData rewards)
    {
        var trophies = trophiesModel.WithGoldPass(rewards.Trophies);
        coinsField.Text = $"+{rewards.CoinsCollected}";
        trophiesField.Text = $"+{trophies}";
        // A loss pays no coins, and nobody wants to read "+0".
        coinsRewardContainer.Active = rewards.CoinsCollected != 0;
        trophiesRewardContainer.Active = trophies != 0;
        rewardsContainer.Active = coinsRewardContainer.Active || trophiesRewardContainer.Active;
        var items = rewards.PickedUpEquipmentItems ?? [];
        var cardWidth = WidthOf(items.Count);
        equipmentDropContainer.Active = items.Count > 0;
        equipmentHorizontalGroup.Spacing = SpacingOf(items.Count, cardWidth, RowWidth);
        foreach (var (index, item) in items.Index())
        {
            var card = itemPickupCardFactory.CreateInstance(item, equipmentHorizontalGroup.Object);
            card.FitTo(cardWidth);
            card.Object.Get<Rect>()!.ComeIn(FirstItemTurn + index);
        }
        camp.Active = !rewardsContainer.Active && items.Count == 0;
    }

    private static float WidthOf(int cards)
        => Math.Clamp((RowWidth + LeastSpacing) / Math.Max(1, cards) - LeastSpacing, SmallestCard, ItemCardLook.Width);

    /// <summary>With many cards the spacing turns negative, so that the last card ends with the row.</summary>
    internal static float SpacingOf(int cards, float cardWidth, float rowWidth)
        => cards < 3 ? UsualSpacing : (rowWidth - cardWidth * cards) / (cards - 1);

    protected internal override void Build(Rect window)
    {
        Mood.AddBackdrop(window, HeroX);
        var page = window.AddPage();
        heroImage = HeroPreview.Create(page, HeroX, -66);
        heroImage.Object.Get<Rect>()!.SizeDelta += new Vector2(200, 0);
        Mood.AddTitle(page, Words.name);

        var column = page.AddRect("Column").PinCenter(At.Center, ColumnX, -14, RowWidth, 660);
        column.Object.Add(new Row { Downwards = true, Spacing = 30 });
        BuildLines(column);
        var rewards = AddRow(column, "Rewards", RewardTile.Size.Y);
        coinsField = RewardTile.Add(rewards, "Coins", Signs.Coin, turn: 0);
        trophiesField = RewardTile.Add(rewards, "Trophies", Signs.Trophy, turn: 1);
        rewardsContainer = rewards.Object;
        coinsRewardContainer = rewardsContainer.Children[0];
        trophiesRewardContainer = rewardsContainer.Children[1];
        equipmentDropContainer = AddRow(column, "Found", ItemsHeight).Object;
        equipmentHorizontalGroup = equipmentDropContainer.Get<Row>()!;

        camp = AddRow(column, "Camp", CampHeight).Object;
        AddCamp(camp.Get<Rect>()!);

        var size = ButtonSize.Celebration;
        EnterButton = page.AddButton<BackToMenuButtonView>("BackToMenu", Words.label, Palette.Orange, size: size.Text);
        EnterButton.Rect.PinCenter(At.Bottom, ColumnX, MenuLayout.Margin + size.Height / 2, size.Width, size.Height);
        Object.Add(new FadeWindowAnimation { HideDuration = 0.15f });
    }

    /// <summary>Fills the place of the rewards when there are none.</summary>
    private static void AddCamp(Rect row)
    {
        row.Object.Get<Row>()!.Enabled = false;
        row.AddGlow(Palette.Golden.WithAlpha(0.3f)).Rect.PinCenter(At.Bottom, 0, 40, 700, 420);
        var picture = row.AddPicture("Picture", NightCamp.Picture);
        picture.Color = evening;
        picture.Rect.Fill(0, -CampSinks, 0, CampSinks);
        row.ComeIn(6);
    }

    /// <summary>Adds the lines above the rewards.</summary>
    protected virtual void BuildLines(Rect column)
    {
        if (Words.description.Length > 0)
            AddRow(column, "Line", 64).AddLabel("Text", Words.description, 44);
    }

    protected static Rect AddRow(Rect column, string name, float height)
    {
        var row = column.AddRect(name);
        row.Object.Add(new SizeWish { Preferred = new Vector2(RowWidth, height) });
        row.Object.Add(new Row { Spacing = UsualSpacing });
        return row;
    }

    private void Open()
    {
        audioPlayer.FadeMusic(0, MusicFade);
        audioPlayer.PlaySfx(Sound);
        CoverMatch();
        if (figure is not null)
            StartRoutine(ShowHero(figure));
    }

    /// <summary>The preview switches its figure on in its next update, and an animator forgets its triggers while it is off.</summary>
    private IEnumerable<Wait> ShowHero(Figure hero)
    {
        heroImage.ShowHero(hero);
        if (heroImage.Animator is not { } animator)
            yield break;
        yield return Wait.EndOfFrame;
        yield return Wait.Until(() => animator.Object.ActiveInHierarchy);
        animator.SetTrigger(Mood.HeroTrigger);
    }

    /// <summary>The backdrop is opaque, so the match behind it is not drawn until the window leaves.</summary>
    private void CoverMatch()
    {
        if (GameplayAPI.MainCamera is not { Enabled: true } camera)
            return;
        camera.Enabled = false;
        OnHide += () => camera.Enabled = !camera.IsDestroyed;
    }
}
