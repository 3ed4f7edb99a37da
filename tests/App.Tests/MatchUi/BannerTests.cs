/*
 * Plays the start of a boss match and checks that presses made around its banners still reach the
 * simulation. Each test waits with Until for a window, sends input through Show.Devices, and reads
 * the result from simulation events or from the hero's input as well as from Visit.TopWindow.
 */
using System.Numerics;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Presentation;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.MatchUi;

/// <summary>The fight begins while the banners of a match's start still stand, and no press is lost to them.</summary>
public sealed class BannerTests() : Arena(match: "boss", more: ["--world-perk", "Meteor"])
{
    [Fact]
    public void A_dash_closes_the_world_perk_s_banner_once_it_can_be_read_and_is_a_dash_all_the_same()
    {
        var dashes = 0;
        SimRunner.Events.Subscribe<EventDashCast>(this, _ => dashes++);
        Until(() => Visit.TopWindow is WorldPerkRandomizerWindow);
        var name = Visit.TopWindow!.Object.GetFirstBelow<PerkView>()!.NameField!;
        Until(() => name.Text == "Falling Stars");
        // Pressed as soon as the name can be read, this dash counts but must leave the banner
        // standing. The same key half a second later closes it, and both dashes are counted in the
        // end.
        Tap(Key.Space);
        Assert.IsType<WorldPerkRandomizerWindow>(Visit.TopWindow);
        Pass(0.5);
        Tap(Key.Space);
        Assert.Null(Visit.TopWindow);
        Pass(0.5);
        Assert.Equal(2, dashes);
    }

    [Fact]
    public void An_attack_that_begins_while_a_banner_goes_is_held()
    {
        Show.Devices.MousePosition = Show.Canvases.ScreenSize * new Vector2(0.7f, 0.8f);
        Until(() => Visit.TopWindow is GameStartWindow);
        // First the start window must have been seen, or a missing window would pass for one that
        // has gone.
        Until(() => Visit.TopWindow is null);
        Show.Devices.Press(Key.MouseLeft);
        Pass(0.3);
        Assert.True(Sim.Hero.GetInput(Frame, Hero).attackPressed);
    }

    [Fact]
    public void A_click_at_an_enemy_behind_the_banner_attacks_and_closes_it()
    {
        // Waits for the window's shortcuts too, not only for the window itself.
        Until(() => Visit.TopWindow is WorldPerkRandomizerWindow { Focus.Shortcuts.Count: > 0 });
        // Aims at the perk's own card, so the click surely lands on the banner.
        Show.Devices.MousePosition = Visit.TopWindow!.Object.GetFirstBelow<PerkView>()!.Rect.ScreenArea.Center;
        Pass(0.1);
        Show.Devices.Press(Key.MouseLeft);
        Pass(0.3);
        Assert.True(Sim.Hero.GetInput(Frame, Hero).attackPressed);
        // The attack is read while the button is down; that the banner has closed is checked only
        // after the release.
        Show.Devices.Release(Key.MouseLeft);
        Pass(0.1);
        Assert.Null(Visit.TopWindow);
    }

    [Fact]
    public void An_emoji_can_be_sent_while_the_world_perk_s_banner_stands()
    {
        var sent = new List<EmojiId>();
        SimRunner.Events.Subscribe<EventEmojiSelected>(this, emoji => sent.Add(emoji.emojiId));
        Until(() => Visit.TopWindow is WorldPerkRandomizerWindow { Focus.Shortcuts.Count: > 0 });
        Pass(0.1);
        Tap(Key.Digit1);
        Assert.Equal([EmojiId.Smile], sent);
    }

    private static void Tap(Key key)
    {
        Show.Devices.Press(key);
        Pass(0.05);
        Show.Devices.Release(key);
        Pass(0.1);
    }

    /// <summary>
    /// Measures unscaled time, so the wait does not depend on the speed of the game.
    /// </summary>
    private static void Pass(double seconds)
    {
        var end = Show.Clock.Unscaled + seconds;
        Until(() => Show.Clock.Unscaled >= end);
    }
}
