using System.Numerics;
using Cairnfall.Sim;

namespace Cairnfall.App.Robot;

/// How the robot uses its hero's weapon and spell.
internal sealed class Arms(Sight sight, Terrain terrain, Thumbs thumbs)
{
    /// Decisions for which a ready spell waits for a second enemy before it is spent on one.
    private const int Patience = 15;

    /// How far from the beam's middle an enemy is still hit, in units.
    private const float BeamReach = 0.6f;

    /// A leap or a golem comes down this far short of its place, in units: beside the enemies, not on them.
    private const float Shortfall = 1;

    private const float CrateReach = 3;

    private int waited;

    /// Holds the weapon while an enemy is in reach. The beam is swept to where it crosses several. A crate that is near comes first.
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

    /// Casts a ready spell where it catches the most enemies. False when it does not cast.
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

    /// A sword's swing carries the hero a step towards its target.
    private bool WouldLungeIntoDanger() =>
        sight.IsMelee && sight.Foes.Exists(foe => IsWithin(foe, sight.Reach) && sight.IsThreatened(sight.Here + WayTo(foe) / 2));

    /// Null leaves the aim to the weapon.
    private Vector2? BestLine()
    {
        var way = sight.Foes.Where(foe => IsWithin(foe, sight.Reach)).Select(WayTo).MaxBy(CountAlong);
        return CountAlong(way) > 1 ? way : null;
    }

    /// The places to cast at: each enemy and the middle between each two, as far as the spell reaches.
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

/// A spell whose cooldown is over, as its pointer shows it.
internal readonly record struct ReadySpell(SpellId Id, float Range, float Radius);
