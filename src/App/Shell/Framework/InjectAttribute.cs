namespace Cairnfall.App.Shell;

/// The binder fills this field with what is bound for its type. A field that may be null stays empty when nothing is:
/// [Inject] private WindowModel windows = null!;
/// [Inject] private ShowAsyncLoaderSignal? overlay = null;
[AttributeUsage(AttributeTargets.Field)]
public sealed class InjectAttribute : Attribute;

/// Told when its injected fields are there. In a circle (A needs B needs A) the others may still be half filled.
public interface IInjected
{
    void OnInjected();
}
