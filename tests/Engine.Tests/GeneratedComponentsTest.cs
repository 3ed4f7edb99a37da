/*
 * Checks what the engine knows about component types: their order, their printed form, which
 * fields are places on the map, and which collections they own. The tests reach this through
 * ComponentTypes or through frame operations such as ShiftWorld, Set and Destroy. The last one
 * checks that writing the game's global record leaves the engine's own values alone.
 */
namespace Cairnfall.Engine.Tests;

public class GeneratedComponentsTest
{
    [Fact]
    public void Components_are_registered_in_ordinal_order_and_know_what_they_are()
    {
        var ours = ComponentTypes.All.Where(type => type.Type.Assembly == typeof(Wanderer).Assembly).ToList();

        Assert.Equal(ours.Select(type => type.Name).Order(StringComparer.Ordinal), ours.Select(type => type.Name));
        // A type's Index must be its place in All, since the list is indexed by such places, as
        // the dump test does.
        Assert.Equal(ComponentTypes.All.Select((_, place) => place), ComponentTypes.All.Select(type => type.Index));
        Assert.True(ours.Single(type => type.Name == "Campfire").IsSingleton);
        Assert.False(ours.Single(type => type.Name == "Backpack").IsSingleton);
    }

    [Fact]
    public unsafe void A_dump_shows_every_field_in_the_order_of_its_declaration()
    {
        using var frame = Camp.Start();
        var wanderer = new Wanderer { health = 5 };
        wanderer.rest.asleep = true;
        // Dream raises dreams to 1, so the dump has a nested value that is not zero.
        wanderer.rest.Dream();
        var text = new FrameText();

        ComponentTypes.All[ComponentType<Wanderer>.Place].Print(frame, (byte*)&wanderer, text);

        var zero = FixedVec3.Zero;
        Assert.Equal(
            $"health: 5\nrest\n  asleep: true\n  bed: {zero}\n  dreams: 1\nhome: {zero}\nheading: {FixedVec2.Zero}\n"
            + $"trail\n  [0]: {zero}\n  [1]: {zero}\n",
            text.ToString());
    }

    [Fact]
    public void When_the_map_moves_remembered_places_move_along_and_no_place_stays_no_place()
    {
        using var frame = Camp.Start();
        var wanderer = new Wanderer { home = new(1, 2, 3), heading = new(1, 1) };
        wanderer.trail[1] = new(4, 0, 4);
        var entity = frame.Arrive(wanderer);
        frame.Set(entity, new SimTransform { Position = new(9, 0, 50) });
        frame.Global.camp = new(5, 0, 5);

        // Places move by -40 in z: home goes from 3 to -37. heading is a direction and stays. A
        // place of zero counts as none, so bed and trail[0] must not become (0, 0, -40).
        frame.ShiftWorld(new(0, 0, -40));

        ref var moved = ref frame.Get<Wanderer>(entity);
        Assert.Equal(new(1, 2, -37), moved.home);
        Assert.Equal(new(1, 1), moved.heading);
        Assert.Equal(FixedVec3.Zero, moved.rest.bed);
        Assert.Equal(FixedVec3.Zero, moved.trail[0]);
        Assert.Equal(new(4, 0, -36), moved.trail[1]);
        Assert.Equal(new(9, 0, 10), frame.Get<SimTransform>(entity).Position);
        Assert.Equal(new(5, 0, -35), frame.Global.camp);
    }

    /// <summary>A replaced component gets new collections; what lay in the old one is freed with it, cookies in jars included.</summary>
    [Theory]
    [InlineData("replace", 2)]
    [InlineData("remove", 0)]
    [InlineData("destroy", 0)]
    public void Owned_collections_come_and_go_with_their_component(string end, int left)
    {
        using var frame = Camp.Start();
        // Counted first, so that collections the frame already has do not matter.
        var before = frame.HeapUse.Collections;
        var entity = frame.Create();
        frame.Set(entity, new Larder());
        frame.Resolve(frame.Get<Larder>(entity).shelf.loaves).Add(1);
        var cookies = frame.AllocateHashSet<int>();
        frame.Resolve(frame.Get<Larder>(entity).jars).Set(7, new Jar { cookies = cookies.Ptr });
        // Two came with the Larder, loaves and jars; the third is the set of cookies, which only a
        // jar inside jars points to.
        Assert.Equal(3, frame.HeapUse.Collections - before);

        if (end == "replace")
            frame.Set(entity, new Larder());
        else if (end == "remove")
            frame.Remove<Larder>(entity);
        else
            frame.Destroy(entity);

        // Replacing frees all three and brings two new ones, hence 2. Removing or destroying
        // leaves none.
        Assert.Equal(left, frame.HeapUse.Collections - before);
        if (end == "replace")
            Assert.Equal(0, frame.Resolve(frame.Get<Larder>(entity).shelf.loaves).Count);
    }

    [Fact]
    public void The_game_and_the_engine_share_the_global_record_without_touching()
    {
        using var frame = Camp.Start();
        var (delta, draws) = (frame.DeltaTime, frame.Rng);

        frame.Global = new CampState { nights = -1, camp = new(-1, -1, -1) };

        // The plain number catches a DeltaTime that was wrong before the write, which comparing
        // with delta would miss.
        Assert.Equal(2184, frame.DeltaTime.Raw);
        Assert.Equal((delta, draws), (frame.DeltaTime, frame.Rng));
        // The first entity still gets slot 1, so the write did not disturb the entity store
        // either.
        Assert.Equal(1, frame.Create().Index);
    }
}
