using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// All parameters of a modifier at once. Read them at once; do not keep them.
public static class ModifierParameters
{
    extension(in AllModifiersComponent modifiers)
    {
        /// The parameters of the latest activation, even when it has ended.
        public FrameDictionary<ParameterType, Fixed> GetModifierParameters(Frame frame, ModifierType type)
        {
            modifiers.IsModifierActive(frame, type, out var modifier);
            return frame.Resolve(modifier.parameters);
        }

        /// The parameters are empty when the modifier is not active.
        public bool TryGetModifierParameters(Frame frame, ModifierType type, out FrameDictionary<ParameterType, Fixed> parameters)
        {
            var isActive = modifiers.IsModifierActive(frame, type, out var modifier);
            parameters = isActive ? frame.Resolve(modifier.parameters) : default;
            return isActive;
        }
    }
}
