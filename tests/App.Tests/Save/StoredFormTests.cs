using Cairnfall.App.Save;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Save;

/// <summary>The stored form of saves. Every old save must survive a change here.</summary>
public sealed class StoredFormTests
{
    [Fact]
    public void An_empty_save_names_all_its_members()
    {
        const string text = """
            {"Token":null,"LastSaveTime":{".sv":"timestamp"},"QuestCounter":0,"ItemsCounter":0,"SaveVersion":0,"Nickname":null,
            "Currency":null,"NextEnergyRefillTimestamp":0,"NextEnergyAdTimestamp":0,"CurrentHeroId":0,"Heroes":null,"TutorialStep":0,
            "Trophies":0,"AccountCreationTime":0,"Last6hQuestRefillTime":0,"LastDailyQuestRefillTime":0,"Quest6HourlyRefillDelay":0,
            "QuestDailyRefillDelay":0,"UnfoldedBosses":null,"Quests":null,"Items":null,"Chests":null,"TrophyRoadClaimedChestIndex":0,
            "CurrentStage":0,"DroppedItemsCounter":0,"BattlePass":null,"BattlePassHistory":null,"ShopData":null,
            "PickedModesSaveData":null,"SettingsData":null}
            """;
        Assert.Equal(text.ReplaceLineEndings(""), Json.Write(new PlayerSave()));
    }

    /// <summary>The text is what the game writes, and must be the same after it is read and written again.</summary>
    [Fact]
    public void A_full_save_comes_back_as_it_was()
    {
        const string text = """
            {"Token":"1","LastSaveTime":{".sv":"timestamp"},"QuestCounter":1,"ItemsCounter":4,"SaveVersion":2,"Nickname":"Ann",
            "Currency":{"Coins":5000000000,"Gems":2,"HeroTokens":3,"Energy":4},"NextEnergyRefillTimestamp":5,"NextEnergyAdTimestamp":6,
            "CurrentHeroId":1,
            "Heroes":{"Hunter":{"HeroLevel":2,"CollectedHeroCards":3,"IsSeen":true,"WeaponItem":4,"ArmorItem":-1}},
            "TutorialStep":5000,"Trophies":7,"AccountCreationTime":8,"Last6hQuestRefillTime":-1,"LastDailyQuestRefillTime":-1,
            "Quest6HourlyRefillDelay":-1,"QuestDailyRefillDelay":-1,"UnfoldedBosses":{"TrollBoss":2},
            "Quests":{"1":{"QuestsListId":1,"QuestTypeId":2,"QuestProgress":3,"MaxQuestProgress":3,"IsHard":false,"TypeValue":10,
            "HeroId":0,"QuestRewards":[{"RewardId":1,"Amount":50}],"IsCompleted":true,"IsHeroQuest":false}},
            "Items":{"4":{"EquipmentType":1,"Rarity":3,"HeroId":1,"BaseStat":9,"ItemEffects":[{"itemEffectId":2,
            "itemEffectRarity":3,"stat":4.0,"ItemEffectId":2,"ItemEffectRarity":3,"Stat":4.0}],"IsSeen":false}},
            "Chests":{"Map":[{"SourceIndex":2,"ChestIndexes":[0,1]}]},"TrophyRoadClaimedChestIndex":1,"CurrentStage":3,
            "DroppedItemsCounter":2,"BattlePass":{"StartTimestamp":1,"IsPremium":true,"BattlePassTokens":2,"CurrentBankValue":3},
            "BattlePassHistory":{"IsClaimed":false,"OpenedChests":[],"WasPremium":true,"BankValue":4,"Tokens":5},
            "ShopData":{"DailyOffersRefreshTime":1,"IsDailyDealReloaded":true,"ShopDailyOffers":[{"productId":"a","priceCurrency":1,
            "icon":2,"currencyType":2,
            "specificHero":0,"amount":3,"price":4,"enabled":true,"PriceCurrency":1,"CurrencyType":2,"SpecificHero":0,"Icon":2,
            "Amount":3,"Price":4,"ProductId":"a","OfferEnabled":true}]},
            "PickedModesSaveData":{"pickedGameModes":[1],"pickedPreferredGameModeParameters":[4]},
            "SettingsData":{"GraphicsQuality":3,"FPSLimit":2}}
            """;
        Assert.Equal(text.ReplaceLineEndings(""), Json.Write(Json.Read<PlayerSave>(text)));
    }

    [Fact]
    public void What_a_device_remembers_comes_back_except_for_items_that_are_paid()
    {
        const string text = """
            {"RewardsData":{"Trophies":8,"CoinsCollected":50,"PickedUpEquipmentItems":[{"EquipmentDropRarity":1,"EquipmentDropType":2,
            "EquipmentHeroId":0,"IsPickedUp":true}]},"NotificationsEnabled":true,
            "ModuleMemory":{"_allModules":{"Boss":[{"moduleName":"hill","occurenceCount":2}]},"_previouslyRandomedModules":{}},
            "GameModeMemory":1,"IsLastGameWon":true,"CurrentGameMode":4,
            "GameModeRotation":{"Coop":{"GameModeId":1,"MatchmakingModeId":3,"WorldPerksEnabled":true,
            "ExpirationTimestamp":"\/Date(1000)\/"}}}
            """;
        var start = text.IndexOf("[{\"EquipmentDropRarity");
        var end = text.IndexOf("},\"NotificationsEnabled");
        Assert.Equal((text[..start] + "null" + text[end..]).ReplaceLineEndings(""), Json.Write(Json.Read<LocalPlayerSave>(text)));
    }

    [Fact]
    public void Older_spellings_and_missing_parts_are_understood()
    {
        var save = Json.Read<PlayerSave>("""
            {"heroes":{"hunter":{"HeroLevel":1},"2":{"HeroLevel":5}},"Chests":{"Camp":[{"SourceIndex":1}]},"Later":{"Unknown":[1]},
            "Quests":{"3":{"IsCompleted":true,"MaxQuestProgress":9}}}
            """)!;
        Assert.Equal([HeroId.Hunter, HeroId.Warrior], save.Heroes!.Keys);
        Assert.Empty(save.Chests![ChestSource.Camp][0].ChestIndexes);
        Assert.False(save.Quests![3].IsCompleted);
    }

    [Fact]
    public void Equipment_is_equal_when_it_is_worth_the_same()
    {
        var sharp = new ItemEffectData(ItemEffectId.Damage, Rarity.Rare, 1);
        var fast = new ItemEffectData(ItemEffectId.IncreaseAttackSpeed, Rarity.Rare, 0);
        var bow = new ItemSaveData { BaseStat = 4, ItemEffects = [sharp, fast] };
        Assert.Equal(bow, bow with { IsSeen = true, ItemEffects = [sharp with { stat = 1.0000005f }, fast] });
        Assert.NotEqual(bow, bow with { ItemEffects = [fast, sharp] });
        Assert.NotEqual(bow, bow with { ItemEffects = [sharp with { stat = 1.00001f }, fast] });
        Assert.NotEqual(bow, bow with { ItemEffects = [sharp] });
    }
}
