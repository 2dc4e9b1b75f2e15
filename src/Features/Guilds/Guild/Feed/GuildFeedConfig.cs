using Brimvale.Common.Guild;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

public sealed class GuildFeedConfig : Definition, IGuildFeedConfig
{
    /// <summary>How many messages the first look fetches, and one every so often, in case some were missed.</summary>
    public int ChatBigFeedMessageCount = 100;
    public int ChatSmallFeedMessagesCount = 20;
    public int ChatDelaySeconds = 15;
    public int BigFeedDelaySeconds = 300;

    public int GetChatBigFeedMessagesCount() => ChatBigFeedMessageCount;
    public int GetChatSmallFeedMessagesCount() => ChatSmallFeedMessagesCount;
    public int GetChatRefreshDelaySeconds() => ChatDelaySeconds;
    public int GetBigFeedDelaySeconds() => BigFeedDelaySeconds;
}
