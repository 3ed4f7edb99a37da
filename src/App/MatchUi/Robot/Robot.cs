using System.Numerics;
using Cairnfall.Engine;

namespace Cairnfall.App;

/// Plays a hero as a person does: it looks at the screen, thinks a few times a second and has two thumbs.
public sealed class Robot(InputModel input)
{
    /// In ticks, from one thought to the next.
    private const int Pace = 5;

    private readonly Sight sight = new();
    private readonly Map map = new();
    private readonly Thumbs thumbs = new(input);

    /// For each tick, before the match asks what the player does in it.
    public void Play(Frame frame, PlayerSlot player)
    {
        if (frame.Number % Pace != 0)
            return;
        if (!sight.Look(frame, player) || !map.Open(frame))
        {
            thumbs.Rest();
            return;
        }
        var wish = Decide();
        var step = Feet.Choose(sight, map, wish);
        if (Feet.IsThreatened(sight, step.Place) && sight.CanDash)
            thumbs.Dash(Feet.ChooseDash(sight, map));
        else
        {
            thumbs.Walk(step.Way);
            thumbs.Attack(sight.Foes.Exists(foe => Vector2.Distance(foe, sight.Here) < sight.Reach));
        }
    }

    private Wish Decide()
    {
        var heart = Nearest(sight.Hearts);
        var foe = Nearest(sight.Foes);
        if (heart is { } orb && sight.Health < 0.7f)
            return new Wish(orb, 0);
        if (foe is { } enemy)
            return new Wish(enemy, sight.IsArcher ? 6 : 1.6f);
        return new Wish(map.Exit, 0);
    }

    private Vector2? Nearest(List<Vector2> places) => places.Count == 0 ? null : places.MinBy(place => Vector2.Distance(place, sight.Here));
}

/// Where it wants to be, and how far from there.
internal readonly record struct Wish(Vector2 Place, float Distance);
