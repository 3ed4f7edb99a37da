/*
 * Checks which entities a walk over a frame visits, and in what order, while the frame changes
 * under it. Model makes each random change both in the frame and in its own dictionaries, so these
 * say what the walk must find. The seeds are fixed, so a failure comes back in the next run. A
 * second test excludes two component types at once.
 */
namespace Cairnfall.Engine.Tests;

/// <summary>Random operations on the entity store, compared with plain lists. Walks destroy, create, add and remove meanwhile.</summary>
public class EntityStoreTest
{
    [Fact]
    public void Walks_visit_once_what_was_a_member_and_still_is_lowest_slot_first()
    {
        for (var seed = 0; seed < 30; seed++)
        {
            using var frame = Camp.Start();
            var random = new SimRandom(seed);
            var model = new Model(frame);
            for (var tick = 0; tick < 30; tick++)
            {
                model.BeginTick();
                for (var i = 0; i < 8; i++)
                    model.Change(ref random);

                // The excluded component is checked at the entity's turn.
                bool Belongs(EntityHandle entity) => model.Wanderers.ContainsKey(entity) && !model.Backpacks.ContainsKey(entity);
                // Holders of a Backpack are queued too, as they may lose it before their turn.
                // Entities created during the walk are not in the queue, so a visit to one fails
                // the test.
                var waiting = new Queue<EntityHandle>(model.Wanderers.Keys.OrderBy(entity => entity.Index));
                foreach (var wanderer in frame.Each<Wanderer>().Without<Backpack>())
                {
                    // Drops those that were destroyed or hold a Backpack when the walk passes
                    // them. If the walk visits one too many, Peek throws on the empty queue.
                    while (!Belongs(waiting.Peek()))
                        waiting.Dequeue();
                    Assert.Equal(waiting.Dequeue(), wanderer.Entity);
                    // Must come before the changes below, which may overwrite or destroy this very
                    // entity.
                    Assert.Equal(model.Wanderers[wanderer.Entity], wanderer.Value.health);
                    model.Change(ref random);
                    model.Change(ref random);
                }
                // Whoever is left in the queue must have stopped belonging, or the walk ended too
                // early.
                Assert.DoesNotContain(waiting, Belongs);

                // Nothing changes during this second walk, so the list made beforehand must match
                // it exactly.
                var both = model.Wanderers.Keys.Where(model.Backpacks.ContainsKey).OrderBy(entity => entity.Index).ToList();
                foreach (var (entity, wanderer, backpack) in frame.Each<Wanderer, Backpack>())
                {
                    Assert.Equal(both[0], entity);
                    Assert.Equal((model.Wanderers[entity], model.Backpacks[entity]), (wanderer.Value.health, backpack.Value.apples));
                    both.RemoveAt(0);
                }
                Assert.Empty(both);
            }
        }
    }

    [Fact]
    public void A_walk_leaves_out_the_holders_of_both_excluded_types()
    {
        using var frame = Camp.Start();
        EntityHandle[] wanderers = [frame.Create(), frame.Create(), frame.Create()];
        foreach (var wanderer in wanderers)
            frame.Set(wanderer, new Wanderer());
        frame.Set(wanderers[0], new Backpack());
        frame.Set(wanderers[1], new Sheep());

        var visited = new List<EntityHandle>();
        foreach (var wanderer in frame.Each<Wanderer>().Without<Backpack>().Without<Sheep>())
            visited.Add(wanderer.Entity);
        Assert.Equal([wanderers[2]], visited);
    }

    private sealed class Model(Frame frame)
    {
        private readonly List<EntityHandle> alive = [];
        private readonly List<EntityHandle> gone = [];
        /// <summary>
        /// Slots freed in this tick. They must not be used again before the next Advance, so
        /// BeginTick empties the set.
        /// </summary>
        private readonly HashSet<int> freed = [];

        public Dictionary<EntityHandle, int> Wanderers { get; } = [];
        public Dictionary<EntityHandle, int> Backpacks { get; } = [];

        public void BeginTick()
        {
            frame.Advance();
            freed.Clear();
        }

        public void Change(ref SimRandom random)
        {
            var value = random.NextInt(1, 1000);
            // Creating comes first, so there is always somebody to pick below. The same value then
            // chooses the change: 251 creates an entity, and as 251 % 5 is 1, it also sets a
            // Wanderer with health 251 on a random one. A remainder of 4 changes nothing more.
            if (alive.Count < 10 || value < 300)
                Create(value);
            var entity = alive[random.NextInt(0, alive.Count)];
            switch (value % 5)
            {
                case 0:
                    Destroy(entity);
                    break;
                case 1:
                    // Set returns true if the component is new to the entity and false if it
                    // replaces one.
                    Assert.Equal(!Wanderers.ContainsKey(entity), frame.Set(entity, new Wanderer { health = value }));
                    Wanderers[entity] = value;
                    break;
                case 2:
                    Assert.Equal(!Backpacks.ContainsKey(entity), frame.Set(entity, new Backpack { apples = value }));
                    Backpacks[entity] = value;
                    break;
                case 3:
                    frame.Remove<Backpack>(entity);
                    Backpacks.Remove(entity);
                    break;
            }
            // Set on a destroyed entity must return false and do nothing. The counts are compared
            // afterwards, so a Backpack that landed on the slot's next owner would show.
            Assert.All(gone.TakeLast(3), old =>
                Assert.False(frame.Exists(old) || frame.Has<Wanderer>(old) || frame.Set(old, new Backpack())));
            Assert.Equal((Wanderers.Count, Backpacks.Count), (frame.Count<Wanderer>(), frame.Count<Backpack>()));
        }

        private void Create(int value)
        {
            var entity = frame.Arrive(new Wanderer { health = value });
            // A slot may be used again in a later tick, but its new handle must differ from all
            // the destroyed ones, and the former owner's Backpack must not come with it.
            Assert.DoesNotContain(entity.Index, freed);
            Assert.DoesNotContain(entity, gone);
            Assert.True(frame.HasNot<Backpack>(entity));
            alive.Add(entity);
            Wanderers[entity] = value;
        }

        private void Destroy(EntityHandle entity)
        {
            frame.Destroy(entity);
            alive.Remove(entity);
            gone.Add(entity);
            freed.Add(entity.Index);
            Wanderers.Remove(entity);
            Backpacks.Remove(entity);
        }
    }
}
