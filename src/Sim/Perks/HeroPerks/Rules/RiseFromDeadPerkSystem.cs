namespace Cairnfall.Sim;

/// <summary>Raises an ally where the hero's victim fell. It counts toward the hero's cap on allies.</summary>
internal sealed class RiseFromDeadPerkSystem : IHeroPerkSystem, IHeroPerkAfterObjectKilled
{
    public void OnObjectKilledByHero(Frame frame, HeldPerk perk, EntityHandle killedObject)
    {
        if (frame.TryGet<SimTransform>(killedObject, out var place) && perk.Config.relatedAssets.TryGetAsset("minion", out var minion))
            AllyNpcSystem.TrySpawnAllyNpc(frame, killedObject, perk.Hero, minion, place.Value, isSpell: false);
    }
}
