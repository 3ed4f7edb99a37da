namespace Cairnfall.Sim;

/// <summary>Substitutes for enemy kinds that this match does not allow, drawn once for each kind.</summary>
public static class PossibleNpcs
{
    private static readonly NpcId[] Kinds = Enum.GetValues<NpcId>();

    extension(Frame frame)
    {
        public NpcId ValidatePossibleNpcs(NpcId targetNpcId)
        {
            if (frame.RuntimeConfig.possibleNpcs.Length == 0)
                return targetNpcId;
            if (frame.Global.possibleNpcLookup.IsNull)
                frame.InitPossibleNpcLookup();
            if (frame.JexResolveDictionary(frame.Global.possibleNpcLookup).TryGet(targetNpcId, out var substitute))
                return substitute;
            SimLog.LogError($"CANNOT VALIDATE NPC: {targetNpcId}");
            return NpcId.Skeleton;
        }

        /// <summary>A kind listed twice is drawn twice as often. When no ordinary kind is allowed, nothing is substituted.</summary>
        public void InitPossibleNpcLookup()
        {
            var allowed = frame.RuntimeConfig.possibleNpcs;
            var ordinary = allowed.Where(kind => !frame.IsSpecialTypeNpc(kind)).ToArray();
            var lookup = frame.JexAllocateDictionary(frame.Global.possibleNpcLookup, 8);
            frame.Global.possibleNpcLookup = lookup.Ptr;
            foreach (var kind in Kinds)
            {
                var stays = allowed.Contains(kind) || ordinary.Length == 0;
                lookup.Set(kind, stays ? kind : ordinary[frame.Rng.NextInt(0, ordinary.Length)]);
            }
        }
    }
}
