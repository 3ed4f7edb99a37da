using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>An effect that points at a position and keeps that rotation while its character turns.</summary>
public sealed class DirectionVFX : VFX
{
    private Quaternion globalRotation = Quaternion.Identity;

    public void SetEnemyPosition(Vector3 enemyPosition)
        => Object.Rotation = globalRotation = Angles.Look(enemyPosition - Object.Position, Vector3.UnitY);

    protected override void OnLateUpdate() => Object.Rotation = globalRotation;
}
