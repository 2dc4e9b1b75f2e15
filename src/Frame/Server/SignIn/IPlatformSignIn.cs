namespace Zarnok.Backend.Server;

public enum ESignInPlatform { Apple, Google, Facebook }

/// <summary>A platform's own sign-in, which vouches for the player with a token. A desktop has none.</summary>
public interface IPlatformSignIn
{
    /// <summary>The player has withdrawn the game's right to use their identity.</summary>
    event Action? Revoked;

    ESignInPlatform Platform { get; }

    /// <summary>Of the player who is signed in at the platform; null for nobody.</summary>
    string? Token { get; }

    /// <summary>Answers whether the platform's library could start.</summary>
    bool Init(params string[] permissions);

    /// <summary>Delivers the library's callbacks; for every frame.</summary>
    void Update();

    /// <param name="isQuick">Only if that needs no question to the player.</param>
    Task<PlatformIdentity> SignIn(bool isQuick = false);

    Task<bool> IsAuthorized(string userId);
    void SignOut();
}

/// <summary>How a platform's sign-in ended. Neither the id nor the token belongs in a log.</summary>
public readonly record struct PlatformIdentity(LinkResult Result, string UserId = "", string Token = "", string Error = "");
