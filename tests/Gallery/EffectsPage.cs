/*
 * Shows the swarms of particles in a row with signs, and behind them a still bolt and a blade that
 * draws a trail. Two small behaviours keep things moving: Pulse restarts a swarm once it has
 * ended, and Spinning turns the wheel that carries the blade.
 */
using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>Swarms, trails and bolts, each over and over.</summary>
internal static class EffectsPage
{
    private static readonly (string Name, ParticleLook Look)[] All =
    [
        ("Dust", Swarms.Dust), ("Hit", Swarms.Hit), ("Death", Swarms.Death), ("Splinters", Swarms.Splinters),
        ("Healing", Swarms.Healing), ("Embers", Swarms.Embers), ("Leaves", Swarms.Leaves),
    ];

    public static void Build()
    {
        Studio.MatchCamera(new Vector3(0, 0.5f, 0), 36);
        Studio.Light();
        Studio.Ground("""
            ..........
            ,,,,,,,,,,
            ,,,,,,,,,,
            ..........
            """);
        for (var i = 0; i < All.Length; i++)
        {
            // Centres seven entries, from -6.6 to 6.6. The 3 is the index of the middle one and
            // has to change with the length of the table.
            var x = (i - 3) * 2.2f;
            var source = new SceneObject(All[i].Name) { Position = new Vector3(x, 0.7f, 0.8f) };
            source.Add(new Pulse(source.Add(new ParticleSystem(All[i].Look))));
            Studio.Sign(All[i].Name, x, -0.6f);
        }
        var bolt = new SceneObject("Bolt").Add(new LineRenderer { IsBolt = true, Width = 0.16f });
        bolt.Points = [new(-6, 1, -2.4f), new(-4.6f, 1.4f, -2.2f), new(-3.2f, 0.8f, -2.6f), new(-1.8f, 1, -2.4f)];
        bolt.OwnMaterial.Set("_Color", Color.Hex(0xFFF3A0));
        bolt.OwnMaterial.Set("_ImageIndex", 2f);
        var wheel = new SceneObject("Wheel") { Position = new Vector3(3, 0.8f, -2.4f) };
        wheel.Add<Spinning>();
        // As a child 1.2 away from the wheel's centre, the blade is swept round in a circle, and
        // this movement is what the trail needs.
        new SceneObject("Blade", wheel) { LocalPosition = new Vector3(0, 0, 1.2f) }.Add(new Trail
        {
            Across = new Vector3(0, 0, 0.8f), Lifetime = 0.25f, Colors = [Color.White, Color.Hex(0x9FD8FF, 0.7f), Color.Hex(0x9FD8FF, 0)],
        });
    }

    private sealed class Spinning : Behaviour
    {
        /// <summary>
        /// Scaled by the clock's delta, so the speed does not depend on the frame rate.
        /// </summary>
        protected override void OnUpdate() => Object.Rotation = Angles.Euler(0, 700 * Show.Clock.Delta, 0) * Object.Rotation;
    }

    private sealed class Pulse(ParticleSystem particles) : Behaviour
    {
        protected override void OnUpdate()
        {
            // Without this check the swarm would be started anew at each update and never play
            // out.
            if (!particles.IsPlaying)
                particles.Play();
        }
    }
}
