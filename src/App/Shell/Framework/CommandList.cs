namespace Cairnfall.App;

/// The commands with which one context reacts to one signal, in order of binding.
public sealed class CommandList
{
    private readonly List<Func<KelCommand>> commands = [];
    private bool isSequence;

    internal CommandList(KelContext context) => Context = context;

    internal KelContext Context { get; }

    /// Every command of this signal in this context, whoever bound it, waits until the one before is done or released.
    /// Other contexts do not wait.
    public CommandList InSequence()
    {
        isSequence = true;
        return this;
    }

    internal void Add<TCommand>() where TCommand : KelCommand, new() => commands.Add(static () => new TCommand());

    internal void Run(Payload[] payload)
    {
        Func<KelCommand>[] due = [.. commands];
        if (isSequence)
        {
            RunFrom(0, due, payload);
            return;
        }
        foreach (var make in due)
            Start(make, payload, static () => { });
    }

    private void RunFrom(int at, Func<KelCommand>[] due, Payload[] payload)
    {
        if (at < due.Length)
            Start(due[at], payload, () => RunFrom(at + 1, due, payload));
    }

    /// What ran when its context ended may finish; the next one never starts.
    private void Start(Func<KelCommand> make, Payload[] payload, Action next)
    {
        if (!Context.IsAlive)
            return;
        var command = make();
        var isFilled = false;
        Careful.Run(command, filled =>
        {
            Context.InjectionBinder.Fill(filled, payload);
            isFilled = true;
        });
        if (isFilled)
            command.Run(next);
        else
            next();
    }
}
