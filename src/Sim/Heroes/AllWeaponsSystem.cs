/*
 * Connects weapons to the shared runner AllSubSystems. GetSystem gives null for each weapon, and
 * the handlers for weapons, projectile hits and the end of the match do nothing. Unlike the
 * systems of projectiles and spell scrolls, this one turns the filter on living characters off.
 */
namespace Cairnfall.Sim;

/// Runs the rule of each hero's weapon.
public sealed class AllWeaponsSystem : AllSubSystems<WeaponComponent>,
    ISignalGameOver, ISignalWeaponCreated, ISignalObjectHitByProjectileWeapon, IComponentAdded<WeaponComponent>,
    IComponentRemoved<WeaponComponent>
{
    protected override bool FilterOnAliveCharactersOnly => false;

    protected override ISubSystem<WeaponComponent>? GetSystem(Frame frame, EntityHandle entity, ref WeaponComponent component) => null;

    public void GameOver(Frame frame, FrameBool isWin) { }

    public void WeaponCreated(Frame frame, EntityHandle owner) { }

    public void ObjectHitByProjectileWeapon(Frame frame, EntityHandle invoker, EntityHandle target, ProjectileHitDetails details) { }

    public void OnAdded(Frame frame, EntityHandle entity, ref WeaponComponent weapon) { }

    public void OnRemoved(Frame frame, EntityHandle entity, ref WeaponComponent weapon) { }
}
