namespace Cairnfall.Sim;

public partial struct SniperNpc : IComponent, IShootingNpc
{
    public Fixed range;
    public AssetId projectileAssetRef;

    public AssetId ProjectileAssetRef { readonly get => projectileAssetRef; set => projectileAssetRef = value; }
    public Fixed Range { readonly get => range; set => range = value; }
}

public sealed class SniperNpcSystem : ShootingNpcBaseSystem<SniperNpc>;

/// <summary>The sniper's graph: a fighter that visibly tracks its prey before it shoots. Losing sight of it cancels the aim.</summary>
public sealed class SniperFighter : Fighter
{
    private static readonly AISetting<Fixed> AimingDuration = new("AimingDuration");

    public SniperFighter()
    {
        var aim = Attack.State("Aim");
        Hunt.GoTo(aim, when: HasPreyInReach);
        aim.OnEnter(Stand, new AimingStart(AimingDuration)).OnUpdate([.. LookAround, FacePrey, new UpdateAimTarget()]).OnExit(Aim, FacePrey)
            .GoTo(Hunt, when: !HasPreyInReach)
            .GoTo(Warn, MayAttack, After(AimingDuration));
    }
}
