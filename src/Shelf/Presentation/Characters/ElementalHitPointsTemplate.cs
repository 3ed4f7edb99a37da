using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>The template of the damage numbers for one damage type.</summary>
public sealed record ElementalHitPointsTemplate(DamageType DamageType, Template HitPointsTemplate);
