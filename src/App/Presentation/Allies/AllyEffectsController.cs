namespace Cairnfall.App.Presentation;

/// <summary>An ally's effects. Its blow cuts the air like an enemy's, but it flashes no warning: a warning always means danger.</summary>
public sealed class AllyEffectsController : NPCEffectsController
{
    public override void AttackWarning(float duration) { }
}
