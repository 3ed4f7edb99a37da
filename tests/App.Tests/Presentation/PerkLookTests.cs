/*
 * Checks that perks look the way their records say: the numbers in their texts, the size of the
 * wave, and the card on which a perk is rolled. The first test reads the view collections alone,
 * while the others run the match of the arena until the effect or the card has reacted.
 */
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Presentation;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

public sealed class PerkLookTests : Arena
{
    [Fact]
    public void Every_perk_has_a_picture_and_a_text_whose_numbers_come_from_its_record()
    {
        var heroPerks = AllHeroPerksViewCollection.Create();
        var worldPerks = AllWorldPerksViewCollection.Create();
        // A lookup may give null, so a perk without a view stays in the list and fails the type
        // check below.
        PerkViewConfig?[] all =
        [
            .. Enum.GetValues<HeroPerkId>().Except([HeroPerkId.None]).Select(heroPerks.GetConfigById),
            .. Enum.GetValues<WorldPerkId>().Except([WorldPerkId.None]).Select(worldPerks.GetConfigById),
        ];
        // A parameter that the record lacks reads 0.
        Assert.All(all, perk => Assert.DoesNotMatch(@"[{}]|>0%?<|(^| )\d", Assert.IsAssignableFrom<PerkViewConfig>(perk).Description));
        Assert.Matches(">50%<.*>3<", heroPerks.GetConfigById(HeroPerkId.LessDamageAfterDash)!.Description);
    }

    [Fact]
    public void The_wave_is_drawn_as_far_as_it_hurts()
    {
        var perk = Frame.GetHeroPerkConfig(HeroPerkId.WaveAfterDamage)!.parameters;
        // The perk is activated in a tick of its own, before the event that draws its wave.
        InTick(() => Frame.Get<HeroPerksComponent>(Hero).ActivatePerk(Frame, HeroPerkId.WaveAfterDamage, perk));
        InTick(() => Frame.Events.WaveAfterDamage(Hero));
        // The live swarm is recognised by the very look object it was made from, so exactly one
        // swarm may use it.
        var ring = PerkEffects.All[PerkVFXType.WaveAfterDamage].Swarms[0];
        var drawn = Show.Scenes.FindAll<ParticleSystem>().Single(swarm => ReferenceEquals(swarm.Look, ring));
        Assert.Equal(perk.At(0)[ParameterType.Range].ToStage(), drawn.Live[0].Size, 0.01f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_roll_with_too_few_pictures_settles_and_a_perk_without_one_can_be_picked(int pictures)
    {
        var card = HeroPerkButton.Create(Canvas.Create("Cards").Rect, 1);
        // There is no winner in either case. The card becomes pressable through OnReady, which the
        // wait below depends on, and its icon must end up hidden.
        new HeroPerkRandomizationAnimation
        {
            PerkView = card, Collection = [.. AllHeroPerksViewCollection.Create().AllViewConfigs.Take(pictures)], Winner = null,
            OnReady = card.TakePresses,
        }.Animate();
        Until(() => card.Interactable);
        Assert.False(card.Icon.Object.Active);
    }
}
