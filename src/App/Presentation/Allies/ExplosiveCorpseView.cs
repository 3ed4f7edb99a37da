using Cairnfall.App.Match;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>The blast of a fallen helper, as wide as it hurts.</summary>
public sealed class ExplosiveCorpseView : SimulationView<ExplosiveCorpse>
{
    private float radius;

    protected override void Initialize(ExplosiveCorpse component) => radius = component.radius.ToStage();

    protected override void HandleControlledDestruction()
        => VFXProvider.Instance?.GetCommonVFXPool(CommonVFXType.CorpseExplosion)?.Get(null, Object.Position)?.PlayWithRadius(radius);
}

/// <summary>Plays the blast's sound, the entry `SoundKey.ControlledDestruction`.</summary>
public sealed class CorpseSFXController : SFXController<ExplosiveCorpse>;
