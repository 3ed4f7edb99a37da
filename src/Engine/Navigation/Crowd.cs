namespace Cairnfall.Engine;

/// <summary>All avoidance agents and obstacles, as they are at the start of a navigation step. Reused only to save allocations.</summary>
internal sealed class Crowd
{
    internal struct Body
    {
        public FixedVec2 Place;

        /// <summary>Units a second.</summary>
        public FixedVec2 Velocity;
        public Fixed Radius;

        /// <summary>What an agent adds to the radius of others.</summary>
        public Fixed Room;
        public int Layer;

        /// <summary>The layers that it avoids.</summary>
        public int Mask;

        /// <summary>The layers that do not avoid it.</summary>
        public int IgnoredBy;

        public readonly bool IsObstacle => Mask == 0;

        public readonly bool Avoids(in Body other) => (Mask >> other.Layer & 1) != 0 && (other.IgnoredBy >> Layer & 1) == 0;
    }

    /// <summary>More than a walker covers in one tick; a longer move counts as a teleport.</summary>
    private static readonly Fixed Leap = Fixed.Half;

    private readonly int[] bodyOf = new int[SlotSet.Capacity];
    private Body[] bodies = new Body[64];
    private int count;

    public void Gather(Frame frame)
    {
        count = 0;
        Array.Fill(bodyOf, -1);
        foreach (var (entity, agent, transform) in frame.Each<NavAvoidanceAgent, SimTransform>())
        {
            var position = transform.Value.Position;
            var step = (position - agent.Value.LastPosition).XZ;
            agent.Value.LastPosition = position;
            if (agent.Value.Mask == 0 || !frame.TryGet<SimCollider>(entity, out var collider) || !collider.Value.Enabled)
                continue;
            bodyOf[entity.Index] = count;
            Add(new Body
            {
                Place = position.XZ,
                Velocity = step.SquaredLength < Leap * Leap ? step / frame.DeltaTime : FixedVec2.Zero,
                Radius = collider.Value.Shape.BoundingRadius,
                Room = agent.Value.Room,
                Layer = agent.Value.Layer,
                Mask = agent.Value.Mask,
            });
        }
        foreach (var (_, obstacle, transform) in frame.Each<NavAvoidanceObstacle, SimTransform>())
        {
            if (!obstacle.Value.Active)
                continue;
            Add(new Body
            {
                Place = transform.Value.Position.XZ,
                Velocity = obstacle.Value.Velocity,
                Radius = obstacle.Value.Radius,
                Layer = obstacle.Value.Layer,
                IgnoredBy = obstacle.Value.IgnoredBy,
            });
        }
    }

    /// <summary>The index of an avoidance agent's body, or -1.</summary>
    public int IndexOf(EntityHandle entity) => bodyOf[entity.Index];

    public ref readonly Body this[int index] => ref bodies[index];

    /// <summary>Finds the bodies that this one avoids within a distance of its edge, as many as fit.</summary>
    public int Around(int self, Fixed distance, Span<Body> found)
    {
        ref readonly var me = ref bodies[self];
        var number = 0;
        for (var i = 0; i < count && number < found.Length; i++)
        {
            ref readonly var other = ref bodies[i];
            var reach = me.Radius + other.Radius + distance;
            if (me.Avoids(other) && i != self && Ground.SquaredDistance(me.Place, other.Place) < reach.Raw * reach.Raw)
            {
                found[number] = other;
                found[number++].Radius += other.IsObstacle ? 0 : me.Room;
            }
        }
        return number;
    }

    /// <summary>Whether a body that this one avoids leaves no room for it at the place.</summary>
    public bool IsTaken(int self, FixedVec2 place)
    {
        ref readonly var me = ref bodies[self];
        for (var i = 0; i < count; i++)
        {
            ref readonly var other = ref bodies[i];
            var room = me.Radius + other.Radius;
            if (me.Avoids(other) && i != self && other.Velocity.SquaredLength < Fixed.Half
                && Ground.SquaredDistance(other.Place, place) < room.Raw * room.Raw)
                return true;
        }
        return false;
    }

    private void Add(in Body body)
    {
        if (count == bodies.Length)
            Array.Resize(ref bodies, 2 * count);
        bodies[count++] = body;
    }
}
