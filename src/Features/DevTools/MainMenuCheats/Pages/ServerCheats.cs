/*
 * Builds a page whose rows depend on the server in use and on whether made-up players are being
 * sent. The count and the status are fields of the page, so they outlive one enumeration:
 * OnPopulateProgress rewrites the status during a run, and the next enumeration shows it.
 */
using Brimvale.Common.Ads;

namespace Brimvale.UI.MainMenuCheats;

/// <summary>The game server, its events' made-up players, and what comes from outside the game.</summary>
public sealed class ServerCheats(ICheatsService cheats, IDebugLeaderboardPopulatorService populator, IAdsService ads,
    INotificationCheatService? notices = null) : ICheatPage
{
    int _userCount = 20;
    string _populateStatus = "Makes as many players as you say, one a second.";

    public string Title => "Server";

    public IEnumerable<Cheat> GetCheats()
    {
        yield return new CheatNote(cheats.IsDevServer() ? "DEV" : "PROD");
        yield return new CheatButton("The other server, from the next start", cheats.ToggleServer);
        yield return new CheatSwitch("No breaks at all", ads.IsSuperPremium(), ads.SetSuperPremium);
        if (notices != null)
            yield return new CheatSwitch("Reminders at once", notices.CheatNotifEnabled, cheats.SetShortDateFireNotication);
        // The rows below fill leaderboards, so the page ends here unless the game is on the dev
        // server.
        if (!cheats.IsDevServer()) yield break;

        yield return new CheatNote(_populateStatus);
        // During a run only its status is shown, so these buttons cannot start a second one.
        if (populator.IsRunning) yield break;
        yield return CheatNumber.Whole("Made-up players", _userCount, count => _userCount = count, least: 1, most: 999);
        yield return new CheatButton("Into the infinite waves", () =>
            populator.PopulateInfiniteWavesLeaderboardAsync(_userCount, OnPopulateProgress).LogFailure());
        yield return new CheatButton("Into the high score", () =>
            populator.PopulateHighscoreLeaderboardAsync(_userCount, OnPopulateProgress).LogFailure());
    }

    /// <summary>
    /// A run of 20 that finishes at 18 reads "Done! 18/20 (2 failed)"; the bracket is left out when
    /// none are missing.
    /// </summary>
    void OnPopulateProgress(int current, int total, bool finished) => _populateStatus =
        !finished ? $"Populating... {current}/{total}"
        : total - current < 1 ? $"Done! {current}/{total}"
        : $"Done! {current}/{total} ({total - current} failed)";
}
