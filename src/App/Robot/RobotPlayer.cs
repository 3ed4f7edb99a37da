using System.Numerics;
using Cairnfall.App.MatchUi;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Robot;

/// <summary>Plays a hero as a person would: it sees only what is on screen, has lapses of attention and uses the joysticks.</summary>
public sealed class RobotPlayer
{
    /// <summary>Ticks between two decisions.</summary>
    private const int Pace = 3;

    /// <summary>Shares of the health bar below which a heart is worth a detour, and a health crate is worth one in a fight.</summary>
    private const float Hurt = 0.7f, NearlyDown = 0.35f;

    /// <summary>Loot farther away is left where it lies, in units.</summary>
    private const float Detour = 5;

    /// <summary>The robot breaks a health crate from this distance, in units.</summary>
    private const float CrateDistance = 2;

    private readonly Attention attention;
    private readonly Sight sight;
    private readonly Terrain terrain = new();
    private readonly Feet feet;
    private readonly Thumbs thumbs;
    private readonly Arms arms;
    private readonly Errands errands;

    /// <summary>The loot that the hero is on its way to. The way may lead away from it first.</summary>
    private Vector2? treasure;

    /// <summary>A flawless robot has no lapses of attention. It shows whether an attack can be dodged at all.</summary>
    public RobotPlayer(InputModel input, bool isFlawless = false)
    {
        attention = new Attention(isFlawless);
        sight = new Sight(attention);
        feet = new Feet(sight, terrain);
        thumbs = new Thumbs(input);
        errands = new Errands(sight);
        arms = new Arms(sight, terrain, thumbs);
    }

    /// <summary>Takes the first perk of an altar's offer. The offer is random, so all perks get played.</summary>
    public static HeroPerkId Choose(List<HeroPerkId> offer) => offer.FirstOrDefault();

    /// <summary>Called each tick, before the simulation polls the input.</summary>
    public void Play(Frame frame, PlayerSlot player)
    {
        if (frame.Number % Pace != 0)
            return;
        attention.Update(frame);
        if (!terrain.Look(frame) || !sight.Look(frame, player))
        {
            thumbs.Rest();
            return;
        }
        if (attention.IsGlancing)
            return;
        errands.Look(frame);
        var wish = Decide();
        var step = feet.Choose(wish);
        if (sight.CanDash && (sight.IsTooLateToWalk(sight.Here + step) ? feet.Flee(step) : feet.BreakOut(wish, step)) is { } escape)
        {
            thumbs.Dash(escape);
            return;
        }
        thumbs.Walk(step);
        if (!arms.TryCast())
            arms.UseWeapon(feet.IsBlocked ? Nearest(sight.Props) : WantedCrate);
    }

    /// <summary>The nearest health crate if the hero is hurt and no enemy is in view, or if the hero is nearly down in a fight.</summary>
    private Vector2? WantedCrate => sight.Health < (sight.Foes.Count == 0 ? Hurt : NearlyDown) ? Nearest(sight.HealthCrates) : null;

    /// <summary>The goals are checked in order of urgency.</summary>
    private Wish Decide()
    {
        if (sight.Health < Hurt && Nearest(sight.Hearts) is { } heart)
            return new Wish(heart);
        if (WantedCrate is { } crate)
            return new Wish(crate, CrateDistance);
        if (errands.Cairn is var (middle, radius))
            return Hold(middle, radius);
        if (Nearest(sight.Foes) is { } foe)
            return new Wish(foe, sight.Comfort);
        if (errands.Straggler is { } straggler)
            return new Wish(straggler);
        if (WantedTreasure() is { } loot)
            return new Wish(loot);
        return new Wish(terrain.Exit);
    }

    /// <summary>Stays in the ring of a capture point, and leaves its middle only for enemies that can be reached from inside.</summary>
    private Wish Hold(Vector2 middle, float radius)
    {
        var isInside = Vector2.Distance(sight.Here, middle) < radius - 1;
        return isInside && Nearest(sight.Foes) is { } foe && Vector2.Distance(foe, middle) < radius + sight.Comfort
            ? new Wish(foe, sight.Comfort)
            : new Wish(middle);
    }

    private Vector2? WantedTreasure()
    {
        if (treasure is not { } chosen || !sight.Treasures.Contains(chosen))
            treasure = Nearest(sight.Treasures) is { } nearest && Vector2.Distance(nearest, sight.Here) < Detour ? nearest : null;
        return treasure;
    }

    private Vector2? Nearest(List<Vector2> places) =>
        places.Count > 0 ? places.MinBy(place => Vector2.Distance(place, sight.Here)) : null;
}

/// <summary>The robot's goal: a place, and the distance to keep from it.</summary>
internal readonly record struct Wish(Vector2 Place, float Distance = 0);
