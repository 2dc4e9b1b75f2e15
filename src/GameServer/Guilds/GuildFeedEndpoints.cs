/*
 * Takes chat messages and hands out the feed of a guild: messages, events and applications to
 * join. Say checks and stores a message and Read changes nothing itself; both build their lists
 * with Messages, so the two answers agree in form. The pause between messages comes from the
 * player's MessageTimes, which Say writes and SilentSeconds reads. Without a matching guild the
 * answers carry a refusal and empty lists.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Brimvale.GameServer;

/// <summary>What members write to each other, and what happens in their guild.</summary>
sealed class GuildFeedEndpoints(Guilds guilds)
{
    const int HourSeconds = 3600;

    public void Map(Api api)
    {
        api.ForVisitors("POST /v2/guild/chat/message/send", request => Say(request.UserId, request.Body<GuildChatSendMessageReq>()));
        api.ForVisitors("POST /v2/guild/feed", request => Read(request.UserId, request.Body<GuildFeedGetReq>()));
    }

    GuildChatSendMessageResp Say(string userId, GuildChatSendMessageReq wish) => guilds.Visit(userId, visit =>
    {
        var (guild, words) = (visit.HomeIf(wish.GuildId), ShownWords.Clean(wish.Content));
        // Length is measured after cleaning but before masking. The pause is tested last, so a
        // message that is empty or too long is reported as such even during a pause.
        var status = guild == null ? GuildChatSendMessageStatus.FAILURE_NOT_ALLOWED
            : words == "" ? GuildChatSendMessageStatus.FAILURE
            : words.Length > visit.Limits.Constants.MaxMessageLength ? GuildChatSendMessageStatus.FAILURE_MESSAGE_TOO_LONG
            : SilentSeconds(visit) > 0 ? GuildChatSendMessageStatus.FAILURE_TOO_MANY_MESSAGES
            : GuildChatSendMessageStatus.SUCCESS;
        if (status == GuildChatSendMessageStatus.SUCCESS)
        {
            // Times older than an hour are dropped, which keeps the list short. The new time goes
            // to the end, and SilentSeconds relies on this order, oldest first.
            visit.Me.MessageTimes = [.. visit.Me.MessageTimes.Where(sent => visit.Clock - sent < HourSeconds), visit.Clock];
            visit.Say(guild!, guilds.Tables.BadWords.Mask(words));
        }
        // Built after the message is stored, so SecsUntilChatAllowed already takes it into
        // account.
        return new GuildChatSendMessageResp { Status = status, Messages = Messages(visit, guild, wish.Pagination) };
    });

    // The blocks for items, lobbies and purchases are left out: this game has none.
    GuildFeedGetResp Read(string userId, GuildFeedGetReq wish) => guilds.Visit(userId, visit =>
    {
        var guild = visit.HomeIf(wish.GuildId);
        return new GuildFeedGetResp
        {
            Status = guild == null ? GuildFeedGetStatus.FAILURE_NOT_ALLOWED : GuildFeedGetStatus.SUCCESS,
            ChatMessages = Messages(visit, guild, wish.ChatPagination),
            Events = Events(visit, guild, wish.SystemEventPagination),
            JoinRequests = Applications(visit, guild),
        };
    }, mostlyReads: true);

    /// <summary>How long the account must wait before its next message.</summary>
    static int SilentSeconds(GuildVisit visit)
    {
        var (limits, sent) = (visit.Limits, visit.Me.MessageTimes);
        // The later of the two ends counts. Say 3 messages are allowed in 10 seconds and the last
        // were sent at 100, 104 and 106: sent[^3] is 100, so the pause ends at 110, and at 107
        // there are 3 seconds left. With fewer messages than the limit the end is 0, which means
        // no pause.
        var end = Math.Max(EndOf(limits.MessagesInABurst, limits.BurstSeconds), EndOf(limits.MessagesAnHour, HourSeconds));
        return (int)Math.Clamp(end - visit.Clock, 0, HourSeconds);

        // The oldest of so many messages must have grown old enough.
        long EndOf(int most, int seconds) => sent.Count < most ? 0 : sent[^most] + seconds;
    }

    static GuildChatMessageList Messages(GuildVisit visit, StoredGuild? guild, GuildChatPagination? page)
    {
        // Without a page the range runs from 0 to the highest int, so the ids set no bounds.
        var posts = guild == null ? [] : visit.Page(GuildPostKind.Message, guild, page?.MinId ?? 0, page?.MaxId ?? int.MaxValue);
        // MinId and MaxId come from the first and last post, so the page has to be in rising order
        // of ids. Both are 0 when it is empty.
        return new GuildChatMessageList
        {
            Messages = posts.ConvertAll(post => new GuildChatMessage
            {
                Id = post.Id,
                Sender = visit.BriefProfileOf(post.UserId),
                SenderId = post.UserId,
                Content = post.Content,
                CreatedUnix = post.Time,
            }),
            MinId = posts.FirstOrDefault()?.Id ?? 0,
            MaxId = posts.LastOrDefault()?.Id ?? 0,
            SecsUntilChatAllowed = SilentSeconds(visit),
            Pinned = "",
        };
    }

    static GuildSystemEventList Events(GuildVisit visit, StoredGuild? guild, GuildSystemEventPagination? page)
    {
        var posts = guild == null ? [] : visit.Page(GuildPostKind.Event, guild, page?.MinId ?? 0, page?.MaxId ?? int.MaxValue);
        return new GuildSystemEventList
        {
            Events = posts.ConvertAll(post => Show(visit, post)),
            MinId = posts.FirstOrDefault()?.Id ?? 0,
            MaxId = posts.LastOrDefault()?.Id ?? 0,
        };
    }

    static GuildSystemEvent Show(GuildVisit visit, GuildPost post)
    {
        // An event is stored as words parted by spaces: its type, and for a change of role also
        // the old and the new role. "KICK" alone gives no role details, while three words do. The
        // first word must name a GuildSystemEventType, or Enum.Parse throws.
        var words = post.Content.Split(' ');
        var user = visit.BriefProfileOf(post.UserId);
        return new GuildSystemEvent
        {
            Id = post.Id.ToString(CultureInfo.InvariantCulture),
            Type = Enum.Parse<GuildSystemEventType>(words[0]),
            RoleChangeDetails = words is [_, var previous, var next]
                ? new GuildRoleChangeDetails { PreviousRole = previous, NewRole = next }
                : null,
            User = user,
            UserId = post.UserId,
            DisplayName = user?.DisplayName ?? "",
            Admin = visit.BriefProfileOf(post.AdminId),
            AdminId = post.AdminId,
            CreatedUnix = post.Time,
        };
    }

    // The game takes the list only when the hash is new, and keeps the last one when it changes its guild.
    static GuildJoinRequestList Applications(GuildVisit visit, StoredGuild? guild)
    {
        var shown = visit.ShowApplications(guild);
        // The age of a request grows with each read, so it is turned back into the moment of
        // sending. Now 1000 and age 40 give 960, as do 1010 and 50, and the hash stays the same
        // while the list does.
        var seen = shown.Select(request => $"{request.Profile!.UserId} {visit.Now - request.SecondsSinceRequest}");
        // The guild and the time of joining go in first, so that even an empty list gets a new
        // hash when the player changes guilds or joins the same one again.
        var text = string.Join('\n', seen.Prepend($"{guild?.Id} {visit.Me.Joined}"));
        var hash = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
        return new GuildJoinRequestList { Requests = shown, Hash = hash };
    }
}
