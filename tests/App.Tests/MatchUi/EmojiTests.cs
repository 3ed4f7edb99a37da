/*
 * Drives the emoji wheel of a running match by touch, key and command, and checks what is sent and
 * what the bubble over the hero shows. The constructor subscribes to the simulation's emoji event,
 * whose handler fills the list that the tests compare. Swipe puts a finger on the wheel and leaves
 * it there until the caller releases it, and Pass lets the simulation run on before the list is
 * read.
 */
using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Tests.Presentation;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.MatchUi;

public sealed class EmojiTests : Arena
{
    private readonly List<EmojiId> sent = [];

    public EmojiTests()
    {
        SimRunner.Events.Subscribe<EventEmojiSelected>(this, emoji => sent.Add(emoji.emojiId));
        // Touches go to whatever lies on top, so the tests begin only when the button itself is
        // found at the middle of the wheel.
        Until(() => Show.Canvases.FindAt(Wheel.Place.ScreenArea.Center) is SkillButton);
    }

    private static EmojiJoystickView Wheel => Show.Scenes.Find<EmojiJoystickView>()!;

    /// <summary>After each drag the button is tapped, which sends the last emoji chosen, or the default one.</summary>
    [Fact]
    public void A_drag_sends_the_emoji_of_its_slot_and_a_tap_repeats_it()
    {
        (Vector2 Drag, EmojiId[] Sent)[] cases =
        [
            (new(1, 1), [EmojiId.Thumb]), (new(0, 1), [EmojiId.Smile, EmojiId.Smile]), (new(-1, 0), [EmojiId.Thumb, EmojiId.Thumb]),
            (new(-1, -2), [EmojiId.Help, EmojiId.Help]), (new(1, -2), [EmojiId.Help]),
        ];
        // The first and the last drag hit no slot, so only the tap sends: Thumb as the default,
        // then Help as the choice left by the case before. The order of the cases matters.
        foreach (var (drag, expected) in cases)
        {
            sent.Clear();
            Swipe(drag).Release();
            Pass();
            Swipe(Vector2.Zero).Release();
            Pass();
            Assert.Equal(expected, sent);
        }
    }

    [Fact]
    public void A_touch_that_is_taken_away_sends_nothing()
    {
        Swipe(new(-1, 0));
        Assert.True(Wheel.IsDragged);
        // The finger is never lifted; the wheel disappears under it, and the slot it points at
        // must not count as chosen.
        Wheel.Object.Active = false;
        Pass();
        Assert.Empty(sent);
    }

    [Theory]
    [InlineData(Key.E, EmojiId.Thumb)]
    [InlineData(Key.Digit1, EmojiId.Smile)]
    [InlineData(Key.PadDown, EmojiId.Help)]
    public void A_key_shows_its_emoji_over_the_hero_for_a_while(Key key, EmojiId expected)
    {
        Show.Devices.Press(key);
        Show.Devices.Release(key);
        var bubble = Show.Scenes.Find<EmojiPopUpView>()!;
        Until(() => bubble.Object.LocalScale.X >= 1);
        Assert.Equal([expected], sent);
        Assert.Same(Wheel.Slots.Single(slot => slot.EmojiId == expected).IconSprite, bubble.Icon.Icon);
        Until(() => bubble.Object.LocalScale.X == 0);
    }

    [Fact]
    public void The_card_of_a_found_item_takes_the_emoji_s_place()
    {
        var (bubble, card) = (Show.Scenes.Find<EmojiPopUpView>()!, Show.Scenes.Find<ItemPickupShowView>()!);
        KelSimulation.SendCommand(new ShowEmojiCommand { emojiId = EmojiId.Smile });
        Until(() => bubble.Object.LocalScale.X >= 1);
        InTick(() =>
        {
            // Both events carry index 1, so the rarity drawn first belongs to the orb collected
            // after it.
            Frame.Events.DrawEquipmentDropRarity(Hero, collectibleIndex: 1);
            Frame.Events.EquipmentOrbCollected(Hero, collectibleIndex: 1);
        });
        Until(() => card.Object.LocalScale.X >= 1);
        Assert.Equal(0, bubble.Object.LocalScale.X);
    }

    private static SteeredTouch Swipe(Vector2 drag)
    {
        var touch = new SteeredTouch();
        touch.Hold(Wheel.Place, drag, Wheel.RadiusOnScreen.X);
        return touch;
    }

    private static void Pass()
    {
        // Ten ticks counted in simulation frames, not in seconds.
        var end = Frame.Number + 10;
        Until(() => Frame.Number >= end);
    }
}
