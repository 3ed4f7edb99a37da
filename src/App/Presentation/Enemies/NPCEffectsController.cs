using System.Numerics;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App;

/// What an enemy shows beside its motions: the warning at its weapon, the blow through the air, the glow of a champion.
public class NPCEffectsController : CharacterEffectsController
{
    /// Seconds for which a warning can still be seen after the blow.
    private const float WarningRemains = 0.5f;
    private const float ChampionSize = 1.6f;

    /// In seconds.
    private const float GrowDuration = 0.25f;

    /// How much of its colour shines at the rims of a champion; all of it would drown the body.
    private const float RimLight = 0.7f;

    private static readonly Color championColor = new(1, 0.7f, 0), noGlow = new(0, 0, 0);

    private Vector3 defaultScale = Vector3.One;
    private Material? material;
    private Tween? attackTween, warningEnd;
    private AttackWarningVFX? vfx;

    /// A blow that cuts through the air; none strikes without one.
    public Slash? AttackSlash { get; set; }

    /// Seconds from the beginning of the swing to the blow.
    public float AttackDelay { get; init; } = 0.5f;

    /// 0 does not shake the camera.
    public float CameraShakeStrength { get; set; }

    public VFX? ChampionVFX { get; private set; }

    protected NPCAnimationController AnimationController => field ??= Object.GetFirstBelow<NPCAnimationController>()!;

    public virtual void SetChampion(bool isChampion, ModifierType elementalType)
    {
        var color = isChampion && elementalType != ModifierType.None && KelSimulation.Frame is { } frame
            ? Color.Hex(Convert.ToUInt32(frame.GetElementalConfig(elementalType).elementalColor.TrimStart('#'), 16))
            : championColor;
        Glow(isChampion ? color : noGlow);
        if (isChampion)
            ShowAura(color);
        Grow(isChampion ? defaultScale * ChampionSize : defaultScale);
    }

    public virtual void Attack()
    {
        attackTween = Show.Tweens.After(AttackDelay, () =>
        {
            if (CameraShakeStrength > 0 && CameraRig.Exist && Handles.Root is { } root)
                CameraRig.Instance.Shake(root.Position, CameraShakeStrength);
            AttackSlash?.Play();
            attackTween = null;
        }, unscaled: true);
    }

    /// The blow falls.
    public virtual void Strike() { }

    public virtual void StartAiming(EntitySceneView? target) { }
    public virtual void UpdateAimTarget(EntitySceneView? target) { }

    /// Seconds until the blow. Of two warnings the later one counts.
    public virtual void AttackWarning(float duration)
    {
        TryReleaseAttackWarning();
        vfx = CommonPool(CommonVFXType.AttackWarning)?.Get(Handles.Weapon) as AttackWarningVFX;
        vfx?.Play(duration);
        warningEnd = Show.Tweens.After(duration + WarningRemains, TryReleaseAttackWarning, unscaled: true);
    }

    public virtual void Stagger()
    {
        attackTween?.Kill();
        TryReleaseAttackWarning();
    }

    public virtual void InterruptAttack() => Stagger();

    public override void Dead()
    {
        attackTween?.Kill();
        TryReleaseAttackWarning();
        TryReleaseChampionVFX();
        base.Dead();
    }

    public override void ActivateModifier(ModifierType type)
    {
        base.ActivateModifier(type);
        if (type == ModifierType.IceFreeze)
            AnimationController.SetFreeze(true);
    }

    public override void DeactivateModifier(ModifierType type)
    {
        base.DeactivateModifier(type);
        if (type == ModifierType.IceFreeze)
            AnimationController.SetFreeze(false);
    }

    /// Lightning jumps to somebody who stands there.
    public void ElectricHit(Vector3 position)
    {
        if (CommonPool(CommonVFXType.ElectricArc)?.Get(Handles.Center) is not ElectricArcLineRendererVFX arc)
            return;
        arc.SetEnemyPosition(position, Random.Shared);
        arc.PlayFadeAnimation(Random.Shared);
    }

    protected override void OnWake()
    {
        base.OnWake();
        defaultScale = Handles.MainHolder?.LocalScale ?? Vector3.One;
    }

    private void TryReleaseAttackWarning()
    {
        warningEnd?.Kill();
        vfx?.ReleaseInstance();
        vfx = null;
    }

    private void TryReleaseChampionVFX()
    {
        ChampionVFX?.ReleaseInstance();
        ChampionVFX = null;
    }

    /// Pops out of the ground.
    private void Grow(Vector3 size)
    {
        if (Handles.MainHolder is not { } body)
            return;
        body.LocalScale = size * 0.3f;
        body.TweenScale(size, GrowDuration).Ease(Eases.OutBack);
    }

    /// All of the body wears one material.
    private void Glow(Color color)
    {
        if (material is null)
        {
            foreach (var body in AnimationController.Object.GetBelow<Drawn>().Where(body => body is SkinnedRenderer or MeshRenderer))
                body.Material = material ??= body.OwnMaterial;
        }
        material?.Set("_Glow_color", Color.Lerp(noGlow, color, RimLight));
    }

    private void ShowAura(Color color)
    {
        TryReleaseChampionVFX();
        ChampionVFX = CommonPool(CommonVFXType.Champion)?.Get(Object, Object.Position + 0.1f * Vector3.UnitY);
        (ChampionVFX as CustomColorVFX)?.SetParticlesStartColor(color);
    }
}
