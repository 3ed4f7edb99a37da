using Cairnfall.App.Shell;

namespace Cairnfall.App.Match;

/// Announces the match's world perk.
public sealed class ShowWorldPerkRandomizerWindow : KelCommand
{
    [Inject] private readonly WorldPerkPickedSignal worldPerkPickedSignal = null!;

    public override void Execute()
    {
        if (KelSimulation.GameExist)
            worldPerkPickedSignal.Dispatch(KelSimulation.WorldPerk);
    }
}
