/*
 * Copies the backend's season answer into objects with get-only properties.
 * PantheonSeasonServerData builds two PantheonLeaderboardData, one for the season and one for the
 * player's league, and these wrap their ranked users in PantheonLeaderboardItemData. The
 * IUserInfoService turns raw player records into ranked users on the way. The constructors do the
 * work, so a new answer needs a new instance.
 */
using BackendHttp;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Players;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonSeasonServerData : IPantheonSeasonServerData
{
    public PantheonSeasonServerData(PantheonEventData? eventData, IUserInfoService users)
    {
        // Without usable data the initialisers stand: no leaderboards, season id 0, and an EndTime
        // of MaxValue, which no clock check will find to be over.
        if (eventData == null || eventData.State == BackendHttp.State.DISABLED) return;
        // The cast goes by number, so both enums must give the same number to the same state.
        State = (EPantheonSeasonState)(int)eventData.State;
        StartTime = FromUnix(eventData.TimingData?.StartDeltaSeconds);
        // A missing time becomes 0 and so 1 January 1970, not MaxValue; an end like that counts as
        // already past.
        EndTime = FromUnix(eventData.TimingData?.EndDeltaSeconds);
        CurrentSeasonId = eventData.CurrentSeasonId;
        SeasonLeaderboardData = new PantheonLeaderboardData(eventData.SeasonLeaderboardData, users);
        SeasonLeagueLeaderboardData = new PantheonLeaderboardData(eventData.SeasonLeagueLeaderboardData, users);
    }

    public DateTime StartTime { get; } = DateTime.MinValue;
    public DateTime EndTime { get; } = DateTime.MaxValue;
    public EPantheonSeasonState State { get; }
    public IPantheonLeaderboardData? SeasonLeaderboardData { get; }
    public IPantheonLeaderboardData? SeasonLeagueLeaderboardData { get; }
    public int CurrentSeasonId { get; }

    public override string ToString() =>
        $"[{nameof(PantheonSeasonServerData)}]\n State: {State}\n SeasonId: {CurrentSeasonId}\n StartTime (UTC): {StartTime:O}\n"
        + $" EndTime   (UTC): {EndTime:O}\n SeasonLeaderboard: {SeasonLeaderboardData}\n LeagueLeaderboard: {SeasonLeagueLeaderboardData}";

    // The server calls them deltas, but sends times.
    static DateTime FromUnix(long? seconds) => DateTimeOffset.FromUnixTimeSeconds(seconds ?? 0).UtcDateTime;
}

public sealed class PantheonLeaderboardData : IPantheonLeaderboardData
{
    public PantheonLeaderboardData(LeaderboardData? record, IUserInfoService users)
    {
        TopLeaderboardItems = RowsOf(record?.TopPlayers);
        // Players ahead come before those behind, each group in the order received.
        NeighbourLeaderboardItems = [.. RowsOf(record?.AheadPlayers), .. RowsOf(record?.BehindPlayers)];
        // The server's own record of the player wins; without it the local player is looked for
        // among the top rows, and the item is null if neither has them.
        PlayerLeaderboardItem = users.CreateRankedUserInfo(record?.Player) is { } own
            ? new PantheonLeaderboardItemData(own)
            : TopLeaderboardItems.FirstOrDefault(row => row.RankedUserInfo.GetUserInfo().IsLocalPlayer);

        // A null list gives an empty one, and OfType drops the players for whom the user service
        // returned null.
        List<IPantheonLeaderboardItemData> RowsOf(List<PlayerData>? players) =>
        [
            .. (players ?? []).Select(users.CreateRankedUserInfo).OfType<IRankedUserInfo>()
                .Select(user => new PantheonLeaderboardItemData(user)),
        ];
    }

    public IPantheonLeaderboardItemData? PlayerLeaderboardItem { get; }
    public IReadOnlyList<IPantheonLeaderboardItemData> TopLeaderboardItems { get; }
    public IReadOnlyList<IPantheonLeaderboardItemData> NeighbourLeaderboardItems { get; }

    public override string ToString() =>
        $"[{nameof(PantheonLeaderboardData)}]\n PlayerItem: {PlayerLeaderboardItem}\n TopPlayersCount: {TopLeaderboardItems.Count}";
}

public sealed class PantheonLeaderboardItemData(IRankedUserInfo rankedUserInfo) : IPantheonLeaderboardItemData
{
    public IRankedUserInfo RankedUserInfo => rankedUserInfo;

    public override string ToString()
    {
        var user = rankedUserInfo.GetUserInfo();
        return $"[{nameof(PantheonLeaderboardItemData)}] RankedUser:\n Name: {user.Name}\n Id: {user.UserID}\n"
            + $" Rank: {rankedUserInfo.GetRank()}\n Score: {rankedUserInfo.GetPoints()}";
    }
}
