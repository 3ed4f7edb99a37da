using Cairnfall.Stage;

namespace Cairnfall.App.ViewConfigs;

/// The signs of everything that can be counted. Draw them white.
public static class Signs
{
    public static readonly Icon Coin = Icons.Coin, Gem = Icons.Gem, HeroToken = Icons.Star, Energy = Icons.Bolt;
    public static readonly Icon HeroCard = Icons.Person, Ticket = Icons.Flag, Trophy = Icons.Trophy;
}
