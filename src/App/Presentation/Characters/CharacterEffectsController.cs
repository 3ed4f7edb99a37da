using System.Numerics;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Plays a character's visual effects (hits, status effects, perks, death) at its attachment points.</summary>
public partial class CharacterEffectsController : Behaviour
{
    private const float LocalHitShake = 0.3f;

    /// <summary>The size of the star on a hit: an ordinary one leaves the victim's pose to be seen.</summary>
    private const float LightHit = 0.8f, HeavyHit = 1.2f;

    private readonly Dictionary<ModifierType, HeldVFX> vfxToDeactivate = [];
    private BodyFlash? flash;
    private Recoil? recoil;

    /// <summary>How far an ordinary blow throws the body back, in units.</summary>
    public float ThrownBack { get; init; } = 0.2f;

    /// <summary>The size of the star on a hit, as a share of the usual one.</summary>
    protected virtual float HitShare => 1;

    /// <summary>Dust behind the feet, if any.</summary>
    public ParticleSystem? MovementParticles { get; set; }

    protected CharacterHandles Handles => field ??= Object.GetAbove<CharacterHandles>() ?? new CharacterHandles();

    /// <summary>Plays the death effect at the character's position.</summary>
    public virtual void Dead()
    {
        ReleaseAllVFX();
        if (Handles.Root is { } root)
            CommonPool(CommonVFXType.Death)?.Get(null, root.Position)?.Play();
    }

    /// <summary>isMine: the character is the local hero. `away` points away from who struck the blow; it may be zero.</summary>
    public virtual void DealDamage(bool isMine, DamageDetails damageDetails, Vector3 away)
    {
        var effect = CommonPool(EffectOf(damageDetails.damageType))?.Get(Handles.Center);
        if (effect is BlowVFX blow)
            blow.Strike(away, (HitHold.IsHeavy(damageDetails) ? HeavyHit : LightHit) * HitShare);
        else
            effect?.Play();
        if (isMine && CameraRig.Exist)
            CameraRig.Instance.Shake(Object.Position, LocalHitShake);
        flash?.Flash();
    }

    /// <summary>`away` points away from who struck the blow; it may be zero.</summary>
    public void ThrowBack(Vector3 away, DamageDetails details)
        => recoil?.Throw(away, ThrownBack * (HitHold.IsHeavy(details) ? 1.5f : HitHold.IsBlow(details) ? 1 : 0.5f));

    /// <summary>At most one lasting effect per type; repeated calls do nothing.</summary>
    public virtual void ActivateModifier(ModifierType type)
    {
        if (ModifierRow(type) is not { } row || vfxToDeactivate.ContainsKey(type))
            return;
        if (PlayAt(row.ActivatedVFXPool, row.HandleType) is { } effect && row.ReleaseOnDeactivated)
            vfxToDeactivate[type] = new HeldVFX(effect);
    }

    /// <summary>The match may report a modifier's end twice, so a lasting effect ends only if it is still shown.</summary>
    public virtual void DeactivateModifier(ModifierType type)
    {
        if (ModifierRow(type) is not { } row || (!vfxToDeactivate.Remove(type, out var effect) && row.ReleaseOnDeactivated))
            return;
        PlayAt(row.DeactivatedVFXPool, row.HandleType);
        effect.Release();
    }

    public void ReleaseAllVFX()
    {
        foreach (var effect in vfxToDeactivate.Values)
            effect.Release();
        vfxToDeactivate.Clear();
    }

    /// <summary>Only a character that walks or dashes raises dust.</summary>
    public virtual void SetMovementState(MovementState state)
        => MovementParticles?.IsEmitting = state is MovementState.Standard or MovementState.Dash;

    protected override void OnWake()
    {
        flash = Object.GetFirstBelow<BodyFlash>();
        recoil = Object.GetFirstBelow<Recoil>();
    }

    protected static VFXPool? CommonPool(CommonVFXType type) => VFXProvider.Instance?.GetCommonVFXPool(type);

    /// <summary>Plays an effect attached to the body. Null without a pool or such a handle.</summary>
    protected VFX? PlayAt(VFXPool? pool, CharacterHandleType handle)
    {
        var effect = pool?.Get(Handles.GetHandle(handle));
        effect?.Play();
        return effect;
    }

    private static ModifierVFXData? ModifierRow(ModifierType type) => VFXProvider.Instance?.GetModifierVFXData(type);

    /// <summary>Only pure elemental damage has its own effect: a burning arrow shows the ordinary one.</summary>
    private static CommonVFXType EffectOf(DamageType damage) => damage switch
    {
        DamageType.FireElemental => CommonVFXType.FireDamage,
        DamageType.ElectricElemental => CommonVFXType.ElectricDamage,
        _ => CommonVFXType.Damage,
    };
}
