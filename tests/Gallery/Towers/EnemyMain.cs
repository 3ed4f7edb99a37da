/*
 * Runs one enemy through walking, attacking and dying, and mirrors each state in the flags of its
 * animator. OnTriggerEnter begins an attack by stopping the walk and setting the target. OnUpdate
 * ends it when the building's tag has become CastleDestroyed, and restores the speed that OnStart
 * kept. Death is polled from the EnemyHealth on the child Enemybug, and comes before everything
 * else in an update.
 */
using System.Numerics;
using Cairnfall.Shelf;
using Cairnfall.Stage;

namespace Cairnfall.Gallery.Towers;

/// <summary>An enemy of the tower demo: walks its way points, and stops to shoot at a building that comes into its trigger.</summary>
internal sealed class EnemyMain : Behaviour, ITriggerListener
{
    private const float Reached = 0.5f, CorpseSeconds = 5;

    private Animator anim = null!;
    private EnemyHealth health = null!;
    private int curWaypointIndex;
    /// <summary>
    /// Taken once in OnStart, so a Speed that is set later lasts only until the next attack ends.
    /// </summary>
    private float previousSpeed;

    public required SceneObject ShootElement { get; init; }
    public required Template Bullet { get; init; }

    /// <summary>The child that has the health and that towers aim at.</summary>
    public required SceneObject Enemybug { get; init; }
    public int Creature_Damage { get; init; } = 10;

    /// <summary>Units a second.</summary>
    public float Speed { get; set; }
    public Vector3[] Waypoints { get; set; } = [];
    public SceneObject? EnemyTarget { get; private set; }

    /// <summary>For an animation or a timer to call.</summary>
    public void Shooting() => HomingBullet.Fire<EnemyBullet>(Bullet, ShootElement, EnemyTarget).Twr = this;

    public void GetDamage() => EnemyTarget?.Get<BuildingHP>()?.Dmg_2(Creature_Damage);

    public void OnTriggerEnter(Collider other)
    {
        if (other.Object.Tag != Tags.Castle)
            return;
        // Walk still runs during an attack. The speed of 0 is what holds the enemy in place.
        Speed = 0;
        Aim(other.Object);
        Object.LookAlong(other.Object.Position - Object.Position);
    }

    protected override void OnStart()
    {
        anim = Object.GetFirstBelow<Animator>()!;
        health = Enemybug.Get<EnemyHealth>()!;
        previousSpeed = Speed;
        Aim(null);
    }

    protected override void OnUpdate()
    {
        if (health.EnemyHp <= 0)
        {
            Die();
            return;
        }
        Walk();
        // Without a target the tag is null, which also returns here. After a kill this relies on
        // BuildingHP changing the tag before it destroys the building.
        if (EnemyTarget?.Tag != Tags.CastleDestroyed)
            return;
        Aim(null);
        Speed = previousSpeed;
    }

    private void Walk()
    {
        // Empty way points count as a finished path, so they have to be set before the first
        // update.
        if (curWaypointIndex >= Waypoints.Length)
        {
            anim.SetBool("Victory", true);
            return;
        }
        var waypoint = Waypoints[curWaypointIndex];
        Object.MoveTowards(waypoint, Speed);
        // During an attack the enemy keeps facing the building, not the way point.
        if (EnemyTarget is null)
            Object.LookAlong(waypoint - Object.Position);
        if (Vector3.Distance(Object.Position, waypoint) < Reached)
            curWaypointIndex++;
    }

    private void Aim(SceneObject? target)
    {
        EnemyTarget = target;
        anim.SetBool("RUN", target is null);
        anim.SetBool("Attack", target is not null);
    }

    private void Die()
    {
        Speed = 0;
        // ShootEverySecond in TowersPage also checks this, so a corpse that lies for its 5 seconds
        // fires no more.
        Enabled = false;
        anim.SetBool("RUN", false);
        anim.SetBool("Attack", false);
        anim.SetBool("Death", true);
        Object.Destroy(CorpseSeconds);
    }
}
