/*
 * Adds the NEW_USER key to CrashReportConsts as a static extension property.
 */
using Cairnfall.App.Services;

namespace Cairnfall.Shelf;

public static class AccountKeys
{
    extension(CrashReportConsts)
    {
        public static string NEW_USER => "NewUser";
    }
}
