namespace Brimvale.Common.Accounts;

/// <summary>Ties the player's progress to an account that other devices can sign in to.</summary>
public interface IAccountService
{
    /// <summary>Raised when the local progress has been replaced, so that the game must start again.</summary>
    event Action? RebootRequired;

    /// <summary>A server on this machine needs no network.</summary>
    bool IsReachable { get; }

    /// <summary>Where the account is kept; null for this machine.</summary>
    string? RemoteHost { get; }

    /// <summary>The one way to sign in that is valid here.</summary>
    ELoginType GetLoginType();

    /// <summary>For the next <see cref="LogIn"/>, after which they are forgotten.</summary>
    void SetEmailCredentials(string email, string password);

    bool IsLoggedIn();
    Task<RequestResult> LogIn(ELoginType loginType);

    /// <summary>Sends what the server lacks, then clears this device. The caller restarts the game, also after a deletion.</summary>
    Task<RequestResult> LogOut();

    Task<RequestResult> DeleteAccount();
    string GetUserId();
}

public enum ELoginType { Apple = 0, Google = 1, Email = 2 }

/// <summary>How an account operation ended; the message is for the player, and empty if they backed out themselves.</summary>
public sealed record RequestResult(bool Success, string Message = "");
