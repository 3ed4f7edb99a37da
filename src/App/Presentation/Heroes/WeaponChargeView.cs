using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>How a weapon shows a full charge: a model at the weapon, and the colour of its sparks and light.</summary>
public sealed record ChargeLook(Model Model)
{
    public uint Sparks { get; init; } = 0xFFC652;
}

/// <summary>Shows that the next attack is the special one: the weapon glows and throws sparks, and its light lies on the hero.</summary>
public sealed class WeaponChargeView(ChargeLook look) : SimulationView<Hero>
{
    /// <summary>The share of the sparks' colour that shines on the edges of the body.</summary>
    private const float RimLight = 0.28f;

    private SceneObject? glow;
    private ParticleSystem? sparks;

    public static bool IsFull(EventWeaponEnergyUpdated energy) => energy.hasSpecial && energy.currentEnergy == energy.maxEnergy;

    protected override void Initialize(Hero component)
    {
        if (Object.Get<CharacterHandles>()?.Weapon is not { } weapon)
            return;
        sparks = new SceneObject("Sparks", weapon).Add(new ParticleSystem(Swarms.Tinted(Swarms.Charge, 0xFFFBE0, look.Sparks)));
        glow = new SceneObject("Charge", weapon) { Active = false };
        glow.Add(new MeshRenderer(look.Model));
        glow.Add(new Lamp { Color = Color.Hex(look.Sparks), Reach = 2.2f, Strength = 0.5f });
        if (KelSimulation.Frame!.TryGet<WeaponComponent>(component.weaponRef, out var held))
            SetCharged(held.Value.energy.maxEnergy > 0 && held.Value.IsMaxEnergyReached);
    }

    protected override void SubscribeSimulationListeners() => Listen<EventWeaponEnergyUpdated>(energy => SetCharged(IsFull(energy)));

    private void SetCharged(bool isFull)
    {
        if (sparks is null || glow!.Active == isFull)
            return;
        glow.Active = isFull;
        Object.GetFirstBelow<BodyFlash>()?.SetGlow(Color.Lerp(Color.Black, Color.Hex(look.Sparks), isFull ? RimLight : 0));
        if (isFull)
            sparks.Play();
        else
            sparks.Stop();
    }
}
