using System.Numerics;
using Cairnfall.App.Save;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// What every result window shows.
public interface IGameEndWindow
{
    /// Null shows no hero.
    void SetHero(HeroViewConfig? hero);
    void UpdateRewards(RewardsData rewards);
}

/// Base of the result windows: the hero, the rewards, the items found, and the button back to the menu.
public abstract class BaseGameEndWindow : Window, IGameEndWindow
{
    /// In canvas units.
    private const float Width = 800, Height = 500, RowWidth = 640, ItemsHeight = 190, UsualSpacing = 30, HeadlineSize = 64;

    /// In seconds.
    private const float MusicFade = 1;

    [Inject] protected readonly AudioConfig audioConfig = null!;
    [Inject] private readonly AudioPlayerModel audioPlayer = null!;
    [Inject] private readonly ItemPickupCardFactory itemPickupCardFactory = null!;

    private Rect panel = null!;
    private Panel heroPlate = null!;
    private Picture heroImage = null!;
    private Label coinsField = null!;
    private Label trophiesField = null!;
    private SceneObject trophiesRewardContainer = null!;
    private SceneObject equipmentDropContainer = null!;
    private Row equipmentHorizontalGroup = null!;

    protected BaseGameEndWindow() => OnShow += PlaySound;

    protected abstract AudioClipData Sound { get; }

    private Word Words => Shell.Words.Of("windows")[GetType().Name];

    public void SetHero(HeroViewConfig? hero)
    {
        heroPlate.Object.Active = hero is not null;
        heroImage.Icon = hero is null ? null : PictureOf(hero.Stills);
        if (hero is not null)
            heroPlate.Look = new PanelLook(hero.HeroDetailBg.Light, hero.HeroDetailBg.Full) { Radius = 999, Outline = 5, InnerEdge = 4 };
    }

    public void UpdateRewards(RewardsData rewards)
    {
        coinsField.Text = $"+{rewards.CoinsCollected}";
        trophiesField.Text = $"+{rewards.Trophies}";
        trophiesRewardContainer.Active = rewards.Trophies != 0;
        var items = rewards.PickedUpEquipmentItems ?? [];
        ChangeHorizontalGroupBasedOnItemCount(items.Count);
        foreach (var item in items)
            itemPickupCardFactory.CreateInstance(item, equipmentHorizontalGroup.Object);
    }

    /// With many cards the spacing turns negative, so that the last card ends with the row.
    internal static float SpacingOf(int cards, float cardWidth, float rowWidth)
        => cards < 3 ? UsualSpacing : (rowWidth - cardWidth * cards) / (cards - 1);

    protected internal override void Build(Rect window)
    {
        var frame = window.AddWindow("Panel", Words.name);
        panel = frame.Panel.Rect.PinCenter(At.Center, 0, -110, Width, Height);
        frame.Title.Alignment = At.Center;
        frame.Title.Size = HeadlineSize;
        heroPlate = frame.Panel.Rect.AddPanel("HeroPlate", Palette.Well);
        heroPlate.Rect.PinCenter(At.Top, 0, 112, 220, 220);
        heroImage = heroPlate.Rect.AddPicture("Hero", null);
        heroImage.Rect.Fill(-50, -4, -50, -70);

        var column = frame.Content.AddRect("Column").Fill(0, 110, 0, 0);
        column.Object.Add(new Row { Downwards = true, Spacing = 18 });
        BuildLines(column);
        var rewards = AddRow(column, "Rewards", 110);
        coinsField = AddReward(rewards, "Coins", Signs.Coin);
        trophiesField = AddReward(rewards, "Trophies", Signs.Trophy);
        trophiesRewardContainer = trophiesField.Object.Parent!;
        equipmentHorizontalGroup = AddRow(column, "Found", ItemsHeight);
        equipmentDropContainer = equipmentHorizontalGroup.Object;
        EnterButton = frame.Content.AddButtonRow(ButtonSize.Celebration).Add<BackToMenuButtonView>("BackToMenu", Words.label, Palette.Gold);
    }

    /// Adds the lines above the rewards.
    protected virtual void BuildLines(Rect column)
    {
        if (Words.description.Length > 0)
            AddLine(column, "Line", Words.description, 32);
    }

    protected static Label AddLine(Rect column, string name, string text, float size)
    {
        var line = column.AddLabel(name, text, size);
        line.Object.Add(new SizeWish { Preferred = new Vector2(RowWidth, size * 1.4f) });
        return line;
    }

    protected virtual Icon PictureOf(HeroStills hero) => hero.Victory;

    private static Row AddRow(Rect column, string name, float height)
    {
        var row = column.AddRect(name);
        row.Object.Add(new SizeWish { Preferred = new Vector2(RowWidth, height) });
        return row.Object.Add(new Row { Spacing = UsualSpacing });
    }

    private static Label AddReward(Row row, string name, Icon icon)
    {
        var well = row.Object.Get<Rect>()!.AddPanel(name, Palette.Well).Rect;
        well.Object.Add(new SizeWish { Preferred = new Vector2(290, 110) });
        well.AddPicture("Icon", icon).Rect.Pin(At.Left, 18, 0, 74, 74);
        well.AddLabel("Name", Shell.Words.Of("windows")[name].name, 24).Rect.Fill(90, 62, 10, 10);
        var amount = well.AddLabel("Amount", "", 46);
        amount.Rect.Fill(96, 10, 16, 40);
        amount.Shrinks = true;
        return amount;
    }

    private void ChangeHorizontalGroupBasedOnItemCount(int count)
    {
        equipmentDropContainer.Active = count > 0;
        panel.SizeDelta = new Vector2(Width, count > 0 ? Height + ItemsHeight : Height);
        equipmentHorizontalGroup.Spacing = SpacingOf(count, itemPickupCardFactory.ElementWidth, RowWidth);
    }

    private void PlaySound()
    {
        audioPlayer.FadeMusic(0, MusicFade);
        audioPlayer.PlaySfx(Sound);
    }
}

public sealed class GameCompleteWindow : BaseGameEndWindow
{
    protected override AudioClipData Sound => audioConfig.WinSound;
}

public sealed class GameOverWindow : BaseGameEndWindow
{
    protected override AudioClipData Sound => audioConfig.LooseSound;

    protected override Icon PictureOf(HeroStills hero) => hero.Beaten;
}

/// The result of the endless mode, which has no goal: it shows the number of stages completed.
public sealed class InfiniteGameCompleteWindow : BaseGameEndWindow
{
    private Label number = null!;

    protected override AudioClipData Sound => audioConfig.WinSound;

    public void SetStageCompletedCount(int count) => number.Text = count.ToString();

    protected override void BuildLines(Rect column)
    {
        base.BuildLines(column);
        number = AddLine(column, "Number", "", 64);
    }
}
