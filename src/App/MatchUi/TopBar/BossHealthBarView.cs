using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>The bar at the top of the screen with a boss's picture, name and remaining health. Hidden until a boss wakes.</summary>
public sealed class BossHealthBarView : KelView
{
    /// <summary>The label flashes in the same colour whether the boss is healed or hurt: red could not be read on the red bar.</summary>
    private static readonly Color flash = new(1, 0.9607843f, 0.5078431f);

    private float cachedHealthValue;

    public required AnimatedProgressBar HealthBar { get; init; }
    public required Label OverallLabel { get; init; }
    public required Label NameLabel { get; init; }
    public required Picture Portrait { get; init; }

    /// <summary>The parent of everything that is visible.</summary>
    public required SceneObject Frame { get; init; }

    /// <summary>None until the first boss wakes.</summary>
    public EntityHandle EntityRef { get; private set; } = EntityHandle.None;

    /// <summary>Fills the slot in the top middle of the screen.</summary>
    public static BossHealthBarView Create(Rect screen)
    {
        var slot = screen.AddRect("BossBar").Pin(At.Top, 0, -24, 640, 72);
        var frame = slot.AddRect("Frame");
        var track = new PanelLook(Palette.Track) { Radius = 999, Outline = 5, Shadow = 8 };
        // The bar begins beside the portrait, which would cover the last of the boss's health.
        var health = frame.AddRect("Health").Fill(100, 0, 0, 38);
        var bar = HudTemplates.AddBar(health, "Health", Palette.Wound, track);
        var overall = health.AddLabel("Overall", "", 26);
        var name = frame.AddLabel("Name", "", 34, TextLook.Thick);
        name.Rect.Fill(100, 40, 36, -8);
        var disc = frame.AddPanel("Disc",
            new PanelLook(Palette.Gold.Light, Palette.Orange.Full) { Radius = 999, Outline = 5, InnerEdge = 3, Shadow = 8 });
        disc.Rect.PinCenter(At.Left, 38, -6, 92, 92);
        var portrait = disc.Rect.AddPicture("Boss", Icons.Skull);
        portrait.Rect.Fill(-14, -10, -14, -14);
        portrait.Object.Add<FixedPart>();
        frame.Object.Add<FixedPart>();
        frame.Object.Active = false;
        return slot.Object.Add(new BossHealthBarView
        {
            HealthBar = bar, OverallLabel = overall, NameLabel = name, Portrait = portrait, Frame = frame.Object,
        });
    }

    public static string GetNameFromElement(DamageType element) => element switch
    {
        DamageType.FireElemental => "Lava",
        DamageType.ElectricElemental => "Electric",
        DamageType.IceElemental => "Frost",
        DamageType.CorruptionElemental => "Shadow",
        _ => "Stone",
    };

    /// <summary>Shows the bar, filled at once.</summary>
    public void Initialize(EntityHandle boss, NPCViewConfig kind, DamageType? element, float health, float maxHealth)
    {
        EntityRef = boss;
        UpdateNameLabel(kind.NpcName, element);
        Portrait.Icon = element is { } skin ? EnemyPictures.Of(kind.NpcId, skin) : kind.NpcIcon;
        SetMaxHealth(maxHealth);
        HealthBar.Add(health, animate: false);
        Write(health);
        Frame.PopIn();
    }

    public void SetMaxHealth(float value) => HealthBar.SetMaxProgress(value);

    /// <summary>Only a frog family has an element in its name.</summary>
    public void UpdateNameLabel(string name, DamageType? element)
        => NameLabel.Text = element is { } type ? $"{GetNameFromElement(type)} {name}" : name;

    public void ChangeHealthValue(float value, bool animate)
    {
        value = MathF.Max(0, value);
        if (value == cachedHealthValue)
            return;
        if (value > cachedHealthValue)
            HealthBar.Add(value, animate: true);
        else
            HealthBar.Remove(value);
        if (animate)
            HealthBarView.Flash(OverallLabel, flash);
        Write(value);
    }

    protected override void OnWake()
    {
        HealthBar.RemoveCompleted += () => Frame.Active = HealthBar.CurrentValue > 0;
        base.OnWake();
    }

    private void Write(float health)
    {
        cachedHealthValue = health;
        OverallLabel.Text = health > 0 ? MathF.Ceiling(health).ToString("F0") : "";
    }
}
