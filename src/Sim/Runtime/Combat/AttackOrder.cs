namespace Cairnfall.Sim;

/// What an attack holds. PERF: a fight makes dozens of attacks in a tick, so their lists wait here for the next one.
/// Nothing of a match is kept in them.
internal sealed class AttackOrder
{
    [ThreadStatic] private static Stack<AttackOrder>? free;

    /// Tells the present attack from those that used this order before.
    public int Number { get; private set; }

    public EntityHandle Aggressor;
    public Fixed Damage;
    public DamageType DamageType;
    public FixedVec3? DamageSourcePos;
    public PushSource? PushSource;
    public PushEffectData? PushEffectData;
    public bool IsExplosion;
    public readonly List<EntityHandle> Victims = [];
    public readonly List<ModifierTemplate> Modifiers = [];

    public static AttackOrder Take() => (free ??= []).TryPop(out var order) ? order : new AttackOrder();

    public void GiveBack()
    {
        Number++;
        DamageSourcePos = null;
        PushSource = null;
        PushEffectData = null;
        IsExplosion = false;
        Victims.Clear();
        Modifiers.Clear();
        free!.Push(this);
    }
}
