/*
 * Listens to the account's save in the database and passes over each value until one carries the
 * token from the log-in. That value ends the listening and goes to Install, which parses it and
 * hands the save to PlayerSaveModel. A text that cannot be read is backed up and replaced by a new
 * save, and the step then waits for a popup to be confirmed. AccountId and CurrentToken must be in
 * the CrossStepsData before Run.
 */
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Waits until the account's save in the database carries the current token, and installs it.</summary>
public sealed class SyncPlayerSave : TimeoutableStep, ILoadingGameStep, IRepeatableLoadingStep
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly LocalPlayerSaveModel localPlayerSaveModel = null!;
    [Inject] private readonly UniversalPopupModel universalPopupModel = null!;
    [Inject] private readonly TutorialConfig tutorialConfig = null!;

    private CrossStepsData data = null!;
    private Action? unsubscribe;

    public override float MaxDuration => 10;
    public int MaxTriesCount => 3;
    public float RetryCooldown => 0.5f;
    public bool IsDone { get; private set; }

    /// <summary>Only when the account has no place in the database.</summary>
    public bool IsFailed { get; private set; }

    public override void Run(CrossStepsData crossStepsData)
    {
        base.Run(crossStepsData);
        data = crossStepsData;
        if (AccountDatabaseAPI.GetPlayerSaveReference(data.AccountId) is not { } reference)
        {
            IsFailed = true;
            return;
        }
        unsubscribe = CloudRefs.Database!.Listen(reference, HandleValueChanged);
        AppLog.Log("[SyncPlayerSave] Listeners connected.", LogTag.GameLoader);
    }

    public void Terminate()
    {
        AppLog.Log("[SyncPlayerSave] Terminate step.", LogTag.GameLoader);
        // Stays null when Run found no reference, and then there is no listener to remove.
        unsubscribe?.Invoke();
    }

    private void HandleValueChanged(ValueChangedEventArgs args)
    {
        // A snapshot without text has nothing to compare, so the listener stays on for the next
        // value.
        if (args.Snapshot is not { RawJson: { Length: > 0 } text } snapshot)
            return;
        AppLog.Log("[SyncPlayerSave] Comparing the save's token with the current token.", LogTag.GameLoader);
        // This is raw JSON with its quotes, so it is compared with the secret in written form: the
        // token abc matches as "abc", quotes included.
        var token = snapshot.Children.FirstOrDefault(child => child.Reference.Key == nameof(PlayerSave.Token))?.RawJson;
        if (data.CurrentToken is not { Length: > 0 } secret || token != Json.Write(secret))
            return;
        // Comes before Install, so that a later change in the database does not install the save a
        // second time.
        unsubscribe?.Invoke();
        // Replaces each occurrence of the quoted token. Because the quotes belong to the match, a
        // longer string that merely contains the token stays as it is.
        Install(text.Replace(token, Json.Write(data.AccountId)), snapshot.Reference);
    }

    /// <summary>The text has the account's id in place of its secret: a save's token goes into logs, reports and the preferences.</summary>
    private void Install(string text, DatabaseReference reference)
    {
        var save = LoadSaveFromPreferences.Read(text);
        if (!playerSaveModel.IsClearSave(save))
            SaveCheck.Mend(save, tutorialConfig.defaultHeroId);
        // For an unreadable text this stays false until the popup's callback sets it.
        IsDone = save is not null;
        if (save is null)
            Discard(text);
        // The new save gets the account's id as its Token, just as a save read from the database
        // has it after the replacement.
        save ??= new PlayerSave { Token = data.AccountId };
        save.Reference = reference;
        playerSaveModel.SetSave(save);
        AppLog.Log("[SyncPlayerSave] Private data ready!", LogTag.Database);
    }

    /// <summary>The boot continues when the player has confirmed the popup.</summary>
    private void Discard(string text)
    {
        playerSaveModel.BackUp(text);
        localPlayerSaveModel.ClearSave();
        // The time limit must not run out while the player is reading the popup.
        PauseCountdown();
        universalPopupModel.ShowUniversalPopup(LoadSaveFromPreferences.Notice(LoadSaveFromPreferences.SaveIsLost, () => IsDone = true));
    }
}
