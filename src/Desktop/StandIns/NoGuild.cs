/*
 * Answers for a player who has no guild and cannot get one. Both the feature and its button are
 * reported as locked, fetching succeeds with nothing to fetch, and attempts to join, create or
 * leave fail. Callbacks run before the method returns, and settings such as the last view are not
 * kept.
 */
using BackendHttp;
using Brimvale.Common.Guild;

namespace Brimvale.Desktop.StandIns;

/// <summary>There are no guilds to belong to.</summary>
sealed class NoGuild : IGuildService
{
    public event Action? OnGuildChanged { add { } remove { } }

    public bool FeatureIsUnlocked => false;
    public bool ButtonIsUnlocked => false;
    public int FeaturedPlayerLevel => 15;

    /// <summary>
    /// Succeeds because having no guild is a valid result; a caller waiting for the fetch can go
    /// on.
    /// </summary>
    public void FetchGuildData(Action? onSuccess, Action? onFailure, bool displayError) => onSuccess?.Invoke();
    public void JoinGuild(string guildID, bool autoJoin, Action? onSuccess, Action? onFailure) => onFailure?.Invoke();
    public void AutoJoinGuild(Action? onSuccess, Action? onFailure) => onFailure?.Invoke();
    public void CreateGuild(string name, string description, string logoBackgroundID, string logoIconID, GuildJoiningPolicy policy,
        int minLevel, Action? onSuccess, Action? onFailure) => onFailure?.Invoke();
    public void LeaveGuild(Action? onSuccess, Action? onFailure) => onFailure?.Invoke();
    public bool HasGuild() => false;
    public IUserGuildInfo GetUserGuildInfo() => new UserGuildInfo();
    public IPlayerGuildHandler? GetPlayerGuildHandler() => null;
    /// <summary>
    /// There is no configuration to hand out, so callers must check that guilds are unlocked before
    /// asking.
    /// </summary>
    public IGuildConfig GetConfig() => throw new InvalidOperationException("There are no guilds.");
    public IGuildConstants GetConstants() => throw new InvalidOperationException("There are no guilds.");
    public bool GetOnboardingSeen() => false;
    public void SetOnboardingSeen(bool seen) { }
    /// <summary>
    /// The earliest possible date, unchanged by SetLastViewAsNow, so each screen counts as not yet
    /// viewed.
    /// </summary>
    public DateTime GetLastView(GuildLastViewEnum screen) => DateTime.MinValue;
    public void SetLastViewAsNow(GuildLastViewEnum screen) { }
    public void TriggerMainButtonClicked(bool locked) { }
}
