/*
 * Numbers the spells in blocks of a hundred, so that 501 to 503 stand together; 0 is no spell.
 */
namespace Cairnfall.Sim;

public enum SpellId
{
    None = 0,
    RainOfArrows = 101,
    Jump = 201,
    TrollBossTrap = 301,
    FrogJump = 401,
    FireBall = 501,
    IceField = 502,
    IceBomb = 503,
    GolemSpell = 601,
    TreantRootsSpell = 701,
}
