namespace Cairnfall.Sim;

/// <summary>A hero's dash. A charge comes back after each cooldown.</summary>
public partial struct DashAbility : IComponent, ISkill, ICharacterLifecycle
{
    public int maxStacks;
    public int remainingStacks;

    /// <summary>Seconds that a charge takes to come back.</summary>
    public Fixed currentCooldown;
    public Timer dashCooldown;
    public Fixed level;

    /// <summary>The hero.</summary>
    public EntityHandle owner;
    public EntityHandle abilityEntityRef;
    public AssetId<DashConfig> dashConfig;
    public PointerType pointerType;
    public Fixed range;
    public Fixed duration;

    /// <summary>Set while a dash is requested but not yet started. A dash requested during a lunge waits for its end.</summary>
    public NullVector3 dashDirection;

    public readonly EntityHandle SkillEntity => abilityEntityRef;
    public readonly EntityHandle HeroEntity => owner;
    public readonly Fixed Level => level;
    public readonly AssetId ConfigAssetGuid => dashConfig;
    public readonly SkillType SkillType => SkillType.Dash;
    public readonly PointerType PointerType => pointerType;
    public readonly AimSlowdown AimSlowdown => default;

    public readonly ISkillConfig GetSkillConfig(Frame frame) => frame.Find(dashConfig)!;
    public readonly CooldownData GetCooldownData(Frame frame) => CooldownData.Of(frame, dashCooldown, remainingStacks);
    public readonly Fixed GetRange(Frame frame) => range;

    public readonly Fixed GetRadius(Frame frame)
    {
        SimLog.LogError("NO-OP");
        return 0;
    }

    public readonly bool CanPerformDash(Frame frame) =>
        remainingStacks > 0 && frame.TryGet<MovingObject>(owner, out var mover) && mover.Value.CanPerformDash;

    /// <summary>The sword's lunge moves the hero like a dash, but without a DashEffect.</summary>
    public readonly bool CanDashAfterLunge(Frame frame)
    {
        if (remainingStacks <= 0 || !frame.TryGet<MovingObject>(owner, out var mover) || mover.Value.movementState != MovementState.Dash)
            return false;
        foreach (var effect in frame.Each<DashEffect>())
        {
            if (effect.Value.abilityEntityRef == abilityEntityRef)
                return false;
        }
        return true;
    }

    /// <summary>Checks nothing: the charges can go below zero, and a hero in mid-jump spends one without dashing.</summary>
    public void Cast(Frame frame, FixedVec3 position, FixedVec3 direction)
    {
        CreateDashEffect(frame, position, direction);
        dashDirection = default;
        remainingStacks--;
    }

    private void CreateDashEffect(Frame frame, FixedVec3 position, FixedVec3 direction)
    {
        direction = direction.Normalized;
        var effectRef = frame.Create(frame.Find(dashConfig)!.effectRef.Id);
        frame.Get<SimTransform>(effectRef).Position = position;
        ref var effect = ref frame.Get<DashEffect>(effectRef);
        effect.abilityEntityRef = abilityEntityRef;
        effect.sourcePosition = position;
        effect.direction = direction;
        frame.Signals.DashEffectCreated(effectRef, ref this);
        frame.Events.DashCast(owner, direction);
        if (direction != FixedVec3.Zero && frame.TryGet<SimTransform>(owner, out var hero))
            hero.Value.Rotation = FixedQuat.LookRotation(direction.XZ.OnGround);
    }

    /// <summary>Drops a requested dash, so that it does not start after the respawn.</summary>
    public void OnTemporaryDeath(Frame frame, EntityHandle entity) => dashDirection = default;

    public readonly void OnPermanentDeath(Frame frame, EntityHandle entity) { }
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }
}
