using System.Numerics;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// The Shaman's effects: a spell plays the special cast animation; projectiles and summons have their own views.
public sealed class ShamanEffectsController : HeroEffectsController
{
    public override void AnimateSpell(SpellId spellId, Vector3 direction) => AnimationController.AnimateWeapon(direction, true);
}
