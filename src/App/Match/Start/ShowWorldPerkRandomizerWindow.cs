using Cairnfall.App.Shell;

namespace Cairnfall.App.Match;

/// Tells everybody what is unusual in this match.
public sealed class ShowWorldPerkRandomizerWindow : KelCommand
{
    [Inject] private readonly WorldPerkPickedSignal worldPerkPickedSignal = null!;

    public override void Execute()
    {
        if (KelSimulation.GameExist)
            worldPerkPickedSignal.Dispatch(KelSimulation.WorldPerk);
    }
}
