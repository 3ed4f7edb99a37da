using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Robot;

/// <summary>Opens the map, chooses an offer and starts its match.</summary>
internal sealed class PlayMatch : Chore
{
    [Inject] private readonly EnergyModel energy = null!;
    [Inject] private readonly GameModePickerModel modes = null!;
    [Inject] private readonly PlayerSaveModel player = null!;

    public override bool IsDue => energy.Energy.Current >= energy.EnergyPlayCost;

    public override IEnumerable<Step> Steps()
    {
        yield return Press<ShowMapButton>();
        if (ChooseSlot() is var slot && (slot != modes.CurrentGameMode || IsNew(slot)))
        {
            yield return Press<GameModePickerButtonView>();
            yield return Press<GameModeButtonView>(card => card.Parameters == slot);
        }
        yield return Press<PlayButton>();
    }

    /// <summary>An offer marked as new; else the slots take turns, win by win. The endless run is long, and played only once.</summary>
    private PreferredGameModeParameters ChooseSlot()
    {
        var slots = modes.GameModesInRotation.Keys;
        var usual = slots.Where(slot => slot != PreferredGameModeParameters.Infinite).ToList();
        return slots.FirstOrDefault(IsNew, usual[player.CurrentStage % usual.Count]);
    }

    private bool IsNew(PreferredGameModeParameters slot) => modes.GameModesInRotation[slot].Setup is { } offer && modes.IsNew(slot, offer);
}
