/*
 * Flies the bullets of towers and enemies, deals their damage and shows the impact. Fire copies a
 * template and gives the copy its target; the caller then sets Twr, from which Hurt takes the
 * damage, so that must happen before the first hit. A bullet ends by touching its target, or, if
 * the target is destroyed first, by reaching its last place without hurting anyone. Both ends go
 * through Arrive.
 */
using System.Numerics;
using Cairnfall.Shelf;
using Cairnfall.Stage;

namespace Cairnfall.Gallery.Towers;

/// <summary>Flies after its target, or to the place where the target was last seen.</summary>
internal abstract class HomingBullet : Behaviour, ITriggerListener
{
    /// <summary>In seconds: how long the bullet stays after it has arrived, and how long its impact does.</summary>
    private const float Linger = 0.2f, ImpactSeconds = 3;

    private SceneObject? target;
    /// <summary>
    /// Despite its name, this is the goal: the last known position of the target, not of the
    /// bullet.
    /// </summary>
    private Vector3 lastBulletPosition;
    private bool hasArrived;

    /// <summary>Units a second.</summary>
    public float Speed { get; init; }
    public Template? ImpactParticle { get; init; }
    public Vector3 ImpactNormal { get; init; } = Vector3.UnitY;

    public static T Fire<T>(Template template, SceneObject muzzle, SceneObject? target) where T : HomingBullet
    {
        var bullet = template.Copy().Get<T>()!;
        bullet.Object.Position = muzzle.Position;
        bullet.target = target;
        // Without a target the goal is the muzzle itself, so the bullet arrives where it starts.
        bullet.lastBulletPosition = (target ?? muzzle).Position;
        return bullet;
    }

    public void OnTriggerEnter(Collider other)
    {
        // The bullet stays for 0.2 seconds after a hit. Without hasArrived, a second contact in
        // that time would hurt the target again.
        if (other.Object != target || hasArrived)
            return;
        Hurt(target);
        Arrive(target);
    }

    protected abstract void Hurt(SceneObject victim);

    protected override void OnUpdate()
    {
        if (target is { IsDestroyed: false })
        {
            lastBulletPosition = target.Position;
            Object.LookAlong(lastBulletPosition - Object.Position);
        }
        Object.MoveTowards(lastBulletPosition, Speed);
        // The exact comparison works because MoveTowards puts the bullet on the goal itself in its
        // last step.
        if (target is not { IsDestroyed: false } && Object.Position == lastBulletPosition && !hasArrived)
            Arrive(null);
    }

    private void Arrive(SceneObject? victim)
    {
        hasArrived = true;
        Object.Destroy(Linger);
        if (ImpactParticle?.Copy(victim) is not { } impact)
            return;
        impact.Position = Object.Position;
        // The up vector leans slightly towards X, so that it is not parallel to a normal along Z.
        impact.Rotation = Angles.Look(ImpactNormal, Vector3.UnitZ + Vector3.UnitX / 100) * Angles.Euler(90, 0, 0);
        impact.Destroy(ImpactSeconds);
    }
}

internal sealed class bulletTower : HomingBullet
{
    public Tower Twr { get; set; } = null!;

    protected override void Hurt(SceneObject victim) => victim.Get<EnemyHealth>()?.Dmg(Twr.Dmg);
}

internal sealed class EnemyBullet : HomingBullet
{
    public EnemyMain Twr { get; set; } = null!;

    protected override void Hurt(SceneObject victim) => victim.Get<BuildingHP>()?.Dmg_2(Twr.Creature_Damage);
}

internal static class Moves
{
    /// <summary>Moves by one frame's step, never past the goal. The speed is in units a second.</summary>
    public static void MoveTowards(this SceneObject mover, Vector3 goal, float speed)
    {
        var (way, step) = (goal - mover.Position, speed * Show.Clock.Delta);
        // At speed 12 and 1/60 of a second the step is 0.2, so a goal 0.15 away is reached
        // exactly. This case also keeps a distance of zero away from Normalize, which would give
        // NaN.
        mover.Position = way.Length() <= step ? goal : mover.Position + Vector3.Normalize(way) * step;
    }
}
