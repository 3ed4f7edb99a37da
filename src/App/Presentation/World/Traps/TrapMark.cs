using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The toothed square over a trap of one cell. It fills until the trap strikes, is full while it hurts, then fades.</summary>
public sealed class TrapMark : Behaviour
{
    private const float Side = 1.96f, CoolingSeconds = 0.25f;

    private static readonly Color warning = Color.Hex(0xFFB02E, 0.55f), hurting = Color.Hex(0xFF5A3C, 0.5f);

    public required GroundMark Mark { get; init; }

    public bool IsWarning { get; private set; }

    public static TrapMark Lay(SceneObject root)
    {
        var place = new SceneObject("Mark", root) { LocalPosition = new Vector3(0, 0, -Side / 2) };
        var mark = place.Add(new GroundMark
        {
            Shape = MarkShape.Lane, Edge = MarkEdge.Toothed, Length = Side, Width = Side, Material = MarkLooks.Trap,
            Enabled = false,
        });
        return place.Add(new TrapMark { Mark = mark });
    }

    public void Warn(float seconds)
    {
        Set(warning, fill: 0);
        IsWarning = true;
        Show.Tweens.Value(this, () => Mark.Fill, fill => Mark.Fill = fill, 1, seconds).Ease(Eases.Linear);
    }

    public void Hurt() => Set(hurting, fill: 1);

    public void Rest()
    {
        Set(hurting, fill: 0);
        var look = Mark.OwnMaterial;
        Show.Tweens.Value(Mark, () => look.GetFloat("_Alpha"), alpha => look.Set("_Alpha", alpha), 0, CoolingSeconds)
            .OnDone(() => Mark.Enabled = false);
    }

    private void Set(Color color, float fill)
    {
        IsWarning = false;
        Show.Tweens.Kill(this);
        Show.Tweens.Kill(Mark);
        Mark.Enabled = true;
        Mark.OwnMaterial.Set("_Color", color);
        Mark.OwnMaterial.Set("_Alpha", 1f);
        Mark.Fill = fill;
    }
}
