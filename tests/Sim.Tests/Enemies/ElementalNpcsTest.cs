/*
 * Checks which element a champion draws and that its attacks pass it on to the hero. The draw
 * depends on the seed of the Skirmish, so both tests go through seeds, opening a fresh fight for
 * each, until the elements they need have come up.
 */
namespace Cairnfall.Sim.Tests.Enemies;

public class ElementalNpcsTest
{
    [Fact]
    public void Champions_carry_the_gift_of_their_module_and_ordinary_enemies_nothing()
    {
        var gifts = new HashSet<ModifierType>();
        // Five different outcomes are needed, and None is one of them; forty seeds without all
        // five fail the test.
        for (var seed = 0; gifts.Count < 5; seed++)
        {
            Assert.True(seed < 40, $"only {string.Join(", ", gifts)} were drawn");
            using var fight = new Skirmish(seed);
            var ordinary = fight.Call(NpcId.KurhanSpawnerNpc, 10, 4);
            var champion = fight.Call(NpcId.Skeleton, 2, 0, isChampion: true);
            var element = fight.Frame.Get<Npc>(champion).elementalType;
            Assert.Equal((ModifierType.None, false), (fight.Frame.Get<Npc>(ordinary).elementalType, fight.Frame.Has<Armor>(ordinary)));
            if (!gifts.Add(element))
                continue;

            var toughness = fight.Frame.Get<LivingObject>(champion).GetHealthWithArmor(fight.Frame);
            // A champion without an element gets 125 armour instead, so its toughness is 440
            // against 315 for the others.
            Assert.Equal(element == ModifierType.None ? 315 + 125 : 315, toughness);
            if (element != ModifierType.None)
            {
                Assert.True(fight.Frame.Get<AllModifiersComponent>(champion).IsResistanceActive(fight.Frame, element));
                fight.WaitUntil(() => fight.Suffers(fight.Hero, element));
            }

            fight.Bury(champion);
            // A skeleton called after the burial must start plain, with nothing left over from the
            // champion.
            var next = fight.Call(NpcId.Skeleton, 2, 0);
            Assert.Equal((ModifierType.None, false), (fight.Frame.Get<Npc>(next).elementalType, fight.Frame.Has<Armor>(next)));
        }
    }

    [Theory]
    [InlineData(NpcId.Kamikaze)]
    [InlineData(NpcId.Treant)]
    public void A_blast_and_roots_carry_the_gift_as_a_blow_does(NpcId kind)
    {
        for (var seed = 0; ; seed++)
        {
            using var fight = new Skirmish(seed);
            var element = fight.Frame.Get<Npc>(fight.Call(kind, 3, 0, isChampion: true)).elementalType;
            // Seeds that draw anything but ice are skipped; the first with ice is played until the
            // hero suffers from it, and ends the test.
            if (element != ModifierType.IceElemental)
                continue;
            fight.WaitUntil(() => fight.Suffers(fight.Hero, element));
            return;
        }
    }
}
