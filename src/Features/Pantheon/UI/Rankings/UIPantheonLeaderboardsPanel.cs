/*
 * Shows one of the season's two rankings, with its first three on a podium and all its players in
 * a list. Each tab click stores the choice and runs UpdatePanel, which also runs on new server
 * data while the panel is enabled. It reads the matching ranking, completes it with the local
 * player and turns each entry into a Place.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.Players;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Places;
using Brimvale.UI.Widgets;
using Zarnok.Backend.Server;

namespace Brimvale.UI.Pantheon;

/// <summary>The season's two rankings: that of the player's league, and that of everyone.</summary>
public sealed class UIPantheonLeaderboardsPanel : UIPanel, IUIPantheonLeaderboardsPanel
{
    const string ScoreIcon = "lg-glory";

    enum LeaderboardType { Local, Global }

    UIPodium _podium;
    UIPlacesList _places;
    UIPetDetailsTabShortcut _localShortcut, _globalShortcut;
    Image _localTabLeagueIcon;

    IPantheonSeasonService _season;
    IUserInfoService _users;
    BackendServer _server;
    LeaderboardType _displayedLeaderboard;

    void Construct(IPantheonSeasonService season, IUserInfoService users, BackendServer server) =>
        (_season, _users, _server) = (season, users, server);

    public override void OnShowStart() => Select(LeaderboardType.Local);

    protected override void OnEnabled() => _season.OnServerDataChanged += UpdatePanel;

    protected override void OnDisabled() => _season.OnServerDataChanged -= UpdatePanel;

    void BUTTON_OnLocalClicked() => Select(LeaderboardType.Local);

    void BUTTON_OnGlobalClicked() => Select(LeaderboardType.Global);

    void Select(LeaderboardType leaderboard)
    {
        // Stored before UpdatePanel, which reads it, as ToPlace does for each emblem.
        _displayedLeaderboard = leaderboard;
        _localShortcut.SetActive(leaderboard == LeaderboardType.Local);
        _globalShortcut.SetActive(leaderboard == LeaderboardType.Global);
        UpdatePanel();
    }

    void UpdatePanel()
    {
        var season = _season.SeasonServerData;
        var data = _displayedLeaderboard == LeaderboardType.Local ? season?.SeasonLeagueLeaderboardData : season?.SeasonLeaderboardData;
        var players = GetDisplayedPlayers(data);
        // Chosen by state: data is there, the server is online but has sent none, or there is no
        // connection.
        var aloneKey = data != null ? "league.rankings.alone" : _server.IsOnline ? "league.rankings.asking" : "league.noNetwork";

        _localTabLeagueIcon.Sprite = _season.CurrentLeagueItem?.Icon;
        // The podium takes the server's entries only, so the added local player is not on it. With
        // no data it gets an empty list.
        _podium.Show([.. (data?.TopLeaderboardItems ?? []).Take(3).Select(item => ToPlace(item.RankedUserInfo))]);
        _places.Show([.. players.Select(ToPlace)], aloneKey);
    }

    /// <summary>The server's first fifty, and the player if they are not among them.</summary>
    List<IRankedUserInfo> GetDisplayedPlayers(IPantheonLeaderboardData? data)
    {
        // A new list, so adding the player below does not alter the server's data.
        List<IRankedUserInfo> players = [.. (data?.TopLeaderboardItems ?? []).Select(item => item.RankedUserInfo)];
        // The player's own entry comes apart from the top list. Comparing user ids keeps someone
        // in 12th place from appearing twice.
        if (data?.PlayerLeaderboardItem?.RankedUserInfo is { } own
            && !players.Exists(player => player.GetUserInfo().UserID == own.GetUserInfo().UserID))
        {
            players.Add(own);
        }
        // Covers missing data and data without an own entry: the player is then built from local
        // information, and the list is never empty.
        if (!players.Exists(player => player.GetUserInfo().IsLocalPlayer)) players.Add(CreateFallbackPlayer());
        return players;
    }

    IRankedUserInfo CreateFallbackPlayer() =>
        _users.CreateRankedUserInfo(_users.GetPlayerUserInfo(), _users.GetPlayerBattleUserInfo(), _season.Score, rank: 0);

    // The server ranks nobody without glory, but tells such a player which place they would have.
    Place ToPlace(IRankedUserInfo player)
    {
        // In the league ranking everyone gets the icon of the player's league. In the global one
        // the icon follows from each player's points.
        var league = _displayedLeaderboard == LeaderboardType.Local
            ? _season.CurrentLeagueItem?.Icon
            : _season.GetLeagueIcon(player.GetPoints());
        var place = Place.Of(player, LeagueLookups.FormatGlory(player.GetPoints()), ScoreIcon) with { Emblem = league };
        // A player with 0 points whom the server puts at 312 gets rank 0, while the rest of the
        // place stays as built.
        return player.GetPoints() > 0 ? place : place with { Rank = 0 };
    }
}
