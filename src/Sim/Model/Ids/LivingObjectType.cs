/*
 * Sorts living objects into four kinds; a zeroed field reads as Hero.
 */
namespace Cairnfall.Sim;

public enum LivingObjectType { Hero = 0, NPC = 1, Other = 2, AllyNPC = 3 }
