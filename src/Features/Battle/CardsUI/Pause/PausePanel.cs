/*
 * Holds the battle's time at zero and fills the panel with the picked cards and the hero's stats.
 * OnShowStart takes a time multiplier and EndPause gives it back, called both when hiding ends and
 * on destruction, so the held multiplier doubles as the mark of a running pause. Leaving passes
 * through a question: BUTTON_AskToLeave raises it, BUTTON_Stay or the back button drops it, and
 * BUTTON_GoToMainMenu leaves or, once the battle is decided, only closes the panel.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Settings;
using Brimvale.Common.TimeScale;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.Flow;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.CardsUI;

/// <summary>Stops the battle, shows the hero's stats and cards, and leads to the settings or, after asking, out of the battle.</summary>
public class PausePanel : UIPanel<PausePanelData>, IPausePanel
{
    readonly List<UIPauseStatItem> _statLines = [];
    readonly List<RevampUIPauseSkillItem> _cardItems = [];

    SceneObject _areYouSure;
    SceneObject _areYouSureWindow;
    Text _leaveWarning;
    SceneObject _skillsContainer;
    SceneObject _statsContainer;
    SceneObject _emptyHint;
    Template _skillPrefab;
    Template _statPrefab;
    PauseConfig _pauseConfig;

    IInstantiator _instantiator;
    IAnalyticsService _analytics;
    IMainChapterAnalytics _chapterAnalytics;
    ITimeScaleService _timeScale;
    ILevelBehaviour _level;
    BattleDeck _deck;
    /// <summary>
    /// Null unless a pause is running.
    /// </summary>
    ITimeScaleMultiplier? _timeScaleMultiplier;
    /// <summary>
    /// In real time, since scaled time stands still during the pause and would measure nothing.
    /// </summary>
    double _pauseStartTime;

    // Its result is only a moment away, and leads home with the rewards that leaving now would throw away.
    bool IsBattleDecided => _panelData.BattleService is IMainChaptersBattleService battle
        && battle.GetResumePoint().Phase is EBattlePhase.Won or EBattlePhase.Revive;

    void Initialize(IInstantiator instantiator, IAnalyticsService analytics, ITimeScaleService timeScale, ILevelBehaviour level,
        BattleDeck deck, IMainChapterAnalytics chapterAnalytics)
    {
        (_instantiator, _analytics, _timeScale) = (instantiator, analytics, timeScale);
        (_level, _deck, _chapterAnalytics) = (level, deck, chapterAnalytics);
    }

    public override void OnShowStart()
    {
        _areYouSure.SetActive(false);
        // A multiplier already held is kept: overwriting it would lose the only reference through
        // which it can be discarded, and time would stay at zero.
        _timeScaleMultiplier ??= _timeScale.CreateAndAddMultiplier(0);
        ShowCards();
        ShowStats();
        _analytics.TrackGamePauseButtonClicked(true);
        _pauseStartTime = World.Clock.RealTime;
    }

    public override bool OnBackPressed()
    {
        // While the question is open, back means staying and the panel remains; otherwise the base
        // panel decides.
        if (!_areYouSure.ActiveSelf) return base.OnBackPressed();
        BUTTON_Stay();
        return true;
    }

    protected override void OnHideEnd() => EndPause();

    // Without having been closed, when the battle is left.
    protected override void OnDestroyed()
    {
        EndPause();
        base.OnDestroyed();
    }

    /// <summary>
    /// An override changes only how the battle is left; the check for a decided battle has already
    /// run by then.
    /// </summary>
    protected virtual void GoToMainMenu() => _level.LeaveBattle();

    void ShowCards()
    {
        var battle = _panelData.BattleService;
        var cards = _deck.GetCards(battle);
        _emptyHint.SetActive(cards.Count == 0);
        _instantiator.AdjustUIItems(_cardItems, _skillPrefab, _skillsContainer, cards.Count,
            (item, index) => item.Initialize(_deck.GetItem(cards[index]), battle.GetSkillActivationCount(cards[index])));
    }

    void ShowStats()
    {
        var stats = _panelData.BattleService.GetPlayerUnitWithStats().StatsContainer;
        var items = _pauseConfig.StatItems;
        _instantiator.AdjustUIItems(_statLines, _statPrefab, _statsContainer, items.Count, (line, i) => line.Initialize(items[i], stats));
    }

    void EndPause()
    {
        // A panel that is hidden and then destroyed comes here twice; the second call must not
        // track the end or add the pause time again.
        if (_timeScaleMultiplier is null) return;
        _timeScaleMultiplier.Discard();
        _timeScaleMultiplier = null;
        _analytics.TrackGamePauseButtonClicked(false);
        _chapterAnalytics.AddPauseTime((float)(World.Clock.RealTime - _pauseStartTime));
    }

    void BUTTON_OpenSettings() => _panelService.Open<IBattleSettingsPanel>();

    void BUTTON_AskToLeave()
    {
        _leaveWarning.SetKey(_level.LeaveWarningKey);
        _areYouSure.JShowFadeIn(0.12f);
        _areYouSureWindow.JLandInScale(0.22f, 0.8f, Ease.EaseOutBack);
    }

    void BUTTON_Stay() => _areYouSure.SetActive(false);

    // The panel stays, and time with it stands still, until the scene goes: a fight that ran on could still be won, lost or saved.
    void BUTTON_GoToMainMenu()
    {
        // Closing leads to OnHideEnd and so to EndPause, which lets time run on to the result.
        if (IsBattleDecided)
        {
            Close();
            return;
        }

        // The question stays on screen while the battle is being left, so its buttons are locked
        // against a second press.
        _areYouSure.EnsureCanvasGroup().Interactable = false;
        GoToMainMenu();
    }
}
