using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// One page for each hero, "poses-NAME": the extremes of what he does in a match, from its camera and in eight directions.
internal static class PosesPage
{
    /// When every pose is at its extreme: take the picture then.
    private const float At = 1;

    private const int Directions = 8;
    private const float Apart = 2.3f, RowDepth = 2.9f;

    /// What the hero does, and how many seconds before the picture it begins.
    private static readonly (string Name, float Before, Action<HeroAnimationController, Vector3> Act)[] rows =
    [
        ("Idle", 1, (_, _) => { }),
        ("Run", 0.66f, (body, _) => Run(body)),
        ("Pass", 0.8f, (body, _) => Run(body)),
        ("Aim", 1, (body, ahead) => body.SetAiming(ahead)),
        ("Wind", 0.12f, (body, ahead) => body.AnimateWeapon(ahead, special: false)),
        ("Blow", 0.26f, (body, ahead) => body.AnimateWeapon(ahead, special: false)),
        ("Special", 0.16f, (body, ahead) => body.AnimateWeapon(ahead, special: true)),
        ("Spell", 0.25f, (body, ahead) => body.AnimateSpell(ahead)),
        ("Flinch", 0.05f, (body, _) => body.Flinch()),
        ("Dash", 0.12f, (body, _) => body.TriggerDash()),
        ("Leap", 0.22f, (body, _) => body.TriggerCustomAnimation("Jump", 0.78f)),
        ("Fall", 0.42f, (body, _) => body.TriggerCustomAnimation("Jump", 0.78f)),
        ("Stamp", 0.6f, (body, _) => body.TriggerCustomAnimation("Jump", 0.78f)),
    ];

    public static IEnumerable<(string, Action)> All
        => Figures.Heroes.Select(figure => ("poses-" + figure.Name, new Action(() => Build(figure))));

    private static void Build(Figure figure)
    {
        Studio.MatchCamera(new Vector3(0, 0.6f, 0), 128);
        Studio.Light();
        Studio.Ground(string.Join('\n', Enumerable.Repeat(new string('.', 26), 46)));
        for (var row = 0; row < rows.Length; row++)
        {
            var z = ((rows.Length - 1) / 2f - row) * RowDepth;
            Studio.Sign(rows[row].Name, -Apart * (Directions + 1) / 2f, z, 0.4f);
            for (var i = 0; i < Directions; i++)
                Stand(figure, new Vector3((i - (Directions - 1) / 2f) * Apart, 0, z), 180 + i * 360f / Directions, rows[row]);
        }
    }

    private static void Stand(Figure figure, Vector3 place, float yaw, (string, float Before, Action<HeroAnimationController, Vector3> Act) row)
    {
        var root = new SceneObject("Hero") { Position = place, Rotation = Angles.Euler(0, yaw, 0) };
        root.Add<EntitySceneView>();
        var body = figure.Stand(root).Add(new HeroAnimationController());
        Show.Tweens.After(At - row.Before, () => row.Act(body, root.Forward));
    }

    private static void Run(HeroAnimationController body)
    {
        body.SetMoving(true);
        body.SetVelocity(5);
    }
}
