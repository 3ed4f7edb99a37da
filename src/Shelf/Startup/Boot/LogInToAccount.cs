/*
 * Logs the device in with its stored token and sends a second request if the first has brought no
 * result after ten seconds. The first answer or error to arrive calls Terminate, which stops the
 * timer and cancels the requests, so a single outcome sets the flags. A usable answer fills the
 * CrossStepsData that later steps read, and its token replaces the stored one. A maintenance error
 * also completes the step, with a config built here, while other errors and incomplete answers set
 * IsFailed.
 */
using Cairnfall.App.Save;
using Cairnfall.App.Services;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Logs in and fills the cross-step data with the account. A slow server is asked again; the first answer decides.</summary>
public sealed class LogInToAccount : TimeoutableStep, ILoadingGameStep, IRepeatableLoadingStep
{
    /// <summary>The key of the last known token among the protected credentials.</summary>
    public const string TokenKey = "Save.Token";

    /// <summary>In seconds.</summary>
    private const int FirstTimeout = 20, SecondAttemptAfter = 10;

    [Inject] private readonly ICredentials credentials = null!;
    [Inject] private readonly AppSeverConfigModel appServerConfigModel = null!;
    [Inject] private readonly CrashReportModel crashReportModel = null!;

    /// <summary>
    /// Keeps both requests, so that Terminate can also cancel the one that has not answered.
    /// </summary>
    private readonly List<LogInFunction> requests = [];
    private CrossStepsData data = null!;
    private Tween? secondAttempt;

    /// <summary>
    /// One second longer than FirstTimeout, which leaves the first request time to report its own
    /// timeout. The second attempt starts at 10 and so has 11 seconds left.
    /// </summary>
    public override float MaxDuration => 21;
    public int MaxTriesCount => 1;
    public float RetryCooldown => 1;
    public bool IsDone { get; private set; }
    public bool IsFailed { get; private set; }

    public override void Run(CrossStepsData crossStepsData)
    {
        base.Run(crossStepsData);
        data = crossStepsData;
        AppLog.Log("Call the log-in function.", LogTag.Account);
        Send(new LogInFunction(credentials.Get(TokenKey), FirstTimeout));
        // The token is read again when the timer fires, and unscaled time keeps a changed time
        // scale from delaying the attempt.
        secondAttempt = Show.Tweens.After(SecondAttemptAfter, () => Send(new LogInFunction(credentials.Get(TokenKey))), unscaled: true);
    }

    /// <summary>No handler runs after this.</summary>
    public void Terminate()
    {
        secondAttempt?.Kill();
        requests.ForEach(request => request.Cancel());
    }

    private void Send(LogInFunction request)
    {
        requests.Add(request);
        request.SendRequest(HandleResponse, HandleError);
    }

    private void HandleResponse(LogInFunctionResponse answer)
    {
        // Comes before the checks, so an unusable answer also ends the other request and the step
        // fails without waiting for it.
        Terminate();
        // The second test refuses a missing config as well as a null or empty minimum version, so
        // Accept gets a config with both present.
        if (answer.dateTime == default)
            Refuse("Missing date time.", answer);
        else if (answer.appConfig is not { MinSupportedAppVersion.Length: > 0 } config)
            Refuse("Missing min supported app version.", answer);
        else
            Accept(answer, config);
    }

    private void Refuse(string reason, LogInFunctionResponse answer)
    {
        // The token is nulled in a copy, so the secret stays out of the log while the answer
        // itself keeps it.
        AppLog.LogError($"{reason}\n{Json.Write(answer with { token = null }, indented: true)}", LogTag.LogIn);
        IsFailed = true;
    }

    private void Accept(LogInFunctionResponse answer, AppServerConfig config)
    {
        ServerTime.UpdateTime(answer.dateTime);
        appServerConfigModel.SetServerRemoteDBConfigs(config);
        data.AccountId = answer.accountId;
        data.CurrentToken = answer.token;
        data.IsNewAccount = answer.isNewAccount;
        data.PlayerNumber = answer.playerNumber;
        TakeGates(config);
        credentials.Set(TokenKey, answer.token ?? "");
        AppLog.Log($"Received log in response. AccountId:{answer.accountId}", LogTag.LogIn);
        crashReportModel.SetKey(CrashReportConsts.NEW_USER, answer.isNewAccount);
    }

    private void HandleError(FunctionErrorType error)
    {
        Terminate();
        AppLog.LogError($"Login function error. Type:{error}", LogTag.LogIn);
        // Maintenance is the one error that does not fail the step, so the boot can go on to
        // MaintenanceCheck.
        IsFailed = error != FunctionErrorType.Maintenance;
        if (IsFailed)
            return;
        // An error brings no config, so one is built with hard maintenance on. Its minimum version
        // is the device's own, so that maintenance and not the version holds the boot.
        var config = new AppServerConfig
        {
            MaintenanceMode = new MaintenanceModeData(IsSoftMode: false, IsHardMode: true),
            MinSupportedAppVersion = Show.Device.Version,
        };
        appServerConfigModel.SetServerRemoteDBConfigs(config);
        TakeGates(config);
    }

    /// <summary>Sets what AppVersionCheck and MaintenanceCheck read.</summary>
    private void TakeGates(AppServerConfig config)
    {
        data.IsAppSupported = config.IsSupportedVersion();
        data.IsMaintenanceActive = config.MaintenanceMode.IsMaintenanceActive;
        // Set last, so that the step is not done before both gates have their values.
        IsDone = true;
    }
}
