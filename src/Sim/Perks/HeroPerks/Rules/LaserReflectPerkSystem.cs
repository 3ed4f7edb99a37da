namespace Cairnfall.Sim;

/// <summary>Lets the laser's beam bounce off walls and things.</summary>
internal sealed class LaserReflectPerkSystem : IHeroPerkSystem
{
    public void HeroPerkActivated(Frame frame, HeldPerk perk)
    {
        if (perk.TryGetOfWeapon<Laser>(out var laser))
            laser.Value.reflectedBeamsCount = perk[ParameterType.LaserReflectedBeamsCount];
    }
}
