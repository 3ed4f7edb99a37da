using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Shows sparks and a light on a hero whose next attack is the special one.
public sealed class WeaponChargeView : SimulationView<Hero>
{
    private static readonly Color gold = Color.Hex(0xFFD75E), rim = Color.Hex(0x4E3408);

    private ParticleSystem? sparks;
    private Lamp? light;

    protected override void Initialize(Hero component)
    {
        if (Object.Get<CharacterHandles>()?.Weapon is not { } weapon)
            return;
        var place = new SceneObject("Charge", weapon);
        sparks = place.Add(new ParticleSystem(Swarms.Charge));
        light = place.Add(new Lamp { Color = gold, Reach = 2.2f, Strength = 0.5f, Enabled = false });
        if (KelSimulation.Frame!.TryGet<WeaponComponent>(component.weaponRef, out var held))
            SetCharged(held.Value.energy.maxEnergy > 0 && held.Value.IsMaxEnergyReached);
    }

    protected override void SubscribeSimulationListeners() => Listen<EventWeaponEnergyUpdated>(energy => SetCharged(IsFull(energy)));

    public static bool IsFull(EventWeaponEnergyUpdated energy) => energy.hasSpecial && energy.currentEnergy == energy.maxEnergy;

    private void SetCharged(bool isFull)
    {
        if (sparks is null || light!.Enabled == isFull)
            return;
        light.Enabled = isFull;
        Object.GetFirstBelow<BodyFlash>()?.SetGlow(isFull ? rim : Color.Black);
        if (isFull)
            sparks.Play();
        else
            sparks.Stop();
    }
}
