using System.Numerics;
using Cairnfall.Shelf;
using Cairnfall.Stage;

namespace Cairnfall.Gallery.Towers;

/// <summary>Turns its top to its target and fires at a steady pace.</summary>
internal sealed class Tower : Behaviour
{
    /// <summary>Shares of the remaining turn a second.</summary>
    private const float AimRate = 5, RestRate = 2;

    public required SceneObject ShootElement { get; init; }
    public required SceneObject LookAtObj { get; init; }
    public required Template Bullet { get; init; }
    public int Dmg { get; init; } = 10;

    /// <summary>Seconds between two shots.</summary>
    public required float ShootDelay { get; init; }

    /// <summary>Null again once the object is destroyed.</summary>
    public SceneObject? Target
    {
        get => field is { IsDestroyed: false } ? field : null;
        set;
    }

    protected override void OnStart() => StartRoutine(Shoot());

    protected override void OnUpdate()
    {
        var (wanted, rate) = Target is { } target
            ? (Angles.Look((target.Position - LookAtObj.Position) with { Y = 0 }), AimRate)
            : (Quaternion.Identity, RestRate);
        LookAtObj.Rotation = Angles.Slerp(LookAtObj.Rotation, wanted, rate * Show.Clock.Delta);
    }

    private IEnumerable<Wait> Shoot()
    {
        while (true)
        {
            yield return Wait.Seconds(ShootDelay);
            if (Target is not null)
                HomingBullet.Fire<bulletTower>(Bullet, ShootElement, Target).Twr = this;
        }
    }
}

/// <summary>A tower's range. It keeps the first enemy that enters as the target until that one dies or leaves.</summary>
internal sealed class TowerTrigger(Tower twr) : Behaviour, ITriggerListener
{
    private SceneObject? curTarget;

    public void OnTriggerEnter(Collider other)
    {
        if (curTarget is null && other.Object.Tag == Tags.EnemyBug)
            twr.Target = curTarget = other.Object;
    }

    public void OnTriggerExit(Collider other)
    {
        if (other.Object == curTarget)
            twr.Target = curTarget = null;
    }

    protected override void OnUpdate()
    {
        if (curTarget is { Tag: Tags.Dead } or { IsDestroyed: true })
            twr.Target = curTarget = null;
    }
}
