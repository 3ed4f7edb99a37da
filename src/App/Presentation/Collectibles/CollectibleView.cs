using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The view of a collectible: it jumps out of its source, lies on the ground, and flies to the hero who takes it.</summary>
public class CollectibleView : SimulationView<Collectible>
{
    /// <summary>The drop's minimum height and duration, and those of the hop after landing. Units and seconds.</summary>
    private const float LowestDrop = 0.5f, ShortestDrop = 0.1f, Hop = 0.28f, HopDuration = 0.22f;

    /// <summary>The radius that loot takes in the picture, in units.</summary>
    private const float Size = 0.3f;

    private EntitySceneView? owner;

    /// <summary>From the entity to where the loot lies: it lands beside the local hero, not on him.</summary>
    private Vector3 rest;

    /// <summary>The animated child; the view's root stays at the entity's position.</summary>
    public SceneObject CollectibleContener { get; init; } = null!;
    public SceneObject CollectibleModel { get; init; } = null!;

    /// <summary>The effect played on the collecting hero.</summary>
    public CommonVFXType VfxType { get; init; }
    public bool RandomRotationOnStart { get; init; }

    /// <summary>Progress of the flight to the hero; it first backs away a little.</summary>
    public Curve AnimationCurve { get; init; } = new((0, 0), (0.3f, -0.14f), (1, 1));

    protected override void Initialize(Collectible component)
    {
        var longest = component.dropAnimTime.ToStage();
        if (longest <= 0)
            return;
        if (RandomRotationOnStart)
            CollectibleModel.LocalRotation = Angles.Euler(0, 10 * Show.Chance.Integer(0, 18), 0);
        var start = component.spawnPos.ToStage() - Object.Position;
        CollectibleContener.LocalPosition = start;
        Drop(start.Length(), longest);
    }

    protected override void SubscribeSimulationListeners() => Listen<EventCollected>(HandleCollected);

    /// <summary>The entity may be destroyed just before the view has arrived.</summary>
    protected override void OnViewDestroy()
    {
        base.OnViewDestroy();
        Arrive();
    }

    /// <summary>Lets a subclass colour its pickup effect before it plays.</summary>
    protected virtual void Tint(VFX effect) { }

    private void ShowVFX()
    {
        if (owner is not { IsDestroyed: false }
            || VFXProvider.Instance?.GetCommonVFXPool(VfxType)?.Get(owner.Object, owner.Object.Position + Vector3.UnitY) is not { } effect)
            return;
        Tint(effect);
        effect.Play();
    }

    private void HandleCollected(EventCollected collected)
    {
        owner = KelEntityViewUpdater.ViewOf(collected.pickerEntity);
        CollectibleContener.KillTweens();
        CollectibleContener.Get<Trail>()?.IsEmitting = true;
        StartMagnet(collected.pickingDuration.ToStage());
    }

    private void StartMagnet(float duration) => StartRoutine(Magnet(duration));

    /// <summary>The start is read in every frame, because a reload may shift the map during the flight.</summary>
    private IEnumerable<Wait> Magnet(float duration)
    {
        for (var journey = 0f; journey <= duration && owner is { IsDestroyed: false };)
        {
            journey += Show.Clock.Delta;
            var share = duration > 0 ? Math.Clamp(journey / duration, 0, 1) : 1;
            var start = Object.Position + rest;
            CollectibleContener.Position = start + AnimationCurve.At(share) * (owner.Object.Position - start);
            yield return Wait.NextFrame;
        }
        Arrive();
    }

    private void Arrive()
    {
        if (owner is null)
            return;
        ShowVFX();
        CollectibleModel.Active = false;
        owner = null;
    }

    /// <summary>An arc and one small hop. The loot moves aside at once, or it would cover an enemy that has just died there.</summary>
    protected virtual void Drop(float distance, float longest)
    {
        rest = (HeroSight.Beside(Object.Position, Size) - Object.Position) with { Y = 0 };
        var (height, wanted) = (MathF.Max(distance, LowestDrop), distance / longest);
        var seconds = wanted < ShortestDrop ? ShortestDrop : MathF.Min(wanted, longest);
        var drop = CollectibleContener;
        Show.Tweens.Sequence(drop)
            .Append(drop.TweenLocalY(height, seconds / 2).Ease(Eases.OutCirc))
            .Insert(seconds / 2.1f, drop.TweenLocalY(0, seconds / 2).Ease(Eases.InCirc))
            .Insert(0, drop.TweenLocalX(rest.X, seconds).Ease(Eases.OutQuart))
            .Insert(0, drop.TweenLocalZ(rest.Z, seconds).Ease(Eases.OutQuart))
            .Append(drop.TweenLocalY(Hop, HopDuration / 2).Ease(Eases.OutQuad))
            .Append(drop.TweenLocalY(0, HopDuration / 2).Ease(Eases.InQuad));
    }
}

public sealed class CoinView : CollectibleView;

public sealed class HealthOrbView : CollectibleView;
