/*
 * Draws the scrolling track with its points bar, and handles claiming rewards, buying a level and
 * claiming the end chest. Enabling calls ShowSeason, which fills the list and clears _hasJumped,
 * so that the next late update scrolls to the row of interest. Rows reach this panel through the
 * three click callbacks handed to the scroller's delegate. The lesson trigger can start
 * HighlightButton, a routine that follows the claim path through rewardedPanelClosed, _hasJumped
 * and onHighlightSeasonPassItemComplete.
 */
using System.Collections;
using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.Features.Sequence;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.SeasonPass;

/// <summary>The season's track, under its bar of points.</summary>
public sealed class UISeasonPassRevampRewardPanel : BaseSeasonPassChildPanel
{
    const int RewardsInLesson = 2;
    const EAnalyticsPlacementType Placement = EAnalyticsPlacementType.season_pass_level_purchase;

    UIProgressBar xpSlider;
    Text levelText;
    SceneObject frenzyRoot;
    RecycledList rewardsScroller;
    Template _header, _levelRow, _threeTrackRow, _endChest;

    ISeasonPassService _pass;
    ISeasonPassConfig _config;
    IRewardsService _rewards;
    IRewardPacksService _packs;
    IRewardPackAnalyticsService _packAnalytics;
    ITutorialPanelUtility _lessons;
    SeasonPassSequenceTriggerRevamp _lesson;
    Container _container;
    /// <summary>
    /// False from ShowSeason until the list has been scrolled to its starting row; the lesson waits
    /// for it before pointing at a cell.
    /// </summary>
    bool _hasJumped;
    /// <summary>
    /// Starts true because no reward is open yet. A claim lowers it and OnRewardClosed raises it,
    /// which lets the lesson go on.
    /// </summary>
    bool rewardedPanelClosed = true;
    /// <summary>
    /// Set only while the lesson runs; a tap on a reward calls it to end the current arrow.
    /// </summary>
    Action? onHighlightSeasonPassItemComplete;

    void Construct(ISeasonPassService pass, ISeasonPassConfig config, IRewardsService rewards, IRewardPacksService packs,
        IRewardPackAnalyticsService packAnalytics, Container container) =>
        (_pass, _config, _rewards, _packs, _packAnalytics, _container) = (pass, config, rewards, packs, packAnalytics, container);

    void Initialize(ITutorialPanelUtility lessons, SeasonPassSequenceTriggerRevamp lesson)
    {
        (_lessons, _lesson) = (lessons, lesson);
        _lesson.SetDelegate(onComplete => StartRoutine(HighlightButton(onComplete)));
    }

    protected override void OnEnabled()
    {
        _pass.OnSeasonChanged += ShowSeason;
        _pass.OnXPChanged += DisplayXP;
        // Changes made while the panel was disabled raised no handler here, so the whole list is
        // built anew.
        ShowSeason();
    }

    protected override void OnDisabled()
    {
        _pass.OnSeasonChanged -= ShowSeason;
        _pass.OnXPChanged -= DisplayXP;
    }

    protected override void OnLateUpdate()
    {
        frenzyRoot.SetActive(_pass.IsSeasonPassFrenzy());

        // The list has a size only once the panel has been laid out.
        if (!_hasJumped) JumpToReward(glide: false);
    }

    void BUTTON_OpenPurchasePanel() => _panelService.Open<ISeasonPassPurchasePanel>(
        new UISeasonPassPurchasePanelData(null, EAnalyticsPlacementType.season_pass_plus_iap_purchase));

    void ShowSeason()
    {
        // A diamond cost of zero or less means that this season sells no levels.
        var sellsLevels = _config.GetSeasonRewardsData(_pass.GetCurrentSeason()).GetLevelPurchaseCostDiamonds() > 0;
        rewardsScroller.Show(new SeasonPassRevampRewardsScrollerDelegate(_pass, _container.Resolve<IInstantiator>(),
            [_header, _levelRow, _threeTrackRow, _endChest], sellsLevels,
            new(RewardClickCallback, PurchaseLevelForDiamondsClickCallback, EndChestClaimClickCallback)));
        DisplayXP();
        // The new list starts unscrolled, so the next late update has to jump again.
        _hasJumped = false;
    }

    void DisplayXP()
    {
        var progress = SeasonProgress.Of(_pass, _pass.GetCurrentTotalXP());
        (levelText.Value, xpSlider.Value, xpSlider.Amount) = (progress.LevelText, progress.XPText, progress.Share);
    }

    void JumpToReward(bool glide)
    {
        // Set first, so that OnLateUpdate asks for the jump once per list and not every frame.
        _hasJumped = true;
        var first = _pass.GetFirstUnclaimedRewardLevel();
        // A level's row has the level's number. A result below 1 counts as nothing left to claim:
        // with 0 and level 7 unlocked, the list goes to row 7.
        rewardsScroller.ScrollToRow(first >= 1 ? first : _pass.GetCurrentUnlockedLevel(clamped: false), glide);
    }

    void RewardClickCallback(SeasonPassTier tier, int level)
    {
        // Comes before the claim check, so that a tap on a reward that can't be claimed also ends
        // the lesson's wait.
        onHighlightSeasonPassItemComplete?.Invoke();
        if (!_pass.CanClaimReward(tier, level) || _pass.GetReward(tier, level) is not { } reward) return;
        // Lowered before the reward opens; done afterwards, it could overwrite a close that had
        // already been reported and stall the lesson.
        rewardedPanelClosed = false;
        // Marked before the reward opens and before the list scrolls on, so that the search for
        // the next unclaimed level passes this one.
        _pass.MarkRewardClaimed(tier, level);
        // While a tutorial step remains, a card pack on the free track is replaced by that step's
        // pack, and the level's own reward is not opened.
        if (tier == SeasonPassTier.Free && reward.GetPreview() is PackCardRewardData && _pass.GetNextTutoPack() is { } step)
            OpenTutoPack(step);
        else _rewards.OpenReward(reward, Placement, OnRewardClosed);
        JumpToReward(glide: true);
    }

    void OpenTutoPack(ISeasonPassTutoStep step)
    {
        // Building the list runs the claims at once, so the rewards are granted before they are
        // tracked and before the panel shows them.
        List<IRewardInfo> granted =
            [.. step.GetRewards(_container).SelectMany(reward => reward.Claim(Placement, EAnalyticsRewardSourceType.gameplay))];
        _packAnalytics.TrackRewardPackOpened("SeasonPassFTUE", Placement, granted);
        _packs.IncrementTotalOpenedPacks();
        _panelService.Open<ICardPackOpenPanel>(
            new CardPackOpenPanelData("RewardPack_TutoStep", step.GetPackDefinitions(), granted, OnRewardClosed));
    }

    void OnRewardClosed() => rewardedPanelClosed = true;

    void PurchaseLevelForDiamondsClickCallback()
    {
        var cost = _pass.GetLevelPurchaseCost();
        // Without success the exchange panel is opened for the shortfall: a cost of 50 with 30 at
        // hand asks for 20. The level is unlocked only after the payment succeeded.
        cost.TryPurchase(result =>
        {
            if (result.HasSucceeded) _pass.UnlockNextLevel();
            else _panelService.Open<IDiamondsExchangePanel>(
                new DiamondsExchangePanelData((long)(cost.GetRequiredAmount() - cost.GetAvailableAmount())));
        }, Placement);
    }

    void EndChestClaimClickCallback()
    {
        // The call itself claims the chest; null or an empty list means there is nothing to show.
        if (_pass.ClaimEndChestRewards() is not { Count: > 0 } granted) return;
        _rewards.StackRewardInfos(granted);
        _panelService.Open<IRewardPanel>(new UIRewardPanelData(granted));
    }

    /// <summary>Points at the first free rewards, one after the other. Whatever interrupts the pointer ends the step.</summary>
    IEnumerator HighlightButton(Action onComplete)
    {
        var (isClicked, isInterrupted) = (false, false);
        _lessons.OnInterrupted += Interrupt;
        try
        {
            onHighlightSeasonPassItemComplete = () => isClicked = true;
            // Ends after two arrows, on an interruption, or as soon as no free reward can be
            // claimed.
            for (var count = 0; count < RewardsInLesson && !isInterrupted && FirstUnclaimedFreeLevel() > 0; count++)
            {
                // The previous reward must be closed and the list at rest, or the arrow would
                // point at a cell that is covered or still moving.
                yield return Wait.Until(() => rewardedPanelClosed && _hasJumped && !rewardsScroller.IsMoving);
                // The slot is looked up only now, because the wait may have changed which reward
                // comes first and which cells exist.
                if (isInterrupted || GetFirstUnclaimedFreeReward() is not { } slot) break;
                // Reset for each arrow; a click left over from the last one would end this one at
                // once.
                isClicked = false;
                _lessons.ShowArrow(slot, () => isClicked);
                yield return Wait.Until(() => isClicked || isInterrupted);
            }
        }
        finally
        {
            // Runs on a normal end, a break and an exception alike, so that the trigger hears of
            // the end and no handler stays behind.
            onHighlightSeasonPassItemComplete = null;
            _lessons.OnInterrupted -= Interrupt;
            onComplete();
        }

        void Interrupt(ELessonInterruption _) => isInterrupted = true;
    }

    /// <summary>
    /// Gives 0, the default of int, when no free reward can be claimed; levels start at 1, so 0 is
    /// never a real one.
    /// </summary>
    int FirstUnclaimedFreeLevel() =>
        Enumerable.Range(1, _pass.GetLevelsCount()).FirstOrDefault(level => _pass.CanClaimReward(SeasonPassTier.Free, level));

    /// <summary>
    /// Null when the row has no cell at the moment or the cell is no level row; the lesson then
    /// stops.
    /// </summary>
    SceneObject? GetFirstUnclaimedFreeReward() =>
        rewardsScroller.CellOf(FirstUnclaimedFreeLevel())?.GetComponent<UISeasonPassRevampRewardsListItem>()?.FreeRewardTransform.Object;
}
