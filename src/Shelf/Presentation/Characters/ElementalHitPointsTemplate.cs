using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// The template of the damage numbers for one damage type.
public sealed record ElementalHitPointsTemplate(DamageType DamageType, Template HitPointsTemplate);
