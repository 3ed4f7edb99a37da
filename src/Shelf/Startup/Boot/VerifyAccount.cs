/*
 * Decides whether the boot goes on with the account that logged in, and remembers a positive
 * outcome on the device so that later boots skip the decision. A new account has the local save
 * cleared first. An existing one is accepted at once or, with AsksBeforeRestoring, put to the
 * player in a popup. If the player prefers a new account, a request creates it and its answer
 * replaces the account in the CrossStepsData. The step therefore belongs after LogInToAccount and
 * before SyncPlayerSave, which finds the save by that account.
 */
using Cairnfall.App.Save;
using Cairnfall.App.Services;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;

namespace Cairnfall.Shelf;

/// <summary>Settles, once per device, whether the account that logged in is this player's.</summary>
public sealed class VerifyAccount : TimeoutableStep, ILoadingGameStep
{
    [Inject] private readonly ClearLocalSaveSignal clearLocalSaveSignal = null!;
    [Inject] private readonly WindowFactory windowFactory = null!;
    [Inject] private readonly ICredentials credentials = null!;
    [Inject] private readonly CrashReportModel crashReportModel = null!;

    private readonly BoolPP accountVerified = new("Save.AccountVerified", defaultValue: false);
    private CrossStepsData data = null!;
    /// <summary>
    /// Null unless the player chose to create an account, so in other cases Terminate has nothing
    /// to cancel.
    /// </summary>
    private CreateAccountFunction? request;

    /// <summary>If false, an existing account is restored without a question.</summary>
    public bool AsksBeforeRestoring { get; init; }

    public override float MaxDuration => 10;
    public bool IsDone { get; private set; }
    public bool IsFailed { get; private set; }

    public override void Run(CrossStepsData crossStepsData)
    {
        base.Run(crossStepsData);
        data = crossStepsData;
        if (accountVerified)
        {
            AppLog.Log("Account already verified. Everything is ready to sync save.", LogTag.Account);
            IsDone = true;
        }
        else if (data.IsNewAccount)
        {
            AppLog.Log("New user, never played this game before.", LogTag.Account);
            // First, because clearing also takes the verification away.
            clearLocalSaveSignal.Dispatch();
            Verify();
        }
        else
        {
            Restore();
        }
    }

    public void Terminate() => request?.Cancel();

    /// <summary>
    /// The device's flag is set together with IsDone, so a boot that fails or stops before this
    /// point decides anew next time.
    /// </summary>
    private void Verify()
    {
        accountVerified.Value = true;
        IsDone = true;
    }

    /// <summary>
    /// Unlike the path for a new account, this does not clear the local save.
    /// </summary>
    private void Restore()
    {
        AppLog.Log("Local game data are clear, but user has account. Asking for restore.", LogTag.Account);
        // The player may take longer than MaxDuration to choose, so the limit stands still while
        // the popup is open.
        PauseCountdown();
        if (!AsksBeforeRestoring)
        {
            Verify();
            return;
        }
        var createNew = new ButtonSettings("Create new", CreateAccount) { ButtonColor = PopupButtonColor.Blue };
        // Verify is enough here, because the CrossStepsData already holds the found account from
        // the log-in.
        var restore = new ButtonSettings("Restore", Verify) { ButtonColor = PopupButtonColor.Yellow };
        windowFactory.ShowTwoOptionsPopup(new TwoOptionsPopupSettings(createNew, restore)
        {
            Title = "Choose account",
            Message = "We have found another save linked to this account.\nWould you like to restore it?",
            SortingOrder = UniversalPopupSettings.FailureOrder,
        });
    }

    private void CreateAccount()
    {
        // The choice is made, so waiting for the server counts against the time limit again.
        ResumeCountdown();
        request = new CreateAccountFunction();
        request.SendRequest(HandleCreated, error => Fail($"Create account failed. ErrorType:{error}"));
    }

    private void HandleCreated(CreateAccountFunctionResponse answer)
    {
        // Both values are needed, since SyncPlayerSave finds the save by the id and recognises it
        // by the token. If both are missing, the message names just the id.
        if (string.IsNullOrEmpty(answer.accountId) || string.IsNullOrEmpty(answer.token))
        {
            Fail(string.IsNullOrEmpty(answer.accountId) ? "Missing account ID." : "Missing token.");
            return;
        }
        // The account is replaced before Verify sets IsDone, so a step that waits for this one
        // reads the new id and token.
        data.CurrentToken = answer.token;
        data.AccountId = answer.accountId;
        data.PlayerNumber = answer.playerNumber;
        // Overwrites the token that LogInToAccount stored, so that the next boot logs in to the
        // new account.
        credentials.Set(LogInToAccount.TokenKey, answer.token);
        crashReportModel.SetKey(CrashReportConsts.NEW_USER, "true");
        Verify();
    }

    private void Fail(string error)
    {
        AppLog.LogError(error, LogTag.Account);
        IsFailed = true;
    }
}
