using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Players;
using Brimvale.Common.Time;
using Brimvale.Features.Guilds;

namespace Brimvale.Guilds.Tests;

public sealed class GuildFeedTests
{
    static readonly IUserInfoService Users = Answering.As<IUserInfoService>((_, _) => null);

    readonly Dictionary<string, Delegate> _listeners = [];
    readonly List<int> _asked = [];
    readonly GuildFeedService _feed;
    /// <summary>
    /// The clock's handler reads this field at each call, so a test moves time by assigning it.
    /// </summary>
    DateTime _now = new(2026, 12, 26, 12, 0, 0);

    public GuildFeedTests()
    {
        var server = Answering.As<IGuildBackendService>((call, arguments) =>
        {
            // Subscribing to an event calls its add accessor, so "add_OnChatMessageReceived" is
            // kept under "OnChatMessageReceived".
            if (call.StartsWith("add_")) _listeners[call[4..]] = (Delegate)arguments[0]!;
            if (call == "FeedGet") _asked.Add((int)arguments[2]!);
            return null;
        });
        var config = new GuildFeedConfig { ChatBigFeedMessageCount = 100, ChatSmallFeedMessagesCount = 20 };
        _feed = new GuildFeedService(server, Answering.As<IDateTimeService>((_, _) => _now), config,
            Answering.As<IGuildErrorsService>((_, _) => true), Answering.As<IGuildFeedAnalyticsService>((_, _) => null),
            Answering.As<IGuildService>((_, _) => new TolvatGuildConstants()), TimeProvider.System);
        _feed.SetGuildID("oak");
    }

    /// <summary>
    /// Entries of the feed that are not chat messages are left out.
    /// </summary>
    List<int> Shown => [.. _feed.GetChatMessageDatas(true).Select(entry => entry.GetMessageObject()).OfType<IGuildChatMessage>()
        .Select(message => message.GetID())];

    [Fact]
    public void EveryMessageIsShownOnceInItsPlace()
    {
        Receive((1, 10), (2, 10), (5, 20));
        Receive((2, 10), (5, 20), (6, 20), (7, 30));
        // These come late and must go between the others. Message 4 shares second 20 with 5 and 6,
        // so there the ID decides.
        Receive((3, 15), (4, 20));

        Assert.Equal([1, 2, 3, 4, 5, 6, 7], Shown);
    }

    [Fact]
    public void ALongPageComesAtFirstAndEveryFiveMinutesAndNothingStaysOfAFormerGuild()
    {
        _feed.FetchFeed(false);
        Receive((1, 10));
        _feed.FetchFeed(false);
        // One second past the five minutes since the long page.
        _now = _now.AddSeconds(301);
        _feed.FetchFeed(false);
        Assert.Equal([100, 20, 100], _asked);

        _feed.SetGuildID("elm");
        Assert.Empty(Shown);
        // The same ID must be accepted again, so the change of guild has to forget the IDs seen as
        // well as the messages.
        Receive((1, 10));
        Assert.Equal([1], Shown);
    }

    void Receive(params (int Id, int Second)[] messages) => _listeners[nameof(IGuildBackendService.OnChatMessageReceived)].DynamicInvoke(
        new TolvatGuildChatMessageList(new GuildChatMessageList
        {
            Messages = [.. messages.Select(message => new GuildChatMessage { Id = message.Id, CreatedUnix = message.Second })],
        }, Users));
}
