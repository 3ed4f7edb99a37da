namespace Cairnfall.Stage;

/// <summary>Chooses and plays the motions of one layer.</summary>
internal sealed class LayerPlayer
{
    private readonly Animator animator;
    private readonly Motion[] motions;
    private readonly int[] bones;
    private readonly Pose pose, before;
    private float time, sinceChange;
    private bool isPlaced;

    public LayerPlayer(Animator animator, BoneTree tree, MotionLayer layer)
    {
        this.animator = animator;
        motions = layer.Motions;
        bones = layer.Bones is { } names ? [.. names.Select(tree.Index)] : [.. Enumerable.Range(0, tree.Count)];
        pose = new Pose(tree);
        before = new Pose(tree);
        Weight = layer.Bones is null ? 1 : 0;
        Motion = motions[^1];
        Rest();
    }

    public Motion Motion { get; private set; }
    public float Weight { get; set; }

    private bool IsOver => time >= Motion.Clip.Length;
    private bool HoldsFigure => Motion.Trigger is not null && (!IsOver || Motion.Stays || Motion.IsFinal);

    public void Rest()
    {
        Motion = Ground();
        time = 0;
        sinceChange = Motion.Fade;
    }

    public void Jump(string name, float seconds)
    {
        Motion = motions.First(motion => motion.Name == name);
        time = seconds;
        sinceChange = Motion.Fade;
        isPlaced = true;
    }

    public void Advance(float seconds, Pose into)
    {
        if (!isPlaced)
        {
            Choose();
            time += seconds * Speed();
            StayExact();
        }
        isPlaced = false;
        sinceChange += seconds;
        Motion.Clip.Sample(time, pose);
        if (sinceChange < Motion.Fade)
            pose.Mix(before, pose, sinceChange / Motion.Fade);
        foreach (var bone in bones)
            into.MixBone(bone, into, pose, Weight);
    }

    /// <summary>A float that grew for days would be too coarse for a frame. From its second round on, a loop stays in that round.</summary>
    private void StayExact()
    {
        var length = Motion.Clip.Length;
        if (Motion.Clip.Loops && MathF.Abs(time) >= 2 * length)
            time = time % length + MathF.CopySign(length, time);
    }

    private void Choose()
    {
        foreach (var motion in motions)
        {
            if (motion.Trigger is not null && animator.HasTrigger(motion.Trigger) && CanFollow(motion))
            {
                animator.Use(motion.Trigger);
                Begin(motion);
                return;
            }
        }
        if (!HoldsFigure && Ground() is var ground && ground != Motion)
            Begin(ground);
    }

    private bool CanFollow(Motion next)
    {
        if (HoldsFigure && Motion.IsFinal)
            return next.Wakes;
        return next.IsUrgent || !HoldsFigure || time >= Motion.Busy * Motion.Clip.Length;
    }

    /// <summary>The motion to play when no triggered motion is running.</summary>
    private Motion Ground()
    {
        foreach (var motion in motions)
        {
            if (motion.Trigger is null && (motion.While is null || animator.GetBool(motion.While)))
                return motion;
        }
        return motions[^1];
    }

    private void Begin(Motion next)
    {
        before.Take(pose);
        before.Unwind();
        Motion = next;
        time = 0;
        sinceChange = 0;
    }

    private float Speed()
    {
        var asked = Motion.Speed is null ? 0 : animator.GetFloat(Motion.Speed);
        var speed = asked == 0 ? 1 : asked / Motion.Pace;
        return Motion.Reverse is not null && animator.GetBool(Motion.Reverse) ? -speed : speed;
    }
}
