namespace Cairnfall.Sim;

/// <summary>
/// Spells that are cast at a place. An aimed release names the place; a tap first looks for the closest enemy, and goes the full
/// range straight ahead when there is none. TRequest then turns the wanted place into the real one.
/// </summary>
public abstract class PlacedSpellScrollSystem<T, TRequest> : BaseSpellScrollSystem<T>
    where T : unmanaged, IComponent where TRequest : unmanaged, IComponent, ITargetingSystemRequest
{
    /// <summary>How far a tap looks for an enemy.</summary>
    protected abstract Fixed GetSearchRange(Frame frame, in SpellScroll scroll);

    protected abstract TRequest CreateRequest(Frame frame, in SpellScroll scroll, in T own, FixedVec3 heroPosition, FixedVec3 wanted);

    protected abstract FixedVec3 GetResult(in TRequest request);

    protected virtual void Cast(Frame frame, in SpellScroll scroll, in T own, FixedVec3 heroPosition, FixedVec3 target) =>
        CreateSpellEffect(frame, scroll, target);

    protected override void OnRelease(Frame frame, ref SpellScroll scroll, ref T own, FixedVec3 heroPosition, FixedVec2? aim)
    {
        if (aim is { } direction)
            SchedulePlaceRequest(frame, ref scroll, own, heroPosition, direction.OnGround);
        else
            SetTargetingRequestForAutoAttackPurposes(frame, scroll, heroPosition);
    }

    protected sealed override void Update(Frame frame, ref SpellScroll scroll, ref T own, FixedVec3 heroPosition)
    {
        if (TryTakeAnswer<TRequest>(frame, scroll, out var place))
        {
            Cast(frame, scroll, own, heroPosition, GetResult(place));
            FinishCast(frame, ref scroll);
        }
        else if (TryTakeAnswer<TS_ClosestEnemyInRange>(frame, scroll, out var closest))
            SchedulePlaceRequest(frame, ref scroll, own, heroPosition, GetDirectionBasingOnTargetingSystemResult(frame, scroll, closest));
    }

    private void SetTargetingRequestForAutoAttackPurposes(Frame frame, in SpellScroll scroll, FixedVec3 heroPosition) =>
        frame.Set(scroll.scrollEntityRef, new TS_ClosestEnemyInRange(
            heroPosition, GetSearchRange(frame, scroll), scroll.invoker, LayerUtils.GetHeroAutoAttackTargetsMask(frame)));

    private void SchedulePlaceRequest(Frame frame, ref SpellScroll scroll, in T own, FixedVec3 heroPosition, FixedVec3 direction)
    {
        scroll.attackDirection = direction;
        var wanted = heroPosition + direction * scroll.GetRange(frame);
        frame.Set(scroll.scrollEntityRef, CreateRequest(frame, scroll, own, heroPosition, wanted));
    }

    private static FixedVec3 GetDirectionBasingOnTargetingSystemResult(
        Frame frame, in SpellScroll scroll, in TS_ClosestEnemyInRange request) =>
        request.result.isAvailable ? request.result.target : GetForwardDirection(frame, scroll.invoker);
}

/// <summary>Spells that fall on the ground below the wanted place, whatever lies between.</summary>
public abstract class GroundSpellScrollSystem<T> : PlacedSpellScrollSystem<T, TS_CastOnGround> where T : unmanaged, IComponent
{
    protected sealed override Fixed GetSearchRange(Frame frame, in SpellScroll scroll) => scroll.GetRange(frame);

    protected sealed override TS_CastOnGround CreateRequest(
        Frame frame, in SpellScroll scroll, in T own, FixedVec3 heroPosition, FixedVec3 wanted) => new(wanted);

    protected sealed override FixedVec3 GetResult(in TS_CastOnGround request) => request.result.target;
}

/// <summary>Spells that set a body down, and so need a place where it can stand. A tap comes down a little short of its enemy.</summary>
public abstract class LandingSpellScrollSystem<T> : PlacedSpellScrollSystem<T, TS_SafePositionValidation> where T : unmanaged, IComponent
{
    /// <summary>The search starts this far above the feet, clear of the ground.</summary>
    private static readonly FixedVec3 Lift = FixedVec3.Up / 4;

    protected abstract Fixed GetMaxObstacleHeight(in T own);

    protected sealed override Fixed GetSearchRange(Frame frame, in SpellScroll scroll) => scroll.GetRange(frame) + scroll.spellRadius / 2;

    protected sealed override TS_SafePositionValidation CreateRequest(
        Frame frame, in SpellScroll scroll, in T own, FixedVec3 heroPosition, FixedVec3 wanted) =>
        new(frame, heroPosition + Lift, wanted, scroll.GetRange(frame), GetMaxObstacleHeight(own),
            LayerUtils.GetNotTeleportableMask(frame));

    protected sealed override FixedVec3 GetResult(in TS_SafePositionValidation request) => request.result.target;

    protected sealed override void Cast(Frame frame, in SpellScroll scroll, in T own, FixedVec3 heroPosition, FixedVec3 target) =>
        CreateSpellEffect(frame, scroll, Landing.StepClear(frame, heroPosition, target));
}
