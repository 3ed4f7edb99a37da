/*
 * Turns simulation events into a hero's sounds. Some events come through Listen, others straight
 * from SimRunner.Events, where the handlers for pickups and hits compare the entities themselves.
 * A handler plays the entry of the event's type or picks a SoundKey by the event's content, and
 * the entries in SfxDatas supply the clips. The charge of the weapon is the one state kept between
 * events here.
 */
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Plays a hero's sounds: weapon, dash, perks, pickups and hits.</summary>
public sealed partial class HeroSFXController : SFXController<Hero>
{
    /// <summary>
    /// Keys for moments that the type of an event alone does not tell apart. They must stay above
    /// the tables below: static fields are initialized in textual order, and the tables copy these
    /// values.
    /// </summary>
    public static readonly SoundKey
        WeaponGrunt = new(), HappyGrunt = new(), OnChargeFull = new(), OnCharged = new(),
        OnDealDamage = new(), OnReceiveDamage = new(), OnFreeze = new(),
        OnDashShieldOn = new(), OnTailwind = new(), OnNullShieldOn = new(), OnNullShieldOff = new(), OnStackingShield = new(),
        OnRage = new(), OnArrowsShotOnDash = new(), OnArrowRicochet = new(), OnHitShared = new(), OnTrapResisted = new(),
        HealthOrbCollected = new(), CoinCollected = new(), EnergyOrbCollected = new(), EquipmentOrbCollected = new();

    /// <summary>Seconds: the delay of the grunt after a gate opens, and the fade-out of the charge hum.</summary>
    private const float GruntDelay = 0.65f, ChargeFade = 0.1f;

    /// <summary>
    /// Sounds for the start of a modifier; types that are not listed stay silent.
    /// </summary>
    private static readonly Dictionary<ModifierType, SoundKey> modifierSounds = new()
    {
        [ModifierType.LessDamageAfterDashPerk] = OnDashShieldOn,
        [ModifierType.MovementSpeedAfterDashPerk] = OnTailwind,
        [ModifierType.NullShieldPerk] = OnNullShieldOn,
        [ModifierType.HeroRage] = OnRage,
        [ModifierType.IceFreeze] = OnFreeze,
    };

    private static readonly Dictionary<HeroPerkId, SoundKey> perkSounds = new()
    {
        [HeroPerkId.ArrowsShotOnDash] = OnArrowsShotOnDash,
        [HeroPerkId.ArrowRicochet] = OnArrowRicochet,
        [HeroPerkId.LivingShield] = OnHitShared,
    };

    /// <summary>
    /// Each collectible that a hero can pick up needs an entry, because HandleCollected reads by
    /// index and a missing id throws.
    /// </summary>
    private static readonly Dictionary<CollectibleId, SoundKey> collectibleSounds = new()
    {
        [CollectibleId.HealthOrb] = HealthOrbCollected,
        [CollectibleId.Coin] = CoinCollected,
        [CollectibleId.EnergyOrb] = EnergyOrbCollected,
        [CollectibleId.EquipmentOrb] = EquipmentOrbCollected,
    };

    /// <summary>
    /// The last charge state acted on, so that repeated energy updates do not restart the chime and
    /// the hum.
    /// </summary>
    private bool isCharged;

    public AudioClipData[] NormalWeaponClips { get; init; } = [];
    public AudioClipData[] SpecialWeaponClips { get; init; } = [];

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventWeaponCast>(HandleWeaponCast);
        Listen<EventWeaponEnergyUpdated>(energy => SetCharged(WeaponChargeView.IsFull(energy)));
        Listen<EventLivingObjectDied>(_ => SetCharged(false));
        Listen<EventSpellCast>(PlaySFXOnEvent);
        Listen<EventDashCast>(PlaySFXOnEvent);
        Listen<EventHeroRespawned>(PlaySFXOnEvent);
        Listen<EventModifierActivated>(HandleModifierActivated);
        ListenToPerks();
        SimRunner.Events.Subscribe<EventCollected>(this, HandleCollected);
        SimRunner.Events.Subscribe<EventPreSpawn>(this, PlaySFXOnEvent);
        SimRunner.Events.Subscribe<EventObjectDealDamage>(this, HandleDamage);
        SimRunner.Events.Subscribe<EventGateUnlocked>(this, HandleGateUnlocked);
        SimRunner.Events.Subscribe<EventGameOver>(this, _ => SetCharged(false));
    }

    protected override void UnsubscribeSimulationListeners()
    {
        base.UnsubscribeSimulationListeners();
        // Removes the direct subscriptions in one call, as they were all made with this object as
        // subscriber.
        SimRunner.Events.Unsubscribe(this);
    }

    private void HandleWeaponCast(EventWeaponCast cast)
    {
        if (GetEventSfxData<EventWeaponCast>() is not { } entry)
            return;
        if (cast.special)
            PlaySFX(WeaponGrunt);
        // The common entry for a weapon cast has no clips of its own, so they are set for each
        // cast before it plays.
        entry.AudioClipDataList = cast.special ? SpecialWeaponClips : NormalWeaponClips;
        PlaySFX(entry);
    }

    /// <summary>A fully charged weapon chimes, then hums until it strikes or the match is over.</summary>
    private void SetCharged(bool isFull)
    {
        // Only changes count: full, full, empty gives one chime, one hum and one fade-out, and a
        // death with an uncharged weapon stops nothing.
        if (isCharged == isFull)
            return;
        isCharged = isFull;
        if (isFull)
        {
            PlaySFX(OnChargeFull);
            PlaySFX(OnCharged);
        }
        else
            StopSFX(GetEventSfxData(OnCharged), ChargeFade);
    }

    private void HandleModifierActivated(EventModifierActivated modifier)
    {
        if (modifierSounds.TryGetValue(modifier.type, out var key))
            PlaySFX(key);
    }

    private void HandleCollected(EventCollected collected)
    {
        // The event only refers to the collectible, so its kind is read from the frame; if it is
        // no longer there, nothing plays.
        if (collected.pickerEntity == EntityRef && KelSimulation.Frame is { } frame
            && frame.TryGet<Collectible>(collected.objectRef, out var found))
            PlaySFX(collectibleSounds[found.Value.collectibleId]);
    }

    private void HandleDamage(EventObjectDealDamage hit)
    {
        // The victim is checked first, so a hero who hurts itself is heard only as the one who is
        // hit.
        if (hit.objectRef == EntityRef)
            PlaySFX(HeroPerksView.IsTrapResisted(hit) ? OnTrapResisted : OnReceiveDamage);
        else if (hit.aggressor == EntityRef)
            PlaySFX(OnDealDamage);
    }

    private void HandleGateUnlocked(EventGateUnlocked unlocked)
    {
        // Only the exit gate of a locked area brings the grunt; other gates are ignored.
        if (KelSimulation.Frame is { } frame && frame.TryGet<Sim.Gate>(unlocked.objectRef, out var gate) && gate.Value.IsLockedAreaExitGate)
            PlaySFXAfterDelay(GruntDelay, HappyGrunt);
    }
}
