namespace Cairnfall.Sim;

public sealed partial class WeaponConfig
{
    public override void Check(ContentCheck check) => check.Needs<WeaponComponent_Prototype>(nameof(prototypeRef), prototypeRef);
}
