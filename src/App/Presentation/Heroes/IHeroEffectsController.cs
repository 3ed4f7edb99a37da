using System.Numerics;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>The effects that each hero implements in its own way.</summary>
public interface IHeroEffectsController
{
    void DealDamage(bool isMine, DamageDetails damageDetails, Vector3 away);
    void AnimateWeapon(bool special);
    void Strike(Vector3 victim);
    void AnimateSpell(SpellId spellId, Vector3 direction);
    void Beaten();
    void Respawn();
    void Resurrect();
}
