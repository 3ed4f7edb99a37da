using System.Numerics;
using Cairnfall.Sim;

namespace Cairnfall.App.Robot;

/// <summary>How the robot uses its hero's weapon and spell.</summary>
internal sealed class Arms(Sight sight, Terrain terrain, Thumbs thumbs)
{
    /// <summary>Decisions for which a ready spell waits for a second enemy before it is spent on one.</summary>
    private const int Patience = 15;

    /// <summary>How far from the beam's middle an enemy is still hit, in units.</summary>
    private const float BeamReach = 0.6f;

    /// <summary>A leap or a golem comes down this far short of its place, in units: beside the enemies, not on them.</summary>
    private const float Shortfall = 1;

    private const float CrateReach = 3;

    private int waited;

    /// <summary>Attacks while an enemy is in reach, and turns a beam to where it crosses several. A near crate comes first.</summary>
    public void UseWeapon(Vector2? crate)
    {
        if (crate is { } place && IsWithin(place, CrateReach) && !sight.IsWeaponLocked)
        {
            thumbs.Strike(WayTo(place));
            return;
        }
        var wants = !sight.IsWeaponLocked && !WouldLungeIntoDanger() && sight.Foes.Exists(foe => IsWithin(foe, sight.Reach));
        thumbs.Attack(wants, wants && sight.HasBeam ? BestLine() : null);
    }

    /// <summary>Casts a ready spell where it catches the most enemies. False when it does not cast.</summary>
    public bool TryCast()
    {
        if (sight.Spell is not { } spell || Places(spell).ToList() is not { Count: > 0 } places)
        {
            waited = 0;
            return false;
        }
        var place = places.MaxBy(place => CountAround(place, spell.Radius));

        // A golem is worth as much against one enemy as against many.
        if (spell.Id != SpellId.GolemSpell && CountAround(place, spell.Radius) < 2 && ++waited < Patience)
            return false;
        thumbs.Cast((place - sight.Here) / spell.Range);
        return true;
    }

    /// <summary>A sword's swing carries the hero a step towards its target.</summary>
    private bool WouldLungeIntoDanger() =>
        sight.IsMelee && sight.Foes.Exists(foe => IsWithin(foe, sight.Reach) && sight.IsThreatened(sight.Here + WayTo(foe) / 2));

    /// <summary>Null leaves the aim to the weapon.</summary>
    private Vector2? BestLine()
    {
        var way = sight.Foes.Where(foe => IsWithin(foe, sight.Reach)).Select(WayTo).MaxBy(CountAlong);
        return CountAlong(way) > 1 ? way : null;
    }

    /// <summary>The places to cast at: each enemy and the middle between each two, as far as the spell reaches.</summary>
    private IEnumerable<Vector2> Places(ReadySpell spell)
    {
        var middles = sight.Foes.SelectMany((foe, index) => sight.Foes.Skip(index).Select(other => (foe + other) / 2));
        if (spell.Id is SpellId.Jump or SpellId.GolemSpell)
            middles = middles.Select(place => place - WayTo(place) * Shortfall).Where(terrain.IsGround);
        if (spell.Id == SpellId.Jump)
            middles = middles.Where(place => !sight.IsThreatened(place));
        return middles.Where(place => IsWithin(place, spell.Range) && CountAround(place, spell.Radius) > 0);
    }

    private int CountAround(Vector2 place, float radius) => sight.Foes.Count(foe => Vector2.Distance(foe, place) < radius);

    private int CountAlong(Vector2 way) => sight.Foes.Count(foe =>
    {
        var ahead = Vector2.Dot(foe - sight.Here, way);
        return ahead > 0 && ahead < sight.Reach && Vector2.Distance(foe, sight.Here + way * ahead) < BeamReach;
    });

    private bool IsWithin(Vector2 place, float range) => Vector2.Distance(place, sight.Here) < range;

    private Vector2 WayTo(Vector2 place) => place == sight.Here ? Vector2.UnitY : Vector2.Normalize(place - sight.Here);
}

/// <summary>A spell whose cooldown is over, as its pointer shows it.</summary>
internal readonly record struct ReadySpell(SpellId Id, float Range, float Radius);
