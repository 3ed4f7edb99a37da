namespace Cairnfall.App.Shell;

/// The binder fills this field with what is bound for its type. A nullable field stays null when nothing is bound:
/// [Inject] private WindowModel windows = null!;
/// [Inject] private ShowAsyncLoaderSignal? overlay = null;
[AttributeUsage(AttributeTargets.Field)]
public sealed class InjectAttribute : Attribute;

/// Gets a callback after injection. In a cycle (A needs B needs A) the others may still be partly injected.
public interface IInjected
{
    void OnInjected();
}
