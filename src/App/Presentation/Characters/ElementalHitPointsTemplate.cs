using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Numbers of one kind of damage that look different from the others.
public sealed record ElementalHitPointsTemplate(DamageType DamageType, Template HitPointsTemplate);
