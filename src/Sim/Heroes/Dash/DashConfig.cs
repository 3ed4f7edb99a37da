namespace Cairnfall.Sim;

public sealed partial class DashConfig
{
    public override void Check(ContentCheck check)
    {
        check.Needs<DashAbility_Prototype>(nameof(prototypeRef), prototypeRef);
        check.Needs<SimTransform_Prototype>(nameof(effectRef), effectRef);
        check.Needs<DashEffect_Prototype>(nameof(effectRef), effectRef);
    }
}
