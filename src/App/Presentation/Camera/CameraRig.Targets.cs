using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

// The camera's transitions: start and change of target. It does not follow its target during one.
public sealed partial class CameraRig
{
    private const float StartSeconds = 1;

    private Tween? tween;
    private bool start;

    public void RegisterTarget(ICameraTarget target, float snapDuration)
    {
        var isTarget = this.target == target;
        Tell("RegisterTarget", isTarget);
        if (isTarget || target.Transform is not { } followed)
            return;
        Camera.Enabled = true;
        AppLog.Log($"Registering new camera target: {followed.Name}", LogTag.Game);
        this.target = target;
        Enabled = false;
        tween?.Kill();
        tween = Object.TweenMove(CalculateTargetPosition(followed), snapDuration).OnDone(() => (Enabled, tween) = (true, null));
        TryAnimateStart();
    }

    /// <summary>Flies in from farther away, as soon as there is a target.</summary>
    public void StartGame()
    {
        start = true;
        TryAnimateStart();
        AppLog.Log($"[CameraRig] CameraRig->StartGame enabled:{Enabled} Camera.enabled:{Camera.Enabled}");
    }

    private void TryAnimateStart()
    {
        if (!start || target?.Transform is not { } followed)
            return;
        start = Enabled = false;
        Object.KillTweens();
        CameraTransform.KillTweens();
        var far = Camera.Far;
        Camera.Far = far * StartDistance / Distance;
        Object.Position = CalculateTargetPosition(followed);
        CameraTransform.LocalPosition = CalculateCameraDistance(StartDistance);
        CameraTransform.TweenLocalMove(CalculateCameraDistance(Distance), StartSeconds).OnDone(() =>
        {
            Enabled = true;
            Tell("OnComplete", isTarget: true);
        });
        TweenFar(far, StartSeconds);
        Tell("TryAnimateStart", isTarget: true);
    }

    internal Tween TweenFar(float to, float seconds)
        => Show.Tweens.Value(CameraTransform, () => Camera.Far, value => Camera.Far = value, to, seconds);

    internal void Tell(string step, bool isTarget)
        => AppLog.Log($"[CameraRig] CameraRig->{step} IsTarget:{isTarget} enabled:{Enabled} Camera.enabled:{Camera.Enabled}");
}
