namespace Cairnfall.Sim;

/// The rule of a trap or map object that reacts to hits.
internal interface IEnviroMechanicReceivedDamage
{
    void OnDamageReceived(Frame frame, EntityHandle entity, Fixed damage, DamageDetails damageDetails);
}
