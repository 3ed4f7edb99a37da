namespace Cairnfall.Sim;

/// <summary>The scan of all vision sensors: a targeting request on the sensor's entity, which the sensor recognises by its mask.</summary>
internal static class SensorScan
{
    /// <summary>The first scan comes after the cooldown.</summary>
    public static void Prepare(Frame frame, ref Timer timer, Fixed cooldown)
    {
        if (cooldown != 0)
            timer.SetAndStartTimer(frame, cooldown);
    }

    /// <summary>An entity holds one targeting request at a time, so a sensor waits while another one is open.</summary>
    public static void BeginIfDue(Frame frame, EntityHandle entity, ref Timer cooldown, Fixed eyeHeight, Fixed range, int mask)
    {
        if ((cooldown.IsSetup() && !cooldown.IsCountingCompleted(frame))
            || frame.Has<TS_VisibleEnemyOrClosestDestructible>(entity) || !frame.TryGet<SimTransform>(entity, out var transform))
            return;
        var eye = transform.Value.Position + FixedVec3.Up * eyeHeight;
        frame.Set(entity, new TS_VisibleEnemyOrClosestDestructible(eye, range, entity, mask, FixedVec2.Zero, 0));
        if (cooldown.IsSetup())
            cooldown.StartTimer(frame);
    }

    /// <summary>Removes the request and hands it out, once it is done.</summary>
    public static bool TryFinish(Frame frame, EntityHandle entity, int mask, out TS_VisibleEnemyOrClosestDestructible answer)
    {
        answer = default;
        if (!frame.TryGet<TS_VisibleEnemyOrClosestDestructible>(entity, out var request)
            || request.Value.RequestState != SkillTargetingRequestState.Done || request.Value.mask != mask)
            return false;
        answer = request.Value;
        frame.Remove<TS_VisibleEnemyOrClosestDestructible>(entity);
        return true;
    }
}
