namespace System.Runtime.CompilerServices;

/// Records need this type, and the framework that generators target lacks it.
internal static class IsExternalInit;
