namespace System.Runtime.CompilerServices;

/// Records need it, and the platform that compilers run generators on does not have it.
internal static class IsExternalInit;
