/*
 * Tells the badges whether join requests wait for this player: without a guild, without a leading
 * rank or under another joining policy the answer is false.
 */
using BackendHttp;
using Brimvale.Common.Guild;

namespace Brimvale.UI.Guilds;

static class JoinRequests
{
    /// <summary>Somebody waits for an answer that the player may give.</summary>
    public static bool HasPendingJoinRequests(this IGuildFeedService feed, IGuildService guilds) =>
        guilds.GetPlayerGuildHandler() is { } own && (own.PlayerIsLeader() || own.PlayerIsCoLeader())
        && own.GetGuildDetails().GetJoiningSettings().GetJoiningPolicy() == GuildJoiningPolicy.JOIN_REQUEST_ONLY
        && feed.GetGuildJoinRequests().Count > 0;
}
