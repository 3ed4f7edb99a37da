/*
 * Tells destructible objects apart, for the destructible sensor among others; zeroed means None.
 */
namespace Cairnfall.Sim;

public enum DestructibleId { None = 0, BasicCrate = 1, HealthCrate = 2, Pile = 3 }
