namespace Cairnfall.Sim;

/// <summary>Decodes the tick's input words into each hero's InputData. Dead heroes get no input.</summary>
public sealed class DeserializeInputSystem : TickSystem
{
    public override void Update(Frame frame)
    {
        foreach (var (_, _, found, living) in frame.Each<SimTransform, RealPlayerInputProvider, LivingObject>())
        {
            ref var provider = ref found.Value;
            var wasPressed = provider.inputData.attackPressed;
            provider.inputData = provider.playerRef.IsValid && living.Value.IsAlive
                ? frame.GetPlayerInput(provider.playerRef.Index).Deserialize() with { previousAttackPressed = wasPressed }
                : default;
        }
    }
}
