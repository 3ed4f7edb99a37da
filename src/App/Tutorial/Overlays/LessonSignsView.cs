using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Tutorial;

/// <summary>The large keys of a lesson, between stick and skill buttons. They follow the player's device at once.</summary>
public sealed class LessonSignsView(Rect rect) : Behaviour
{
    /// <summary>The plate is built from key signs of the usual size and enlarged as a whole. It ends below the hero's feet.</summary>
    private const float Zoom = 1.4f, KeySize = 44, KeyGap = 7;

    private static readonly PanelLook Plate = Palette.Dark with { Radius = 22, Outline = 3, Shadow = 8 };

    private readonly List<KeySign> caps = [];
    private Rect? plate;
    private LessonKeys? keys;

    /// <summary>Null while nothing is shown.</summary>
    public Way[]? Shown { get; private set; }

    public static LessonSignsView Create(Rect screen)
    {
        var rect = screen.AddRect("Signs").Pin(At.Bottom, 0, 24, 0, 0);
        rect.Object.LocalScale = new Vector3(Zoom);
        return rect.Object.Add(new LessonSignsView(rect));
    }

    /// <summary>Null hides the signs.</summary>
    public void Show(LessonKeys? lesson) => keys = lesson;

    /// <summary>The keys dip, in time with the hand.</summary>
    public void Press()
    {
        foreach (var cap in caps)
            Punch(cap.Object, -0.12f, vibrato: 1);
    }

    public void Pop()
    {
        if (plate is not null)
            Punch(plate.Object, 0.2f, vibrato: 3);
    }

    /// <summary>Runs late, so that a lesson which is over at once shows nothing.</summary>
    protected override void OnLateUpdate()
    {
        var wanted = Stage.Show.Devices.PlaysWithPad ? keys?.Pad : keys?.Keyboard;
        if (wanted == Shown)
            return;
        Shown = wanted;
        plate?.Object.Destroy();
        caps.Clear();
        plate = wanted is null ? null : Build(wanted);
    }

    private static void Punch(SceneObject part, float amount, int vibrato)
    {
        part.KillTweens(complete: true);
        part.PunchScale(new Vector3(amount), 0.35f, vibrato).Unscaled();
    }

    private Rect Build(Way[] ways)
    {
        var panel = rect.AddPanel("Plate", Plate).Rect.Pin(At.Bottom, 0, 0, 0, 0);
        panel.Object.Add(new Row { Spacing = 22, Padding = 18 });
        panel.Object.Add<Hug>();
        foreach (var way in ways)
        {
            if (way != ways[0])
                AddWord(panel, "or", Palette.Golden, size: 26);
            AddWay(panel, way);
        }
        panel.Object.LocalScale = new Vector3(0.5f);
        panel.Object.TweenScale(1, 0.25f).Ease(Eases.OutBack).Unscaled();
        return panel;
    }

    private void AddWay(Rect panel, Way way)
    {
        var column = panel.AddRect("Way");
        column.Object.Add(new Row { Downwards = true, Spacing = 12 });
        var row = column.AddRect("Keys");
        row.Object.Add(new Row { Spacing = 10 });
        foreach (var sign in way.Signs)
        {
            if (sign is Cap cap)
                AddCap(row, cap);
            else if (sign is Cluster cluster)
                AddCluster(row, cluster);
            else if (sign is Joint joint)
                AddWord(row, joint.Text, Palette.Pale, size: 28);
        }
        if (way.Caption.Length > 0)
            AddWord(column, way.Caption, Palette.Pale, size: 22);
    }

    private void AddCluster(Rect row, Cluster cluster)
    {
        const float step = KeySize + KeyGap;
        var block = row.AddRect("Cluster").PinCenter(At.Center, 0, 0, 3 * step - KeyGap, 2 * step - KeyGap);
        foreach (var (index, cap) in cluster.Caps.Index())
        {
            var place = step * (index == 0 ? new Vector2(0, 0.5f) : new Vector2(index - 2, -0.5f));
            AddCap(block, cap).PinCenter(At.Center, place.X, place.Y, KeySize, KeySize);
        }
    }

    private Rect AddCap(Rect parent, Cap cap)
    {
        var sign = parent.AddKeySign("Key", cap.Text);
        sign.Icon = cap.Icon;
        caps.Add(sign);
        return sign.Rect;
    }

    private static void AddWord(Rect parent, string text, Color color, float size)
        => parent.AddLabel("Word", text, size, TextLook.Plain).Color = color;
}
