using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>Rolls the pictures of many perks through a view and then settles on the winner. Times are seconds of scaled time.</summary>
public abstract class PerkRandomizationAnimation<T, U> where T : PerkViewConfig where U : PerkView
{
    private const float ChangeDelay = 1f / 30;

    /// <summary>Seconds for which OnReady also waits for the winner's picture, which a slow machine may still have to draw.</summary>
    private const float LongestDrawing = 1;

    private int lastRandomIndex = -1;

    public required U PerkView { get; init; }
    public required IReadOnlyList<T> Collection { get; init; }

    /// <summary>Null for a perk without a view configuration; the view then settles empty.</summary>
    public required T? Winner { get; init; }

    public float Duration { get; init; } = 0.8f;
    public float Delay { get; init; }
    public Action? OnComplete { get; init; }

    /// <summary>Called when the winner shows and the player has paused: a press meant for the fight must not close it unread.</summary>
    public Action? OnReady { get; init; }

    /// <summary>The roll ends with its view.</summary>
    public void Animate() => PerkView.StartRoutine(Roll());

    private void SetWinner()
    {
        PerkView.Initialize(Winner);
        PerkView.SetName(Winner?.PerkName ?? "");
    }

    /// <summary>Counts by the clock, so that the roll lasts as long at any frame rate.</summary>
    private IEnumerable<Wait> Roll()
    {
        yield return Wait.Seconds(Delay);
        PerkView.AnimateShake(Duration);
        var start = Show.Clock.Now;
        for (var change = 1; Show.Clock.Now < start + Duration; change++)
        {
            SetRandom();
            yield return Wait.Seconds(start + change * ChangeDelay - Show.Clock.Now);
        }
        SetWinner();
        PerkView.AnimatePunch();
        OnComplete?.Invoke();
        var scope = PerkView.Object.GetAbove<FocusScope>();
        var latest = Show.Clock.Unscaled + LongestDrawing;
        scope?.ComeToLight();
        while (scope is { IsWaiting: true })
        {
            yield return Wait.NextFrame;
            if (Still.AreMissing && Show.Clock.Unscaled < latest)
                scope.ComeToLight();
        }
        OnReady?.Invoke();
    }

    /// <summary>Never the same picture twice in a row, unless there is no other.</summary>
    private void SetRandom()
    {
        if (Collection.Count == 0)
            return;
        int index;
        do
            index = Show.Chance.Integer(0, Collection.Count);
        while (index == lastRandomIndex && Collection.Count > 1);
        lastRandomIndex = index;
        PerkView.SetIcon(Collection[index].PerkIcon);
    }
}

public sealed class HeroPerkRandomizationAnimation : PerkRandomizationAnimation<HeroPerkViewConfig, HeroPerkButton>;

public sealed class WorldPerkRandomizationAnimation : PerkRandomizationAnimation<WorldPerkViewConfig, PerkView>;
