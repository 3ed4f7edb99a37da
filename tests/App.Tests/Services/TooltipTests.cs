using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Shelf;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Services;

public sealed class TooltipTests : IDisposable
{
    private readonly Visit visit = new();
    private readonly Rect page;

    public TooltipTests()
    {
        visit.Wait(2);
        page = Canvas.Create("Page", TooltipView.SortingOrder - 1).Rect;
    }

    private static TooltipView Tooltip => Show.Scenes.Find<TooltipView>(inactive: true)!;

    public void Dispose() => visit.Dispose();

    [Theory]
    [InlineData(960, 500, false, 760, 578)]
    [InlineData(960, 1000, false, 760, 722)]
    [InlineData(1700, 500, false, 1446, 578)]
    [InlineData(200, 500, false, 74, 578)]
    [InlineData(960, 500, true, 482, 400)]
    [InlineData(300, 500, true, 378, 400)]
    [InlineData(960, 1000, true, 482, 854)]
    public void A_bubble_stands_where_the_window_has_room(float x, float y, bool isBeside, float left, float bottom)
    {
        var content = page.AddRect("Content").PinCenter(At.Center, 0, 0, 400, 200);
        var target = new Area(new Vector2(x - 50, y - 50), new Vector2(x + 50, y + 50));
        Visit.Get<ShowCustomTooltipSignal>().Dispatch(content, target, isBeside);
        visit.Wait(0.5);
        Assert.Equal(new Vector2(left, bottom), Vector2.Round(content.ScreenArea.Min));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_locked_button_says_why_and_the_click_that_closes_the_bubble_does_nothing_else(bool clicksBubble)
    {
        var (hidden, clicks) = (0, 0);
        Visit.Get<TooltipHiddenSignal>().AddListener(() => hidden++);
        Visit.Get<LocalizationConfig>().Parse(Language.EN, "why,\"Not yet, friend\"\n");
        var locked = AddButton("Locked", 300);
        locked.State = ButtonState.Locked;
        locked.Object.Add(new ButtonInactiveTooltipTrigger { Text = "why" });
        var other = AddButton("Other", 900);
        other.OnClick += () => clicks++;

        ClickWithMouse(locked.Rect);
        Assert.True(Tooltip.IsOpen);
        Assert.Equal("Not yet, friend", Tooltip.Bubble.Object.GetFirstBelow<Label>()!.Text);
        ClickWithMouse(clicksBubble ? Tooltip.Bubble : other.Rect);
        Assert.Equal((1, 0, false), (hidden, clicks, Tooltip.Object.Active));

        locked.State = ButtonState.Normal;
        ClickWithMouse(locked.Rect);
        ClickWithMouse(other.Rect);
        Assert.Equal((1, 1), (hidden, clicks));
    }

    [Fact]
    public void Floating_texts_run_side_by_side_stay_in_the_window_and_are_used_again()
    {
        var button = AddButton("Cover", 20);
        button.State = ButtonState.Locked;
        button.Object.Add(new InfoTextTriggerButton { Text = "Opens at 20 trophies, and not earlier", OnlyWhenButtonInactive = true });
        for (var round = 0; round < 2; round++)
        {
            ClickWithMouse(button.Rect);
            ClickWithMouse(button.Rect);
            var texts = Show.Scenes.FindAll<InfoTextView>();
            Assert.Equal(2, texts.Count);
            Assert.All(texts, text => Assert.True(text.Rect.ScreenArea.Min.X > 0));
            visit.Wait(2.1);
        }
        button.State = ButtonState.Normal;
        ClickWithMouse(button.Rect);

        Assert.Equal((0, 2), (Show.Scenes.FindAll<InfoTextView>().Count, Show.Scenes.FindAll<InfoTextView>(inactive: true).Count));
        Assert.Equal(Enumerable.Repeat("button=Cover", 4), visit.Events("LockedButtonClicked").Select(line => line.Describe()));
    }

    [Fact]
    public void A_label_without_a_translation_keeps_its_text_and_warns_once()
    {
        Visit.Get<LocalizationConfig>().Parse(Language.EN, "hello,Well met\\nfriend\nhello,twice");
        var log = Records.Log();
        var labels = new[] { "hello", "Unknown" }.Select(text => page.AddLabel("Label", text)).ToList();
        labels.ForEach(label => label.Object.Add<TextLocalization>());
        visit.Wait(0.5);
        Assert.Equal(["Well met\nfriend", "Unknown"], labels.Select(label => label.Text));
        Assert.Single(log, line => line.Contains("'Unknown' not found in a 'en'"));
        Assert.Equal((Language.FromCode("en-US"), "en-us"), (Language.FromCode("en_US"), Language.FromCode("en_US").ToCode()));
    }

    /// <summary>"Peace" has an initial letter, a joined pair and an isolated one; "house" an initial, a medial and a final one.</summary>
    [Theory]
    [InlineData("\u0633\u0644\u0627\u0645", "\uFEE1\uFEFC\uFEB3")]
    [InlineData("\u0628\u064A\u062A (12)\nOK", "(12) \uFE96\uFEF4\uFE91\nOK")]
    public void Arabic_letters_join_and_run_from_the_right(string written, string shown)
        => Assert.Equal(shown, ArabicText.Reshape(written));

    private KelButton AddButton(string name, float x)
    {
        var button = page.AddButton<KelButton>(name, name, Palette.Blue);
        button.Rect.Pin(At.LowerLeft, x, 200, 200, 80);
        return button;
    }

    private void ClickWithMouse(Rect target)
    {
        Show.Devices.MousePosition = target.ScreenArea.Center;
        visit.Press(Key.MouseLeft);
        visit.Wait(0.4);
    }
}
