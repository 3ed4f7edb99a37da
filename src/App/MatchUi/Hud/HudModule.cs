using Cairnfall.App.Shell;

namespace Cairnfall.App.MatchUi;

/// <summary>Binds the bars, names and icons shown over characters.</summary>
public sealed class HudModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<HeroPopUpViewShowedSignal>();
        BindViewToMediator<HudContainerView, HudContainerMediator>();
        BindViewToMediator<NpcHudView, NpcHudMediator>();
        BindViewToMediator<HealthBarView, HealthBarMediator>();
        BindViewToMediator<WeaponHUDView, WeaponHUDMediator>();
        BindViewToMediator<NicknameLabel, NicknameLabelMediator>();
        BindViewToMediator<ChampionView, ChampionMediator>();
        BindViewToMediator<HeroLevelLabelView, HeroLevelLabelMediator>();
        BindViewToMediator<NpcLevelLabelView, NpcLevelLabelMediator>();
        BindViewToMediator<ModifiersLabelView, ModifiersLabelViewMediator>();
        BindViewToMediator<PerkPopupView, PerkPopupMediator>();
        BindViewToMediator<HudTextPopupView, HudTextPopupMediator>();
        BindViewToMediator<EmojiPopUpView, EmojiPopUpMediator>();
        BindViewToMediator<ItemPickupShowView, ItemPickupShowMediator>();
    }
}
