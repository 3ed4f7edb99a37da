using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Shakes the camera when a frog lands.</summary>
public sealed class FrogBossNpcEffectsController : BossEffectsController
{
    private static readonly CameraShakeData<FrogBossAttackType>[] shakeDatas = [new(FrogBossAttackType.Jump, 0, 0.8f)];

    public void Attack(FrogBossAttackType type) => Shake(shakeDatas, type);
}
