/*
 * Numbers the weapons in blocks of a hundred; 0 means no weapon.
 */
namespace Cairnfall.Sim;

public enum WeaponType { none = 0, SplitBow = 101, HeavySword = 201, Laser = 301, ShamanWand = 401 }
