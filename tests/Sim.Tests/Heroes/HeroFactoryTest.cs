namespace Cairnfall.Sim.Tests;

public class HeroFactoryTest
{
    /// <summary>Every spawn point of the lawn is taken.</summary>
    [Theory]
    [InlineData(HeroId.Warrior, "dash/roll", "No spawning point")]
    [InlineData(HeroId.None, "dash/roll", "No such hero or dash")]
    [InlineData(HeroId.Warrior, "weapons/split-bow", "No such hero or dash")]
    public void What_cannot_be_made_is_refused(HeroId hero, string dash, string reason)
    {
        using var ground = new PracticeGround(HeroId.Hunter);
        using var log = new LogLines(LogLevel.Error);
        foreach (ref var point in ground.Frame.JexResolveList(ground.Frame.Global.heroSpawnPoints))
            point.status = SimSpawnPointStatus.occupied;
        ground.Do(frame => Assert.Equal(
            EntityHandle.None, HeroFactory.CreateHero(frame, new HeroSetup { heroId = hero, dashConfigRef = new(AssetId.Of(dash)) })));
        Assert.Contains(log.Errors, line => line.Contains(reason));
        Assert.Equal(1, ground.Frame.Global.totalHeroCount);
    }

    [Fact]
    public void A_hero_has_what_its_setup_and_the_content_say()
    {
        using var ground = new PracticeGround(HeroId.Warrior);
        var hero = ground.Component<Hero>();
        Assert.Equal(("Ann", HeroId.Warrior), (hero.GetNickname(ground.Frame), hero.GetHeroId(ground.Frame)));
        Assert.Equal((990, true), (ground.Health(ground.Hero), hero.IsMeleeHero(ground.Frame)));
        var skills = Enum.GetValues<SkillType>().Select(skill => hero.GetSkill(ground.Frame, skill)!.GetRange(ground.Frame));
        Assert.Equal([3, 6, 5], skills);
    }
}
