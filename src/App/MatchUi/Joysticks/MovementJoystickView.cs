using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App;

/// Where a thumb, held keys or a stick lead the hero.
public sealed class MovementJoystickView : KelView, IPointerDown, IPointerDrag, IPointerUp
{
    /// In canvas units.
    private const float Radius = 120;

    private static readonly (Key Key, Vector2 Way)[] keys =
    [
        (Key.W, Vector2.UnitY), (Key.S, -Vector2.UnitY), (Key.D, Vector2.UnitX), (Key.A, -Vector2.UnitX),
        (Key.Up, Vector2.UnitY), (Key.Down, -Vector2.UnitY), (Key.Right, Vector2.UnitX), (Key.Left, -Vector2.UnitX),
    ];

    private SteeredTouch touch = null!;

    /// Pressed, and the direction, up to 1 long.
    public event Action<bool, Vector2>? OnMoved;

    private float RadiusOnScreen => Radius * Object.Get<Rect>()!.ScreenArea.Width / Object.Get<Rect>()!.Size.X;

    public static void Create(Rect canvas)
    {
        var rect = canvas.AddRect("MovementJoystick").Pin(At.LowerLeft, 60, 60, 2 * Radius, 2 * Radius);
        rect.Object.Add<TouchArea>();
        rect.Object.Add<MovementJoystickView>();
    }

    void IPointerDown.PointerDown(Touch touch) => OnMoved?.Invoke(false, Vector2.Zero);

    void IPointerDrag.PointerDrag(Touch touch)
    {
        var way = (touch.Position - touch.PressPosition) / RadiusOnScreen;
        OnMoved?.Invoke(true, way.Length() > 1 ? Vector2.Normalize(way) : way);
    }

    void IPointerUp.PointerUp(Touch touch) => OnMoved?.Invoke(false, Vector2.Zero);

    protected override void OnWake()
    {
        base.OnWake();
        touch = new SteeredTouch();
    }

    protected override void OnEnabled() => Show.Pointers.Steering += Steer;

    protected override void OnDisabled()
    {
        Show.Pointers.Steering -= Steer;
        touch.Release();
    }

    private void Steer()
    {
        var way = Show.Devices.LeftStick;
        foreach (var (key, direction) in keys)
        {
            if (Show.Devices.IsDown(key))
                way += direction;
        }
        if (way == Vector2.Zero)
            touch.Release();
        else
            touch.Hold(Object.Get<Rect>()!, Vector2.Normalize(way), RadiusOnScreen);
    }
}

public sealed class MovementJoystickMediator : KelMediator<MovementJoystickView>
{
    [Inject] private readonly InputModel inputModel = null!;

    public override void OnRegister() => view.OnMoved += inputModel.SetMovementInput;
    public override void OnRemove() => view.OnMoved -= inputModel.SetMovementInput;
}
