using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Services;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

/// The context of the menu; it lives as long as the main scene.
public sealed class MenuContext : KelContext<EmptyContextInitializer>
{
    protected override void AddModules()
    {
        Add<BattlePassModule>();
        Add<MenuTopBarModule>();
        Add<QuitAppModule>();
        Add<ChestsModule>();
        Add<MainMenuModule>();
        Add<SelectHeroModule>();
        Add<HeroDetailModule>();
        Add<InfoTextMenuModule>();
        Add<CampModule>();
        Add<SettingsModule>();
        Add<RaterModule>();
        Add<ShopModule>();
        Add<MapModule>();
        Add<QuestModule>();
        Add<FeatureLockModule>();
        Add<IAPMenuModule>();
        Add<EquipmentScreenModule>();
    }
}

public sealed class MenuContextView : KelContextView<MenuContext>;
