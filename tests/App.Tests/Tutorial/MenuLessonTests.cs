/*
 * Checks lessons of the menu one at a time by letting a simulated player start from a prepared
 * save and press what the lesson offers. The callback given to Newcomer edits the save in a short
 * earlier visit, which is quit before the visit under test starts from the same disk. Tests then
 * drive the player with Follow, FollowLessons or PressFirst and compare the clicked names, the
 * saved state and the framed button. Player, Framed and Show are reached statically and mean the
 * running visit, so helpers such as Find need one. Disposing the player asserts that no error was
 * logged, so a test that provokes one must first remove it from the list.
 */
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.App.Tests.Save;
using Cairnfall.App.Tests.Shell;
using Cairnfall.App.Tutorial;
using Cairnfall.Shelf;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Tests.Tutorial.Newcomer;

namespace Cairnfall.App.Tests.Tutorial;

/// <summary>Single lessons of the menu, from saves and at moments that the straight way through the tutorial does not meet.</summary>
public sealed class MenuLessonTests
{
    /// <summary>
    /// Looked up at each access and not kept in a field, because the preparing visit and a restart
    /// both give way to a new visit with its own models.
    /// </summary>
    private static EquipmentModel Equipment => Visit.Get<EquipmentModel>();
    /// <summary>
    /// Null both when no fade is on the screen and when the fade highlights nothing.
    /// </summary>
    private static Rect? Hole => Show.Scenes.Find<TutorialFadeView>()?.Highlighted;

    /// <summary>
    /// The hunter is the current hero but the items belong to the warrior, so the path has to begin
    /// at the list of heroes instead of at a slot.
    /// </summary>
    [Theory]
    [InlineData(Hands.KeysAndMouse)]
    [InlineData(Hands.Pad)]
    public void Another_heros_items_are_worn_and_merged_by_way_of_that_heros_card(Hands hands)
    {
        using var player = new Newcomer(hands, save =>
        {
            save.TutorialStep = TutorialStep.FirstTutorialCompleted;
            save.AddHeroCards(HeroId.Warrior, 0);
            // Three of a kind serve both lessons: one is worn first, then the three are merged.
            Find(3, Rarity.Rare, EquipmentType.Armor, HeroId.Warrior);
        });
        player.FollowLessons();
        Assert.Equal(["Heroes", "Warrior", "ArmorSlot", "Item 3", "Wear"], player.Clicked);

        // Emptied so that the next assertion sees the clicks of the merging lesson alone.
        player.Clicked.Clear();
        player.GoHome();
        player.FollowLessons();
        // Only the way in is compared; the later clicks are covered by the merged item below.
        Assert.Equal(["Heroes", "Warrior"], player.Clicked[..2]);
        // Single throws unless merging has turned the three rare items into one. The epic item
        // keeps the id 3, that of the item worn before.
        Assert.Equal((3, Rarity.Epic), Player.Items.Select(item => (item.Key, item.Value.Rarity)).Single());
        // Opening the warrior's card must not select him: the hunter is still the current hero at
        // the end.
        Assert.Equal((TutorialStep.ThirdTutorialCompleted, HeroId.Hunter), (Player.TutorialStep, Player.CurrentHeroId));
    }

    /// <summary>On slots and cards a long press is a hold, not a click.</summary>
    [Theory]
    [InlineData(HeroId.Hunter)]
    [InlineData(HeroId.Warrior)]
    public void A_player_who_first_holds_every_slot_and_card_too_long_is_still_led_through(HeroId owner)
    {
        using var player = new Newcomer(prepare: save =>
        {
            save.TutorialStep = TutorialStep.FirstTutorialCompleted;
            save.AddHeroCards(owner, 0);
            Find(3, Rarity.Common, EquipmentType.Weapon, owner);
        });
        // Finish calls this ahead of its action and afterwards asks again what to do, so the real
        // click still follows the hold.
        player.Finish(before: () =>
        {
            // Buttons without a hold would take the long press as a click and advance the lesson
            // here.
            if (Framed is not { Hold: true } button)
                return;
            Show.Devices.MousePosition = button.Rect.ScreenArea.Center;
            Show.Devices.Press(Key.MouseLeft);
            player.Visit.Wait(1);
            Show.Devices.Release(Key.MouseLeft);
            player.Visit.Wait(3);
            // The hold must leave the lesson with a framed button once its effects are over;
            // otherwise the player would have nothing to press.
            Assert.NotNull(Framed);
        });
        Assert.Equal(Rarity.Uncommon, Player.Items.Values.Single().Rarity);
    }

    /// <summary>The better items sort first and push the three of a kind out of sight.</summary>
    [Fact]
    public void The_lesson_closes_the_tooltip_of_a_worn_item_and_scrolls_to_the_cards_that_it_needs()
    {
        // The order of the calls matters: the common items are created first and so get the ids 1
        // to 3, which the assertions below name.
        using var player = new Newcomer(Hands.Keys, save =>
        {
            save.TutorialStep = TutorialStep.FirstTutorialCompleted;
            Find(3, Rarity.Common, EquipmentType.Weapon, HeroId.Hunter);
            Equipment.EquipHeroItem(HeroId.Hunter, EquipmentType.Weapon, Find(30, Rarity.Rare, EquipmentType.Weapon, HeroId.Hunter));
        });
        // With a weapon worn, the lesson on wearing is skipped; the next start begins that on merging.
        Assert.Equal((TutorialStep.SecondTutorialCompleted, false), (Player.TutorialStep, IsInLesson));
        // The restart reads the same disk, so it also shows that the skipped step was stored.
        player.KillAndRestart();
        player.FollowLessons();
        // The first click on an item is left out. The three that follow pick the common items from
        // the highest id down.
        Assert.Equal(["Item 3", "Item 2", "Item 1"], player.Clicked.Where(name => name.StartsWith("Item")).Skip(1));
        // The merged item lives on under id 3, that of the item picked first.
        Assert.Equal(Rarity.Uncommon, Player.Items[3].Rarity);
    }

    /// <summary>
    /// With 0 cards the upgrade lacks cards; with 50 it lacks tokens. Both refusals must let the
    /// tutorial move on.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(50)]
    public void An_upgrade_that_is_refused_does_not_stop_the_tutorial(int cards)
    {
        using var player = new Newcomer(prepare: save =>
        {
            save.TutorialStep = TutorialStep.MapChestOpened;
            save.AddHeroCards(HeroId.Hunter, cards);
        });
        // Runs until the step itself changes, since the two cases need not take the same number of
        // presses.
        while (Player.TutorialStep == TutorialStep.MapChestOpened)
            player.Follow();
        // With the cards, the last click only closes the window that asks for tokens.
        player.GoHome();
        player.FollowLessons();
        // Reaching a match shows that the lessons after the refused upgrade still led on, and did
        // not merely end.
        player.Visit.Wait(() => IsInMatch);
    }

    /// <summary>
    /// Covers two absences of the button: one during which the player does nothing, so the lesson
    /// resumes, and one during which the player clicks elsewhere, so the lesson ends and has to
    /// start anew.
    /// </summary>
    [Fact]
    public void The_frame_leaves_with_its_button_and_comes_back_with_it()
    {
        using var player = AboutToWear();
        var slot = Framed!;
        // Same compares the reference: the hole must follow the button's own Rect and not a copy
        // of its area.
        Assert.Same(slot.Rect, Hole);
        slot.Object.Active = false;
        player.Visit.Wait(0.4);
        Assert.Equal((null, null), (Framed, Hole));
        // Together with the 0.4 seconds above, the button is away for 3.4 seconds, and the lesson
        // still takes it up again.
        player.Visit.Wait(3);
        slot.Object.Active = true;
        player.Visit.Wait(0.4);
        Assert.Same(slot.Rect, Hole);

        // After a while the rest of the screen answers again, and what the player does there is stored.
        slot.Object.Active = false;
        player.Visit.Wait(2.4);
        player.Visit.Click("Settings");
        // The click outside the lesson ends it and also releases the save lock; otherwise what the
        // player does next would not be stored.
        Assert.Equal((false, false), (IsInLesson, Player.IsSaveLocked));
        slot.Object.Active = true;
        player.Visit.Wait(0.5);
        // The returning button must not draw the frame over the window that the player has opened
        // in the meantime.
        Assert.IsType<SettingsWindow>(Visit.TopWindow);
        Assert.Null(Hole);
        player.GoHome();
        // Once the windows are closed the lesson is due again and frames the same slot.
        player.WaitForOffer();
        Assert.Same(slot.Rect, Hole);
    }

    /// <summary>
    /// The lesson is interrupted at its last press, with the slot and the item already clicked, so
    /// a restart of the lesson would show up as repeated names.
    /// </summary>
    [Fact]
    public void Escape_asks_whether_to_leave_and_the_lesson_waits_behind_the_question()
    {
        using var player = AboutToWear(Hands.Keys);
        player.Follow();
        player.Follow();
        player.WaitForOffer();
        player.Tap(Key.Escape);
        player.Visit.Wait(5);
        Assert.IsType<QuitGameWindow>(Visit.TopWindow);
        // Presses the button that the question itself suggests, which leads back to the lesson.
        player.PressFirst();
        player.FollowLessons();
        // The answer to the question is missing from the list because Newcomer does not record the
        // names Proceed and Stay.
        Assert.Equal(["WeaponSlot", "Item 1", "Wear"], player.Clicked);
    }

    [Theory]
    [InlineData(Hands.KeysAndMouse)]
    [InlineData(Hands.Pad)]
    public void The_notice_of_a_full_disk_lies_above_the_lesson_which_waits_with_its_tooltip_open(Hands hands)
    {
        var disk = new Witness();
        using var player = AboutToWear(hands, disk);
        player.Follow();
        player.Follow();
        player.WaitForOffer();
        disk.IsFull = true;
        // The lesson keeps the player's save locked, so a preference, whatever its name, supplies
        // the write that fails.
        Show.Preferences.Set("Anything", 1);
        player.Visit.Wait(() => Visit.TopWindow is UniversalPopupWindow);
        player.Visit.Wait(5);
        player.PressFirst();
        player.FollowLessons();
        // Ok stands between the item and Wear: the notice took the press, and the lesson then went
        // on without asking for the item again.
        Assert.Equal(["WeaponSlot", "Item 1", "Ok", "Wear"], player.Clicked);
        // The failed write was logged on purpose, and Dispose would fail on it.
        player.Visit.Errors.RemoveAll(error => error.Contains("No space left"));
    }

    /// <summary>The trophies come a second after the map, and their animation locks the input.</summary>
    [Theory]
    [InlineData(0.8)]
    [InlineData(1.5)]
    public void A_reload_while_the_first_trophies_arrive_shows_them_again_and_pays_them_once(double seconds)
    {
        using var player = new Newcomer(prepare: save =>
        {
            save.TutorialStep = TutorialStep.SecondGameCompleted;
            // The ten trophies are only owed here, not yet counted in the save; the map pays them.
            Visit.Get<LocalPlayerSaveModel>().RewardsData = new RewardsData(10, 5, null);
        });
        player.Visit.Wait(() => Visit.TopWindow is MapScreen);
        // One case reloads before the second is over, the other after it, when the payment has
        // begun.
        player.Visit.Wait(seconds - 0.2);
        Visit.Get<ReloadAppSignal>().Dispatch();
        player.Visit.Wait(() => Framed is ClaimChestButtonView);
        // Exactly 10: with 0 the reload would have lost the reward, with 20 it would have been
        // paid twice.
        Assert.Equal(10, Player.Trophies);
    }

    /// <summary>The game was closed after the trophies had been paid and before the chest was opened.</summary>
    [Fact]
    public void The_first_chest_is_framed_from_the_main_menu_on_when_no_trophies_are_owed()
    {
        using var player = new Newcomer(prepare: save =>
        {
            save.TutorialStep = TutorialStep.SecondGameCompleted;
            // The trophies are set directly and no RewardsData is stored, so the map has nothing
            // to pay and does not open by itself.
            save.Trophies = 10;
        });
        player.FollowLessons();
        Assert.Equal(["Play", "Chest", "Collect", "Back", "Heroes", "Hunter"], player.Clicked.Take(6));
    }

    /// <summary>The device's save holds the trophies until the map pays them; without them the first chest stays locked.</summary>
    [Fact]
    public void A_device_that_forgot_the_second_match_does_not_stop_the_tutorial()
    {
        // Neither trophies nor RewardsData are set, so the player has to get on by playing further
        // matches.
        using var player = new Newcomer(prepare: save =>
        {
            save.TutorialStep = TutorialStep.SecondGameCompleted;
            save.CurrentStage = 2;
        });
        player.Finish();
        // Finish picks up one orb less than the stage number: one at stage 2 and two at stage 3.
        // That gives the three items for merging and leaves the stage at 4.
        Assert.Equal(4, Player.CurrentStage);
    }

    /// <summary>
    /// The first PressFirst opens the map from the main menu, the second presses the button that
    /// the map suggests.
    /// </summary>
    [Fact]
    public void A_lesson_that_falls_due_on_the_map_does_not_begin_behind_Play()
    {
        using var player = Between();
        player.PressFirst();
        Find(1, Rarity.Common, EquipmentType.Weapon, HeroId.Hunter);
        player.PressFirst();
        // Waiting for either outcome lets a wrongly started lesson fail at the assertion below
        // instead of running into a wait that never ends well.
        player.Visit.Wait(() => IsInMatch || IsInLesson);
        Assert.False(IsInLesson);
    }

    [Fact]
    public void A_lesson_closes_the_quest_drawer_and_stores_what_came_before_it()
    {
        using var player = Between();
        player.Visit.Click("Quests");
        player.Visit.Wait(0.5);
        Find(1, Rarity.Common, EquipmentType.Weapon, HeroId.Hunter);
        // Creating the item by hand closes no window, so the flow is told of an event to make it
        // look for a lesson that is due.
        Pupil.Get<TutorialFlowModel>().UpdateFlow(EventSource.WindowHidden);
        player.WaitForOffer();
        Assert.False(Show.Scenes.Find<ToggleQuestsPanelButton>()!.IsOpen);
        // The item was found before the lesson locked the save. It survives a kill during the
        // lesson only if it was written before the lock.
        player.KillAndRestart();
        Assert.Single(Player.Items);
    }

    /// <summary>
    /// A match, a reload and an exception in a checkpoint each end the lesson from outside; the
    /// same clean-up is expected after them.
    /// </summary>
    [Theory]
    [InlineData("match")]
    [InlineData("reload")]
    [InlineData("failure")]
    public void A_lesson_that_is_cut_short_gives_back_the_save_and_the_screen(string by)
    {
        using var player = AboutToWear();
        Assert.True(Player.IsSaveLocked);
        // Without the item no lesson starts again.
        Player.RemoveItem(1);
        // In the failure case Run finds a lesson running and leaves the step alone, so the check
        // of the step below holds for it too.
        if (by == "match")
            Visit.Get<StartNewGameSignal>().Dispatch(Visit.Get<GameModePickerModel>().PrepareGameSetup()!);
        else if (by == "reload")
            Visit.Get<ReloadAppSignal>().Dispatch();
        else
            Run(player, () => new Failing());
        Assert.False(IsInLesson);
        // A reload holds a save lock of its own for a while, so the lock is waited for and not
        // asserted at once.
        player.Visit.Wait(() => !Player.IsSaveLocked);
        player.Visit.Wait(0.1);
        // The pointers matter most after the failure, because Failing locks the input before it
        // throws.
        Assert.Equal((null, null, true), (Framed, Hole, Show.Pointers.Enabled));
        Assert.Equal(TutorialStep.FirstTutorialCompleted, Player.TutorialStep);
        // RemoveAll returns how many errors it took out: more than none after the failure, none
        // otherwise. It also empties the list for Dispose.
        Assert.Equal(by == "failure", player.Visit.Errors.RemoveAll(error => error.Contains("The checkpoint broke")) > 0);
    }

    /// <summary>The long frames of loading would keep the fade on the screen.</summary>
    [Fact]
    public void The_dark_around_the_button_that_starts_a_match_does_not_cover_the_loading_picture()
    {
        using var player = new Newcomer(prepare: save => save.TutorialStep = TutorialStep.HeroUpgraded);
        player.Follow();
        player.WaitForOffer();
        Assert.IsType<PlayButton>(Framed);
        // No frame passes between the click and the assertion, so the fade must be gone within the
        // click itself and cannot fade out.
        Framed!.ForceClick();
        Assert.Null(Show.Scenes.Find<TutorialFadeView>());
    }

    [Fact]
    public void The_repairs_make_a_spoilt_save_fit_for_every_lesson()
    {
        using var player = Between();
        var heroes = Visit.Get<HeroModel>();
        // Spoils the save in three ways: the chest is already open, the wrong hero is selected and
        // the hunter is already upgraded.
        Player.SaveOpenedChest(SaveValidateBeforeOpenChest.ChestToOpen);
        Player.AddHeroCards(HeroId.Warrior, 0);
        heroes.SelectHero(HeroId.Warrior);
        Player.GetHeroSave(HeroId.Hunter)!.HeroLevel = 3;
        Run(player, () => new SaveValidateBeforeOpenChest(), () => new SaveValidateBeforeUpgradeHero());
        Assert.False(Player.IsChestOpened(SaveValidateBeforeOpenChest.ChestToOpen));
        Assert.Equal((HeroId.Hunter, 1), (Player.CurrentHeroId, heroes.GetHeroLevel(HeroId.Hunter)));
        Assert.True(heroes.TryUpgradeHero(HeroId.Hunter));
        // The upgrade uses up the tokens, so the repair must have left exactly its price.
        Assert.Equal(0, Player.GetCurrencyAmount(CurrencyType.HeroTokens));

        // The player has no item yet, so the repair must create one; Single below fails on none or
        // several.
        Run(player, () => new SaveValidateBeforeEquipItem());
        Equipment.EquipHeroItem(HeroId.Hunter, EquipmentType.Weapon, Assert.Single(Player.Items).Key);
        // Now the only item is worn. The repair must take it off and not add a second.
        Run(player, () => new SaveValidateBeforeEquipItem());
        Assert.False(Equipment.IsItemEquipped(Assert.Single(Player.Items).Key));

        Player.SetCurrencyAmount(CurrencyType.Coins, 30);
        // Run twice to show that repeating the repair adds nothing: still three items, and the
        // coins go from 30 to 100 once.
        Run(player, () => new SaveValidateBeforeMergeItems(), () => new SaveValidateBeforeMergeItems());
        Assert.Equal((3, true, 100), (Player.Items.Count, Equipment.IsItemEquipped(1), Player.GetCurrencyAmount(CurrencyType.Coins)));
        Assert.True(Show.Pointers.Enabled);
    }

    [Fact]
    public void The_quest_checkpoints_offer_one_finished_quest_and_then_add_two()
    {
        using var player = Between();
        // Started directly and not through Run, which would wait for the end of a list that needs
        // the player's presses.
        Manager.StartExecuteSteps(
        [
            () => new TutorialQuestsValidate(), () => new ClickButton<ToggleQuestsPanelButton>(), () => new ClaimQuest(),
            () => new AddNewQuestsAnimation(),
        ]);
        player.Follow();
        // The key is kept now because the quest is replaced once it is claimed, and the clicked
        // name below contains it.
        var (key, quest) = Assert.Single(Player.Quests);
        Assert.True(quest.IsCompleted);
        player.FollowLessons();
        Assert.Equal(["Quests", $"Quest {key}"], player.Clicked);
        Assert.Equal([QuestTypeId.KillEnemiesQuest, QuestTypeId.WinGameQuest], Player.Quests.Values.Select(added => added.QuestTypeId));
    }

    [Fact]
    public void A_stopped_list_does_nothing_more_and_unlocks_the_input()
    {
        using var player = Between();
        var quests = Player.Quests.Count;
        // At 0 the list is stopped before it has locked the input; at 0.5 it is stopped in the
        // middle of its wait, with the input locked.
        foreach (var seconds in (double[])[0, 0.5])
        {
            Manager.StartExecuteSteps([() => new WaitSeconds(1), () => new TutorialQuestsValidate()]);
            player.Visit.Wait(seconds);
            Assert.Equal(seconds == 0, Show.Pointers.Enabled);
            Visit.Get<StopCheckpointsExecutionSignal>().Dispatch();
            // Longer than the 1 second of WaitSeconds, so a list that was not really stopped would
            // reach the second checkpoint and could change the quests.
            player.Visit.Wait(2);
            Assert.Equal((true, quests), (Show.Pointers.Enabled, Player.Quests.Count));
        }
    }

    private static TutorialCheckpointManagerModel Manager => Pupil.Get<TutorialCheckpointManagerModel>();

    /// <summary>No lesson is due: the player has no item yet.</summary>
    private static Newcomer Between() => new(prepare: save => save.TutorialStep = TutorialStep.FirstTutorialCompleted);

    /// <summary>
    /// Returns with the lesson on wearing running and the hunter's weapon slot framed but not
    /// pressed. The only item has the id 1, and the caller disposes the player.
    /// </summary>
    private static Newcomer AboutToWear(Hands hands = Hands.KeysAndMouse, IDisk? disk = null)
    {
        var player = new Newcomer(hands, save =>
        {
            save.TutorialStep = TutorialStep.FirstTutorialCompleted;
            Find(1, Rarity.Common, EquipmentType.Weapon, HeroId.Hunter);
        }, disk);
        player.WaitForOffer();
        return player;
    }

    /// <summary>At the step ItemEquipped the flow ignores the end of a list.</summary>
    private static void Run(Newcomer player, params Func<ITutorialCheckpoint>[] checkpoints)
    {
        // Within a lesson the step stays as it is, so that a test can check that it was not
        // changed.
        if (!IsInLesson)
            Player.TutorialStep = TutorialStep.ItemEquipped;
        Manager.StartExecuteSteps(checkpoints);
        // Suits only lists that end without a press, because nothing is clicked here.
        player.Visit.Wait(() => !IsInLesson);
    }

    /// <summary>Gives the player new items and returns the id of the last.</summary>
    private static int Find(int count, Rarity rarity, EquipmentType type, HeroId hero)
        => Enumerable.Range(0, count).Select(_ => Equipment.CreateNewItem(rarity, type, hero, AnalyticsSource.None)).ToList()[^1];

    /// <summary>
    /// Fails in its first Update, after Run has locked the input, so the manager has something to
    /// undo.
    /// </summary>
    private sealed class Failing : MenuTutorialCPListener
    {
        public override void Run() => LockInput();
        public override void Update() => throw new InvalidOperationException("The checkpoint broke.");
    }
}
