/*
 * Sets up a tower defence scene whose parts then act on each other through colliders and tags.
 * Build places the towers, the barricade, the gate and the wave. Each enemy is two objects: the
 * root, tagged EnemyMain, walks and touches buildings, while its child, tagged EnemyBug, has the
 * health and is what towers aim at. Bullets come from templates that both sides share through
 * Bullet, and each shooter sets itself as Twr when it fires.
 */
using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Shelf;
using Cairnfall.Stage;

namespace Cairnfall.Gallery.Towers;

/// <summary>A little tower defence, unrelated to the game: a wave walks the path, two towers shoot, a barricade holds it up.</summary>
internal static class TowersPage
{
    private static readonly Vector3[] path = [new(-5, 0, 2), new(-5, 0, -2), new(3, 0, -2), new(3, 0, 2), new(9, 0, 2)];

    /// <summary>
    /// Each While names an animator flag that EnemyMain sets, so the names have to match there.
    /// Idle has no condition.
    /// </summary>
    private static readonly Figure walker = Skeleton.Figure with
    {
        Motions = new MotionTable(Biped.Bones, new MotionLayer("Body", null,
            new("Death", DeadMotions.Fall) { While = "Death" },
            new("Victory", DeadMotions.Warning) { While = "Victory" },
            new("Attack", DeadMotions.Warning) { While = "Attack" },
            new("RUN", DeadMotions.Walk) { While = "RUN" },
            new("Idle", DeadMotions.Idle))),
    };

    private static readonly Template impact = new("Impact", root => root.Add(new ParticleSystem(Swarms.Hit) { PlaysOnWake = true }));

    public static void Build()
    {
        Studio.MatchCamera(new Vector3(0, 0.5f, 0.5f), 48);
        Studio.Light();
        Studio.Ground("""
            ............
            ,,,,...,,,,,
            ...,...,....
            ...,,,,,....
            ............
            """);
        AddTower(-2, 0.6f);
        AddTower(5.6f, -1);
        var barricade = Studio.Thing(Crates.Basic, 5.4f, 2);
        // This tag makes enemies stop and shoot, until BuildingHP changes it.
        barricade.Tag = Tags.Castle;
        barricade.Add(Collider.Box(Vector3.One));
        barricade.Add<BuildingHP>();
        var castle = Studio.Thing(Gate.Frame, 9, 2, 75);
        castle.Add(Collider.Box(Vector3.One));
        // The gate has the Castle component but not the Castle tag, so enemies do not stop for it
        // and are removed when they touch it.
        castle.Add<Castle>();
        new SceneObject("Wave").Add(Wave(12));
    }

    /// <summary>
    /// StartTime stays 0. With 12 enemies at 0.9 seconds apart, the last one sets out about 9.9
    /// seconds after the first.
    /// </summary>
    public static WaveSpawn Wave(int size) => new()
    {
        WaveSize = size, EnemyTemplate = new Template("Enemy", BuildEnemy), EnemyInterval = 0.9f,
        SpawnPoint = new Vector3(-11, 0, 2), WayPoints = path,
    };

    private static void AddTower(float x, float z)
    {
        var foot = Studio.Thing(Rocks.Crags[2], x, z);
        var archer = Hunter.Figure.Stand(foot);
        archer.LocalPosition = new Vector3(0, 1.7f, 0);
        // Shots leave from the archer's first child, so the figure needs at least one.
        var tower = foot.Add(new Tower
        {
            LookAtObj = archer, ShootElement = archer.Children[0], ShootDelay = 0.8f,
            Bullet = Bullet<bulletTower>(Treasures.Energy),
        });
        // The range that counts. The dashed ring below only shows it, so both radii of 4.5 must
        // change together.
        foot.Add(Collider.Sphere(4.5f));
        foot.Add(new TowerTrigger(tower));
        new SceneObject("Range", foot).Add(new GroundMark
        {
            Shape = MarkShape.Ring, Radius = 4.5f, InnerRadius = 4.3f, Edge = MarkEdge.Dashed, Material = MarkLooks.Friend,
        });
    }

    private static void BuildEnemy(SceneObject root)
    {
        walker.Stand(root);
        var bug = new SceneObject("Bug", root) { Tag = Tags.EnemyBug, LocalPosition = Vector3.UnitY };
        bug.Add(Collider.Sphere(0.4f));
        bug.Add<EnemyHealth>();
        root.Tag = Tags.EnemyMain;
        // Wider than the bug's 0.4, so the body meets a barricade before the part that bullets aim
        // at.
        root.Add(Collider.Sphere(1.2f));
        var stone = Bullet<EnemyBullet>(Rocks.Small[1]);
        var enemy = root.Add(new EnemyMain { Speed = 2.2f, Enemybug = bug, ShootElement = bug, Bullet = stone });
        Show.Tweens.After(1, () => ShootEverySecond(enemy));
    }

    /// <summary>
    /// Schedules itself again each second, even while there is no target, and ends once the enemy
    /// is destroyed or has been disabled by Die.
    /// </summary>
    private static void ShootEverySecond(EnemyMain enemy)
    {
        if (enemy.IsDestroyed || !enemy.Enabled)
            return;
        if (enemy.EnemyTarget is not null)
            enemy.Shooting();
        Show.Tweens.After(1, () => ShootEverySecond(enemy));
    }

    /// <summary>
    /// Twr is not set here, because the template does not know who will fire it. The speed of 12 is
    /// well above an enemy's 2.2, so a bullet catches a walking target.
    /// </summary>
    private static Template Bullet<T>(Model model) where T : HomingBullet, new() => new("Bullet", root =>
    {
        new SceneObject("Look", root) { LocalScale = new Vector3(0.6f) }.Add(new MeshRenderer(model));
        root.Add(Collider.Sphere(0.1f));
        root.Add(new T { Speed = 12, ImpactParticle = impact });
    });
}
