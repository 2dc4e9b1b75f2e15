/*
 * Answers each guild limit from the server's constants, or from a built-in fallback when they are
 * null, so an instance made without arguments can be used before the server has answered.
 */
using BackendHttp;
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

/// <summary>The server's limits, or what they usually are until it has told them.</summary>
public sealed class TolvatGuildConstants(GuildConstants? constants = null) : IGuildConstants
{
    /// <summary>
    /// Only null brings in the fallback, so a 0 sent by the server stays 0.
    /// </summary>
    public int GetMaxMembers() => constants?.MaxMembers ?? 25;
    public int GetMaxPlayerJoinRequests() => constants?.MaxPlayerJoinRequests ?? 5;
    public int GetMaxMessageLength() => constants?.MaxMessageLength ?? 300;
    public int GetMinNameLength() => constants?.MinNameLength ?? 3;
    public int GetMaxNameLength() => constants?.MaxNameLength ?? 20;
    public int GetMaxDescriptionLength() => constants?.MaxDescriptionLength ?? 100;
    /// <summary>
    /// Three days, or 259,200 seconds.
    /// </summary>
    public int GetJoinReqRejectionTempBanSecs() => constants?.JoinReqRejectionTempBanSecs ?? 3 * 24 * 3600;
    public int GetKickTempBanSecs() => constants?.KickTempBanSecs ?? 3 * 24 * 3600;
    public int GetJoinRequestExpirationSecs() => constants?.JoinRequestExpirationSecs ?? 6 * 24 * 3600;
}
