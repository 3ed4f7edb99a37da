using System.Text.Json.Nodes;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The server's side of "logIn" and "createNewAccount". An account is found by the token in its save.</summary>
internal sealed class LocalAccounts(LocalRealtimeDatabase database)
{
    private const string OpenToAll = """{"MinSupportedAppVersion":"0.0.0"}""";
    private const int SaveVersion = 2;

    private static readonly DatabaseReference accounts = new("accounts"), appConfig = new("configs/appConfig");

    /// <summary>An unknown token gets a new account.</summary>
    public JsonObject LogIn(string token)
    {
        var known = database.Read(accounts).Children.Index()
            .FirstOrDefault(account => database.Read(account.Item.Reference.Child("save/Token")).RawJson == Json.Write(token));
        var answer = known.Item is null ? Create() : Describe(known.Item.Reference, token, known.Index + 1);
        answer["isNewAccount"] = known.Item is null;
        answer["dateTime"] = LocalServerFunctions.Now;
        answer["appConfig"] = JsonNode.Parse(database.Read(appConfig).RawJson ?? OpenToAll);
        return answer;
    }

    public JsonObject Create()
    {
        var account = accounts.Push();
        var token = Guid.NewGuid().ToString("N");
        database.Write(account.Child("save"), new JsonObject { ["Token"] = token, ["SaveVersion"] = SaveVersion }.ToJsonString());
        return Describe(account, token, database.Read(accounts).Children.Count);
    }

    private static JsonObject Describe(DatabaseReference account, string token, int number)
        => new() { ["accountId"] = account.Key, ["token"] = token, ["playerNumber"] = number };
}
