namespace Brimvale.Common.Accounts;

/// <summary>Ties the player's progress to an account that other devices can sign in to.</summary>
public interface IAccountService
{
    /// <summary>Raised when the local progress has been replaced, so that the game must start again.</summary>
    event Action? RebootRequired;

    bool IsLoggedIn();
    Task<RequestResult> LogIn(ELoginType loginType);
    RequestResult LogOut();
    Task<RequestResult> DeleteAccount();
    string GetUserId();
}

public enum ELoginType { Apple = 0, Google = 1, Email = 2 }

/// <summary>How an account operation ended; the message is for the player.</summary>
public sealed record RequestResult(bool Success, string Message = "");
