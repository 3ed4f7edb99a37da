using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>One island of the map: locked, under way, or completed with its cairn raised.</summary>
public sealed class IslandView : MapPlaceView
{
    private const float LockedAlpha = 0.5f;

    private static readonly PanelLook faceDisc = new(Palette.Violet.Light, Palette.Violet.Full) { Radius = 999, Outline = 4 };

    private Picture path = null!, fallenCairn = null!, islandLock = null!;
    private Rect completeMark = null!;
    private CanvasParticles sparkles = null!;

    public event Action? OnInitialized;

    public int WorldId { get; private set; }
    public int IslandId { get; private set; }
    public string WorldName { get; private set; } = "";
    public Surroundings Surroundings { get; private set; }
    public Rect RewardChestTransform => ChestPlace;

    public static Template Template { get; } = new("Island", made => made.Add<IslandView>().Build(made.Add<Rect>()));

    /// <summary>Has the stones between the islands, and the cairn in both states, drawn before the map opens.</summary>
    public static void PrepareParts(Surroundings surroundings, Canvas canvas)
    {
        IslandPictures.StonesOf(surroundings).Prepare(IslandPictures.StonesSize, canvas);
        IslandPictures.FallenCairn.Prepare(IslandPictures.CairnSize, canvas);
        IslandPictures.RaisedCairn.Prepare(IslandPictures.CairnSize, canvas);
    }

    /// <summary>Has the enemies' faces drawn before the map opens.</summary>
    public static void PrepareFaces(IEnumerable<Icon> faces, Canvas canvas)
    {
        foreach (var face in faces.OfType<Still>())
            face.Prepare(new(FootHeight), canvas);
    }

    public void Initialize(WorldViewConfig world, int worldId, int islandId, IEnumerable<Icon> npcIcons)
    {
        var island = world.islands[islandId];
        WorldId = worldId;
        IslandId = islandId;
        Surroundings = world.surroundings;
        Diorama.Icon = Silhouette.Icon = IslandPictures.Of(island.islandSprite);
        path.Icon = IslandPictures.StonesOf(world.surroundings);
        WorldName = world.worldName;
        NameLabel.Text = $"{worldId + 1}.{islandId + 1} {island.islandName}";
        foreach (var icon in npcIcons.Reverse())
            Foot.AddPanel("Enemy", faceDisc).Rect.Pin(At.Center, 0, 0, FootHeight, FootHeight).AddPicture("Face", icon);
        OnInitialized?.Invoke();
    }

    public void SetLocked(int totalTrophies, bool isTutorial)
    {
        islandLock.Object.KillTweens();
        islandLock.Object.Active = true;
        islandLock.Object.LocalScale = Vector3.One;
        SetTotalTrophies(totalTrophies, isTutorial);
        SetCompleteMark(false, animate: false);
        SetIslandAlpha(locked: true, animate: false);
    }

    public void SetComplete(int totalTrophies, bool isTutorial, bool animate)
    {
        Unlock(animate);
        SetTotalTrophies(totalTrophies, isTutorial);
        SetCompleteMark(true, animate);
    }

    public void SetProgressTrophies(int current, int min, int max, bool animate)
    {
        Unlock(animate);
        Progress.SetRange(min, max);
        Progress.SetProgressTrophies(current, animate);
        SetCompleteMark(false, animate);
    }

    /// <summary>A tutorial island under way shows no trophies.</summary>
    public void SetTutorial()
    {
        Unlock(animate: false);
        Progress.Hide();
        SetCompleteMark(false, animate: false);
    }

    /// <summary>The first island opens at 0, which needs no plate.</summary>
    public void SetTotalTrophies(int value, bool isTutorial)
    {
        if (isTutorial || value == 0)
            Progress.Hide();
        else
            Progress.SetTotalTrophies(value);
    }

    public void SetCompleteMark(bool complete, bool animate)
    {
        completeMark.Object.Active = complete;
        fallenCairn.Object.Active = !complete;
        if (!complete || !animate)
            return;
        completeMark.Object.PunchScale(new Vector3(0.3f), 0.25f).Unscaled();
        sparkles.Burst(26);
    }

    public void SetIslandAlpha(bool locked, bool animate)
    {
        var alpha = locked ? LockedAlpha : 1;
        foreach (var picture in (ReadOnlySpan<Picture>)[Diorama, fallenCairn, path])
        {
            Show.Tweens.Kill(picture);
            if (animate)
                picture.TweenAlpha(alpha, 0.5f).Ease(Eases.Linear).Unscaled();
            else
                picture.Alpha = alpha;
        }
        Silhouette.Enabled = locked || animate;
    }

    private void Unlock(bool animate)
    {
        var padlock = islandLock.Object;
        if (animate && padlock.Active)
            padlock.TweenScale(0, 0.3f).Ease(Eases.InBack).Unscaled().OnDone(() => padlock.Active = false);
        else
            padlock.Active = false;
        SetIslandAlpha(locked: false, animate);
    }

    private void Build(Rect rect)
    {
        path = rect.AddPicture("Path", null);
        path.Rect.PinCenter(At.Center, MapScreen.Distance / 2, -84, IslandPictures.StonesSize.X, IslandPictures.StonesSize.Y);
        Build(rect, () => AddCairn(rect));
        islandLock = rect.AddPicture("Lock", Icons.Lock, Palette.Steel);
        islandLock.Rect.PinCenter(At.Center, 0, -20, 120, 120);
        islandLock.Outline = 6;
    }

    private void AddCairn(Rect rect)
    {
        var (place, size) = (IslandPictures.CairnPlace, IslandPictures.CairnSize);
        var cairn = rect.AddRect("Cairn").PinCenter(At.Center, place.X, place.Y, size.X, size.Y);
        fallenCairn = cairn.AddPicture("Fallen", IslandPictures.FallenCairn);
        completeMark = cairn.AddRect("CompleteMark");
        completeMark.AddGlow(Color.Hex(0xFFE98A, 0.85f)).Rect.PinCenter(At.Center, 0, 4, 190, 190);
        completeMark.AddPicture("Raised", IslandPictures.RaisedCairn);
        sparkles = cairn.AddSparkles(Color.White, Palette.Golden);
    }
}
