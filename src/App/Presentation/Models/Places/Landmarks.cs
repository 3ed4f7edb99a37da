/*
 * Holds what the landmarks share: a factory for large models, a house and its chimney for the
 * sculpting step, and smoke, fire and turning parts for the Life step. The sculpting helpers draw
 * into a Sculptor and leave their ink and position behind in it. The Life helpers add to a scene
 * object, where Turning puts a Wheel on the mesh and Wheel sets its angle anew on every update.
 */
using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The landmarks, and shapes that several of them share. Each is about 4 units wide; each landscape has its own file.</summary>
internal static partial class Landmarks
{
    private static Landmark Of(string name, Action<Sculptor> sculpt) => new(new Model(name, sculpt) { IsLarge = true });

    /// <summary>A house with its gable to the camera.</summary>
    private static void House(Sculptor s, uint wall, uint roof, uint roofShade, uint window = 0xFFE08A)
    {
        s.Ink(Rock, RockShade).At(0, .15f, 0).Box(3, .3f, 2.7f, .06f).Ink(wall).At(0, 1, 0).Box(2.8f, 1.6f, 2.5f, .06f);
        // The gable is a square box on its corner: half its diagonal is 1.34, so it peaks at about
        // 3.09. Its lower half hides in the walls, which are slightly wider and deeper.
        s.Ink(wall, wall).At(0, 1.75f, 0).Turn(0, 0, 45).Box(1.9f, 1.9f, 2.46f, .04f);
        s.Both(side =>
        {
            // Three rows of shingles step down by .54 both ways, at 45 degrees. They are tilted by
            // only 40, so their edges stand out.
            for (var i = 0; i < 3; i++)
                side.Ink(i % 2 == 0 ? roof : roofShade, roofShade).At(.32f + i * .54f, 2.98f - i * .54f, .1f).Turn(0, 0, -40)
                    .Box(.9f, .2f, 2.85f + i % 2 * .08f, .07f);
            side.Glow(window, .7f).At(.88f, 1.1f, -1.25f).Box(.44f, .5f, .08f, .05f);
            side.Ink(WoodShade, DarkWood).At(1.36f, 1, -1.22f).Box(.18f, 1.6f, .18f, .04f).At(.88f, .8f, -1.3f).Box(.6f, .1f, .2f, .03f);
        });
        s.Ink(roofShade, roofShade).At(0, 3.24f, .1f).Box(.3f, .22f, 3, .08f);
        s.Ink(WoodShade, DarkWood).At(0, .85f, -1.26f).Box(.72f, 1.15f, .12f, .1f).At(0, 1.75f, -1.25f).Box(2.7f, .15f, .14f, .04f);
        s.Glow(window, .7f).At(0, 2.25f, -1.22f).Size(1, 1, .3f).Ball(.24f, 9, 5);
    }

    /// <summary>
    /// The top is at 2.9 + .6 = 3.5, where the houses with this chimney start their smoke.
    /// </summary>
    private static void Chimney(Sculptor s) => s.Ink(Rock, RockShade).At(-.8f, 2.9f, .6f).Box(.5f, 1.2f, .5f, .06f);

    /// <summary>
    /// Burst = 0 and Loops turn the single puff into a steady stream. At most about 2.5 * 2.6 = 6.5
    /// puffs are alive, below MaxCount.
    /// </summary>
    private static void Smoke(SceneObject place, float x, float y, float z)
        => new SceneObject("Smoke", place) { LocalPosition = new(x, y, z) }
        .AddSwarm(Swarms.Puff with
        {
            Burst = 0, Rate = 2.5f, Loops = true, Lifetime = (2, 2.6f), Speed = (.6f, .9f), Size = (.25f, .4f), Drag = 0, Spread = 16,
            EmitterRadius = .05f, MaxCount = 8, Follows = true,
        }, plays: true);

    private static void Fire(SceneObject place, float height)
    {
        place.AddSwarm(Swarms.VentFire with { EmitterRadius = .4f }, height, plays: true);
        place.AddSwarm(Swarms.VentCore, height, plays: true);
    }

    /// <summary>Adds a part that turns about the z axis.</summary>
    private static void Turning(SceneObject place, Model model, Vector3 axle, float degreesPerSecond, float lean = 0)
    {
        // Wheel overwrites the whole rotation of its object, so the lean is kept on this parent.
        // On the same object it would be lost.
        var bearing = new SceneObject("Axle", place) { LocalPosition = axle, LocalRotation = Angles.Euler(lean, 0, 0) };
        bearing.AddMesh(model).Object.Add(new Wheel(degreesPerSecond));
    }

    private sealed class Wheel(float degreesPerSecond) : Behaviour
    {
        /// <summary>
        /// The remainder keeps the sign of the speed: -40 degrees per second gives -40 after 10
        /// seconds.
        /// </summary>
        protected override void OnUpdate() => Object.LocalRotation = Angles.Euler(0, 0, (float)(Show.Clock.Now * degreesPerSecond % 360));
    }
}
