namespace Cairnfall.Sim;

/// <summary>Keeps the global cache of hero positions up to date, dead heroes included.</summary>
public sealed class HeroSystem : TickSystem
{
    public override void Update(Frame frame)
    {
        foreach (var (_, transform, hero, _) in frame.Each<SimTransform, Hero, LivingObject>())
        {
            if (hero.Value.heroIndex < HeroPositions.Length)
                frame.Global.heroPositionsCache[hero.Value.heroIndex] = transform.Value.Position;
        }
    }
}
