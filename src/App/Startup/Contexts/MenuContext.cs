using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Services;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

/// <summary>The context of the menu; it lives as long as the main scene.</summary>
public sealed class MenuContext : KelContext<MenuContextInitializer>
{
    protected override void AddModules()
    {
        Add<ShopModule>();
        Add<MenuTopBarModule>();
        Add<QuitAppModule>();
        Add<MainMenuModule>();
        Add<SelectHeroModule>();
        Add<InfoTextMenuModule>();
        Add<MapModule>();
        Add<QuestModule>();
        Add<HeroDetailModule>();
        Add<BattlePassModule>();
        Add<CampModule>();
        Add<ChestsModule>();
        Add<SettingsModule>();
        Add<RaterModule>();
        Add<FeatureLockModule>();
        Add<IAPMenuModule>();
        Add<EquipmentScreenModule>();
    }
}

public sealed class MenuContextView : KelContextView<MenuContext>;

public sealed class MenuContextInitializer : EmptyContextInitializer;
