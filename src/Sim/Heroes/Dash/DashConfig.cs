namespace Cairnfall.Sim;

public sealed class DashConfig : ConfigAsset, ISkillConfig
{
    public AssetId<EntityTemplate> prototypeRef;
    public AssetId<EntityTemplate> effectRef;

    /// <summary>Seconds for one charge.</summary>
    public Fixed cooldown;
    public ParametersCollection parameters = new();

    public ParametersCollection Parameters => parameters;

    public override void Check(ContentCheck check)
    {
        check.Needs<DashAbility_Prototype>(nameof(prototypeRef), prototypeRef);
        check.Needs<SimTransform_Prototype>(nameof(effectRef), effectRef);
        check.Needs<DashEffect_Prototype>(nameof(effectRef), effectRef);
    }
}
