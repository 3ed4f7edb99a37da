using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

public sealed class ShowBattlePassWindowSignal : KelSignal;

/// <summary>Tokens were added to the running season.</summary>
public sealed class BattlePassTokensUpdatedSignal : KelSignal;

/// <summary>The tickets of a claimed quest have reached the pass button: the counters may follow now.</summary>
public sealed class AnimateBattlePassTokensUpdatedSignal : KelSignal;

/// <summary>The next tier was bought.</summary>
public sealed class BattlePassTierAdvancedSignal : KelSignal;

/// <summary>The running season has become premium.</summary>
public sealed class BattlePassPremiumStatusChangedSignal : KelSignal;

/// <summary>A new season has begun.</summary>
public sealed class BattlePassReloadedSignal : KelSignal;
