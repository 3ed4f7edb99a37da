using System.Globalization;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>The places in the realtime database; {0} is an account's id.</summary>
public static class RealtimeConst
{
    public const string APP_CONFIG_REF = "configs/appConfig";
    public const string ACCOUNTS_REF_NODE_NAME = "accounts";
    public const string PLAYER_SAVE_NODE_NAME = "save";
    public const string PURCHASE_HISTORY_NODE_NAME = "purchaseHistory";
    public const string PLAYER_SAVE_REF = ACCOUNTS_REF_NODE_NAME + "/{0}/" + PLAYER_SAVE_NODE_NAME;
    public const string PURCHASE_HISTORY_REF = ACCOUNTS_REF_NODE_NAME + "/{0}/" + PURCHASE_HISTORY_NODE_NAME;
    public const string USER_ACCOUNT_MAP_REF = "userAccountMap/{0}";
}

public static class AccountDatabaseAPI
{
    /// <summary>Null without a database, and for an id that is empty or holds "/": it would name the data of other accounts.</summary>
    public static DatabaseReference? GetReference(string template, string? accountId)
    {
        if (!string.IsNullOrEmpty(accountId) && !accountId.Contains('/'))
            return CloudRefs.Database?.Root.Child(string.Format(CultureInfo.InvariantCulture, template, accountId));
        AppLog.LogError($"'{accountId}' is no account id.", LogTag.DatabaseAPI);
        return null;
    }

    public static DatabaseReference? GetPlayerSaveReference(string? accountId) => GetReference(RealtimeConst.PLAYER_SAVE_REF, accountId);

    public static void WritePlayerSave(PlayerSave? playerSave, Action<DatabaseWriteCallback>? callback)
    {
        if (playerSave is null)
            Refuse("[PlayerSave] Data are null.", "Data are null.");
        else if (playerSave.Reference is null)
            Refuse("[PlayerSave] Missing document id. Skip write", "Missing document ID");
        else if (IsSynchronised(playerSave))
            RealtimeDatabaseClient.Update(playerSave.Reference, MembersWithoutToken(playerSave), callback);
        else
            RealtimeDatabaseClient.Write(playerSave.Reference, playerSave, callback);

        void Refuse(string warning, string error)
        {
            AppLog.LogWarning(warning, LogTag.DatabaseAPI);
            Reply.Later(() => callback?.Invoke(new(WriteOperationStatus.Failed, error)));
        }
    }

    /// <summary>A synchronised save holds the account's id as its Token, while the database holds the account's secret there.</summary>
    private static bool IsSynchronised(PlayerSave save)
        => save.Reference?.Path == string.Format(CultureInfo.InvariantCulture, RealtimeConst.PLAYER_SAVE_REF, save.Token);

    /// <summary>Writing the Token would replace the secret with the public id and lock the player out.</summary>
    private static Dictionary<string, object?> MembersWithoutToken(PlayerSave save) => typeof(PlayerSave).GetProperties()
        .Where(member => member.Name is not (nameof(PlayerSave.Token) or nameof(PlayerSave.Reference)))
        .ToDictionary(member => member.Name, member => member.GetValue(save));
}

public static class AppConfigDatabaseAPI
{
    public static DatabaseReference? GetReference() => CloudRefs.Database?.Root.Child(RealtimeConst.APP_CONFIG_REF);

    public static void Read(Action<DatabaseReadCallback<AppServerConfig>>? callback)
        => RealtimeDatabaseClient.Read(GetReference(), callback);
}
