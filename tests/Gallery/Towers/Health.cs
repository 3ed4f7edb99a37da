/*
 * Keeps the health of the demo's buildings and enemies, and makes a death known through the
 * object's tag. Damage only lowers a number; the component's next update finds it at zero or below
 * and changes the tag, which EnemyMain and TowerTrigger poll.
 */
using Cairnfall.Shelf;
using Cairnfall.Stage;

namespace Cairnfall.Gallery.Towers;

/// <summary>The tags by which the objects of the tower demo know each other.</summary>
internal static class Tags
{
    public const string EnemyBug = "enemyBug", EnemyMain = "enemyMain", Castle = "Castle", CastleDestroyed = "Castle_Destroyed";
    public const string Dead = "Dead";
}

internal sealed class BuildingHP : Behaviour
{
    public int CastleHp { get; private set; } = 20;

    public void Dmg_2(int damage) => CastleHp -= damage;

    protected override void OnUpdate()
    {
        if (CastleHp > 0)
            return;
        // The tag comes before the destruction, because an attacking EnemyMain reads it from the
        // reference it holds to know that it may walk on.
        Object.Tag = Tags.CastleDestroyed;
        Object.Destroy();
    }
}

internal sealed class EnemyHealth : Behaviour
{
    public int EnemyHp { get; private set; } = 30;

    public void Dmg(int damage) => EnemyHp -= damage;

    protected override void OnUpdate()
    {
        // Only marks the child. EnemyMain reads EnemyHp itself and removes the whole enemy.
        if (EnemyHp <= 0)
            Object.Tag = Tags.Dead;
    }
}

/// <summary>Destroys the enemies that enter its trigger.</summary>
internal sealed class Castle : Behaviour, ITriggerListener
{
    public void OnTriggerEnter(Collider other)
    {
        if (other.Object.Tag == Tags.EnemyMain)
            other.Object.Destroy();
    }
}
