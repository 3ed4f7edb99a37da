using Cairnfall.App.Shell;

namespace Cairnfall.App.Robot;

/// <summary>One pass through the chores, each from the main menu. No chore runs twice, so the next match always comes.</summary>
internal sealed class Round
{
    private readonly GoHome goHome = new();
    private readonly Queue<Chore> chores;
    private Chore? current;
    private IEnumerator<Step>? steps;

    /// <summary>The order is that of a thrifty player: collect, spend, dress, play.</summary>
    public Round(InjectionBinder binder, bool endsWithMatch)
    {
        Chore[] housework =
        [
            new ClaimQuests(), new OpenPassChests(), new OpenMapChests(), new TakeDailyOffers(),
            new MergeItems(), new SpendCoins(), new UpgradeHeroes(),
        ];
        Chore[] setOut = endsWithMatch ? [new ChooseHero(), new WearBestItems(), new GetEnergy(), new PlayMatch()] : [];
        chores = new(housework.Concat(setOut).SelectMany(chore => (Chore[])[goHome, chore]).Append(goHome));
        foreach (var chore in chores.Distinct())
            binder.Fill(chore);
    }

    /// <summary>The press that is due; null at the end of the round. Chosen when first read, after the prompts of the last press.</summary>
    public Step? Step
    {
        get => field = field?.IsNeeded() is true ? field : FindStep();
        private set;
    }

    /// <summary>True as long as no chore has had anything to do.</summary>
    public bool WasEmpty { get; private set; } = true;

    public void Advance() => Step = null;

    public void SkipChore()
    {
        steps = null;
        Advance();
    }

    public override string ToString() => current?.GetType().Name ?? "";

    private Step? FindStep()
    {
        while (steps?.MoveNext() is not true)
        {
            if (!chores.TryDequeue(out current))
                return null;
            steps = current.IsDue ? current.Steps().GetEnumerator() : null;
        }
        WasEmpty = false;
        return steps.Current;
    }
}
