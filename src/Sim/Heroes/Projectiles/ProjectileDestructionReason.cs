namespace Cairnfall.Sim;

public enum ProjectileDestructionReason { RangeExceeded = 0, EnvironmentHit = 1, LivingObjectHit = 2, DestructionMask = 3 }
