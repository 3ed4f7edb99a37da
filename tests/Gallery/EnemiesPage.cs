/*
 * Stands figures on a lit ground, turning and with their names in front. Both pages go through Set
 * for camera, light and ground, and through Stand for the figures.
 */
using System.Numerics;
using Cairnfall.App.Presentation;

namespace Cairnfall.Gallery;

/// <summary>Every enemy and both bosses, on turning stands.</summary>
internal static class EnemiesPage
{
    public static void Build()
    {
        const int columns = 7;
        Set(38, 44);
        // Rows of seven, centred on column 3: i = 8 stands at x = -5.6, z = -4.
        for (var i = 0; i < Figures.Enemies.Length; i++)
            Stand(Figures.Enemies[i], (i % columns - 3) * 2.8f, 3.6f - i / columns * 7.6f, 1.6f);
    }

    public static void BuildBosses()
    {
        Set(42, 58);
        Stand(Troll.Figure, -9.6f, -0.6f, 3.2f);
        for (var i = 0; i < FrogSkin.All.Length; i++)
        {
            // Three queens stand in the back row from x = -1.6, the rest in the front row from x =
            // 1, which leaves the left side to the troll.
            var (x, z) = i < 3 ? (i * 5.2f - 1.6f, 4.6f) : (i * 5.2f - 14.6f, -4.4f);
            Stand(Frog.Queen(FrogSkin.All[i]), x, z, 2.8f);
            // Placed without Stand, so the child neither turns nor has a sign.
            var child = Studio.Stand(Frog.Child(FrogSkin.All[i]), x + 2.2f, z - 2.6f, 200).Object;
            child.LocalScale *= 0.5f;
        }
    }

    private static void Set(float down, float distance)
    {
        Studio.Camera(new Vector3(0, 0.9f, 0), down, distance);
        Studio.Light();
        Studio.Ground(string.Join('\n', Enumerable.Repeat(new string('.', 16), 12)));
    }

    private static void Stand(Figure figure, float x, float z, float signAhead)
    {
        Studio.Stand(figure, x, z, 150).Object.Add<Turning>();
        Studio.Sign(figure.Name, x, z - signAhead, 0.3f);
    }
}
