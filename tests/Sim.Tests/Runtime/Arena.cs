/*
 * Turns a text picture into a playable map and runs the game's movement, physics, push and
 * navigation systems on it, so that a test can place characters by letter and watch where they go.
 * The constructor splits the picture into rows, draws colliders and a navigation mesh from them,
 * and begins the match. A test then enters characters, sets their input or reaches into their
 * components, and reads places back as float vectors. Drawing and looking up letters share one
 * grid, which is centred on x = 0 and grows from z = 0 towards the far end.
 */
using System.Numerics;

namespace Cairnfall.Sim.Tests;

/// <summary>
/// A small place drawn as text in which characters move by the rules of the game. The far end comes first, and one sign is
/// 2 × 2 units: # is a wall, o a boulder, - a low fence, _ an abyss, everything else grass. Letters name places.
/// </summary>
internal sealed class Arena : ScriptedMatch
{
    private readonly string[] rows;
    private readonly SimSystem[] guests;

    public Arena(string picture, params SimSystem[] guests)
    {
        // The picture's last line becomes row 0, so a higher row index means a larger z. Drawn
        // reads this field and Rules reads guests, so both are set before the match begins.
        rows = [.. picture.Split('\n').Reverse()];
        this.guests = guests;
        var assets = new AssetDatabase();
        assets.Add(Drawn(), "arena");
        // Assets refer to each other by the id of their path, so the path here must be the same
        // text as in the matching AssetId.Of.
        assets.Add(new MapModuleConfig { moduleTypeEnum = ModuleTypeEnum.Start, heroSpawnPoints = [new(0, 0, 1)] }, "arena/module");
        assets.Add(new SimulationConfig { globalGameConfig = new(AssetId.Of("match/game")) }, "match/simulation");
        assets.Add(new GlobalGameConfig(), "match/game");
        assets.Add(Body, "arena/body");
        Begin(new RuntimeConfig { Seed = 1, Map = AssetId.Of("arena") }, assets);
    }

    /// <summary>Thin and tall, at the speed of a hero.</summary>
    public static readonly EntityTemplate Body = new(
        new SimTransform_Prototype(),
        new SimCollider_Prototype { Shape = SimShape.Cylinder(Fixed.Ratio(4, 10), 2), Enabled = true },
        new AllModifiersComponent_Prototype(),
        new LivingObject_Prototype(),
        new MovingObject_Prototype
        {
            standardMovement = new() { baseSpeed = 5, baseAcceleration = 30 }, gravitionalMovement = new() { freeFallSpeed = 10 },
        },
        new PushableObject_Prototype { weight = 3 });

    /// <summary>The middle of the cell that a letter stands in.</summary>
    public FixedVec3 this[char place]
    {
        get
        {
            // The nearest row with the letter wins, and in it the leftmost place. A letter that is
            // not in the picture gives -1, and the next line throws.
            var row = Array.FindIndex(rows, row => row.Contains(place));
            return CornerOf(rows[row].IndexOf(place), row) + new FixedVec3(1, 0, 1);
        }
    }

    protected override SimSystem[] Rules
    {
        get
        {
            // The same two instances serve as steps before physics and as systems in the list
            // below. Guests that implement IPrePhysicsUpdate also stand in both, after the
            // built-in steps.
            var (movement, pushes) = (new MovementSystem(), new PushableObjectSystem());
            IPrePhysicsUpdate[] beforePhysics = [new PlayerMovementInputSystem(), movement, pushes, .. guests.OfType<IPrePhysicsUpdate>()];
            return Counted(
            [
                new OneModule(), new DeserializeInputSystem(), new MatchSystem(), new EntityPoolSystem(),
                new QueryInjectionSystem(beforePhysics), new PhysicsSystem(), new NavigationSystem(), new CommandsSystem(),
                new FirstUserPostPhysicsSystem(), new AllModifiersSystem(), new CollisionDispatcherSystem(),
                movement, pushes, new CharacterLifecycleSystem(), new SafeAreaInvincibilitySystem(), .. guests,
            ]);
        }
    }

    /// <summary>A character that can walk, be pushed and be hit.</summary>
    public EntityHandle Enter(char place, string layer = "NPC") => Do(frame => Enter(frame, this[place], layer));

    public static EntityHandle Enter(Frame frame, FixedVec3 place, string layer = "NPC")
    {
        var somebody = frame.Create(Body);
        frame.Get<SimTransform>(somebody).Position = place;
        // Body names no layer, so it is chosen here for the single character.
        frame.Get<SimCollider>(somebody).Layer = GameLayers.Table.IndexOf(layer);
        frame.Get<LivingObject>(somebody).Initialize(frame, 100);
        return somebody;
    }

    /// <summary>Sets the character's movement input.</summary>
    public void Steer(EntityHandle who, int x, int z) =>
        Do(frame => frame.Get<MovingObject>(who).standardMovement.inputMovementVector = new FixedVec2(x, z).Normalized);

    public Vector3 PlaceOf(EntityHandle who) => ToVector(Frame.Get<SimTransform>(who).Position);
    public Vector3 PlaceOf(char place) => ToVector(this[place]);
    /// <summary>
    /// The reference points into the frame, so a write through it changes the character at once.
    /// </summary>
    public ref MovingObject Mover(EntityHandle who) => ref Frame.Get<MovingObject>(who);

    /// <summary>
    /// Raw counts 65536ths: 98304 becomes 1.5.
    /// </summary>
    private static Vector3 ToVector(FixedVec3 place) => new(place.X.Raw / 65536f, place.Y.Raw / 65536f, place.Z.Raw / 65536f);

    private SimMap Drawn()
    {
        var map = new SimMap { ModuleConfig = AssetId.Of("arena/module") };
        var cells = new List<NavCell>();
        for (var row = 0; row < rows.Length; row++)
        {
            for (var column = 0; column < rows[row].Length; column++)
            {
                var (layer, height) = rows[row][column] switch
                {
                    '#' => ("Wall", Fixed.Ratio(4, 1)),
                    'o' => ("BlocksAll", Fixed.Ratio(24, 10)),
                    '-' => ("NotWalkable", Fixed.Ratio(8, 10)),
                    '_' => ("", 0),
                    _ => ("Ground", 0),
                };
                // An abyss is solid for navigation although it gets no collider, so paths avoid it
                // while a body can still fall in.
                cells.Add(layer == "Ground" ? NavCell.Free : NavCell.Solid);
                if (layer != "")
                    map.Colliders.Add(Cell("Ground", column, row, -1, 0));
                if (height > 0)
                    map.Colliders.Add(Cell(layer, column, row, 0, height));
            }
        }
        // The cells run row by row from the nearest, with row 0 giving the width. Rows of unequal
        // length would shift the mesh against the colliders.
        map.NavMesh = NavMeshBuilder.Build([.. cells], rows[0].Length, CornerOf(0, 0));
        return map;
    }

    /// <summary>
    /// The box takes half sizes: a wall from 0 to 4 has half height 2 and its middle at y = 2, a
    /// floor from -1 to 0 has 0.5 and -0.5.
    /// </summary>
    private StaticCollider Cell(string layer, int column, int row, Fixed bottom, Fixed top) => new(
        SimShape.Box(new FixedVec3(1, (top - bottom) / 2, 1)), CornerOf(column, row) + new FixedVec3(1, (top + bottom) / 2, 1),
        GameLayers.Table.IndexOf(layer));

    /// <summary>
    /// With three signs to a row, column 1 of row 0 has its corner at (-1, 0, 0) and so its middle
    /// at (0, 0, 1).
    /// </summary>
    private FixedVec3 CornerOf(int column, int row) => new(2 * column - rows[0].Length, 0, 2 * row);

    /// <summary>The arena is the whole map.</summary>
    private sealed class OneModule : SignalOnlySystem
    {
        public override void OnInit(Frame frame)
        {
            var modules = frame.AllocateList<DynamicMapModuleData>();
            // The exit lies at z = 1000, where row 500 would begin, far beyond a small picture.
            modules.Add(new DynamicMapModuleData { mapAssetRef = frame.Map, exitPosition = new(0, 0, 1000) });
            frame.Global.DynamicMapData.modules = modules.Ptr;
        }
    }
}
