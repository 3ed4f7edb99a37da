namespace Cairnfall.Sim;

/// A trap or thing that answers to being hit.
internal interface IEnviroMechanicReceivedDamage
{
    void OnDamageReceived(Frame frame, EntityHandle entity, Fixed damage, DamageDetails damageDetails);
}
