using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

public static class FriendlyFire
{
    extension(SkillUtils)
    {
        /// <summary>Heroes do not hurt heroes, and enemies do not hurt enemies.</summary>
        public static bool IsNotFriendlyFire(Frame frame, EntityHandle invokerRef, EntityHandle targetRef)
        {
            if (frame.Has<Hero>(invokerRef) && frame.Has<Hero>(targetRef))
                return false;
            return frame.HasNot<Npc>(invokerRef) || frame.HasNot<Npc>(targetRef);
        }
    }
}
