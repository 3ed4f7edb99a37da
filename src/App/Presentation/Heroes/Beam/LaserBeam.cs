using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>One segment of the Wizard's beam, in its normal (or frozen) look and as the wide blast.</summary>
public sealed class LaserBeam(SceneObject view)
{
    private bool isFrozen;

    public LaserParticles NormalLaser { get; private set; } = Create(view, BeamLook.Normal);
    public LaserParticles SpecialLaser { get; } = Create(view, BeamLook.Special);

    /// <summary>From now on the normal beam has the frozen look.</summary>
    public void SetFrozenLaser()
    {
        if (isFrozen)
            return;
        isFrozen = true;
        NormalLaser.Object.Destroy();
        NormalLaser = Create(view, BeamLook.Frozen);
    }

    /// <summary>Both ends are places in the world. The first segment passes the rod's crystal as its muzzle.</summary>
    public void SetEnds(Vector3 start, Vector3 end, SceneObject? muzzle = null)
    {
        NormalLaser.Start = SpecialLaser.Start = start;
        NormalLaser.End = SpecialLaser.End = end;
        NormalLaser.Muzzle = muzzle;
    }

    private static LaserParticles Create(SceneObject view, BeamLook look) => new SceneObject("Laser", view).Add(new LaserParticles(look));
}
