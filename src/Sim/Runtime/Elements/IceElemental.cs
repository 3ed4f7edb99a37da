namespace Cairnfall.Sim;

public partial struct IceElemental : IComponent;

/// <summary>Marks characters that are slowed by ice. The modifier itself does the slowing.</summary>
public sealed class IceElementalSystem() : ElementalSystem<IceElemental>(ModifierType.IceElemental)
{
    protected override void Begin(Frame frame, EntityHandle entity, ref LivingObject living)
    {
        if (frame.HasNot<IceElemental>(entity))
            frame.Set(entity, new IceElemental());
    }
}
