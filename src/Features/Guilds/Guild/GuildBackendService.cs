/*
 * Makes the player's guild calls to the game server and turns the answers into events. Each method
 * builds a request and hands it to Call, or to Change if it may alter the guild. The answer's data
 * is raised first and only then does Finish choose between onSuccess and onFailure, so callbacks
 * can rely on listeners having been told. Two pieces of shared state guard against late answers:
 * _changes lets Sync drop a guild that may be out of date, and _guildID lets chat and feed answers
 * of a former guild be dropped.
 */
using System.Globalization;
using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Players;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Guilds;

public sealed class GuildBackendService(IGuildErrorsService guildErrorsService, IUserInfoService users, BackendServer? backendServer = null)
    : GuildServerCalls(guildErrorsService, backendServer), IGuildBackendService
{
    /// <summary>
    /// The hashes of the last feed answer, which FeedGet sends along with its next request. This
    /// one also decides whether the join requests are raised again.
    /// </summary>
    string? _lastJoinedRequestHash = "";
    string? _lastItemRequestHash = "";
    string? _lastDataFeedHash = "";
    string? _lastLobbyHash = "";
    string? _lastIAPHash = "";

    /// <summary>Counts what may have changed the guild, since a sync that overlaps with it may tell of the time before.</summary>
    int _changes;

    /// <summary>The player's guild as last heard. What a former guild still answers about its chat is dropped.</summary>
    string? _guildID;

    /// <summary>
    /// The level given to the latest Sync, kept so that AskWhetherStillAMember can sync again
    /// without being told it.
    /// </summary>
    int _level;

    public event Action<IGuildConstants>? OnGuildConstantsReceived;
    public event Action<ITolvatGuild?>? OnGuildReceived;
    public event Action<List<IGuildJoinRequest>>? OnGuildJoinRequestReceived;
    public event Action<IGuildChatMessageList>? OnChatMessageReceived;
    public event Action<IGuildSystemEventList>? OnGuildSystemEventReceived;

    /// <summary>
    /// Taken from each sync answer, even if the guild in that answer is dropped. GuildService reads
    /// it while it handles OnGuildReceived, to word the farewell.
    /// </summary>
    public bool WasRemoved { get; private set; }

    public void Sync(int level, Action? onSuccess, Action? onFailure, bool displayError)
    {
        var request = new GuildSyncReq
        {
            Progress = new() { Ardo = new(), Lunt = new(), Tolvat = new() { Level = level } },
        };
        (_level, var changes) = (level, _changes);
        Call(client => client.GuildSyncAsync(request), answer =>
        {
            // This has to come before RaiseGuild, whose listeners read it.
            WasRemoved = answer.WasRemoved;
            // Say a sync starts at 4 and a kick is sent meanwhile, which makes it 5. The sync's
            // guild may still hold the kicked member, so it is dropped, and the kick's own answer
            // brings the newer one. The sync still counts as a success.
            if (changes == _changes) RaiseGuild(answer.Guild);
            onSuccess?.Invoke();
        }, "Failed to sync guild", onFailure, displayError);
    }

    /// <summary>
    /// The key travels as the guild's claim key, by which GuildService can later tell whether a
    /// founding with a lost answer went through.
    /// </summary>
    public void CreateGuild(string name, string description, string logoBackgroundID, string logoIconID, GuildJoiningPolicy policy,
        int minLevel, int minTier, string key, Action? onSuccess, Action? onFailure)
    {
        var request = new GuildCreateReq
        {
            JoiningSettings = Settings(policy, minLevel, minTier),
            Name = name,
            Description = description,
            Logo = Logo(logoBackgroundID, logoIconID),
            CountryCode = CountryCode(),
            ClaimKey = key,
        };
        Change(client => client.GuildCreateAsync(request), answer =>
            Take(answer.Guild, answer.Status, GuildCreateStatus.SUCCESS, onSuccess, onFailure), "Failed to create guild", onFailure);
    }

    public void SendJoinRequest(string guildID, Action? onSuccess, Action? onFailure) =>
        Change(client => client.GuildSendJoinRequestAsync(new() { GuildId = guildID }), answer =>
        {
            // This is the guild that was asked, whether or not it has let the player in.
            if (answer.Guild?.Details?.PlayerStatus == PlayerStatus.MEMBER) RaiseGuild(answer.Guild);
            // This follows RaiseGuild, so that onSuccess can ask HasGuild to learn whether the
            // player was let in at once.
            Finish(answer.Status, GuildSendJoinRequestStatus.SUCCESS, onSuccess, onFailure);
        }, "Failed to send join request", onFailure);

    public void AutoJoin(Action? onSuccess, Action? onFailure) =>
        Change(client => client.GuildAutoJoinAsync(new()), answer =>
        {
            // No guild in the answer means that none was found, not that the player has left one,
            // so nothing is raised.
            if (answer.Guild != null) RaiseGuild(answer.Guild);
            Finish(answer.Status, GuildAutoJoinStatus.SUCCESS, onSuccess, onFailure);
        }, "Failed to auto join guild", onFailure);

    public void UpdateGuild(string? guildID, string name, string description, string logoBackgroundID, string logoIconID,
        GuildJoiningPolicy joiningPolicy, int minLevel, int minTier, Action? onSuccess, Action? onFailure)
    {
        var request = new GuildUpdateReq
        {
            JoiningSettings = Settings(joiningPolicy, minLevel, minTier),
            GuildId = guildID,
            Name = name,
            Description = description,
            Logo = Logo(logoBackgroundID, logoIconID),
            CountryCode = CountryCode(),
        };
        Change(client => client.GuildUpdateAsync(request), answer =>
            Take(answer.Guild, answer.Status, GuildUpdateStatus.SUCCESS, onSuccess, onFailure), "Failed to update guild", onFailure);
    }

    /// <summary>
    /// The answer's guild is always passed on as null. On success Take raises that null, which
    /// tells listeners that the player has no guild, and on a refusal it raises nothing.
    /// </summary>
    public void Leave(string? guildID, Action? onSuccess, Action? onFailure) =>
        Change(client => client.GuildLeaveAsync(new() { GuildId = guildID }), answer =>
            Take(null, answer.Status, GuildLeaveStatus.SUCCESS, onSuccess, onFailure), "Failed to leave guild", onFailure);

    public void UpdatePlayerRole(string? guildID, string userID, string role, Action? onSuccess, Action? onFailure) =>
        Change(client => client.GuildUpdatePlayerRoleAsync(new() { GuildId = guildID, UserId = userID, Role = role }), answer =>
            Take(answer.Guild, answer.Status, GuildUpdatePlayerRoleStatus.SUCCESS, onSuccess, onFailure),
            "Failed to update role", onFailure);

    public void KickPlayer(string? guildID, string userID, Action? onSuccess, Action? onFailure) =>
        Change(client => client.GuildKickPlayerAsync(new() { GuildId = guildID, UserId = userID }), answer =>
            Take(answer.Guild, answer.Status, GuildKickPlayerStatus.SUCCESS, onSuccess, onFailure), "Failed to kick user", onFailure);

    /// <summary>
    /// This only reads, so it goes through Call and leaves _changes alone. A sync under way stays
    /// valid.
    /// </summary>
    public void GetJoinRequests(string? guildID, Action? onSuccess, Action? onFailure) =>
        Call(client => client.GuildGetJoinRequestsAsync(new() { GuildId = guildID }), answer =>
        {
            RaiseJoinRequests(answer.Requests);
            Finish(answer.Status, GuildGetJoinRequestsStatus.SUCCESS, onSuccess, onFailure);
        }, "Failed to get join requests", onFailure, displayError: true);

    /// <summary>
    /// The answer brings the guild and the remaining requests together. A missing list becomes an
    /// empty one here, because null would tell Take to leave the requests as they are.
    /// </summary>
    public void AcceptJoinRequest(string? guildID, string userID, Action? onSuccess, Action? onFailure) =>
        Change(client => client.GuildAcceptJoinRequestAsync(new() { GuildId = guildID, UserId = userID }), answer =>
            Take(answer.Guild, answer.Status, GuildAcceptJoinRequestStatus.SUCCESS, onSuccess, onFailure, answer.Requests ?? []),
            "Failed accept join request", onFailure);

    public void RejectJoinRequest(string? guildID, string userID, Action? onSuccess, Action? onFailure) =>
        Change(client => client.GuildRejectJoinRequestAsync(new() { GuildId = guildID, UserId = userID }), answer =>
            Take(answer.Guild, answer.Status, GuildRejectJoinRequestStatus.SUCCESS, onSuccess, onFailure, answer.Requests ?? []),
            "Failed to reject join request", onFailure);

    public void ChatSendMessage(string? guildID, int minMessageIndex, int maxMessageIndex, string content, Action? onSuccess,
        Action? onFailure)
    {
        var request = new GuildChatSendMessageReq
        {
            Pagination = new() { MinId = minMessageIndex, MaxId = maxMessageIndex },
            GuildId = guildID,
            Content = content,
        };
        Call(client => client.GuildChatSendMessageAsync(request), answer =>
        {
            // The guild is compared when the answer comes, since the player may have left or
            // changed it while the message was on its way.
            if (guildID == _guildID) RaiseChat(answer.Messages);
            if (answer.Status == GuildChatSendMessageStatus.FAILURE_NOT_ALLOWED) AskWhetherStillAMember();
            Finish(answer.Status, GuildChatSendMessageStatus.SUCCESS, onSuccess, onFailure);
        }, "Failed to send chat message", onFailure, displayError: true);
    }

    /// <summary>
    /// One request covers chat, events, join requests and the hashes of the other parts. The same
    /// index range serves both chat and events.
    /// </summary>
    public void FeedGet(string guildID, int minMessageIndex, int maxMessageIndex, Action? onSuccess, Action? onFailure, bool displayError)
    {
        var request = new GuildFeedGetReq
        {
            ChatPagination = new() { MinId = minMessageIndex, MaxId = maxMessageIndex },
            SystemEventPagination = new() { MinId = minMessageIndex, MaxId = maxMessageIndex },
            ItemRequestPagination = new() { Hash = _lastItemRequestHash },
            JoinRequestPagination = new() { Hash = _lastJoinedRequestHash },
            LobbyPagination = new() { Hash = _lastLobbyHash },
            GuildPagination = new() { Hash = _lastDataFeedHash },
            IapPagination = new() { Hash = _lastIAPHash },
            GuildId = guildID,
        };
        Call(client => client.GuildFeedGetAsync(request), answer =>
        {
            // An answer for a former guild must touch neither the hashes nor the listeners. It
            // ends in onFailure without a message, so that the caller still hears back.
            if (guildID != _guildID)
            {
                onFailure?.Invoke();
                return;
            }

            // Join requests replace the whole list at the listener, so they are raised only when
            // their hash differs from the last. If the answer has no such part, both list and hash
            // stay as they were.
            if (answer.JoinRequests is { } requests && requests.Hash != _lastJoinedRequestHash)
            {
                _lastJoinedRequestHash = requests.Hash;
                RaiseJoinRequests(requests.Requests);
            }
            // Unlike the join requests' hash, these four become null when their part is missing
            // from the answer.
            _lastDataFeedHash = answer.Guild?.Hash;
            _lastItemRequestHash = answer.ItemRequests?.Hash;
            _lastLobbyHash = answer.Lobbies?.Hash;
            _lastIAPHash = answer.Iap?.Hash;
            RaiseChat(answer.ChatMessages);
            if (answer.Events is { } events) OnGuildSystemEventReceived?.Invoke(new TolvatGuildSystemEventList(events, users));
            if (answer.Status == GuildFeedGetStatus.FAILURE_NOT_ALLOWED) AskWhetherStillAMember();
            Finish(answer.Status, GuildFeedGetStatus.SUCCESS, onSuccess, onFailure, displayError);
        }, "Failed to get feed", onFailure, displayError);
    }

    /// <summary>
    /// Here the presence of constants decides between success and failure, not a status. They are
    /// raised before onSuccess runs, and a failure shows the player no message.
    /// </summary>
    public void GetConfig(Action? onSuccess, Action? onFailure) =>
        Call(client => client.GuildGetConfigAsync(new()), answer =>
        {
            if (answer.Constants is { } constants) OnGuildConstantsReceived?.Invoke(new TolvatGuildConstants(constants));
            (answer.Constants == null ? onFailure : onSuccess)?.Invoke();
        }, "Failed to get configs", onFailure, displayError: false);

    static GuildJoiningSettings Settings(GuildJoiningPolicy policy, int minLevel, int minTier) =>
        new() { Policy = policy, Requirements = new() { MinLevel = minLevel, MinTier = minTier } };

    /// <summary>
    /// The background comes first: "red" and "wolf" give "red/wolf".
    /// </summary>
    static string Logo(string backgroundID, string iconID) => $"{backgroundID}/{iconID}";

    // A system that is set to a language alone has the world's region, 001.
    static string CountryCode() =>
        RegionInfo.CurrentRegion.TwoLetterISORegionName is { Length: 2 } code && code.All(char.IsAsciiLetter) ? code : "US";

    /// <summary>
    /// Wraps Call for whatever may alter the guild. The count goes up when the request leaves and
    /// again when its answer arrives, so a sync is out of date if it started before either moment
    /// and ends after it. If the count went up only at the start, a sync begun while the change was
    /// pending could end after its answer and bring the old guild back.
    /// </summary>
    void Change<T>(Func<BackendHttpClient, Task<T>> call, Action<T> onAnswer, string logText, Action? onFailure)
    {
        _changes++;
        Call(call, answer =>
        {
            // This has to precede onAnswer, which raises the newer guild.
            _changes++;
            onAnswer(answer);
        }, logText, onFailure, displayError: true);
    }

    /// <summary>
    /// Handles answers that carry the guild. A success with a null guild raises null, as after
    /// leaving, while a refusal with a null guild raises nothing and the known guild stays. A
    /// refusal that does carry a guild still updates it. The requests are raised only if the caller
    /// passes a list.
    /// </summary>
    void Take<TStatus>(BackendHttp.Guild? guild, TStatus status, TStatus success, Action? onSuccess, Action? onFailure,
        List<GuildJoinRequest>? requests = null) where TStatus : struct, Enum
    {
        // A refusal that doesn't speak of the guild says nothing about it.
        if (guild != null || EqualityComparer<TStatus>.Default.Equals(status, success)) RaiseGuild(guild);
        if (requests != null) RaiseJoinRequests(requests);
        Finish(status, success, onSuccess, onFailure);
    }

    // Whoever is removed while they read the chat hears of it here first.
    void AskWhetherStillAMember() => Sync(_level, null, null, displayError: false);

    void RaiseGuild(BackendHttp.Guild? guild)
    {
        // Set before the event, so that a listener who asks for the feed at once has the answer
        // measured against the new guild.
        _guildID = guild?.Id;
        OnGuildReceived?.Invoke(guild == null ? null : new TolvatGuild(guild, users));
    }

    /// <summary>
    /// A null list is raised as an empty one, which clears the listener's requests. OfType also
    /// drops null entries within the list.
    /// </summary>
    void RaiseJoinRequests(List<GuildJoinRequest>? requests) => OnGuildJoinRequestReceived?.Invoke(
        [.. (requests ?? []).OfType<GuildJoinRequest>().Select(request => new TolvatGuildJoinRequest(request, users))]);

    void RaiseChat(GuildChatMessageList? page)
    {
        if (page != null) OnChatMessageReceived?.Invoke(new TolvatGuildChatMessageList(page, users));
    }
}
