using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>For a save that changes outside this program. No module binds it.</summary>
public sealed class RefreshSaveSignal : KelSignal;
