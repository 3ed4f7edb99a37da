using System.Numerics;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// The Wizard's effects: a spell plays the special cast animation; the beam has its own view.
public sealed class WizardEffectsController : HeroEffectsController
{
    public override void AnimateSpell(SpellId spellId, Vector3 direction) => AnimationController.AnimateWeapon(direction, true);
}
