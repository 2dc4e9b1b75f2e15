/*
 * Runs the guild's jar: shows how many turns it has, sells the player a turn for diamonds and
 * hands out the reward when it is full. Refresh reads the stage from the effort service and picks
 * one of the states that SetState draws. A turn or a claim switches _controls off, draws its
 * expected result and asks the server; EndWait switches them on again and redraws from the
 * service. While _controls are off, changes from outside don't redraw the jar, so Interactable
 * doubles as the sign that an answer is awaited.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>
/// The guild's jar: a turn a day for each member, and a share for everybody once the lid is off. While the server is asked nothing here
/// answers, so the price of a turn can't be spent on anything else meanwhile.
/// </summary>
public sealed class UIGuildEffortPanel : UIPanel<UIGuildEffortPanelData>, IUIGuildEffortPanel
{
    const float ShakeSeconds = 1.6f;

    UIGuildJar _jar;
    UIProgressBar _progressingState;
    SceneObject _rewardState, _claimButton;
    UIButton _purchaseButton;
    UITimerDisplay _dailyTimerDisplay;
    CanvasGroup _controls;
    Color _unaffordableCostColor = Palette.Lacking;
    UIGuildNamesDropper _namedropper;
    Transform _infoPopupPivot;

    IDiamondsService _diamondsService;
    IGuildEffortService _guildEffortService;
    IGuildService _guildService;
    IGuildPanelHandler _guildPanelHandler;
    ILocalizationService _localizationService;
    IRewardsService _rewardsService;
    IBubblePopupsService _bubblePopupsService;
    Container _container;

    /// <summary>
    /// The stage as last drawn by Refresh. OnGuildEffortChanged compares newer ones with it, and
    /// ShowTurns takes the target from it.
    /// </summary>
    IGuildEffortStage _currentProgress;

    void Construct(IDiamondsService diamondsService, IGuildEffortService guildEffortService, IGuildService guildService,
        IGuildPanelHandler guildPanelHandler, ILocalizationService localizationService, IRewardsService rewardsService,
        IBubblePopupsService bubblePopupsService, Container container)
    {
        (_diamondsService, _guildEffortService, _guildService) = (diamondsService, guildEffortService, guildService);
        (_guildPanelHandler, _localizationService, _rewardsService) = (guildPanelHandler, localizationService, rewardsService);
        (_bubblePopupsService, _container) = (bubblePopupsService, container);
    }

    // The next day brings a new turn, and perhaps a new jar.
    public override void OnPanelCreated() => _dailyTimerDisplay.OnExpired += () =>
    {
        _guildEffortService.Fetch();
        // During a turn or a claim a redraw would wipe out what is being shown; EndWait makes up
        // for it.
        if (_controls.Interactable) Refresh();
    };

    public override void OnShowStart()
    {
        if (_guildEffortService.GetEventStage() == null)
        {
            Close();
            return;
        }

        // Has to precede the subscriptions, since OnGuildEffortChanged reads the _currentProgress
        // that is set here.
        Refresh();
        _guildEffortService.OnDataChanged += OnGuildEffortChanged;
        _guildService.OnGuildChanged += OnGuildChanged;
        _diamondsService.OnAmountChanged += OnDiamondChanged;

        // Another member may have turned it full since.
        _guildEffortService.Fetch();
    }

    protected override void OnHideStart()
    {
        _guildEffortService.OnDataChanged -= OnGuildEffortChanged;
        _guildService.OnGuildChanged -= OnGuildChanged;
        _diamondsService.OnAmountChanged -= OnDiamondChanged;
    }

    void OnGuildChanged()
    {
        if (!_guildService.HasGuild()) Close();
    }

    /// <summary>What others do shows at the next look, except that the lid has come loose, or that there is a new jar.</summary>
    void OnGuildEffortChanged()
    {
        if (!_controls.Interactable || _guildEffortService.GetEventStage() is not { } stage) return;
        // A count that goes from 11 to 12 is left undrawn; a different stage ID, or CanClaim going
        // from false to true, redraws the panel.
        if (stage.GetStageID() != _currentProgress.GetStageID() || (stage.CanClaim() && !_currentProgress.CanClaim())) Refresh();
    }

    void OnDiamondChanged(long change) => InitPrice();

    void Refresh()
    {
        // Server answers can arrive after the panel is gone. If there is no stage, the last
        // picture stays.
        if (IsDestroyed || _guildEffortService.GetEventStage() is not { } stage) return;
        _currentProgress = stage;
        InitPrice();
        ShowTurns(stage.GetContributorCount());
        _dailyTimerDisplay.SetEndTime(_guildEffortService.NextResetDate(), isServerTime: true);

        // The first match wins, so a claimed jar isn't offered again and a claim goes before a
        // further turn. The last case is a jar that can be neither claimed nor turned by this
        // player now: the crank runs fast and the timer tells when to return.
        if (stage.GetClaimed()) SetState(GuildJarLook.Opened, isFull: true);
        else if (stage.CanClaim()) SetState(GuildJarLook.Fast, isFull: true, claim: true);
        else if (stage.CanContribute(_guildEffortService.LastResetDate())) SetState(GuildJarLook.Slow, isFull: false, turn: true);
        else SetState(GuildJarLook.Fast, isFull: false);

        var guild = (_guildService.GetPlayerGuildHandler() ?? _panelData.PlayerGuildHandler).GetGuild();
        _namedropper.SetParticipants(stage.GetContributorListFromGuild(guild));
    }

    void SetState(GuildJarLook look, bool isFull, bool turn = false, bool claim = false)
    {
        _jar.Show(look);
        _progressingState.Object.SetActive(!isFull);
        // An opened jar has nothing left to announce, so the reward goes although the jar is full.
        // While it is opening the reward stays, but bar, buttons and timer are all hidden.
        _rewardState.SetActive(isFull && look != GuildJarLook.Opened);
        _purchaseButton.Object.SetActive(turn);
        _claimButton.SetActive(claim);
        _dailyTimerDisplay.Object.SetActive(!turn && !claim && look != GuildJarLook.Opening);
    }

    /// <summary>
    /// Takes the count as an argument so that Contribute can show a turn the stage doesn't hold
    /// yet.
    /// </summary>
    void ShowTurns(int turns)
    {
        _progressingState.SetProgress(turns, _currentProgress.GetTargetContribution());
        _progressingState.SetKey("guild.jar.turns", turns, _currentProgress.GetTargetContribution());
    }

    void InitPrice()
    {
        // Also handed to the currency exchange panel as a callback, which may outlive this panel.
        if (IsDestroyed) return;
        var cost = GetTurnCost();
        var price = TextPainter.Paint(cost.GetCostTextWithIcon(), cost.IsAffordable() ? Color.White : _unaffordableCostColor);
        _purchaseButton.Label.SetKey("guild.jar.turn", price);
    }

    Cost GetTurnCost() => _diamondsService.CreateCost(_guildEffortService.GetConfig().GetDiamondTurnPrice());

    void BUTTON_Turn()
    {
        var cost = GetTurnCost();
        // Only the shortfall is asked for: with a price of 50 and 30 available, the exchange opens
        // for 20. InitPrice then repaints the price, but the turn itself needs another press.
        if (cost.IsAffordable()) Contribute(cost);
        else _guildPanelHandler.OpenCurrencyExchangePanel((long)(cost.GetRequiredAmount() - cost.GetAvailableAmount()), InitPrice);
    }

    /// <summary>The turn shows at once, and springs back if it is refused.</summary>
    void Contribute(Cost cost)
    {
        _controls.Interactable = false;
        SetState(GuildJarLook.Fast, isFull: false);
        // With 11 turns this shows 12 at once. _currentProgress is untouched, so after a refusal
        // the Refresh in EndWait brings back the service's own count.
        ShowTurns(_currentProgress.GetContributorCount() + 1);
        _guildEffortService.Contribute(() =>
        {
            // Diamonds are spent only after the server has accepted the turn, so a refusal costs
            // nothing.
            cost.TryPurchase(null, EAnalyticsPlacementType.guild_effort);
            EndWait();
        }, EndWait);
    }

    /// <summary>
    /// Both outcomes of a turn and of a claim end here; without it the controls would stay locked.
    /// </summary>
    void EndWait()
    {
        if (IsDestroyed) return;
        _controls.Interactable = true;
        Refresh();
    }

    /// <summary>The reward is the player's as soon as the server has said yes, and shows once the lid is off.</summary>
    async Task BUTTON_Claim()
    {
        _controls.Interactable = false;
        SetState(GuildJarLook.Opening, isFull: true);
        // Turns the two callbacks into one result to await: the granted rewards, or null for a
        // refusal.
        var answer = new TaskCompletionSource<GrantedRewards?>();
        // The reward is granted inside the callback, not after the animation, so closing the panel
        // during the shake doesn't lose it.
        _guildEffortService.Claim(
            () => answer.TrySetResult(_rewardsService.GrantRewards(
                _guildEffortService.GetConfig().GetRewards(_container), EAnalyticsPlacementType.guild_effort)),
            () => answer.TrySetResult(null));

        // The request is already under way, so the jar shakes for the longer of the two waits: an
        // answer after 0.4 seconds is held until 1.6, one after 3 seconds opens the jar at 3.
        await World.Scheduler.RealDelay(ShakeSeconds);
        var granted = await answer.Task;
        // The lid needs a living panel, but the rewards are shown even if it has been destroyed
        // meanwhile.
        if (granted != null && !IsDestroyed) await _jar.LoseLid();
        if (granted != null) _rewardsService.ShowRewards(granted);
        EndWait();
    }

    void BUTTON_OnInfoClicked() =>
        _bubblePopupsService.ShowBlackTextDownBubble(_localizationService.GetTranslation("guild.jar.info"), _infoPopupPivot.Position);
}
