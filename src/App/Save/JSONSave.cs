using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Save;

/// <summary>A save model that loads its own record from the preferences.</summary>
public abstract class JSONSave<T> : SaveOwner where T : class, new()
{
    protected T save;

    private bool isPutAside;

    protected JSONSave(string key) : base(key)
    {
        LoadSave();
        Save();
    }

    public sealed override string GetSaveJson() => Json.Write(save);

    [MemberNotNull(nameof(save))]
    public void LoadSave()
    {
        var text = new StringPP(Key).Value;
        try
        {
            save = Json.Read<T>(text) ?? new T();
        }
        catch (JsonException exception)
        {
            AppLog.LogError($"{Key} cannot be read: {exception.Message}");
            BackUp(text);
            save = new T();
            isPutAside = true;
        }
    }

    public void ClearSave()
    {
        save = new T();
        isPutAside = false;
        ForceSave();
    }

    /// <summary>Whether an unreadable save was backed up and replaced. Returns true only once, so the player is told once.</summary>
    public bool TakePutAside()
    {
        var was = isPutAside;
        isPutAside = false;
        return was;
    }
}
