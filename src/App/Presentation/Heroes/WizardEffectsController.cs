using System.Numerics;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// A spell is cast with the whole body; the beam shows itself.
public sealed class WizardEffectsController : HeroEffectsController
{
    public override void AnimateSpell(SpellId spellId, Vector3 direction) => AnimationController.AnimateWeapon(direction, true);
}
