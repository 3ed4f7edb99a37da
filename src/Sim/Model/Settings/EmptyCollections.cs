namespace Cairnfall.Sim;

// Record types without fields. Areas, projectiles, spells and perks are found through their owners' records, so no rule reads these.

public sealed class AOECollection : ConfigAsset;

public sealed class ProjectilesCollection : ConfigAsset;

public sealed class SpellsCollection : ConfigAsset;

public sealed class PossiblePerksCollection : ConfigAsset;
