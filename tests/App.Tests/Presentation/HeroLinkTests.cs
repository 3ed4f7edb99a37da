/*
 * Plays a boss match with the HeroLink world perk and two heroes, and checks what the views show
 * of it. The constructor adds the second hero inside a tick, once the base constructor has run.
 * Each test then changes the match through InTick or a command, and lets Until wait for the
 * result.
 */
using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Presentation;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

/// <summary>The hero and a second one who stands still, joined by the world perk.</summary>
public sealed class HeroLinkTests : Arena
{
    public HeroLinkTests() : base(match: "boss", seed: "1", more: ["--world-perk", "HeroLink"]) => InTick(() => HeroFactory.CreateHero(
        Frame, new HeroSetup { heroId = HeroId.Warrior, heroLevel = 1, dashConfigRef = new(AssetId.Of("dash/roll")) }));

    [Fact]
    public void The_ribbon_joins_the_heroes_while_they_are_close()
    {
        Until(() => Show.Scenes.Find<HeroLinkView>() is { Ribbon.IsPlaying: true });
        var ribbon = Show.Scenes.Find<HeroLinkView>()!.Ribbon;
        var chest = KelEntityViewUpdater.ViewOf(Hero)!.Object.Position + Vector3.UnitY * 0.9f;
        // Either end of the ribbon may be the one at this hero, so only the nearer end has to
        // touch the chest.
        Assert.True(MathF.Min(Vector3.Distance(ribbon.Start, chest), Vector3.Distance(ribbon.End, chest)) < 0.1f);

        var place = HeroPlace;
        // Fourteen units are enough to part the heroes. The old place is kept, so that the same
        // ribbon has to start again on the return.
        InTick(() => HeroPlace += FixedVec3.Forward * 14);
        Until(() => !ribbon.IsPlaying);
        InTick(() => HeroPlace = place);
        Until(() => ribbon.IsPlaying);

        KelSimulation.SendCommand(new FinishGameCommand { isWin = true });
        Until(() => KelSimulation.IsGameOver);
        Assert.False(ribbon.IsPlaying);
    }

    [Fact]
    public void Only_the_hero_who_waits_at_the_altar_gets_the_hint()
    {
        Until(() => Show.Scenes.FindAll<HudTextPopupView>().Count == 2);
        InTick(() => Frame.Events.NotAllHeroesInPerkRoom(Hero));
        // Both popups exist before the event, so a full scale, not mere existence, tells that one
        // is shown.
        Until(() => Show.Scenes.FindAll<HudTextPopupView>().Any(popup => popup.Object.LocalScale.X >= 1));
        var shown = Assert.Single(Show.Scenes.FindAll<HudTextPopupView>(), popup => popup.Label.Text == "ALL HEROES NEEDED!");
        shown.EntityRefProxy.GetValue(entity => Assert.Equal(Hero, entity));
    }
}
