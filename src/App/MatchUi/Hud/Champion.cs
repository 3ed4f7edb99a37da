using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>The mark of a champion: the element of its attacks, or its armour.</summary>
public sealed class ChampionView : HudElementView
{
    public required Picture ChampionIcon { get; init; }

    public void SetChampion(bool isChampion) => ChampionIcon.Enabled = isChampion;

    /// <summary>Shows the crown of a champion without an element or armour.</summary>
    public void ResetSign() => ShowSign(Icons.Crown, Palette.Gold);

    /// <summary>A modifier without a champion sign leaves the icon unchanged.</summary>
    public void SetModifier(ModifierType type)
    {
        foreach (var sign in ModifierSign.OfChampions)
        {
            if (sign.Type == type)
                ShowSign(sign.Icon, sign.Hue);
        }
    }

    private void ShowSign(Icon icon, Hue hue)
    {
        ChampionIcon.Icon = icon;
        ChampionIcon.Color = hue.Light;
        ChampionIcon.Shade = hue.Full;
    }
}

public sealed class ChampionMediator : HudElementMediator<ChampionView>
{
    protected override void Initialize()
    {
        Listen<EventEntityTakenFromPool>(_ => Refresh());
        Listen<EventLivingObjectDied>(_ => view.SetChampion(false));
        Refresh();
    }

    private void Refresh()
    {
        view.ResetSign();
        if (KelSimulation.Frame is { } frame && frame.TryGet<AllModifiersComponent>(EntityRef, out var modifiers))
        {
            // Ended modifiers stay in the table, also those of a pooled enemy's earlier life. The last active one with a sign wins.
            foreach (var modifier in frame.JexResolveDictionary(modifiers.Value.modifiersData))
            {
                if (modifier.Value.active)
                    view.SetModifier(modifier.Key);
            }
        }
        view.SetChampion(KelSimulation.Frame?.TryGet<Npc>(EntityRef, out var npc) == true && npc.Value.isChampion);
    }
}
