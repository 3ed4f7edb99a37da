/*
 * Builds a frozen moment of a match that stays in motion: a meadow with scenery, two heroes who
 * keep casting, a ring of enemies around them and a giant's warning. The public methods differ
 * only in daylight and number of enemies, and all go through one private Build. Its contents are
 * the same on each run, because places are either written out or drawn from a fixed seed, so
 * measurements can be compared. Again keeps the animations going by firing a trigger at intervals.
 */
using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>Two heroes in a meadow among 23 enemies: what a match has to look like, and what its speed is measured with.</summary>
internal static class FightPage
{
    private static readonly Daylight Moonlight = new()
    {
        Sun = new Color(0.16f, 0.24f, 0.42f), Sky = new Color(0.12f, 0.15f, 0.29f), Far = Color.Hex(0x24365C),
    };

    public static void Build() => Build(new Daylight(), 22);
    public static void BuildNight() => Build(Moonlight, 22);

    /// <summary>60 figures, more than a match ever has.</summary>
    public static void BuildCrowd() => Build(new Daylight(), 57);

    /// <summary>The meadow without figures: the baseline for the other measurements.</summary>
    public static void BuildMeadow() => Build(new Daylight(), 0);

    /// <summary>
    /// The count leaves out the giant, which Danger adds: 22 makes 23 enemies, and 57 with the
    /// giant and two heroes makes 60 figures.
    /// </summary>
    private static void Build(Daylight light, int enemies)
    {
        Studio.MatchCamera(new Vector3(0, 0.5f, 0.6f));
        Studio.Light(light);
        Studio.Ground("""
            ................
            ................
            .........,,.....
            .........,,.....
            .....,,,,,,,,,,,
            ,,,,,,,,,,,,,,,,
            ,,,,,,,.........
            ................
            .~~~............
            .~~~~...........
            ................
            """);
        Scenery();
        // Leaves after the scenery, so the baseline still contains trees, crates and flowers but
        // no figures, marks or hits.
        if (enemies == 0)
            return;
        Heroes();
        Enemies(enemies);
        Danger();
    }

    private static void Scenery()
    {
        (float X, float Z)[] trees = [(-12, 7.5f), (-8.4f, 9), (7.4f, 9.2f), (11.4f, 7), (13.4f, 3.6f), (-13.6f, 3)];
        // Kind and the last two values follow from the place, so the trees vary without chance.
        // The one at (-12, 7.5) is an apple tree with -372 and 1.14.
        foreach (var (x, z) in trees)
            Studio.Thing(z > 8 ? Trees.Green : Trees.Apple, x, z, x * 31, 0.9f + 0.02f * MathF.Abs(x));
        Studio.Thing(Crates.Basic, 7.6f, 3.6f, 16);
        Studio.Thing(Crates.Basic, 9, 3.4f, -12);
        Studio.Thing(Crates.Health, 8.2f, -4.6f, 24);
        Studio.Thing(Barrels.Powder, -4.4f, 3.9f);
        Studio.Thing(Rocks.Boulders[0], -8.6f, 3.4f);
        Studio.Thing(Rocks.Small[1], 4.4f, -6, 30);
        for (var i = 0; i < 4; i++)
            Studio.Thing(Fence.Model, 5 + i * 2, -7.4f);
        Studio.Thing(Lantern.Model, -5.6f, 2.6f);
        // The fixed seed puts the flowers in the same places each time, as long as the order of
        // the draws below stays the same.
        var random = new Random(5);
        foreach (var flower in new[] { Plants.Daisy, Plants.Clover, Plants.Bluebell })
        {
            // X spans -14 to 14. Z falls into a band behind (4.5 to 9.5) or in front (-3.5 to
            // -9.5), which keeps the middle clear for the fight. ToArray draws the numbers once; a
            // lazy sequence would draw new ones whenever it is read.
            var places = Enumerable.Range(0, 22).Select(_ => Matrix4x4.CreateTranslation(random.NextSingle() * 28 - 14, 0,
                random.NextSingle() < 0.5f ? 4.5f + random.NextSingle() * 5 : -3.5f - random.NextSingle() * 6)).ToArray();
            new SceneObject("Flowers").Add(new Scatter(flower, places));
        }
    }

    private static void Heroes()
    {
        var warrior = Studio.Stand(Warrior.Figure, 0, 0.4f, 110);
        warrior.SetLayerWeight(1, 1);
        warrior.SetLayerWeight(2, 1);
        warrior.Object.Add(new Again("Cast", 0.8f));
        // First throws when the warrior has no child called "Weapon", so that name has to match
        // the figure.
        warrior.Object.Children.First(child => child.Name == "Weapon").Add(new Trail
        {
            Across = new Vector3(0, 0, 1), Lifetime = 0.2f, Colors = [Color.White, Color.Hex(0x9FD8FF, 0.6f), Color.Hex(0x9FD8FF, 0)],
        });
        var hunter = Studio.Stand(Hunter.Figure, -3.4f, -2.2f, 120);
        hunter.SetLayerWeight(1, 1);
        hunter.SetLayerWeight(2, 1);
        hunter.Object.Add(new Again("Cast", 0.9f));
        foreach (var (hero, name) in new[] { (warrior, "Warrior"), (hunter, "Hunter") })
            new SceneObject(name, hero.Object) { LocalPosition = new Vector3(0, 2.5f, 0) }
                .Add(new TextInWorld { Text = name, Size = 0.36f });
    }

    /// <summary>A giant about to strike, and a blow that has just landed.</summary>
    private static void Danger()
    {
        var giant = Studio.Stand(Giant.Figure, 7.6f, -1.6f, -74);
        giant.Object.Add(new Again("Warning", 20));
        // Takes over the giant's place and rotation, so the cone opens the way he faces.
        new SceneObject("Mark") { Position = giant.Object.Position, Rotation = giant.Object.Rotation }
            .Add(new GroundMark { Shape = MarkShape.Cone, Radius = 4.2f, Angle = 70, Material = MarkLooks.Danger, Fill = 0.55f });
        // The copy made by with changes only this swarm and leaves the shared look as it is.
        new SceneObject("Hit") { Position = new Vector3(1.7f, 1, 0.2f) }
            .Add(new ParticleSystem(Swarms.Hit with { Loops = true, Duration = 0.2f }) { PlaysOnWake = true });
        new SceneObject("Number") { Position = new Vector3(2.1f, 2.4f, 0.2f) }
            .Add(new TextInWorld { Text = "248", Size = 0.85f, Color = Color.Hex(0xFFE38A), Shade = Color.Hex(0xFFB02E) });
    }

    private static void Enemies(int count)
    {
        Figure[] kinds =
        [
            Skeleton.Figure, Skeleton.Figure, SkeletonMage.Figure, Skeleton.Figure,
            Shield.Figure, Skeleton.Figure, Assassin.Figure, Sniper.Figure,
        ];
        for (var i = 0; i < count; i++)
        {
            // 2.4 radians is about 137.5 degrees, close to the golden angle, so neighbours in the
            // count land far apart and no spokes form.
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            // Grows evenly from 2.3 to just under 9.9 whatever the count, so a crowd gets denser,
            // not wider. For i = 11 of 22 it is 6.1.
            var away = 2.3f + i * 7.6f / count;
            // Stretches the spiral sideways and flattens it in depth. The first enemy stands at
            // about (0.4, 1.86).
            var place = new Vector3(sine * away * 1.25f + 0.4f, 0, cosine * away * 0.72f + 0.2f);
            var enemy = Studio.Stand(kinds[i % kinds.Length], place.X, place.Z);
            // Minus its own place is the direction to the origin, where the warrior stands, so the
            // enemies face the fight.
            enemy.Object.LookAlong(-place);
            enemy.SetBool("Moving", i % 3 != 0);
            // Each third enemy stands and attacks, the others move. The interval grows with i, 1.1
            // seconds for the first and 1.31 for i = 3, so the blows do not fall together.
            if (i % 3 == 0)
                enemy.Object.Add(new Again("Attack", 1.1f + i * 0.07f));
        }
    }

    /// <summary>Triggers the same thing again and again.</summary>
    private sealed class Again(string trigger, float seconds) : Behaviour
    {
        /// <summary>
        /// Starts at zero, so the first update already fires the trigger.
        /// </summary>
        private float left;

        protected override void OnUpdate()
        {
            left -= Show.Clock.Delta;
            if (left > 0)
                return;
            left = seconds;
            Object.Get<Animator>()!.SetTrigger(trigger);
        }
    }
}
