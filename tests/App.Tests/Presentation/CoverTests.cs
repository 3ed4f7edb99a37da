using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

/// <summary>What walls and large bodies do to the picture.</summary>
public sealed class CoverTests() : Arena(seed: "2", more: ["--bot"])
{
    [Fact]
    public void Only_the_own_hero_shows_through_what_hides_it()
    {
        Until(() => Show.Scenes.FindAll<HeroAnimationController>().Count == 2);
        InTick(() => { });
        var figure = Assert.Single(Show.Scenes.FindAll<SkinnedRenderer>(), figure => figure.Silhouette is not null);
        Assert.Same(KelEntityViewUpdater.ViewOf(Hero)!.Object.GetFirstBelow<SkinnedRenderer>(), figure);
    }

    [Fact]
    public void A_friend_is_of_glass_while_he_stands_before_the_own_hero()
    {
        var her = KelEntityViewUpdater.ViewOf(Hero)!.Object;
        var friend = new SceneObject("Friend") { Position = her.Position - Vector3.UnitZ };
        var figure = Warrior.Figure.Stand(friend).Get<SkinnedRenderer>()!;
        friend.Add(new GlassFriend());
        Until(() => figure.OwnMaterial.GetFloat("_Alpha") == 0.4f);

        friend.Position = her.Position + Vector3.UnitZ;
        Until(() => figure.OwnMaterial.GetFloat("_Alpha") == 1);
    }

    [Fact]
    public void A_blow_on_the_own_hero_flashes_beside_her_and_not_on_her()
    {
        var giant = Meet(NpcId.Giant, isChampion: false, away: 2, isAwake: false);
        InTick(() => new Attack(giant, 1, DamageType.Inevitable | DamageType.Melee).AddSingleTarget(Hero).Perform(Frame));
        var her = KelEntityViewUpdater.ViewOf(Hero)!.Object;
        Until(() => her.GetFirstBelow<BlowVFX>() is not null);
        Assert.True(MathF.Abs(her.GetFirstBelow<BlowVFX>()!.Object.Position.X - her.Position.X) > 0.6f);
    }

    [Fact]
    public void Loot_that_falls_on_the_own_hero_lands_beside_her()
    {
        DropCollectibleHelper.CreateCollectible(Frame, CollectibleId.Coin, HeroPlace + FixedVec3.Forward * 3, HeroPlace);
        CollectibleView coin = null!;
        Until(() => (coin = Show.Scenes.Find<CollectibleView>()!) is not null);
        var (loot, aside) = (coin.CollectibleContener, 0f);
        Until(() =>
        {
            var isTaken = loot.Get<Trail>()!.IsEmitting;
            aside = isTaken ? aside : MathF.Abs(loot.LocalPosition.X);
            return isTaken;
        });
        Assert.InRange(aside, 0.6f, 1);
    }

    [Fact]
    public void Only_the_own_heros_bubble_is_light_blue()
    {
        Until(() => Show.Scenes.FindAll<OwnHeroSilhouette>().Count == 2);
        var heroes = Show.Scenes.FindAll<OwnHeroSilhouette>();
        InTick(() =>
        {
            foreach (var hero in heroes)
                Frame.Get<AllModifiersComponent>(hero.EntityRef).ActivateModifier(Frame, ModifierType.NullShieldPerk, 9);
        });
        Until(() => Show.Scenes.FindAll<GlassVFX>().Count == 2);
        foreach (var hero in heroes)
        {
            var rim = hero.Object.GetBelow<MeshRenderer>().Single(part => part.Model == Bits.BubbleRim).Material.GetColor("_Color");
            Assert.Equal(hero.EntityRef.IsLocalHeroEntity, rim.B > rim.R);
        }
    }

    [Fact]
    public void A_swings_mark_ends_at_a_wall_on_that_side_only()
    {
        var giant = Meet(NpcId.Giant, isChampion: false, away: 2);
        Until(() => Show.Scenes.Find<ConeMarker>() is { Object.Active: true, Fill: > 0 });
        var cone = Show.Scenes.Find<ConeMarker>()!;
        var mark = cone.Object.Get<GroundMark>()!;
        Assert.Null(mark.Reaches);

        var stand = Frame.Get<SimTransform>(giant);
        PutWall(stand with { Position = stand.Position + stand.Rotation * new FixedVec3(3, 0, 1) });
        cone.SetActive(false);
        cone.FillFor(1);
        Until(() => mark.Reaches is not null);
        Assert.InRange(mark.Reaches![GroundMark.Rays / 2 + 2], 0.9f, 1.2f);
        Assert.True(mark.Reaches[GroundMark.Rays / 2 - 3] > mark.Radius);
    }

    [Fact]
    public void The_trolls_lane_ends_at_the_wall_that_will_stop_him()
    {
        Frame.RuntimeConfig.bossUnfoldDatas = [new(NpcId.TrollBoss, 0)];
        var troll = Meet(NpcId.TrollBoss, isChampion: false, away: 9, isAwake: false);
        Frame.Get<Npc>(troll).navMeshMask = -1;
        var wallZ = HeroPlace.Z + 3;
        PutWall(new SimTransform { Position = HeroPlace with { Z = wallZ }, Rotation = FixedQuat.Identity });
        Wake(troll);
        Until(() => Show.Scenes.Find<NpcDirectionMarker>() is { Object.Active: true, Fill: > 0 });

        var lane = Show.Scenes.Find<NpcDirectionMarker>()!;
        Assert.InRange((lane.Object.Position + lane.Dir3D * lane.Range).Z - wallZ.ToStage(), -0.7f, 0.3f);
    }

    /// <summary>A rim light is first set when the view begins, and a status effect's shell may hang on the body by then.</summary>
    [Fact]
    public void A_shell_on_a_body_stays_translucent_under_the_bodys_rim_light()
    {
        var root = new SceneObject("Skeleton") { Active = false };
        var effects = new NPCEffectsController();
        CharacterBody.Stand(root, Skeleton.Figure, effects);
        root.Active = true;
        effects.ActivateModifier(ModifierType.Immune);
        effects.SetChampion(false, ModifierType.None);

        var shell = root.GetBelow<MeshRenderer>().Single(mesh => mesh.Model == Bits.Bubble);
        Assert.InRange(shell.Material.GetColor("_Color").A, 0.1f, 0.5f);
    }

    /// <summary>Puts up a wall that is six units wide.</summary>
    private static void PutWall(SimTransform place)
    {
        var wall = Frame.Create();
        Frame.Set(wall, place);
        Frame.Set(wall, new SimCollider
        {
            Shape = SimShape.Box(new(3, 3, Fixed.Ratio(1, 10))), Layer = GameLayers.Table.IndexOf("Wall"), Enabled = true,
        });
        InTick(() => { });
    }
}
