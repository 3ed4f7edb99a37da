namespace Cairnfall.Sim;

/// <summary>
/// The pooled storage behind an Attack.
/// PERF: a fight makes dozens of attacks in a tick, so their lists are reused. They hold no match state between attacks.
/// </summary>
internal sealed class AttackOrder
{
    [field: ThreadStatic] private static Stack<AttackOrder> Free => field ??= [];

    /// <summary>A version that tells the current attack from earlier users of this storage.</summary>
    public int Number { get; private set; }

    public EntityHandle Aggressor;
    public Fixed Damage;
    public DamageType DamageType;
    public FixedVec3? DamageSourcePos;
    public PushSource? PushSource;
    public PushEffectData? PushEffectData;
    public bool IsExplosion, IsReturned;
    public readonly List<EntityHandle> Victims = [];
    public readonly List<ModifierTemplate> Modifiers = [];

    public static AttackOrder Take() => Free.TryPop(out var order) ? order : new AttackOrder();

    public void GiveBack()
    {
        Number++;
        DamageSourcePos = null;
        PushSource = null;
        PushEffectData = null;
        IsExplosion = IsReturned = false;
        Victims.Clear();
        Modifiers.Clear();
        Free.Push(this);
    }
}
