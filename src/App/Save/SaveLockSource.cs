namespace Cairnfall.App;

/// Why nothing is written for a while.
public enum SaveLockSource { None, AppReload, Tutorial }
