/*
 * Builds a grid for one hero, with a column for each deed and a row for each direction. Nothing is
 * frozen: Stand schedules every deed so that the moment worth seeing falls at the same time, At,
 * after the page is built. Pages takes its entries from All, which defers the building until a
 * page is opened.
 */
using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>One page for each hero, "poses-NAME": the extremes of what he does in a match, seen by its camera, in 8 directions.</summary>
internal static class PosesPage
{
    /// <summary>When every pose is at its extreme, in seconds: then the gallery takes its picture.</summary>
    private const float At = 0.58f;

    private const int Directions = 8;
    private const float Apart = 2.6f, RowDepth = 3.1f;

    /// <summary>
    /// Before is the time from a deed's start to the wanted pose, so it must not exceed At. Some
    /// columns show one animation at different moments: Wind and Blow are the same attack after
    /// 0.12 and 0.26 s, and Leap, Fall and Stamp the same jump after 0.22, 0.42 and 0.57 s.
    /// </summary>
    private static readonly Deed[] deeds =
    [
        new("Idle", 0, (_, _) => { }),
        new("Run", 0.53f, (body, _) => Run(body)),
        new("Pass", 0.4f, (body, _) => Run(body)),
        new("Aim", 0.5f, (body, ahead) => body.SetAiming(ahead)),
        new("Wind", 0.12f, (body, ahead) => body.AnimateWeapon(ahead, special: false)),
        new("Blow", 0.26f, (body, ahead) => body.AnimateWeapon(ahead, special: false)),
        new("Special", 0.16f, (body, ahead) => body.AnimateWeapon(ahead, special: true)),
        new("Spell", 0.25f, (body, ahead) => body.AnimateSpell(ahead)),
        new("Flinch", 0.05f, (body, _) => body.Flinch()),
        new("Dash", 0.12f, (body, _) => body.TriggerDash()),
        new("Leap", 0.22f, (body, _) => body.TriggerCustomAnimation("Jump", 0.78f)),
        new("Fall", 0.42f, (body, _) => body.TriggerCustomAnimation("Jump", 0.78f)),
        new("Stamp", 0.57f, (body, _) => body.TriggerCustomAnimation("Jump", 0.78f)),
    ];

    /// <summary>
    /// The name after "poses-" is the figure's own, so a new entry in Figures.Heroes gets a page
    /// without a change here.
    /// </summary>
    public static IEnumerable<(string, Action)> All
        => Figures.Heroes.Select(figure => ("poses-" + figure.Name, new Action(() => Build(figure))));

    private static void Build(Figure figure)
    {
        Studio.MatchCamera(new Vector3(0, 0, -0.4f), 92);
        Studio.Light();
        Studio.Ground(string.Join('\n', Enumerable.Repeat(new string('.', 36), 34)));
        for (var column = 0; column < deeds.Length; column++)
        {
            // Centres the columns: with 13 deeds, the first stands at -6 * 2.6 = -15.6 and the
            // last at 15.6.
            var x = (column - (deeds.Length - 1) / 2f) * Apart;
            Studio.Sign(deeds[column].Name, x, -(Directions + 0.1f) / 2 * RowDepth, 0.4f);
            // Row 0 is the farthest, at z = 10.85 with a yaw of 180. Each next row comes 3.1
            // nearer and turns 45 degrees further, down to z = -10.85, which leaves the signs at
            // about -12.6 in front.
            for (var i = 0; i < Directions; i++)
                Stand(figure, new Vector3(x, 0, ((Directions - 1) / 2f - i) * RowDepth), 180 + i * 360f / Directions, deeds[column]);
        }
    }

    private static void Stand(Figure figure, Vector3 place, float yaw, Deed deed)
    {
        var root = new SceneObject("Hero") { Position = place, Rotation = Angles.Euler(0, yaw, 0) };
        root.Add<EntitySceneView>();
        var body = figure.Stand(root).Add(new HeroAnimationController());
        // Run has a Before of 0.53 and so starts at 0.05 s, while Dash waits until 0.46 s. Deeds
        // with a direction get the root's forward, so that they act the way the hero faces.
        Show.Tweens.After(At - deed.Before, () => deed.Act(body, root.Forward));
    }

    private static void Run(HeroAnimationController body)
    {
        body.SetMoving(true);
        body.SetVelocity(5);
    }

    /// <summary>What a hero does, and how many seconds before the picture it begins.</summary>
    private sealed record Deed(string Name, float Before, Action<HeroAnimationController, Vector3> Act);
}
