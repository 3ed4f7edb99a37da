using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

public static class ModifierParameters
{
    extension(in AllModifiersComponent modifiers)
    {
        /// <summary>The parameters of the latest activation, even when it has ended. Valid until the modifier is activated again.</summary>
        public FrameDictionary<ParameterType, Fixed> GetModifierParameters(Frame frame, ModifierType type)
        {
            modifiers.IsModifierActive(frame, type, out var modifier);
            return frame.Resolve(modifier.parameters);
        }

        /// <summary>Empty when the modifier is not active. Valid until the modifier is activated again.</summary>
        public bool TryGetModifierParameters(Frame frame, ModifierType type, out FrameDictionary<ParameterType, Fixed> parameters)
        {
            var isActive = modifiers.IsModifierActive(frame, type, out var modifier);
            parameters = isActive ? frame.Resolve(modifier.parameters) : default;
            return isActive;
        }
    }
}
