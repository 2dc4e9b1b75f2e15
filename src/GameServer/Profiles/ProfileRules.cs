using System.Text;

namespace Brimvale.GameServer;

/// <summary>What a player may show to others. A member that a change leaves unset keeps its value.</summary>
static class ProfileRules
{
    /// <summary>
    /// In bytes of JSON, twice of what the game sends: rankings show a hundred players at once. The first badge is the player's battle
    /// snapshot.
    /// </summary>
    const int LongestId = 128, LongestBadges = 512;

    /// <summary>Who was active within these seconds is online.</summary>
    public const int OnlineSeconds = 300;

    /// <summary>The account's profile, as any player may see it.</summary>
    public static PlayerData PublicProfile(this StoredAccount account, long now)
    {
        var profile = account.Profile;
        profile.UserId = account.Id;
        profile.LastActiveUnix = account.LastActive;
        profile.Online = Math.Abs(now - account.LastActive) < OnlineSeconds;
        return profile;
    }

    /// <summary>Games send the name of those who haven't chosen one, too.</summary>
    public static NameFault FaultOfName(UpdatePlayerProfileReq change, BadWordList badWords) =>
        change.DisplayName is null or PublicNames.Unchosen
            ? NameFault.None
            : PublicNames.FaultOfPlayer(ShownWords.Clean(change.DisplayName), badWords.OccursIn);

    public static UpdatePlayerProfileResult Check(UpdatePlayerProfileReq change, BadWordList badWords)
    {
        if (FaultOfName(change, badWords) != NameFault.None) return UpdatePlayerProfileResult.INVALID_DISPLAY_NAME;
        if (change.CountryCode is { Length: > 0 } country && (country.Length != 2 || !country.All(char.IsAsciiLetter)))
            return UpdatePlayerProfileResult.INVALID_COUNTRY_CODE;
        if (!Fits(change.AvatarId, LongestId) || !Fits(change.AvatarUrl, LongestId) || !Fits(change.FrameId, LongestId)
            || !Fits(change.BadgeIds, LongestBadges))
            throw Refusal.TooLarge();
        return UpdatePlayerProfileResult.SUCCESS;
    }

    public static void Apply(UpdatePlayerProfileReq change, StoredAccount account, long now)
    {
        var profile = account.Profile;
        if (change.DisplayName != null) profile.DisplayName = ShownWords.Clean(change.DisplayName);
        profile.CountryCode = change.CountryCode?.ToUpperInvariant() ?? profile.CountryCode;
        profile.AvatarId = change.AvatarId ?? profile.AvatarId;
        profile.AvatarUrl = change.AvatarUrl ?? profile.AvatarUrl;
        profile.FrameId = change.FrameId ?? profile.FrameId;
        profile.BadgeIds = change.BadgeIds ?? profile.BadgeIds;
        account.Updated = now;
        account.LastActive = now;
    }

    /// <summary>Older servers took more. The game sends its own again.</summary>
    /// <returns>Whether anything was left out.</returns>
    public static bool LeaveOutWhatIsTooLong(PlayerData profile)
    {
        var before = (profile.AvatarId, profile.AvatarUrl, profile.FrameId, profile.BadgeIds);
        profile.AvatarId = Fits(profile.AvatarId, LongestId) ? profile.AvatarId : null;
        profile.AvatarUrl = Fits(profile.AvatarUrl, LongestId) ? profile.AvatarUrl : null;
        profile.FrameId = Fits(profile.FrameId, LongestId) ? profile.FrameId : null;
        profile.BadgeIds = Fits(profile.BadgeIds, LongestBadges) ? profile.BadgeIds : null;
        return before != (profile.AvatarId, profile.AvatarUrl, profile.FrameId, profile.BadgeIds);
    }

    static bool Fits(object? shown, int most) => shown == null || Encoding.UTF8.GetByteCount(ApiJson.Write(shown)) <= most;
}
