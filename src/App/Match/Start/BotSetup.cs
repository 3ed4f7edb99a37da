using Cairnfall.App.Save;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>The companion of a match: another hero than the player's, of about the same level, that joins a little later.</summary>
public static class BotSetup
{
    public const string Nickname = "Bot1";

    /// <summary>In seconds.</summary>
    private const float LongestJoinDelay = 4;

    public static HeroSetup Draw(Chance chance, HeroId playersHero, int playersLevel, AssetId<DashConfig> dash) => new()
    {
        heroId = GetHeroId(chance, playersHero),
        nickname = Nickname,
        heroLevel = (byte)int.Clamp(playersLevel + chance.Integer(-1, 2), 1, SaveCheck.HighestHeroLevel),
        trophyLevel = 1,
        dashConfigRef = dash,
        joinDelay = Fixed.FromStage(chance.Float(0, LongestJoinDelay)),
    };

    private static HeroId GetHeroId(Chance chance, HeroId playersHero) => chance.Of(GetPoolOfHeroesForBot(playersHero));

    private static List<HeroId> GetPoolOfHeroesForBot(HeroId playersHero)
        => [.. Enum.GetValues<HeroId>().Where(hero => hero != HeroId.None && hero != playersHero)];
}
