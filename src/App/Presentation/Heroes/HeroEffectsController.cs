using System.Numerics;
using Cairnfall.Sim;

namespace Cairnfall.App;

/// What all heroes show alike.
public abstract class HeroEffectsController : CharacterEffectsController, IHeroEffectsController
{
    protected HeroAnimationController AnimationController => field ??= Object.GetFirstBelow<HeroAnimationController>()!;

    public virtual void AnimateWeapon(bool special) { }
    public abstract void AnimateSpell(SpellId spellId, Vector3 direction);
    public void Respawn() => PlayAt(CommonPool(CommonVFXType.HeroRespawn), CharacterHandleType.Root);
    public void Resurrect() => PlayAt(CommonPool(CommonVFXType.HeroResurrect), CharacterHandleType.Overhead);
}
