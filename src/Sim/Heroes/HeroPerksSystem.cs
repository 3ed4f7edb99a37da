namespace Cairnfall.Sim;

/// Chooses a perk for players who take too long.
public sealed class HeroPerksSystem : TickSystem, IComponentAdded<HeroPerksComponent>, IComponentRemoved<HeroPerksComponent>
{
    public override void Update(Frame frame) { }

    public void OnAdded(Frame frame, EntityHandle entity, ref HeroPerksComponent perks) { }

    public void OnRemoved(Frame frame, EntityHandle entity, ref HeroPerksComponent perks) { }
}
