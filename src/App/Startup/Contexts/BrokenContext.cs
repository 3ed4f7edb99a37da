using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

/// <summary>Takes the place of the core context for --fail context: one of its modules throws.</summary>
internal sealed class BrokenContext : KelContext<EmptyContextInitializer>
{
    protected override void AddModules() => Add<BrokenModule>();

    private sealed class BrokenModule : ContextModule
    {
        public override void Initialize() => throw new InvalidOperationException("Asked for with --fail context.");
    }
}

internal sealed class BrokenContextView : KelContextView<BrokenContext>;
