using Brimvale.Common.Guild;

namespace Brimvale.UI.Guilds;

static class GuildFailures
{
    /// <summary>For claims, which don't tell the player themselves why they failed.</summary>
    public static void DisplayClaimFailure(this IGuildErrorsService errors) =>
        errors.DisplayErrorMessage(errors.InternetReachabilityCheck() ? GuildErrorCodes.FAILURE : GuildErrorCodes.NO_INTERNET);
}
