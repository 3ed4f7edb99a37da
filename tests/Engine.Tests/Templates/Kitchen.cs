/*
 * Declares sample components that put many kinds of field side by side, among them nested structs,
 * inline arrays, asset references and frame collections, as material for tests.
 */
using System.Runtime.CompilerServices;

namespace Cairnfall.Engine.Tests;

/// <summary>A component with every form that a field can have.</summary>
public struct Cook : IComponent
{
    public FixedUtf8String32 name;
    public int age;
    public FrameBool hungry;
    public Fixed speed;
    public FixedVec3 table;
    public NullVector3 bed;
    public SimRandom luck;
    public SimShape reach;
    public AssetId related;
    public AssetId<Recipe> speciality;
    public Course course;
    public EntityHandle boss;
    public Shift shift;
    public Pockets pockets;
    public Fingers fingers;
    [ReadBy<ShelfName>] public int shelf;
    public FrameListPtr<Shift> plan;
    public FrameHashSetPtr<EntityHandle> friends;
    public FrameDictionaryPtr<Course, Fixed> wages;
}

public struct Shift
{
    public Fixed hours;
    public EntityHandle with;
}

/// <summary>
/// The runtime repeats the single field, so this holds two Shifts in a row. Such a struct must
/// declare exactly one field.
/// </summary>
[InlineArray(2)]
public struct Pockets
{
    private Shift first;
}

/// <summary>
/// Four bytes in a row, as the plain counterpart to the array of structs above.
/// </summary>
[InlineArray(4)]
public struct Fingers
{
    private byte first;
}

/// <summary>A mark without data.</summary>
public struct Tired : IComponent;
