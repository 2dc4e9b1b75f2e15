using BackendHttp;
using Brimvale.Common.Players;

namespace Brimvale.Common.Guild;

/// <summary>
/// Opens every screen of the guilds, and covers what they ask of the server with the spinner. A screen that is already opening isn't
/// opened again.
/// </summary>
public interface IGuildPanelHandler
{
    void FetchGuildData(Action<IPlayerGuildHandler>? onSuccessWithGuild, Action? onSuccessWithoutGuild, Action? onFailure);
    void FetchSpecificGuild(string guildID, Action<ITolvatGuild>? onSuccess, Action? onFailure);

    void AskGuildCreation(string name, string description, string logoBackgroundID, string logoIconID, GuildJoiningPolicy joiningPolicy,
        int minLevel, Action? onSuccess, Action? onFailure);

    void AskLeaveGuild(Action? onSuccess = null, Action? onFailure = null);
    void AskJoinGuild(string guildID, bool autoJoin, Action? onSuccess, Action? onFailure = null);
    void AskAutoJoinGuild(Action? onSuccess, Action? onFailure = null);

    Task OpenHUBScreen(IPlayerGuildHandler playerGuildHandler);
    Task OpenChatScreen(IPlayerGuildHandler playerGuildHandler);
    Task OpenOnboardingScreen();

    /// <summary>The search for a guild.</summary>
    Task OpenGuildsSuggestionScreen();

    Task OpenManagedGuildInfoPopup(IPlayerGuildHandler playerGuildHandler);
    Task OpenOtherGuildInfoPopup(ITolvatGuild guild);
    Task OpenKickOutPopup(IPlayerGuildHandler playerGuildHandler, IGuildMember member);
    Task OpenRoleChangeConfirmationPopup(IPlayerGuildHandler playerGuildHandler, IGuildMember member, GuildRoleEnum newRole);
    Task OpenLeavePopup(IPlayerGuildHandler playerGuildHandler);
    Task OpenGuildCreatePopup();
    Task OpenEditPopup(IPlayerGuildHandler playerGuildHandler);
    Task OpenUserInfoView(IUserInfo user);
    void OpenCurrencyExchangePanel(long missingDiamonds, Action? onClose);

    /// <param name="onClose">Hears the chosen icon's index, then the background's, in the order of <see cref="IGuildConfig"/>.</param>
    Task OpenGuildLogoSelectionPopup(Action<int, int> onClose, int initialIconIndex, int initialBGIndex);

    /// <summary>Welcomes a player whose application somebody has accepted meanwhile.</summary>
    void AskWhetherAccepted();

    /// <summary>Opens nothing for a player without a guild.</summary>
    Task OpenGuildJoinedConfirmPopup();

    Task OpenGuildApplicationsPopup(List<IGuildJoinRequest> requests, IPlayerGuildHandler playerGuildHandler);
    Task OpenGuildEffortPanel(IPlayerGuildHandler playerGuildHandler);
    Task OpenGuildsLeaderboardPanel();
    Task OpenGuildBossRaidPanel(IPlayerGuildHandler playerGuildHandler);
    Task OpenGuildHallPanel(IPlayerGuildHandler playerGuildHandler, EGuildHallTab initialTab);

    /// <summary>Another guild's hall, with a way to join it.</summary>
    Task OpenGuildHallJoinPanel(ITolvatGuild guild);

    /// <summary>Another guild's hall, only to look at.</summary>
    Task OpenGuildHallPresentationPanel(ITolvatGuild guild);

    Task OpenGuildHallAchievementPopup(UIGuildHallAchievementPopupData data);
    Task OpenGuildHallPerksPopup();
    Task OpenGuildLevelUpPanel(GuildLevelUpPanelData data);
}
