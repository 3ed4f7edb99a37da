using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>One page for each enemy and boss, "clips-NAME": all its clips side by side, each repeating at its own speed.</summary>
internal static class ClipsPage
{
    private const int Columns = 6;

    /// <summary>Seconds for which a clip that does not loop keeps its last pose.</summary>
    private const float Pause = 0.6f;

    public static IEnumerable<(string, Action)> All => Figures.Enemies.Concat([Troll.Figure, Frog.Queen(FrogSkin.Stone)])
        .Select(figure => ("clips-" + figure.Name, new Action(() => Build(figure))));

    private static void Build(Figure figure)
    {
        var motions = figure.Motions.Layers[0].Motions;
        var (gap, rows) = (3.3f * figure.Size, (motions.Length + Columns - 1) / Columns);
        Studio.MatchCamera(new Vector3(0, 0.6f * figure.Size, 0), 14 * gap);
        Studio.Light();
        Studio.Ground(string.Join('\n', Enumerable.Repeat(new string('.', 24), 16)));
        for (var i = 0; i < motions.Length; i++)
        {
            var (x, z) = ((i % Columns - (Columns - 1) / 2f) * gap, ((rows - 1) / 2f - i / Columns) * gap * 1.4f);
            Studio.Stand(figure, x, z, 145).Object.Add(new Repeating(motions[i]));
            Studio.Sign(motions[i].Name, x, z - gap * 0.42f, 0.08f * gap);
        }
    }

    private sealed class Repeating(Motion motion) : Behaviour
    {
        protected override void OnUpdate()
            => Object.Get<Animator>()!.JumpTo(motion.Name,
                (float)(Show.Clock.Now % (motion.Clip.Length + (motion.Clip.Loops ? 0 : Pause))));
    }
}
