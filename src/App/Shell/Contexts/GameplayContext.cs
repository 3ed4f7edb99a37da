namespace Cairnfall.App;

/// There while a match's scene is.
public sealed class GameplayContext : KelContext<EmptyContextInitializer>;

public sealed class GameplayContextView : KelContextView<GameplayContext>;
