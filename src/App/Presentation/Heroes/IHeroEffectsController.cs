using System.Numerics;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// How a class of heroes shows what only heroes do.
public interface IHeroEffectsController
{
    void DealDamage(bool isMine, DamageDetails damageDetails);
    void AnimateWeapon(bool special);
    void AnimateSpell(SpellId spellId, Vector3 direction);
    void Beaten();
    void Respawn();
    void Resurrect();
}
