using System.Diagnostics.CodeAnalysis;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Save;

/// <summary>A save model whose record is loaded elsewhere and installed with SetSave.</summary>
public abstract class CloudSaveModel<T>(string key) : SaveOwner(key) where T : class
{
    protected T? save;

    public bool IsSaveReady => save is not null;

    public sealed override string GetSaveJson() => save is null ? "" : Json.Write(save);

    public virtual void SetSave(T? newSave)
    {
        if (newSave is null)
            AppLog.LogError("Save is null, this shouldn't happen.", LogTag.Account);
        save = newSave;
        if (IsClearSave(newSave))
            FillSaveWithInitialValues();
    }

    /// <summary>Whether the save has no progress yet.</summary>
    public abstract bool IsClearSave([NotNullWhen(false)] T? save);

    protected abstract void FillSaveWithInitialValues();
}
