using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

public abstract class SpellEffectView<T> : SimulationView<T> where T : unmanaged, IComponent
{
    private EntityHandle lastInvoker = EntityHandle.None;
    private bool isReady;

    protected override void GameReady()
    {
        base.GameReady();
        isReady = true;
        if (KelSimulation.Frame is { } frame && frame.TryGet<SpellEffect>(EntityRef, out var effect))
            lastInvoker = effect.Value.invoker;
    }

    protected override void OnUpdate()
    {
        if (!isReady || ReceivedEntityDestroy || KelSimulation.Frame is not { } frame
            || !frame.TryGet<SpellEffect>(EntityRef, out var effect) || !frame.TryGet<T>(EntityRef, out var spell)
            || !frame.TryGet<SpellScroll>(effect.Value.scrollRef, out var scroll))
            return;
        if (lastInvoker != EntityHandle.None && lastInvoker != effect.Value.invoker)
            ResetSpell(spell.Value, scroll.Value);
        lastInvoker = effect.Value.invoker;
        SpellUpdate(spell.Value, scroll.Value);
    }

    /// <summary>Called every drawn frame.</summary>
    protected virtual void SpellUpdate(T spell, SpellScroll spellScroll) { }

    /// <summary>Called when the effect has a new invoker; must clear what the last cast left.</summary>
    protected abstract void ResetSpell(T spell, SpellScroll spellScroll);

    protected void ShakeCamera(float strength) => ShakeCamera(Object.Position, strength);

    protected static void ShakeCamera(Vector3 position, float strength)
    {
        if (CameraRig.Exist)
            CameraRig.Instance.Shake(position, strength);
    }
}
