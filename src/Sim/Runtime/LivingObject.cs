/*
 * Both health setters and Respawn throw NotImplementedException at once, so a call changes no
 * health and the exception goes to the caller.
 */
namespace Cairnfall.Sim;

public partial struct LivingObject
{
    public void SetMaxHealth(Frame frame, EntityHandle entity, Fixed value) => throw new NotImplementedException("maximum health");

    public void SetCurrentHealth(Frame frame, Fixed value) => throw new NotImplementedException("health");

    /// In percent of the maximum, 0 to 100.
    public void Respawn(Frame frame, EntityHandle entity, Fixed healthPercent) => throw new NotImplementedException("coming back");
}
