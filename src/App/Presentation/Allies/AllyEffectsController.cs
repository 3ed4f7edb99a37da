namespace Cairnfall.App.Presentation;

/// The effects of an ally. Its blow cuts the air like an enemy's, but it flashes no warning: a warning always means danger.
public sealed class AllyEffectsController : NPCEffectsController
{
    public override void AttackWarning(float duration) { }
}
