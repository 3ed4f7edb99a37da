using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Robot;

/// <summary>
/// The robot's human limits: it answers late, overlooks warnings, lets enemies come close and now and then looks away. They are the
/// same in every tier, and the match's seed decides when they strike. They are the yardstick of the game's balance: tune the content
/// against them, never them against the content. Times are in ticks.
/// </summary>
internal sealed class Attention(bool isFlawless)
{
    /// <summary>The range of the reaction time. A flawless robot always has the quickest.</summary>
    private const int Quickest = 9, Slowest = 18;

    /// <summary>The chance to overlook a warning: by itself, added for each enemy on the screen, and at most.</summary>
    private const float Overlooks = 0.2f, OverlooksPerFoe = 0.03f, OverlooksAtMost = 0.5f;

    /// <summary>An overlooked warning is noticed this much later, which is after most blows.</summary>
    private const int Oversight = 30;

    /// <summary>The ranges of a glance at the bars and buttons, and of the time between two.</summary>
    private const int ShortestGlance = 9, LongestGlance = 24, ShortestFocus = 60, LongestFocus = 180;

    /// <summary>The chance that the time between two glances is spent without minding the distance.</summary>
    private const float Absorbed = 0.5f;

    private Chance chance = null!;
    private RuntimeConfig? match;
    private int glanceStart, glanceEnd;

    /// <summary>During a glance the thumbs stay as they are.</summary>
    public bool IsGlancing { get; private set; }

    /// <summary>False while the robot is absorbed in its target: it still avoids warnings, but does not back away from enemies.</summary>
    public bool MindsDistance { get; private set; } = true;

    public void Update(Frame frame)
    {
        if (isFlawless)
            return;
        if (match != frame.RuntimeConfig)
            Begin(frame.RuntimeConfig);
        if (frame.Number >= glanceEnd)
        {
            glanceStart = frame.Number + chance.Integer(ShortestFocus, LongestFocus + 1);
            glanceEnd = glanceStart + chance.Integer(ShortestGlance, LongestGlance + 1);
            MindsDistance = chance.Float(0, 1) >= Absorbed;
        }
        IsGlancing = frame.Number >= glanceStart;
    }

    /// <summary>Ticks for which a new warning goes unanswered.</summary>
    public int DrawDelay(int foes)
    {
        if (isFlawless)
            return Quickest;
        var isOverlooked = chance.Float(0, 1) < float.Min(Overlooks + OverlooksPerFoe * foes, OverlooksAtMost);
        return chance.Integer(Quickest, Slowest + 1) + (isOverlooked ? Oversight : 0);
    }

    private void Begin(RuntimeConfig config)
    {
        match = config;
        chance = new Chance(config.Seed);
        glanceEnd = 0;
    }
}
