/*
 * Runs four kinds of aiming pointer side by side against real colliders. Build sets up the
 * archers, signs and crates and then adds one PointersPage, whose field initialisers create the
 * fan and the three ground marks. On every update Aim gives a single vector, and each pointer
 * passes it to its own EnginePointerSystem query, starting from its archer's Stand position.
 */
using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Shelf;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>Four archers among crates aim where the mouse is: with a fan, a strip, a safe point and a magnet.</summary>
internal sealed class PointersPage : Behaviour
{
    private const float Range = 7, Gap = 5.4f, Near = -4;

    /// <summary>
    /// The crates are put on this layer and the queries are given the same list, so the two must
    /// stay in step.
    /// </summary>
    private static readonly string[] layers = ["Destructible"];
    private static readonly Vector3 lift = EnginePointerSystem.MIN_POINTER_HEIGHT * Vector3.UnitY;

    /// <summary>
    /// Starts empty. OnWake wraps it in the fan's model and OnUpdate hands the same mesh to
    /// DrawFieldOfView, so both must use this one object.
    /// </summary>
    private readonly Shape fanMesh = new([], []);
    private readonly SceneObject fan = new("Fan") { Position = Stand(0) };
    private readonly GroundMark strip = Mark(1, MarkShape.Lane), safePoint = Mark(2, MarkShape.Circle), magnet = Mark(3, MarkShape.Arrow);

    public static void Build()
    {
        Studio.MatchCamera(Vector3.Zero, 48);
        Studio.Light();
        Studio.Ground(string.Join('\n', Enumerable.Repeat(new string('.', 14), 8)));
        string[] names = ["fan", "strip", "safe point", "magnet"];
        for (var i = 0; i < names.Length; i++)
        {
            var place = Stand(i);
            Studio.Stand(Hunter.Figure, place.X, place.Z, 0);
            Studio.Sign(names[i], place.X, place.Z - 1.2f);
            // The crate stands 4 ahead of its archer and 0.7 to the side, well within the range of
            // 7, so aiming nearly straight ahead meets it.
            var crate = Studio.Thing(Crates.Basic, place.X + 0.7f, place.Z + 4);
            crate.Layer = layers[0];
            crate.Add(Collider.Box(new Vector3(1.4f, 2, 1.4f)));
        }
        new SceneObject("Pointers").Add(new PointersPage());
    }

    protected override void OnWake()
        => fan.Add(new MeshRenderer(new Model("Fan", fanMesh) { HasOutline = false, CastsShadow = false, HasSpot = false }))
            .OwnMaterial.Set("_Color", Color.Hex(0x5FD0FF));

    protected override void OnUpdate()
    {
        var aim = Aim();
        var points = EnginePointerSystem.AddConePointerQuery(Stand(0), aim, Range, 50, layers);
        EnginePointerSystem.DrawFieldOfView(points, fan, fanMesh, Range);
        strip.Object.LookAlong(EnginePointerSystem.CompressDirection(aim));
        // The query's result becomes the length of the strip, which is how an obstacle can shorten
        // it.
        strip.Length = EnginePointerSystem.TryAddDirectionalPointerQuery(Stand(1), aim, Range, strip.Width, layers);
        // The fifth argument is the aim as a share of the range: an aim 3.5 long gives 0.5. Aim
        // limits the length to Range, which keeps the share from going past 1.
        safePoint.Object.Position
            = EnginePointerSystem.TryAddSafePointerQuery(layers, Stand(2), Stand(2) + aim, aim, aim.Length() / Range, Range);
        magnet.Object.LookAlong(EnginePointerSystem.MagnetDirection(Stand(3), aim, Range));
    }

    /// <summary>
    /// Centres the row on x = 0: indices 0 to 3 give -8.1, -2.7, 2.7 and 8.1. The lift raises the
    /// point to the pointer system's minimum height.
    /// </summary>
    private static Vector3 Stand(int index) => new Vector3((index - 1.5f) * Gap, 0, Near) + lift;

    private static GroundMark Mark(int index, MarkShape shape) => new SceneObject(shape.ToString()) { Position = Stand(index) }
        .Add(new GroundMark { Shape = shape, Edge = MarkEdge.Dashed, Material = MarkLooks.Friend, Length = 3.2f, Radius = 0.7f });

    /// <summary>From the middle of the archers' row to the mouse; straight ahead until the mouse has moved.</summary>
    private static Vector3 Aim()
    {
        var mouse = Show.Devices.MousePosition;
        // A mouse at exactly (0, 0) counts as not yet moved. The same default aim serves when
        // there is no main camera or it finds no ground under the mouse.
        if (mouse == Vector2.Zero || CameraView.Main?.OnGround(mouse / Show.Canvases.ScreenSize) is not { } ground)
            return new Vector3(0.1f, 0, 4);
        // Measured from the middle of the row and not from each archer, so all four aim in
        // parallel. Ground at (3, 0, 4) gives (3, 0, 8), about 8.5 long, which is then scaled down
        // to 7.
        var aim = ground - new Vector3(0, 0, Near);
        return aim.Length() > Range ? Vector3.Normalize(aim) * Range : aim;
    }
}
