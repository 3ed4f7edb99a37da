namespace Cairnfall.App.Shell;

/// <summary>
/// For a class that a scene or a list makes, such as a view, a window or a module: the binder fills this field with what is bound for its
/// type. A nullable field stays null when nothing is bound. What the binder itself makes asks in its constructor instead.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InjectAttribute : Attribute;

/// <summary>Is told when its [Inject] fields are filled. If two objects hold each other, the other may still be partly filled.</summary>
public interface IInjected
{
    void OnInjected();
}
