using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App;

/// Looks at our hero from 52 degrees above the ground, nearly without perspective.
public sealed class CameraRig : BasicSingleton<CameraRig>
{
    private const float Angle = 52, Distance = 57, Follow = 6;

    private Vector3 target;

    protected override void OnWake() => Object.Add(new CameraView { FieldOfView = 15, Far = 120 });

    protected override void OnLateUpdate()
    {
        var hero = GameplayAPI.LocalPlayerModel?.HeroEntityRef;
        if (hero is { } entity && Show.Scenes.Find<KelEntityViewUpdater>()?.ActiveViews.GetValueOrDefault(entity) is { IsDestroyed: false } view)
            target = Vector3.Lerp(target, view.Object.Position, 1 - MathF.Exp(-Follow * Show.Clock.Delta));
        Object.Rotation = Angles.Euler(Angle, 0, 0);
        Object.Position = target - Object.Forward * Distance;
    }
}
