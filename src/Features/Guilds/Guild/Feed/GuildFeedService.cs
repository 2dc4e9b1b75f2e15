/*
 * Keeps the chat of the player's guild as one list of messages and system events, along with the
 * open join requests. Requests go out through IGuildBackendService, and what comes back arrives by
 * its events, not by return values: Merge adds chat and events, while OnJoinRequestsReceived
 * replaces the requests. SetGuildID has to name a guild before FetchFeed asks for anything, and a
 * new ID empties all that was gathered for the former one. OnDataChanged is raised from the
 * success callbacks of sending and fetching.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Time;

namespace Brimvale.Features.Guilds;

public sealed class GuildFeedService : IGuildFeedService
{
    readonly IGuildBackendService _guildBackendService;
    readonly IDateTimeService _dateTimeService;
    readonly IGuildFeedConfig _guildFeedConfig;
    readonly IGuildErrorsService _guildErrorsService;
    readonly IGuildFeedAnalyticsService _guildFeedAnalyticsService;
    readonly IGuildService _guildService;
    readonly TimeZoneInfo _zone;

    List<IGuildJoinRequest> _guildJoinRequests = [];

    /// <summary>Messages and events, oldest first.</summary>
    List<IGuildChatMessageData> _chatMessageDatas = [];

    /// <summary>
    /// Type and ID of each entry in _chatMessageDatas. The type is part of the key because a
    /// message and an event may bear the same ID. It has to be cleared together with the list, or
    /// entries fetched again would be taken for known and never shown.
    /// </summary>
    readonly HashSet<(ChatMessageType, string)> _known = [];
    string? _guildID;
    DateTime _nextBigFeedFetch = DateTime.MinValue;

    public GuildFeedService(IGuildBackendService guildBackendService, IDateTimeService dateTimeService, IGuildFeedConfig guildFeedConfig,
        IGuildErrorsService guildErrorsService, IGuildFeedAnalyticsService guildFeedAnalyticsService, IGuildService guildService,
        TimeProvider deviceTime)
    {
        (_guildBackendService, _dateTimeService, _guildFeedConfig) = (guildBackendService, dateTimeService, guildFeedConfig);
        (_guildErrorsService, _guildFeedAnalyticsService, _guildService) = (guildErrorsService, guildFeedAnalyticsService, guildService);
        _zone = deviceTime.LocalTimeZone;
        guildBackendService.OnChatMessageReceived += page =>
            Merge(ChatMessageType.Message, page.GetMessages(), message => $"{message.GetID()}", message => message.GetCreatedUnix());
        guildBackendService.OnGuildSystemEventReceived += page =>
            Merge(ChatMessageType.System, page.GetEvents(), happening => happening.GetID(), happening => happening.GetCreatedUnix());
        guildBackendService.OnGuildJoinRequestReceived += OnJoinRequestsReceived;
    }

    public event Action? OnDataChanged;
    public event Action? OnJoinRequestReceived;

    public IGuildFeedConfig GetConfig() => _guildFeedConfig;
    public List<IGuildJoinRequest> GetGuildJoinRequests() => _guildJoinRequests;

    public void SetGuildID(string? newID)
    {
        if (newID == _guildID) return;
        _guildID = newID;
        _chatMessageDatas = [];
        _known.Clear();
        _guildJoinRequests = [];
    }

    public List<IGuildChatMessageData> GetChatMessageDatas(bool includeJoinRequests)
    {
        if (!includeJoinRequests) return [.. _chatMessageDatas];
        var longestWait = _guildService.GetConstants().GetJoinRequestExpirationSecs();
        // One second past the server's time, so that a request is dated later than a message that
        // has just arrived.
        var now = ToLocal(_dateTimeService.ServerNow).AddSeconds(1);
        return
        [
            .. _chatMessageDatas,
            .. _guildJoinRequests.Where(request => request.GetSecondsSinceRequest() < longestWait)
                .Select(request => new GuildChatMessageData(ChatMessageType.JoinRequest, request, now)),
        ];
    }

    public void SendChatMessage(string content, Action? onSuccess = null, Action? onFailure = null)
    {
        if (!_guildErrorsService.InternetReachabilityCheck())
        {
            _guildErrorsService.FailWithErrorMessage(onFailure, GuildErrorCodes.NO_INTERNET);
            return;
        }

        // GuildBackendService raises the page that comes with the answer before it calls back, so
        // Merge has already run when OnDataChanged is raised.
        _guildBackendService.ChatSendMessage(_guildID, 0, _guildFeedConfig.GetChatSmallFeedMessagesCount(), content, () =>
        {
            OnDataChanged?.Invoke();
            onSuccess?.Invoke();
        }, onFailure);
        _guildFeedAnalyticsService.TrackGuildMessageSent(_guildID ?? "");
    }

    public void FetchFeed(bool displayError, Action? onFailure = null)
    {
        // Without a guild nothing is asked, and onFailure isn't called either.
        if (string.IsNullOrEmpty(_guildID)) return;
        var count = _guildFeedConfig.GetChatSmallFeedMessagesCount();
        // An empty list or a passed deadline asks for the big page. With the config's defaults
        // that is 100 entries at first, 20 at each fetch within the next 300 seconds, then 100
        // again.
        if (_chatMessageDatas.Count == 0 || _nextBigFeedFetch < _dateTimeService.ServerNow)
        {
            count = _guildFeedConfig.GetChatBigFeedMessagesCount();
            _nextBigFeedFetch = _dateTimeService.ServerNow.AddSeconds(_guildFeedConfig.GetBigFeedDelaySeconds());
        }
        _guildBackendService.FeedGet(_guildID, 0, count, () => OnDataChanged?.Invoke(), onFailure, displayError);
    }

    void OnJoinRequestsReceived(List<IGuildJoinRequest> requests)
    {
        _guildJoinRequests = requests;
        OnJoinRequestReceived?.Invoke();
    }

    void Merge<T>(ChatMessageType type, List<T> page, Func<T, string> id, Func<T, long> createdUnix) where T : class
    {
        // Add returns false for a known key, so this both filters and remembers, and drops a
        // duplicate within the same page too.
        var news = page.FindAll(item => _known.Add((type, id(item))));
        if (news.Count == 0) return;

        var entries = news.Select(
            item => new GuildChatMessageData(type, item, ToLocal(DateTime.UnixEpoch.AddSeconds(createdUnix(item)))));

        // Two messages of one second keep their order.
        _chatMessageDatas =
        [
            .. _chatMessageDatas.Concat(entries).OrderBy(entry => entry.GetCreatedDate())
                .ThenBy(entry => (entry.GetMessageObject() as IGuildChatMessage)?.GetID()),
        ];
    }

    /// <summary>
    /// ConvertTimeFromUtc throws on a date marked as local, so the date is first marked as UTC,
    /// which leaves its value unchanged.
    /// </summary>
    DateTime ToLocal(DateTime utc) => TimeZoneInfo.ConvertTimeFromUtc(DateTime.SpecifyKind(utc, DateTimeKind.Utc), _zone);
}
