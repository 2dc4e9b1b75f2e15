namespace Brimvale.Common.Guild;

/// <summary>Tells the player why a guild's call failed. Codes are the server's statuses and a few of the game's own.</summary>
public interface IGuildErrorsService
{
    void DisplayErrorMessage(string errorCode);

    /// <summary>What was told last, for a screen that has more to say about it.</summary>
    string LastErrorCode => "";

    void DisplayComingSoonMessage();

    /// <summary>
    /// What to do with a call that got no answer: log it, tell the player if asked, then call <paramref name="onFailure"/>.
    /// </summary>
    Action<Exception> GenerateStringErrorHandler(string logError, Action? onFailure, bool displayError, string errorCode);

    void FailWithErrorMessage(Action? onFailure, string errorCode);

    /// <summary>Calls <paramref name="onFailure"/>, without a message, when the game server can't be asked.</summary>
    bool InternetReachabilityCheck(Action? onFailure = null);
}

public static class GuildErrorCodes
{
    public const string NO_INTERNET = "NO_INTERNET";
    public const string NO_LEADERBOARD = "NO_LEADERBOARD";
    public const string FAILURE = "FAILURE";
}
