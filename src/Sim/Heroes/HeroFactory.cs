namespace Cairnfall.Sim;

public static class HeroFactory
{
    /// At the first free spawn point; none when all are taken.
    public static EntityHandle CreateHero(Frame frame, HeroSetup setup) => throw new NotImplementedException("heroes");
}
