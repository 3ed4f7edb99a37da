namespace Cairnfall.Sim;

/// <summary>One more dash charge. It starts empty and fills like a spent one.</summary>
internal sealed class AdditionalDashStackPerkSystem : IHeroPerkSystem
{
    public void HeroPerkActivated(Frame frame, HeldPerk perk)
    {
        if (frame.TryGet<Hero>(perk.Hero, out var hero) && frame.TryGet<DashAbility>(hero.Value.dashAbilityRef, out var dash))
            dash.Value.maxStacks++;
    }
}
