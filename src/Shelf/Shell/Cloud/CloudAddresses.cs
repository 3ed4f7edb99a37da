using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>The server's functions for accounts, and the storage folder of remote logs.</summary>
public static class CloudAddresses
{
    extension(FunctionsConst)
    {
        public static string LOG_IN => FunctionsConst.SERVER_ADDRESS + "logIn";
        public static string CREATE_ACCOUNT => FunctionsConst.SERVER_ADDRESS + "createNewAccount";
    }

    extension(StorageConst)
    {
        public static string REMOTE_LOGS_PATH => "RemoteLogs";
    }
}
