/*
 * Numbers the four heroes; a field that was not set reads as None.
 */
namespace Cairnfall.Sim;

public enum HeroId { None = 0, Hunter = 1, Warrior = 2, Wizard = 3, Shaman = 4 }
