using Cairnfall.App.MatchUi;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Presentation;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.MatchUi;

/// <summary>The hero walks to the start's altar, and the player chooses with each device.</summary>
public sealed class PerkChoiceTests() : Arena(match: "boss")
{
    private static HeroPerksComponent Perks => Frame.Get<HeroPerksComponent>(Hero);
    private static int Taken => Frame.Resolve(Perks.currentHeroPerkIdChoice).Count;
    private static PerksPanelView Panel => Show.Scenes.Find<PerksPanelView>()!;

    [Theory]
    [InlineData(1, Key.Digit2)]
    [InlineData(0, Key.A, Key.Space)]
    [InlineData(1, Key.Right, Key.Left, Key.Enter)]
    [InlineData(2, Key.PadRight, Key.PadSouth)]
    [InlineData(1, Key.PadSouth, Key.PadSouth)]
    public void Keys_take_a_card(int card, params Key[] keys)
    {
        var wanted = Settle(WalkToAltar())[card].HeroPerkId;
        var emojis = 0;
        SimRunner.Events.Subscribe<EventEmojiSelected>(this, _ => emojis++);
        Tap(keys);
        Until(() => Visit.TopWindow is null && Perks.IsPerkActive(Frame, wanted));
        Pass(0.5);
        Assert.Equal((1, 0), (Taken, emojis));
    }

    [Fact]
    public void A_direction_that_is_held_while_the_cards_roll_marks_one_of_them()
    {
        WalkToAltar();
        Pass(0.3);
        Show.Devices.Press(Key.PadRight);
        Until(() => Visit.Get<FocusModel>().Focused is not null);
    }

    [Fact]
    public void Only_a_fresh_press_on_a_card_that_can_be_read_picks()
    {
        var window = WalkToAltar();
        Pass(0.8);
        Tap(Key.Digit1);
        Show.Devices.MousePosition = window.HeroPerkButtons[0].Rect.ScreenArea.Center;
        Show.Devices.Press(Key.MouseLeft);
        Until(() => window.HeroPerkButtons.All(card => card.DescriptionField!.Text != ""));
        Show.Devices.Release(Key.MouseLeft);
        Tap(Key.MouseLeft, Key.Digit1);
        Settle(window);
        Tap(Key.Space, Key.PadEast);
        Assert.Equal(0, Taken);
        Assert.Same(window, Visit.TopWindow);

        Tap(Key.MouseLeft);
        Until(() => Perks.IsPerkActive(Frame, window.HeroPerkButtons[0].HeroPerkId));
        Assert.All(window.HeroPerkButtons, card => Assert.False(card.Interactable));
        Until(() => Show.Scenes.Find<AltarView>()!.HasBurst);
    }

    [Theory]
    [InlineData(Key.MouseLeft)]
    [InlineData(Key.Digit1)]
    public void Whoever_still_shoots_takes_nothing_until_he_pauses_and_is_told_so(Key key)
    {
        var window = WalkToAltar();
        Pass(0.8);
        Show.Devices.MousePosition = window.HeroPerkButtons[0].Rect.ScreenArea.Center;
        Shoot(until: () => window.HeroPerkButtons.All(card => card.DescriptionField!.Text != ""));
        Assert.Contains("Choose a blessing", Texts());
        var turnedAt = Show.Clock.Unscaled;
        Shoot(until: () => Show.Clock.Unscaled > turnedAt + 4);
        Assert.Equal(0, Taken);
        Assert.Contains("Let go, then choose", Texts());

        Pass(0.55);
        Assert.Contains("Choose a blessing", Texts());
        Tap(key);
        Until(() => Perks.IsPerkActive(Frame, window.HeroPerkButtons[0].HeroPerkId));

        IEnumerable<string> Texts() => window.Object.GetBelow<Label>().Select(label => label.Text);

        void Shoot(Func<bool> until)
        {
            while (!until())
                Tap(key);
        }
    }

    [Fact]
    public void The_arch_opens_for_a_hero_who_stands_behind_it()
    {
        Until(() => Show.Scenes.Find<AltarView>() is not null);
        var altar = Show.Scenes.Find<AltarView>()!;
        var (foot, keystone) = (altar.Stones[0].Object.Parent!, altar.Stones[AltarArch.Rows - 1].Object.Parent!);
        var place = Frame.Get<SimTransform>(altar.EntityRef).Position;
        HeroPlace = place + FixedVec3.Forward;
        Until(() => keystone.LocalScale.X == 0);
        Assert.Equal(1, foot.LocalScale.X);
        HeroPlace = place - FixedVec3.Forward * 4;
        Until(() => keystone.LocalScale.X == 1);
    }

    [Fact]
    public void An_altar_that_comes_back_with_its_module_does_not_burst_again()
    {
        Settle(WalkToAltar());
        Tap(Key.Digit1);
        Until(() => Show.Scenes.Find<AltarView>()!.HasBurst);
        MoveWindow(2, first: 1);
        MoveWindow(1, first: 0);
        Until(() => Show.Scenes.FindAll<AltarView>().Any(view => Frame.Get<MapEntity>(view.EntityRef).moduleIndex == 0));
        var altar = Show.Scenes.FindAll<AltarView>().Single(view => Frame.Get<MapEntity>(view.EntityRef).moduleIndex == 0);
        Assert.True(altar.HasBurst);
        Assert.Equal(2, altar.Stones.Count(stone => stone.Object.Active));

        static void MoveWindow(int module, int first)
        {
            HeroPlace = new FixedVec3(0, 0, 5) + Frame.Global.DynamicMapData.GetModuleByGlobalIndex(Frame, module).offset;
            Pass(0.1);
            InTick(() => Frame.Signals.RefreshDynamicMap());
            Until(() => Frame.Global.DynamicMapData.from == first);
        }
    }

    [Fact]
    public void The_match_picks_for_a_player_who_takes_too_long()
    {
        var timer = WalkToAltar().Object.GetFirstBelow<HeroPerkTimerView>()!;
        Until(() => Perks.maxTimeToPickPerk.GetLeftTime(Frame) < Fixed.Ratio(72, 10));
        Assert.Equal("00:08", timer.Text);
        Until(() => timer.IsHurrying);
        Assert.Equal("00:05", timer.Text);
        Until(() => Visit.TopWindow is null);
        Assert.Single(Panel.Icons);
    }

    /// <summary>The top bar, where it is told, gives way to the cards, and the match chooses only after ten seconds.</summary>
    [Fact]
    public void The_news_that_a_friend_has_left_outlasts_the_cards()
    {
        var line = Show.Scenes.FindAll<WaitingLineView>(inactive: true).Single();
        line.Object.Active = true;
        WalkToAltar();
        line.TellFriendLeft(hadHero: true);
        Until(() => Visit.TopWindow is null);
        Pass(4.5);
        Assert.True(line.IsShown);
        Pass(2);
        Assert.False(line.IsShown);
    }

    [Fact]
    public void An_empty_offer_is_declined_with_its_button()
    {
        foreach (var perk in Enum.GetValues<HeroPerkId>())
            Frame.Resolve(Perks.blackList).Add((int)perk);
        Assert.DoesNotContain(WalkToAltar().HeroPerkButtons, card => card.Object.Active);
        Pass(0.6);
        Tap(Key.Enter);
        Assert.Null(Visit.TopWindow);
        Assert.False(Frame.Get<AllModifiersComponent>(Hero).IsModifierActive(Frame, ModifierType.SteeringDisabled));
    }

    [Fact]
    public void Tab_explains_one_blessing_after_the_other_and_a_press_closes_the_tooltip()
    {
        foreach (var perk in new[] { HeroPerkId.MoreDamage, HeroPerkId.Evasion })
            InTick(() => Perks.ActivatePerk(Frame, perk, Frame.GetHeroPerkConfig(perk)!.parameters));
        Pass(1);
        var tooltip = Panel.Object.Children.Select(child => child.Get<PerkTooltipView>()).Single(view => view is not null)!;
        Tap(Key.Tab);
        Assert.Matches("^You deal <.*>20%<.*> more damage", tooltip.DescriptionField!.Text);
        Tap(Key.PadSelect);
        Assert.Equal("Light Feet", tooltip.NameField!.Text);
        Pass(3.5);
        Assert.True(tooltip.Object.Active);
        Pass(1);
        Assert.False(tooltip.Object.Active);

        Tap(Key.Tab);
        Show.Devices.MousePosition = Show.Canvases.ScreenSize / 2;
        Tap(Key.MouseLeft);
        Assert.Null(tooltip.Target);
    }

    private static HeroPerkRandomizerWindow WalkToAltar()
    {
        Until(() => Show.Scenes.Find<AltarView>() is not null);
        HeroPlace = Frame.Get<SimTransform>(Show.Scenes.Find<AltarView>()!.EntityRef).Position - FixedVec3.Forward * 4;
        Show.Devices.Press(Key.W);
        Until(() => Visit.TopWindow is HeroPerkRandomizerWindow);
        Show.Devices.Release(Key.W);
        return (HeroPerkRandomizerWindow)Visit.TopWindow!;
    }

    private static IReadOnlyList<HeroPerkButton> Settle(HeroPerkRandomizerWindow window)
    {
        Until(() => window.HeroPerkButtons.All(card => card.Interactable));
        Pass(0.05);
        return window.HeroPerkButtons;
    }

    private static void Tap(params Key[] keys)
    {
        foreach (var key in keys)
        {
            Show.Devices.Press(key);
            Pass(0.05);
            Show.Devices.Release(key);
            Pass(0.15);
        }
    }

    private static void Pass(double seconds)
    {
        var end = Show.Clock.Unscaled + seconds;
        Until(() => Show.Clock.Unscaled >= end);
    }
}
