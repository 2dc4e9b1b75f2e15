/*
 * Shows one guild by its id, and lists guilds by search words, as suggestions and by rank. Map
 * ties each route to a handler that works inside guilds.Visit. The lists are first cut to one page
 * of ids, which Summarize then turns into what is sent.
 */
using System.Globalization;

namespace Brimvale.GameServer;

/// <summary>Lists of guilds, for anybody.</summary>
sealed class GuildFindingEndpoints(Guilds guilds)
{
    const string Route = "POST /v2/guild";
    const int LongestPage = 50, LongestSearch = 64, MostRanks = 100;

    public void Map(Api api)
    {
        api.ForVisitors(Route, request => guilds.Visit(
            request.UserId, visit => new GuildGetResp { Guild = visit.Show(visit.FindGuild(request.Body<GuildGetReq>().GuildId)) },
            mostlyReads: true));
        api.ForVisitors(Route + "/search", request => Search(request.UserId, request.Body<GuildSearchReq>()));
        api.ForVisitors(Route + "/suggestions", request => Suggest(request.UserId, request.Body<GuildGetSuggestionsReq>()));
        api.ForVisitors(Route + "/leaderboard", request => Rank(request.UserId, request.Body<GuildLeaderboardGetReq>()));
    }

    GuildSearchResp Search(string userId, GuildSearchReq wish) => guilds.Visit(userId, visit =>
    {
        var words = ShownWords.Clean(wish.Search);
        // Measured after cleaning. Empty words must stop here, because every name contains the
        // empty string and so every guild would match.
        if (words.Length is 0 or > LongestSearch) return new GuildSearchResp { Guilds = [] };
        // OrderBy is stable, so guilds of one group keep the order of Names. For "oak", "Oakheart"
        // is in group 1 and comes before "Old Oak" in group 2.
        var found = visit.Names().Where(guild => GroupOf(guild) < 3).OrderBy(GroupOf).Select(guild => guild.Id);
        return new GuildSearchResp { Guilds = visit.Summarize(found.Take(Math.Clamp(wish.Limit, 1, LongestPage))) };

        int GroupOf((string Id, string Name) guild) => guild.Id.Equals(words, StringComparison.OrdinalIgnoreCase) ? 0
            : guild.Name.StartsWith(words, StringComparison.OrdinalIgnoreCase) ? 1
            : guild.Name.Contains(words, StringComparison.OrdinalIgnoreCase) ? 2
            : 3;
    });

    // The cursor is the place to go on from. After the last page the list comes round.
    GuildGetSuggestionsResp Suggest(string userId, GuildGetSuggestionsReq wish) => guilds.Visit(userId, visit =>
    {
        var (all, limit) = (visit.Suggestions(), Math.Clamp(wish.Limit, 1, LongestPage));
        // NumberStyles.None takes digits alone, so an empty cursor, a sign or a number too big for
        // an int fails and starts at 0, as does a place past the end. With 120 guilds and a limit
        // of 50, the next cursors are "50", "100" and then "".
        var isPlace = int.TryParse(wish.Cursor, NumberStyles.None, CultureInfo.InvariantCulture, out var start) && start < all.Count;
        if (!isPlace) start = 0;
        return new GuildGetSuggestionsResp
        {
            Guilds = visit.Summarize(all.Skip(start).Take(limit).Select(guild => guild.Id)),
            PendingJoinRequests = visit.SummarizeMyApplications(),
            NextCursor = start + limit < all.Count ? (start + limit).ToString(CultureInfo.InvariantCulture) : "",
        };
    });

    GuildLeaderboardGetResp Rank(string userId, GuildLeaderboardGetReq wish) => guilds.Visit(userId, visit =>
    {
        var country = wish.Type == GuildLeaderboardType.COUNTRY ? visit.BriefProfileOf(userId)?.CountryCode ?? "" : null;
        var ranked = visit.Ranking(country);
        var first = Math.Max(1, wish.Pagination?.MinRank ?? 1);
        // Ranks count from 1 and both ends are included: 11 to 500 is cut to 11 to 110, which is
        // 100 guilds. The 1L makes the sum a long, so a first rank near int.MaxValue can't wrap.
        var last = Math.Min(wish.Pagination?.MaxRank ?? MostRanks, first - 1L + MostRanks);
        return new GuildLeaderboardGetResp
        {
            Guilds =
            [
                .. visit.Summarize(ranked.From(first, (int)(last - first + 1)).Select(guild => guild.Id))
                    .Select((guild, index) => new GuildWithRank { Rank = first + index, Guild = guild }),
            ],
            GuildsCount = ranked.Count(),
        };
    }, mostlyReads: true);
}
