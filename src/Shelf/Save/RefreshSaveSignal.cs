using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// For a save that changes outside this program. No module binds it.
public sealed class RefreshSaveSignal : KelSignal;
