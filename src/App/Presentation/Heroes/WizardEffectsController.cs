namespace Cairnfall.App.Presentation;

/// The Wizard's effects: for a spell he draws a ring with the rod; the beam has its own view.
public sealed class WizardEffectsController : HeroEffectsController;
