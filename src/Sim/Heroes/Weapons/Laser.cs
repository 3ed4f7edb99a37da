using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// <summary>The Wizard's weapon: a beam that burns energy, and a blast when the energy is gone. Energy rates are per tick.</summary>
public partial struct Laser : IComponent
{
    public Fixed laserWidth;

    /// <summary>Where the beam points.</summary>
    public FixedVec3 rotation;

    /// <summary>The beam is on. It may outlast the button, see LaserSystem.LaserStopDelay.</summary>
    public FrameBool isWorking;

    /// <summary>The player asks for the beam, and nothing forbids it.</summary>
    public FrameBool isEnable;
    public Timer attackTimer;
    public Timer laserStopTimer;

    /// <summary>Damage is due in this tick.</summary>
    public FrameBool tickDamage;
    public Fixed currentLength;

    /// <summary>The beam, then its reflections.</summary>
    [Owned] public FrameListPtr<LaserBeam> laserBeams;
    public Fixed initialEnergyConsumption;
    public FrameBool initialEnergyConsumed;
    public Fixed energyConsumption;
    public Fixed energyRefill;
    public Fixed emptyEnergyRefill;

    /// <summary>Share of the full energy at which an emptied laser works again.</summary>
    public Fixed readyAfterEmptyThreshold;
    public FrameBool emptyRefill;
    public FixedVec2 aimDirection;

    /// <summary>The beam was bent toward a target.</summary>
    public FrameBool isSnap;
    public FrameBool isClicked;
    public FrameBool specialUsed;
    public Fixed specialDamage;
    public Fixed specialRange;
    public Fixed specialWidth;
    public Fixed magnetAngle;

    /// <summary>A whole number.</summary>
    public Fixed reflectedBeamsCount;

    /// <summary>Reflections of the present beam.</summary>
    public int wallHitsCount;

    /// <summary>What is left of the beam's length after its reflections.</summary>
    public Fixed actualLaserLength;

    // No rule reads these.
    public Fixed tickRate;
    public Fixed damagePerTick;
    public LaserQueries attackQueryIndex;
    public FrameBool laserHit;
}

public struct LaserBeam
{
    [WorldPosition] public FixedVec3 startPoint;
    [WorldPosition] public FixedVec3 endPoint;
}

/// <summary>The middle of the beam and its two sides.</summary>
[InlineArray(3)]
public partial struct LaserQueries
{
    private PhysicQueryIndex first;
}
