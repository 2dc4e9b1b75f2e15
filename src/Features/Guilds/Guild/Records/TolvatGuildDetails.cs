/*
 * Wraps the server's description of a guild so that readers need no null checks on its parts.
 * TolvatGuildDetails builds its four wrappers even when the details are null, passing null on to
 * them, and each wrapper then answers with defaults such as 0, false or an empty string. The
 * values are those of one answer and do not change afterwards by themselves.
 */
using BackendHttp;
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

public sealed class TolvatGuildDetails(GuildDetails? details) : IGuildDetails
{
    readonly TolvatGuildInfo _info = new(details?.Info);
    readonly TolvatGuildJoiningSettings _joining = new(details?.JoiningSettings);
    readonly TolvatGuildPlayerBanData _ban = new(details?.BanData);
    readonly TolvatGuildPlayerPendingJoinData _pending = new(details?.PendingJoinData);

    public IGuildInfo GetGuildInfo() => _info;
    public IGuildJoiningSettings GetJoiningSettings() => _joining;
    public IGuildPlayerBanData GetPlayerBanData() => _ban;
    public IGuildPlayerPendingJoinData GetPlayerPendingJoinData() => _pending;
    public long GetScore() => details?.Score ?? 0;
    /// <summary>
    /// Without details the player counts as not a member.
    /// </summary>
    public PlayerStatus GetPlayerStatus() => details?.PlayerStatus ?? PlayerStatus.NOT_MEMBER;
    public int GetMembersCount() => details?.MembersCount ?? 0;
    public int GetMembersOnline() => details?.MembersOnline ?? 0;
    public int GetActivity() => details?.Activity ?? 0;
}

public sealed class TolvatGuildInfo : IGuildInfo
{
    readonly GuildInfo? _info;
    readonly string _background = "";
    readonly string _icon = "";

    public TolvatGuildInfo(GuildInfo? info)
    {
        _info = info;
        // The logo must be exactly two parts, background first: "blue/lion" gives background
        // "blue" and icon "lion". A null logo, "blue" or "blue/lion/red" fails the pattern and
        // leaves both ids empty.
        if (info?.Logo?.Split('/') is [var background, var icon]) (_background, _icon) = (background, icon);
    }

    public string GetName() => _info?.Name ?? "";
    public string GetDescription() => _info?.Description ?? "";
    public string GetMainIconID() => _icon;
    public string GetBackgroundIconID() => _background;
    public int GetCapacity() => _info?.Capacity ?? 0;
    public string GetCountryCode() => _info?.CountryCode ?? "";
}

/// <summary>
/// One object serves both interfaces, so GetRequirements can return itself and is not null even
/// when the settings are.
/// </summary>
public sealed class TolvatGuildJoiningSettings(GuildJoiningSettings? settings) : IGuildJoiningSettings, IGuildJoiningRequirements
{
    public IGuildJoiningRequirements GetRequirements() => this;
    public GuildJoiningPolicy GetJoiningPolicy() => settings?.Policy ?? GuildJoiningPolicy.OPEN;
    /// <summary>
    /// Clamped before the cast, so that a value too large for an int does not wrap: 3,000,000,000
    /// becomes 2,147,483,647. Missing requirements mean level 0.
    /// </summary>
    public int GetMinLevel() => (int)Math.Clamp(settings?.Requirements?.MinLevel ?? 0, 0, int.MaxValue);
}

public sealed class TolvatGuildPlayerBanData(GuildPlayerBanData? ban) : IGuildPlayerBanData
{
    public bool GetUserBanned() => ban?.UserBanned ?? false;
    public bool GetTempBan() => ban?.TempBan ?? false;
    /// <summary>
    /// Counted from when the server answered; it does not run down here.
    /// </summary>
    public int GetSecsUntilBanEnd() => ban?.SecsUntilBanEnd ?? 0;
}

public sealed class TolvatGuildPlayerPendingJoinData(GuildPendingJoinData? pending) : IGuildPlayerPendingJoinData
{
    public bool GetJoinReqSent() => pending?.JoinReqSent ?? false;
}
