namespace Cairnfall.App.Shell;

/// For a class that a scene or a list makes, such as a view, a window or a module: the binder fills this field with what is bound for its
/// type. A nullable field stays null when nothing is bound. What the binder itself makes asks in its constructor instead.
[AttributeUsage(AttributeTargets.Field)]
public sealed class InjectAttribute : Attribute;

/// Gets a callback when its [Inject] fields are filled. If two objects hold each other, the other may still be partly filled.
public interface IInjected
{
    void OnInjected();
}
