using System.Numerics;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// A spell is cast with the whole body; shards and helpers show themselves.
public sealed class ShamanEffectsController : HeroEffectsController
{
    public override void AnimateSpell(SpellId spellId, Vector3 direction) => AnimationController.AnimateWeapon(direction, true);
}
