namespace Cairnfall.Sim;

// The settings and decisions that all fighters share.
public partial class Fighter
{
    // Every kind sets these in its AIConfig, in units and seconds.
    protected internal static readonly AISetting<Fixed> AttackReach = new("AttackReach");
    private static readonly AISetting<Fixed> WarningDuration = new("AttackWarningDuration"), RestDuration = new("RestDuration");

    /// <summary>Seconds from the start of a swing to its hit. The same for all kinds, because the animations have this length.</summary>
    private static readonly Fixed SwingDuration = Fixed.Ratio(53, 100);

    /// <summary>The prey is in range, with no obstacle in between.</summary>
    protected static readonly MachineDecision<AIContext> HasPreyInReach =
        new Ask((frame, entity) => FighterSenses.CanReachPrey(frame, entity, Of(AttackReach, frame, entity)));

    /// <summary>The kind attacks without a warning phase.</summary>
    private static readonly MachineDecision<AIContext> IsQuick =
        new Ask((frame, entity) => Of(WarningDuration, frame, entity) < SwingDuration + HalfThought);

    private static readonly MachineDecision<AIContext> IsAwake = new Ask(FighterSenses.IsAwake);
    private static readonly MachineDecision<AIContext> IsBlockedByDestructible = new Ask(FighterSenses.IsBlockedByDestructible);

    /// <summary>The settings that every kind's AIConfig must have.</summary>
    internal static IEnumerable<string> Needs => [Vision.Name, AttackReach.Name, WarningDuration.Name, RestDuration.Name];

    private static Fixed Of(NodeParameter<Fixed> setting, Frame frame, EntityHandle entity) => setting.Of(frame, entity);
}
