namespace Cairnfall.Stage;

/// <summary>
/// Plays a table of motions on the figure of the same object, driven by triggers, booleans and floats. It runs on scaled time;
/// disabling it freezes the pose, and reactivating its object resets it.
/// </summary>
public sealed class Animator : Behaviour
{
    private readonly Dictionary<string, float> floats = [];
    private readonly HashSet<string> booleans = [];
    private readonly HashSet<string> triggers = [];
    private readonly List<string> used = [];
    private readonly LayerPlayer[] players;
    private readonly Pose pose;
    private SkinnedRenderer? figure;
    private bool isFrozen;
    private float held;

    public Animator(MotionTable table)
    {
        Table = table;
        pose = new Pose(table.Bones);
        players = [.. table.Layers.Select(layer => new LayerPlayer(this, table.Bones, layer))];
    }

    public MotionTable Table { get; }

    /// <summary>The trigger stays set until a motion uses it or ResetTrigger is called.</summary>
    public void SetTrigger(string name) => triggers.Add(name);
    public void ResetTrigger(string name) => triggers.Remove(name);
    public bool HasTrigger(string name) => triggers.Contains(name);

    public void SetBool(string name, bool value)
    {
        if (value)
            booleans.Add(name);
        else
            booleans.Remove(name);
    }

    public bool GetBool(string name) => booleans.Contains(name);
    public void SetFloat(string name, float value) => floats[name] = value;
    public float GetFloat(string name) => floats.GetValueOrDefault(name);

    /// <summary>The weight of a layer above the first, 0 to 1.</summary>
    public void SetLayerWeight(int layer, float weight) => players[layer].Weight = Math.Clamp(weight, 0, 1);
    public float GetLayerWeight(int layer) => players[layer].Weight;

    /// <summary>The name of the layer's current motion.</summary>
    public string Playing(int layer = 0) => players[layer].Motion.Name;

    /// <summary>Shows one moment of a motion in the next frame, without blending: for pictures and menus.</summary>
    public void JumpTo(string motion, float seconds, int layer = 0) => players[layer].Jump(motion, seconds);

    /// <summary>Freezes the animation for some seconds, as for a hit stop.</summary>
    public void Hold(float seconds) => held = MathF.Max(held, seconds);

    internal void Use(string trigger) => used.Add(trigger);

    /// <summary>Poses the figure of an object that never wakes: for stills.</summary>
    internal void StrikePose()
    {
        figure ??= Object.Get<SkinnedRenderer>();
        Advance(0);
    }

    internal void Advance(float seconds)
    {
        held -= seconds;
        if (figure is null || held > 0)
            return;
        foreach (var player in players)
            player.Advance(seconds, pose);
        foreach (var trigger in used)
            triggers.Remove(trigger);
        used.Clear();
        foreach (var twist in Table.Twists)
            pose.Turns[Table.Bones.Index(twist.Bone)] += GetFloat(twist.Parameter) * twist.Degrees;
        figure.Pose.Take(pose);
    }

    protected internal override void OnEnabled()
    {
        figure ??= Object.Get<SkinnedRenderer>();
        if (!isFrozen)
            Rest();
        isFrozen = false;
        DrawList.Here.Animators.Add(this);
    }

    protected internal override void OnDisabled()
    {
        isFrozen = Object.ActiveInHierarchy;
        DrawList.Here.Animators.Remove(this);
    }

    private void Rest()
    {
        triggers.Clear();
        foreach (var player in players)
            player.Rest();
    }
}
