using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Meta;

/// <summary>Whatever a press uncovers, opens or changes, the second half of a double click does not press that too.</summary>
public sealed class DoubleClickTests
{
    /// <summary>Seconds of a frame on a usual and on a slow machine.</summary>
    private const double Fast = 0.05, Slow = 0.2;

    private readonly List<string> pressed = [];

    /// <summary>The last button is pressed twice, and then once more after a pause.</summary>
    [Theory]
    [InlineData(Hands.Mouse, Fast, "Shop", "gift", "Collect")]
    [InlineData(Hands.Mouse, Slow, "Shop", "gift", "Collect")]
    [InlineData(Hands.Gamepad, Fast, "Shop", "tokens.s", "Buy", "Collect")]
    [InlineData(Hands.Mouse, Fast, "Shop", "tokens.s", "Buy")]
    [InlineData(Hands.Mouse, Fast, "Shop", "Energy", "EnergyForGems")]
    [InlineData(Hands.Gamepad, Slow, "Shop", "chest.small")]
    [InlineData(Hands.Gamepad, Fast, "Shop", "gems.m")]
    [InlineData(Hands.Keyboard, Slow, "Shop", "gems.m")]
    [InlineData(Hands.Gamepad, Fast, "WeaponSlot", "bow", "AddToMerge", "bow", "AddToMerge", "bow", "AddToMerge")]
    [InlineData(Hands.Keyboard, Slow, "WeaponSlot", "bow", "AddToMerge", "bow", "AddToMerge", "bow", "AddToMerge")]
    [InlineData(Hands.Mouse, Fast, "Shop", "Back")]
    [InlineData(Hands.Mouse, Slow, "Quests", "CloseQuests")]
    public void Its_second_half_presses_nothing(Hands hands, double frame, params string[] names)
    {
        using var menu = new MenuVisit(tier: 4, hands);
        var bows = new Queue<int>(Enumerable.Range(0, 3).Select(_ => menu.Get<EquipmentModel>()
            .CreateNewItem(Rarity.Common, EquipmentType.Weapon, HeroId.Hunter, AnalyticsSource.Gameplay)));
        foreach (var name in names[..^1])
            menu.Press(Find(name));
        var last = Find(names[^1]);
        if (hands == Hands.Mouse)
            Show.Devices.MousePosition = last.Rect.ScreenArea.Center;
        else
            menu.WalkTo(last);
        menu.Wait(0.1);
        Visit.Get<KelButtonClickedSignal>().AddListener(pressed.Add);

        Press(hands, frame, pause: 0.25);
        Press(hands, frame, pause: 0.5);
        Assert.Equal([last.Object.Name], pressed);

        Press(hands, frame, pause: 0);
        Assert.Equal(2, pressed.Count);

        KelButton Find(string name)
        {
            name = name switch
            {
                "gift" => menu.Get<DailyOfferModel>().Offers[0].productId!,
                "bow" => $"Item {bows.Dequeue()}",
                _ => name,
            };
            menu.Visit.Wait(() => menu.Reachable().Contains(name));
            menu.Wait(0.5);
            return menu.Button(name);
        }
    }

    [Fact]
    public void Whoever_hurries_through_a_reward_and_presses_on_buys_nothing_more()
    {
        using var menu = new MenuVisit(tier: 4, Hands.Gamepad);
        menu.Press("Shop", "tokens.s", "Buy");
        Visit.Get<KelButtonClickedSignal>().AddListener(pressed.Add);
        while (menu.Top is OpenChestWithRewardsScreen)
            Press(Hands.Gamepad, Fast, pause: 0.15);
        for (var i = 0; i < 6; i++)
            Press(Hands.Gamepad, Fast, pause: 0.15);
        Assert.Equal("Collect", pressed[^1]);
    }

    /// <summary>A click between two frames.</summary>
    private static void Press(Hands hands, double frame, double pause)
    {
        var key = hands switch { Hands.Mouse => Key.MouseLeft, Hands.Keyboard => Key.Enter, _ => Key.PadSouth };
        Show.Devices.Press(key);
        Show.Devices.Release(key);
        for (var passed = 0.0; passed <= pause; passed += frame)
            Show.Current.Frame(frame);
    }
}
