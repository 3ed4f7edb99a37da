namespace Cairnfall.Sim;

/// Turns the input words of the tick into what heroes do. The dead do nothing.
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
