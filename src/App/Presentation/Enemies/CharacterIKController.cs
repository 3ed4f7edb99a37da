using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>A hand or foot (`Goal`) that reaches for a point on another bone of the same figure.</summary>
public sealed record IKData(string Goal, string HandleBone, Vector3 Handle, float PositionWeight = 1, float RotationWeight = 0);

/// <summary>Keeps a figure's free hand on what it carries, and lets go smoothly while a clip needs that hand.</summary>
public sealed class CharacterIKController : Behaviour
{
    private Reach[] reaches = [];
    private Reach? look;

    public bool IkActive { get; private set; } = true;

    /// <summary>Lerp rate per second.</summary>
    public float LerpStrength { get; init; } = 2;
    public IKData[] IkDatas { get; init; } = [];

    /// <summary>The goal is the head, and the position weight says how far it turns. Null leaves the head alone.</summary>
    public IKData? LookAt { get; init; }

    /// <summary>The current blend, from 0 to 1.</summary>
    public float Lerp { get; private set; }

    public void SetIKActive(bool isActive) => IkActive = isActive;

    protected override void OnWake()
    {
        var figure = Object.Get<SkinnedRenderer>()!;
        reaches = [.. IkDatas.Select(Add)];
        look = LookAt is null ? null : Add(LookAt);
        Lerp = IkActive ? 1 : 0;

        Reach Add(IKData data)
        {
            figure.Reaches.Add(new Reach(figure.Bones.Index(data.Goal), figure.Bones.Index(data.HandleBone), data.Handle));
            return figure.Reaches[^1];
        }
    }

    protected override void OnUpdate()
    {
        Lerp += ((IkActive ? 1 : 0) - Lerp) * Math.Clamp(Show.Clock.Delta * LerpStrength, 0, 1);
        for (var i = 0; i < reaches.Length; i++)
        {
            reaches[i].PositionWeight = IkDatas[i].PositionWeight * Lerp;
            reaches[i].RotationWeight = IkDatas[i].RotationWeight * Lerp;
        }
        look?.LookWeight = LookAt!.PositionWeight * Lerp;
    }
}
