using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// The mark of a champion: the element of its attacks, or its armour.
public sealed class ChampionView : HudElementView
{
    public required Picture ChampionIcon { get; init; }

    /// A modifier without a champion sign leaves the icon unchanged.
    public void SetModifier(ModifierType type)
    {
        foreach (var sign in ModifierSign.OfChampions)
        {
            if (sign.Type == type)
                (ChampionIcon.Icon, ChampionIcon.Color, ChampionIcon.Shade) = (sign.Icon, sign.Hue.Light, sign.Hue.Full);
        }
    }
}

public sealed class ChampionMediator : HudElementMediator<ChampionView>
{
    protected override void Initialize()
    {
        Listen<EventEntityTakenFromPool>(_ => Refresh());
        Listen<EventLivingObjectDied>(_ => view.ChampionIcon.Enabled = false);
        Refresh();
    }

    private void Refresh()
    {
        if (KelSimulation.Frame is { } frame && frame.TryGet<AllModifiersComponent>(EntityRef, out var modifiers))
        {
            // Includes modifiers that have ended; the last one with a sign wins.
            foreach (var modifier in frame.JexResolveDictionary(modifiers.Value.modifiersData))
                view.SetModifier(modifier.Key);
        }
        view.ChampionIcon.Enabled = KelSimulation.Frame?.TryGet<Npc>(EntityRef, out var npc) == true && npc.Value.isChampion;
    }
}
