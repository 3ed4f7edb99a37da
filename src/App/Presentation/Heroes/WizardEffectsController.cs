namespace Cairnfall.App.Presentation;

/// <summary>The Wizard's effects: for a spell he draws a ring with the rod; the beam has its own view.</summary>
public sealed class WizardEffectsController : HeroEffectsController;
