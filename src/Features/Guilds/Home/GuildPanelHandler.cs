/*
 * Sends guild requests to the services behind a shared waiting spinner, and opens the guild
 * panels. Each request shows the spinner first and hides it before the caller's callbacks run,
 * mostly by wrapping them in Hiding. Nearly all panels go through Open, which refuses a second
 * opening of the same type while the first is under way. Requests report through callbacks,
 * whereas most opening methods return a task.
 */
using BackendHttp;
using Brimvale.Common.Currencies;
using Brimvale.Common.Guild;
using Brimvale.Common.PanelService;
using Brimvale.Common.Players;
using Brimvale.Core.PanelService;
using Brimvale.UI.Purchases;

namespace Brimvale.UI.Guilds;

public sealed class GuildPanelHandler(IPanelService panelService, IGuildService guildService, IGuildExplorerService guildExplorerService,
    IUserInfoService userInfoService, IGuildErrorsService guildErrorsService) : IGuildPanelHandler
{
    /// <summary>
    /// Panel types that are being opened right now. Open adds a type and removes it again when the
    /// attempt ends, so this does not tell which panels are on screen.
    /// </summary>
    readonly HashSet<Type> _opening = [];

    /// <summary>One covers all that is asked at the same time, and goes with the first answer.</summary>
    WaitingSpinner? _spinner;

    /// <summary>
    /// Having no guild is a valid answer, not a failure: onSuccessWithoutGuild runs when the fetch
    /// succeeds but there is no guild handler. Only a failed request reaches onFailure.
    /// </summary>
    public void FetchGuildData(Action<IPlayerGuildHandler>? onSuccessWithGuild, Action? onSuccessWithoutGuild, Action? onFailure)
    {
        ShowLoader();
        userInfoService.UpdateServerPlayerProfile();
        guildService.FetchGuildData(() =>
        {
            // Hidden before the callbacks, so that a request started by one of them gets a new
            // spinner which this answer does not close.
            HideLoader();
            if (guildService.GetPlayerGuildHandler() is { } guild)
            {
                // Started before the caller is told, so the guild's own services are already
                // fetching when, for example, a screen opens.
                guild.FetchServices();
                onSuccessWithGuild?.Invoke(guild);
            }
            else onSuccessWithoutGuild?.Invoke();
        }, Hiding(onFailure), displayError: true);
    }

    public void FetchSpecificGuild(string guildID, Action<ITolvatGuild>? onSuccess, Action? onFailure)
    {
        ShowLoader();
        guildExplorerService.FetchGuildFromID(guildID, guild =>
        {
            HideLoader();
            onSuccess?.Invoke(guild);
        }, Hiding(onFailure));
    }

    public void AskGuildCreation(string name, string description, string logoBackgroundID, string logoIconID,
        GuildJoiningPolicy joiningPolicy, int minLevel, Action? onSuccess, Action? onFailure)
    {
        ShowLoader();
        // An answer alone does not prove that the guild exists. The success callback asks the
        // service, and runs onFailure if the player still has no guild.
        guildService.CreateGuild(name, description, logoBackgroundID, logoIconID, joiningPolicy, minLevel, () =>
        {
            HideLoader();
            (guildService.HasGuild() ? onSuccess : onFailure)?.Invoke();
        }, Hiding(onFailure));
    }

    public void AskLeaveGuild(Action? onSuccess = null, Action? onFailure = null)
    {
        ShowLoader();
        // Both callbacks are wrapped even if they are null, because the spinner has to close
        // either way.
        guildService.LeaveGuild(Hiding(onSuccess), Hiding(onFailure));
    }

    public void AskJoinGuild(string guildID, bool autoJoin, Action? onSuccess, Action? onFailure = null)
    {
        ShowLoader();
        // The profile is sent only after a successful join, and after onSuccess, as Hiding runs
        // its actions in the order given.
        guildService.JoinGuild(guildID, autoJoin, Hiding(onSuccess, userInfoService.UpdateServerPlayerProfile), Hiding(onFailure));
    }

    public void AskAutoJoinGuild(Action? onSuccess, Action? onFailure = null)
    {
        ShowLoader();
        guildService.AutoJoinGuild(Hiding(onSuccess, userInfoService.UpdateServerPlayerProfile), Hiding(onFailure));
    }

    public Task OpenHUBScreen(IPlayerGuildHandler playerGuildHandler) =>
        Open<IUIGuildHUBScreen>(new UIGuildHUBScreenData(playerGuildHandler));

    public Task OpenChatScreen(IPlayerGuildHandler playerGuildHandler) =>
        Open<IUIGuildChatScreen>(new UIGuildChatScreenData(playerGuildHandler));

    public Task OpenOnboardingScreen() => Open<IUIGuildOnboardingScreen>();
    public Task OpenGuildsSuggestionScreen() => Open<IUIGuildExplorerScreen>(new UIGuildExplorerScreenData());

    public Task OpenManagedGuildInfoPopup(IPlayerGuildHandler playerGuildHandler) =>
        Open<IUIGuildInfoPopup>(new UIGuildInfoPopupData(playerGuildHandler));

    public Task OpenOtherGuildInfoPopup(ITolvatGuild guild) => Open<IUIGuildInfoPopup>(new UIGuildInfoPopupData(guild));

    public Task OpenKickOutPopup(IPlayerGuildHandler playerGuildHandler, IGuildMember member) =>
        Open<IUIGuildKickOutPopup>(new UIGuildKickOutPopupData(playerGuildHandler, member));

    public Task OpenRoleChangeConfirmationPopup(IPlayerGuildHandler playerGuildHandler, IGuildMember member, GuildRoleEnum newRole) =>
        Open<IUIGuildRoleChangeConfirmationPopup>(new UIGuildRoleChangeConfirmationPopupData(playerGuildHandler, member, newRole));

    public Task OpenLeavePopup(IPlayerGuildHandler playerGuildHandler) =>
        Open<IUIGuildLeavePopup>(new UIGuildLeavePopupData(playerGuildHandler));

    public Task OpenGuildCreatePopup() => Open<IUIGuildCreatePopup>();

    public Task OpenEditPopup(IPlayerGuildHandler playerGuildHandler) =>
        Open<IUIGuildEditScreen>(new UIGuildEditScreenData(playerGuildHandler));

    public Task OpenUserInfoView(IUserInfo user) => Open<IUIPlayerScoutPanel>(new UIPlayerScoutPanelData(user));

    /// <summary>
    /// Calls the panel service directly, so neither the guard against double opening nor the
    /// availability check in Open applies here.
    /// </summary>
    public void OpenCurrencyExchangePanel(long missingDiamonds, Action? onClose) =>
        panelService.Open<IDiamondsExchangePanel>(new DiamondsExchangePanelData(missingDiamonds, onClose));

    /// <summary>
    /// Both sprite lists keep the config's order, so the initial indexes must count positions in
    /// those lists.
    /// </summary>
    public Task OpenGuildLogoSelectionPopup(Action<int, int> onClose, int initialIconIndex, int initialBGIndex) =>
        Open<IUIGuildAvatarVisualsSelectionPopup>(new UIGuildAvatarVisualsSelectionPopupData(
            [.. guildService.GetConfig().GetAllAvatarIcons().Select(icon => icon.GetSprite())],
            [.. guildService.GetConfig().GetAllAvatarBackgrounds().Select(background => background.Sprite)],
            onClose, initialIconIndex, initialBGIndex));

    // Whoever has just joined by themselves is being welcomed already.
    public void AskWhetherAccepted() => guildService.FetchGuildData(() =>
    {
        // This check runs quietly: a failed fetch has no callback and asks for no error display.
        // An answer without a guild opens nothing either, because the method called here tests
        // HasGuild. Nobody awaits the task, so its failure is handed to LogFailure.
        if (!panelService.IsOpen<IUIGuildJoinedConfirmedPopup>()) OpenGuildJoinedConfirmPopup().LogFailure();
    }, null, displayError: false);

    public Task OpenGuildJoinedConfirmPopup() =>
        guildService.HasGuild() ? Open<IUIGuildJoinedConfirmedPopup>() : Task.CompletedTask;

    public Task OpenGuildApplicationsPopup(List<IGuildJoinRequest> requests, IPlayerGuildHandler playerGuildHandler) =>
        Open<IUIGuildApplicationsPopup>(new UIGuildApplicationsPopupData(requests, playerGuildHandler));

    public Task OpenGuildEffortPanel(IPlayerGuildHandler playerGuildHandler) =>
        Open<IUIGuildEffortPanel>(new UIGuildEffortPanelData(playerGuildHandler));

    public Task OpenGuildsLeaderboardPanel() => Open<IUIGuildsLeaderboardPopup>();

    public Task OpenGuildBossRaidPanel(IPlayerGuildHandler playerGuildHandler) =>
        Open<IUIGuildBossRaidMainPanel>(new UIGuildBossRaidMainPanelData(playerGuildHandler));

    public Task OpenGuildHallPanel(IPlayerGuildHandler playerGuildHandler, EGuildHallTab initialTab) =>
        Open<IUIGuildHallPanel>(
            new UIGuildHallPanelData(playerGuildHandler.GetGuild(), playerGuildHandler, OtherGuildMode: false, initialTab));

    /// <summary>
    /// Another guild is shown without a player handler and in other-guild mode, starting on the
    /// Hall tab.
    /// </summary>
    public Task OpenGuildHallJoinPanel(ITolvatGuild guild) =>
        Open<IUIGuildHallPanel>(new UIGuildHallPanelData(guild, null, OtherGuildMode: true, EGuildHallTab.Hall));

    /// <summary>
    /// Differs from the join panel only in hiding the join button.
    /// </summary>
    public Task OpenGuildHallPresentationPanel(ITolvatGuild guild) =>
        Open<IUIGuildHallPanel>(new UIGuildHallPanelData(guild, null, OtherGuildMode: true, EGuildHallTab.Hall, ShowJoinButton: false));

    public Task OpenGuildHallAchievementPopup(UIGuildHallAchievementPopupData data) => Open<IUIGuildHallAchievementPopup>(data);
    public Task OpenGuildHallPerksPopup() => Open<IUIGuildHallPerksPopup>(new UIGuildHallPerksPopupData());
    public Task OpenGuildLevelUpPanel(GuildLevelUpPanelData data) => Open<IGuildLevelUpPanel>(data);

    /// <summary>
    /// Opens a panel by its interface type, or shows the coming-soon message if the service says it
    /// cannot be opened. Different types can be opening at the same time, since each is guarded
    /// separately.
    /// </summary>
    async Task Open<T>(UIPanelData? data = null)
    {
        // A repeated request, such as a double tap, returns a finished task without opening
        // anything. It leaves before the try block, so its exit does not erase the mark set by the
        // first request.
        if (!_opening.Add(typeof(T))) return;
        try
        {
            if (panelService.CanOpen<T>()) await panelService.OpenAsync<T>(panelData: data);
            else guildErrorsService.DisplayComingSoonMessage();
        }
        finally
        {
            // Also runs when opening throws; otherwise that type would stay marked and could not
            // be opened again through here.
            _opening.Remove(typeof(T));
        }
    }

    /// <summary>
    /// Requests that overlap share one spinner instead of stacking several.
    /// </summary>
    void ShowLoader() => _spinner ??= WaitingSpinner.Open(panelService);

    void HideLoader()
    {
        // With two requests running, the first answer closes the spinner and the second finds null
        // and does nothing.
        _spinner?.Close();
        _spinner = null;
    }

    /// <summary>
    /// Builds a callback that hides the spinner and then runs the given actions in order, skipping
    /// null ones. The spinner is looked up when the callback runs, not when it is built.
    /// </summary>
    Action Hiding(params Action?[] next) => () =>
    {
        HideLoader();
        foreach (var action in next) action?.Invoke();
    };
}
