using System.Numerics;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Base of the heroes' effects controllers.
public abstract class HeroEffectsController : CharacterEffectsController, IHeroEffectsController
{
    protected HeroAnimationController AnimationController => field ??= Object.GetFirstBelow<HeroAnimationController>()!;

    private ParticleSystem? stars;

    public virtual void AnimateWeapon(bool special) { }
    public abstract void AnimateSpell(SpellId spellId, Vector3 direction);

    /// Shows stars over a fallen hero until it is revived.
    public void Beaten()
    {
        if (Handles.Root is not { } root)
            return;
        stars ??= new SceneObject("Stars", root) { LocalPosition = new Vector3(0, 1.7f, 0) }.Add(new ParticleSystem(Swarms.Dizzy));
        stars.Play();
    }

    public void Respawn()
    {
        stars?.Stop();
        PlayAt(CommonPool(CommonVFXType.HeroRespawn), CharacterHandleType.Root);
    }

    public void Resurrect() => PlayAt(CommonPool(CommonVFXType.HeroResurrect), CharacterHandleType.Overhead);
}
