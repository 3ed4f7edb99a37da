using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

public sealed class ShowBattlePassWindowSignal : KelSignal;

/// Tokens were added to the running season.
public sealed class BattlePassTokensUpdatedSignal : KelSignal;

/// The tickets of a claimed quest have reached the pass button: the counters may follow now.
public sealed class AnimateBattlePassTokensUpdatedSignal : KelSignal;

/// The next tier was bought.
public sealed class BattlePassTierAdvancedSignal : KelSignal;

/// The running season has become premium.
public sealed class BattlePassPremiumStatusChangedSignal : KelSignal;

/// A new season has begun.
public sealed class BattlePassReloadedSignal : KelSignal;
