/*
 * Builds a page of frozen poses for one figure, to compare its clips at a glance. All pairs each
 * page's name with an action, and nothing is built until that action runs. Build then looks up
 * each shown clip in the figure's layers and gives it to Strip, which stands five copies in a row,
 * each held in its pose by Frozen.
 */
using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>One page for each hero and ally, with its clips as strips: each clip frozen at five moments, two strips to a row.</summary>
internal static class StripsPage
{
    private const int Moments = 5;
    private const float Apart = 2, RowDepth = 4.3f;

    /// <summary>In seconds. The rest of a longer clip only repeats.</summary>
    private const float Longest = 2.4f;

    private static readonly string[] Shown = ["Idle", "Run", "Walk", "Cast", "Attack", "Special", "Spell", "Jump", "Spawn", "Death", "Win"];

    public static IEnumerable<(string, Action)> All => Figures.Heroes.Concat(Figures.Allies)
        .Select(figure => ($"clips-{figure.Name}", new Action(() => Build(figure))));

    private static void Build(Figure figure)
    {
        Studio.Camera(new Vector3(0, 0.6f, 0), 42, 54);
        Studio.Light();
        Studio.Ground(string.Join('\n', Enumerable.Repeat(new string('.', 14), 12)));
        var strip = 0;
        foreach (var name in Shown)
        {
            // The first layer with a motion of this name wins. A figure without it gets -1 and is
            // skipped without using up a place.
            var layer = Array.FindIndex(figure.Motions.Layers, layer => layer.Motions.Any(motion => motion.Name == name));
            if (layer >= 0)
                Strip(figure, layer, figure.Motions.Layers[layer].Motions.First(motion => motion.Name == name), strip++);
        }
    }

    private static void Strip(Figure figure, int layer, Motion motion, int strip)
    {
        var left = strip % 2 == 0 ? -9.6f : 1.6f;
        // The integer division puts two strips in a row: strip 3 is in row 1, at z 0.5 * 4.3 =
        // 2.15, on the right.
        var z = (1.5f - strip / 2) * RowDepth;
        Studio.Sign(motion.Name, left - 0.4f, z - 0.8f, 0.3f);
        for (var moment = 0; moment < Moments; moment++)
        {
            // The shares are 0.12, 0.32, 0.52, 0.72 and 0.92, so a clip of one second is never
            // caught at its very start or end.
            var seconds = MathF.Min(motion.Clip.Length, Longest) * (moment + 0.6f) / Moments;
            Studio.Stand(figure, left + moment * Apart, z, 140).Object.Add(new Frozen(motion.Name, seconds, layer));
        }
    }

    private sealed class Frozen(string motion, float seconds, int layer) : Behaviour
    {
        protected override void OnUpdate()
        {
            var animator = Object.Get<Animator>()!;
            animator.SetLayerWeight(layer, 1);
            // Repeated in every update, so that the animator cannot play on from the chosen
            // moment.
            animator.JumpTo(motion, seconds, layer);
        }
    }
}
