/*
 * Numbers the kinds of collectibles; without a None, a zeroed field reads as HealthOrb.
 */
namespace Cairnfall.Sim;

public enum CollectibleId { HealthOrb = 0, Coin = 1, EnergyOrb = 2, EquipmentOrb = 3 }
