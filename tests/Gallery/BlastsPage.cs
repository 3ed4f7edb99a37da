/*
 * Sets up a circle, a hero, a sign and a pool of effects for each blast in the table, then keeps
 * each pool going through a tween that starts the next round.
 */
using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>Blasts of several radii, once every two seconds, each inside a circle as wide as it hurts.</summary>
internal static class BlastsPage
{
    private const float Period = 2;

    private static readonly (CommonVFXType Type, float Radius, float X)[] All =
    [
        (CommonVFXType.FrogBossExplosion, 1, -7.5f), (CommonVFXType.FireballExplosion, 1.6f, -4.5f),
        (CommonVFXType.CorpseExplosion, 2.5f, 0), (CommonVFXType.BarrelExplosion, 3, 6),
    ];

    public static void Build()
    {
        Studio.MatchCamera(new Vector3(0, 0.5f, 0), 44);
        Studio.Light();
        Studio.Ground(string.Join('\n', Enumerable.Repeat(new string(',', 12), 6)));
        foreach (var (type, radius, x) in All)
        {
            var place = new Vector3(x, 0, 0);
            var circle = new SceneObject("Circle").Add(new LineRenderer { Width = 0.06f });
            // 48 steps need 49 points: the last has share 1 and falls on the first, which closes
            // the circle. The 0.05 lifts the line off the ground.
            circle.Points = [.. Enumerable.Range(0, 49).Select(step => place + OnCircle(step / 48f) * radius + 0.05f * Vector3.UnitY)];
            // Half a radius along both axes is about 0.71 radii from the centre, so the hero
            // stands inside the circle at any size.
            Hunter.Figure.Stand(new SceneObject("Hero") { Position = place + new Vector3(radius / 2, 0, -radius / 2) });
            Studio.Sign($"{type} {radius}", x, -radius - 0.8f);
            Repeat(new VFXPool(CommonEffects.All[type].ToTemplate()), place + 0.8f * Vector3.UnitY, radius);
        }
    }

    private static Vector3 OnCircle(float share) => new(MathF.Sin(share * MathF.Tau), 0, MathF.Cos(share * MathF.Tau));

    private static void Repeat(VFXPool pool, Vector3 position, float radius)
    {
        pool.Get(null, position)!.PlayWithRadius(radius);
        // The next round is handed to the show's tweens, so the calls do not pile up on the stack.
        Show.Tweens.After(Period, () => Repeat(pool, position, radius));
    }
}
