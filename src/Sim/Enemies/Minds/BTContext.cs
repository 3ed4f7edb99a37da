namespace Cairnfall.Sim;

/// <summary>What a bot's behaviour tree passes to its nodes. Valid for one call.</summary>
public readonly struct BTContext(Frame frame, EntityHandle entity)
{
    private readonly Ref<AI> ai = AIContext.Find<AI>(frame, entity);
    private readonly Ref<Bot> bot = AIContext.Find<Bot>(frame, entity);
    private readonly Ref<SimTransform> transform = AIContext.Find<SimTransform>(frame, entity);

    public ref AI Ai => ref ai.Value;
    public ref Bot Bot => ref bot.Value;
    public ref SimTransform Transform => ref transform.Value;
    public FixedVec3 Position => transform.Value.Position;
    public BotConfig BotConfig => Bot.GetConfig(frame);

    /// <summary>An empty record, whose handles name no skills, when the entity is not a hero.</summary>
    public Hero Hero => frame.TryGet<Hero>(entity, out var hero) ? hero.Value : default;
}
