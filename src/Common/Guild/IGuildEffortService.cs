namespace Brimvale.Common.Guild;

/// <summary>The guild's jar: every member gives it a turn a day, and when it opens each may claim their share once.</summary>
public interface IGuildEffortService
{
    event Action? OnDataChanged;

    void SetGuildID(string? id);
    IGuildEffortConfig GetConfig();

    /// <summary>None until the game server has answered.</summary>
    IGuildEffortStage? GetEventStage();

    /// <summary>The next midnight of the server's clock.</summary>
    DateTime NextResetDate();

    DateTime LastResetDate();

    /// <summary>There is something to take, or to give that the player can pay.</summary>
    bool ShouldNotif();

    void Fetch();

    /// <summary>Gives today's turn; whoever called takes the diamonds on success. A failure has been told to the player.</summary>
    void Contribute(Action? onSuccess = null, Action? onFailure = null);

    /// <summary>
    /// Marks the player's share as taken on the game server; whoever called pays it on success, which comes once for each jar.
    /// </summary>
    void Claim(Action? onSuccess = null, Action? onFailure = null);

    /// <summary>
    /// Asks once more for each jar whose claim got no answer before the player left the guild; whoever called pays those that are granted.
    /// </summary>
    void ClaimLostJars(Action onGranted);
}
