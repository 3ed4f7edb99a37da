namespace Cairnfall.Sim;

public partial struct SkeletonMageNpc : IComponent, IShootingNpc
{
    public Fixed range;
    public AssetId projectileAssetRef;

    public AssetId ProjectileAssetRef { readonly get => projectileAssetRef; set => projectileAssetRef = value; }
    public Fixed Range { readonly get => range; set => range = value; }
}

public sealed class SkeletonMageNpcSystem : ShootingNpcBaseSystem<SkeletonMageNpc>;

/// <summary>The graph of mage and thrower: a fighter that retreats from close prey while its attack cools down.</summary>
public class MageFighter : Fighter
{
    private static readonly AISetting<Fixed> KeepDistance = new("KeepDistance");

    public MageFighter()
    {
        var isTooClose = PreyNearerThan(KeepDistance);
        var retreat = Hunt.State("Retreat");
        Hunt.GoTo(retreat, PreyLives, isTooClose, !MayAttack);
        retreat.OnUpdate(new MoveAwayPathfinding(Prey, KeepDistance))
            .GoTo(Hunt, when: MayAttack).GoTo(Hunt, when: !isTooClose).GoTo(Hunt, when: !PreyLives);
    }
}
