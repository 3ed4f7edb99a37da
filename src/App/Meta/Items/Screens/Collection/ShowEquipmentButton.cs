using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// The main menu's way to the equipment screen.
public sealed class ShowEquipmentButton : KelButton;

public sealed class ShowEquipmentButtonMediator : KelButtonMediator<ShowEquipmentButton>
{
    [Inject] private readonly WindowFactory windowFactory = null!;
    [Inject] private readonly AudioPlayerModel audioPlayer = null!;
    [Inject] private readonly AudioConfig audioConfig = null!;
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly AllItemEffectsViewCollection itemEffectsViews = null!;
    [Inject] private readonly ItemCreatedSignal itemCreatedSignal = null!;

    public override void OnRegister()
    {
        base.OnRegister();
        itemCreatedSignal.AddListener((itemId, _) => PrepareCard(itemId), this);
        foreach (var itemId in playerSaveModel.Items.Keys)
            PrepareCard(itemId);
    }

    protected override void OnClick()
    {
        var screen = windowFactory.CreateWindow<EquipmentScreen>();
        screen.Show();
        audioPlayer.PlaySfx(Show.Chance.Of(audioConfig.EquipmentTabSounds));
        screen.Instance.Initialize(EquipmentType.Weapon);
    }

    private void PrepareCard(int itemId)
    {
        if (playerSaveModel.TryGetItemById(itemId, out var item))
            ItemCardLook.Prepare(item, itemEffectsViews.GetFirstEffect(item), view.Rect.RootCanvas!);
    }
}

/// Counts all new items.
public sealed class ShowEquipmentCounterView : CounterView;

public sealed class ShowEquipmentCounterMediator : CounterMediator<ShowEquipmentCounterView>
{
    [Inject] private readonly EquipmentModel equipmentModel = null!;
    [Inject] private readonly ItemCreatedSignal itemCreatedSignal = null!;
    [Inject] private readonly ItemSeenSignal itemSeenSignal = null!;

    protected override int GetCount => equipmentModel.GetAllUnseenItems();

    public override void OnRegister()
    {
        itemCreatedSignal.AddListener((_, _) => Refresh(), this);
        itemSeenSignal.AddListener(_ => Refresh(), this);
        Refresh();
    }
}
