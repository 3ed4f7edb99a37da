using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

/// What matches are like for players with so many trophies.
public sealed class TrophiesTierConfig : ConfigAsset
{
    public int trophiesPerWin;
    public int trophiesPerLoose;
    public Difficulty difficulty = new();
}
