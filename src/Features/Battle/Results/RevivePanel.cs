/*
 * Runs the choice between reviving and giving up. OnShowStart sets the countdown and the ways to
 * pay, OnUpdate counts down, and BUTTON_Skip closes at zero. Both payments go through Pay, which
 * takes one answer at a time. _timerPaused does double duty: it stops the clock and, through
 * TakesAnswers, blocks the answers. OnHideEnd runs OnClose after a revival as well as after a
 * skip.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Audio;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Battle.Results;

/// <summary>Offers the fallen hero another life, for a video or for diamonds, until a countdown runs out.</summary>
public sealed class RevivePanel : UIPanel<RevivePanelData>, IRevivePanel
{
    const float HurriedSeconds = 2;

    float _secondsToRevive = 10;    // doubled from the second fall on
    Text _timerText;
    Ring _timerFill;
    Transform _heart;
    SceneObject _rvButton;
    UIButton _diamondsButton;
    SceneObject _diamondsDisplay;

    IAdsService _adsService;
    IDiamondsService _diamondsService;
    IReviveForDiamondsService _reviveForDiamondsService;
    IBattleStatisticsContainer _statistics;
    IAudioService _audio;
    Cost _diamondsCost;
    float _fullTime;
    float _remainingTime;
    int _lastBeat;
    /// <summary>
    /// Starts paused, so nothing counts down or takes an answer before OnShowStart.
    /// </summary>
    bool _timerPaused = true;
    bool _hasNoLimit;

    bool TakesAnswers => !_timerPaused && PanelState != EUIPanelState.Closing;

    void Construct(IAdsService adsService, IDiamondsService diamondsService, IReviveForDiamondsService reviveForDiamondsService,
        IBattleStatisticsContainer statistics, IAudioService audio) =>
        (_adsService, _diamondsService, _reviveForDiamondsService, _statistics, _audio) =
        (adsService, diamondsService, reviveForDiamondsService, statistics, audio);

    public override void OnShowStart()
    {
        var isFirstFall = _panelData.MainChaptersBattleService.GetReviveUsedCount() == 0;
        _remainingTime = _fullTime = isFirstFall ? _secondsToRevive : 2 * _secondsToRevive;
        _timerPaused = false;
        UpdateTimer();

        // The video is there for the first fall only; diamonds do not depend on the number of
        // falls here.
        _rvButton.SetActive(isFirstFall);
        if (isFirstFall) _adsService.OnRewardedVideoButtonShown(ERewardedVideoTag.Revive);

        var takesDiamonds = _panelData.IsReviveForDiamondsAvailableInGameMode && _reviveForDiamondsService.IsReviveForDiamondsAvailable();
        _diamondsButton.Object.SetActive(takesDiamonds);
        _diamondsDisplay.SetActive(takesDiamonds);
        // _diamondsCost is not set on this path; the button that would spend it is hidden.
        if (!takesDiamonds) return;
        _diamondsCost = _diamondsService.CreateCost(_reviveForDiamondsService.CalculateDiamondCostForRevive());
        _diamondsButton.Value = _diamondsCost.GetCostText();
        _diamondsButton.Dimmed = !_diamondsCost.IsAffordable();
    }

    protected override void OnHideEnd() => _panelData.OnClose?.Invoke();

    protected override void OnUpdate()
    {
        // Behind another window, or whatever holds the clock, nobody would see the offer run out.
        if (_timerPaused || _hasNoLimit || Clock.IsHeld || !World.Application.IsFocused) return;
        // Clamped at zero, so that the test below meets it exactly.
        _remainingTime = MathF.Max(0, _remainingTime - Clock.RealDeltaTime);
        UpdateTimer();
        if (_remainingTime == 0) BUTTON_Skip();
    }

    void UpdateTimer()
    {
        _timerFill.Amount = _remainingTime / _fullTime;
        // A beat is half a second. With 7.5 seconds left the beat is 15 and the text reads 8; at 7
        // the beat is 14 and the text reads 7. Returning on an unchanged beat keeps the tick from
        // playing each frame.
        var beat = (int)MathF.Ceiling(_remainingTime * 2);
        if (beat == _lastBeat) return;
        _lastBeat = beat;
        _timerText.Value = $"{MathF.Ceiling(_remainingTime)}";
        // Odd beats are silent above two seconds, which gives one tick a second; from two seconds
        // down, each half second ticks.
        if (beat % 2 == 1 && _remainingTime > HurriedSeconds) return;
        _heart.JPunch(new Vector2(0.15f));
        _audio.PlaySfx("counter-tick");
    }

    void BUTTON_ReviveWithRv() =>
        Pay(_adsService.CreateRewardedVideoCost(ERewardedVideoTag.Revive), _statistics.IncrementRevivesWithRvDone);

    void BUTTON_ReviveWithDiamonds() => Pay(_diamondsCost, onRefused: OfferDiamonds, onPaid: () =>
    {
        _reviveForDiamondsService.IncrementDiamondsRevivesCountUsedToday();
        _statistics.IncrementRevivesWithDiamondsDone();
    });

    void BUTTON_Skip()
    {
        if (!TakesAnswers) return;
        _timerPaused = true;
        Close();
    }

    void Pay(Cost cost, Action onPaid, Action? onRefused = null)
    {
        if (!TakesAnswers) return;
        // Paused until the result arrives, so neither a second press nor the countdown can answer
        // meanwhile. Success leaves it paused, because the panel closes.
        _timerPaused = true;
        cost.TryPurchase(result =>
        {
            if (!result.HasSucceeded)
            {
                // Resumes before onRefused, because OfferDiamonds pauses again; in the reverse
                // order the countdown would no longer be paused for the exchange.
                _timerPaused = false;
                onRefused?.Invoke();
                return;
            }
            _panelData.OnRevive?.Invoke();
            onPaid();
            Close();
        }, EAnalyticsPlacementType.revive);
    }

    void OfferDiamonds()
    {
        _timerPaused = true;
        // With a cost of 300 and 120 in hand, 180 are missing.
        var missing = (long)(_diamondsCost.GetRequiredAmount() - _diamondsCost.GetAvailableAmount());
        _panelService.Open<IDiamondsExchangePanel>(new DiamondsExchangePanelData(
            missing, OnDiamondsPurchasePanelClosed, OnDiamondsPurchaseFinished, EAnalyticsPlacementType.revive));
    }

    void OnDiamondsPurchasePanelClosed() => _timerPaused = false;

    // Who has just paid for the diamonds may take all the time they want.
    void OnDiamondsPurchaseFinished()
    {
        // Enough diamonds lift the limit and hide the countdown; otherwise it stays and restarts
        // from the full time. Either way the pause set by OfferDiamonds ends here.
        _hasNoLimit = _diamondsCost.IsAffordable();
        _diamondsButton.Dimmed = !_hasNoLimit;
        _timerText.Object.SetActive(!_hasNoLimit);
        _timerFill.Enabled = !_hasNoLimit;
        _remainingTime = _fullTime;
        _timerPaused = false;
    }
}
