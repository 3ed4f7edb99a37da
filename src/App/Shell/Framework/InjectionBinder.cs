using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Answers which object stands for a type: first from its own context, then from what all living contexts share.
/// It goes on answering when its context has ended.
public sealed class InjectionBinder
{
    private readonly ContextTree tree = PerShow<ContextTree>.Current;
    private readonly Dictionary<Type, Binding> bindings = [];
    private readonly List<IDisposable> ending = [];

    internal InjectionBinder() => BindValue(this);

    /// One object for everybody who asks.
    public Binding Bind<T>() where T : class, new() => Bind<T, T>();

    public Binding Bind<TKey, T>() where TKey : class where T : class, TKey, new()
    {
        if (bindings.TryGetValue(typeof(TKey), out var bound) && bound.Type == typeof(T))
            return bound;
        return Bind(new Binding(this, typeof(TKey), typeof(T), static () => new T()));
    }

    /// A new object for every request.
    public Binding BindNew<T>() where T : class, new()
        => Bind(new Binding(this, typeof(T), typeof(T), static () => new T()) { IsFresh = true });

    /// Takes the place of an earlier value.
    public Binding BindValue<T>(T value) where T : class => BindValue(typeof(T), value);

    public Binding BindValue(Type key, object value) => Bind(new Binding(this, key, value.GetType(), () => value) { IsValue = true });

    /// The one in the loaded scenes when it is first asked for.
    public Binding BindFromScenes<T>() where T : Behaviour
        => Bind(new Binding(this, typeof(T), typeof(T), static () => Show.Scenes.Find<T>(inactive: true)
            ?? throw new InvalidOperationException($"No scene has a {typeof(T).Name}.")));

    public Binding? Find<T>() where T : class => Find(typeof(T));

    public Binding? Find(Type type) => bindings.GetValueOrDefault(type) ?? tree.FindShared(type);

    /// Also where another context shares it.
    public void Unbind<T>() where T : class
    {
        if (!bindings.Remove(typeof(T)))
            tree.Unshare(typeof(T));
    }

    public T Get<T>() where T : class => (T)Get(typeof(T));

    public object Get(Type type) => (Find(type) ?? throw new InvalidOperationException($"Nothing is bound for {type}.")).Get();

    internal IReadOnlyDictionary<Type, Binding> Own => bindings;
    internal void Remove(Binding binding) => bindings.Remove(binding.Key);

    /// Fills the [Inject] fields, private ones and those of base classes included.
    public void Fill(object thing) => Fill(thing, []);

    /// What a signal carries wins over what is bound.
    internal void Fill(object thing, ReadOnlySpan<Payload> payload)
    {
        foreach (var field in InjectedField.Of(thing.GetType()))
            field.Field.SetValue(thing, ValueFor(field, payload, thing));
        (thing as IInjected)?.OnInjected();
    }

    internal void TellAtEnd(object made)
    {
        if (made is IDisposable disposable)
            ending.Add(disposable);
    }

    /// What it made ends, newest first.
    internal void End()
    {
        for (var i = ending.Count - 1; i >= 0; i--)
            Careful.Run(ending[i], static thing => thing.Dispose());
        ending.Clear();
    }

    private object? ValueFor(InjectedField field, ReadOnlySpan<Payload> payload, object thing)
    {
        var type = field.Field.FieldType;
        foreach (var (carried, value) in payload)
        {
            if (carried == type)
                return value;
        }
        if (Find(type) is { } binding)
            return binding.Get();
        if (field.IsOptional)
            return null;
        throw new InvalidOperationException($"{thing.GetType()}.{field.Field.Name} needs a {type}, but nothing is bound for it.");
    }

    private Binding Bind(Binding binding) => bindings[binding.Key] = binding;
}
