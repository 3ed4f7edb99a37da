using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Robot;

/// <summary>
/// Takes the hero that an open quest asks for, however weak, and otherwise the main hero. Hero quests count kills, also those of a lost
/// match.
/// </summary>
internal sealed class ChooseHero : Chore
{
    [Inject] private readonly HeroModel heroes = null!;
    [Inject] private readonly PlayerSaveModel player = null!;

    public override bool IsDue => Wanted != heroes.CurrentHeroId;

    private HeroId Wanted => player.Quests.Values
        .Where(quest => quest is { IsHeroQuest: true, IsCompleted: false })
        .Select(quest => quest.HeroId)
        .FirstOrDefault(heroes.MainHero);

    public override IEnumerable<Step> Steps()
    {
        yield return Press<ShowHeroesButton>();
        yield return Press<HeroSelectCardButton>(card => card.HeroId == Wanted);
        yield return Press<SelectHeroButton>();
    }
}
