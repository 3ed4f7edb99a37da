/*
 * Lays out one row per figure and, along the row, one standing copy for each of that figure's
 * motions. Build flattens the motions of all layers, Place stands and labels a copy, and the Held
 * behaviour it attaches sets the pose anew on every update from the show's clock.
 */
using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>Every motion of every figure, all at the same share of their length.</summary>
internal static class MovesPage
{
    public static void Build()
    {
        Studio.MatchCamera(new Vector3(0, 0.5f, 0), 52);
        Studio.Light();
        Studio.Ground("""
            ............
            ............
            ............
            ............
            ............
            ............
            """);
        Figure[] figures = [Warrior.Figure, Hunter.Figure, Skeleton.Figure, SkeletonMage.Figure, Shield.Figure];
        for (var row = 0; row < figures.Length; row++)
        {
            var layers = figures[row].Motions.Layers;
            // The layer's index travels with each motion, because flattening would lose it and
            // Held must play the motion on its own layer.
            var motions = layers.SelectMany((layer, index) => layer.Motions.Select(motion => (motion, index))).ToArray();
            // A row spans x from -11 to 11, so 12 motions stand 2 apart. The spacing divides by
            // the count less one and so needs at least two motions.
            for (var i = 0; i < motions.Length; i++)
                Place(figures[row], motions[i].motion, motions[i].index, -11 + i * (22f / (motions.Length - 1)), 6 - row * 3.2f);
        }
    }

    private static void Place(Figure figure, Motion motion, int layer, float x, float z)
    {
        var animator = Studio.Stand(figure, x, z, 150);
        animator.Object.Add(new Held(motion, layer));
        Studio.Sign(motion.Name, x, z - 1.05f, 0.24f);
    }

    /// <summary>Shows one motion over and over.</summary>
    private sealed class Held(Motion motion, int layer) : Behaviour
    {
        protected override void OnUpdate()
        {
            var animator = Object.Get<Animator>()!;
            if (layer > 0)
                animator.SetLayerWeight(layer, 1);
            // The fraction of the current second is the share of the clip: at 3.25 s, a clip of 2
            // s stands at 0.5 s.
            animator.JumpTo(motion.Name, (float)(Show.Clock.Now % 1) * motion.Clip.Length, layer);
        }
    }
}
