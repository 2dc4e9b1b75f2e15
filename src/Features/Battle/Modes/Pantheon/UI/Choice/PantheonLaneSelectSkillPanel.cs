/*
 * Opens with an offer and takes one of two ways. If the data brings a choice already made, Replay
 * plays it out; otherwise ShowSkillSelection lays out the cards and OnUpdate runs the clock until
 * somebody chooses or time is up. Both ways end in the routines that buy or skip and then call
 * Close, after which OnHideEnd stops listening and reports through OnClose. The flags
 * _isSkillSelectionFinished and _isRerolling are shared by all of them and decide whether input
 * counts.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.HexCards;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.CardsUI;
using Brimvale.Features.Battle.HexCards;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>
/// Between two waves: lets a person choose cards for a lane against the clock, or plays out what the lane's bot has chosen. The armies
/// stay in sight above it.
/// </summary>
public sealed partial class PantheonLaneSelectSkillPanel : UIPanel<PantheonLaneSelectSkillPanelData>
{
    /// <summary>
    /// Kept and reused from offer to offer; the card at index i sits in slot i.
    /// </summary>
    readonly List<UIPantheonSkillItem> _createdUISkillItems = [];
    /// <summary>
    /// Those of the created cards that belong to the current offer, from left to right. Only these
    /// listen for a selection.
    /// </summary>
    readonly List<UIPantheonSkillItem> _activeUISkillItems = [];
    readonly List<UIPantheonSkillItem> _stolenSkillItems = [];

    Template _cardPrefab;
    SceneObject _stolenCardsContainer;
    Text _title;
    UIButton _rerollButton;
    UIButton _skipButton;
    UIPickAllSkillsRWButton _pickAllSkillsRWButton;
    Text _countdownText;

    /// <summary>Glows for the last seconds.</summary>
    CanvasGroup _warning;

    UISkillsSelectionFinishedFeedbackView _feedback;

    /// <summary>Goes as soon as the choice is made: buttons and countdown.</summary>
    List<SceneObject> _toHideIfCardPreselected = [];

    List<SceneObject> _toHideDuringTutorial = [];

    /// <summary>Cards fly in from it and back to it.</summary>
    Transform _cardsStartPoint;

    Transform _cardActivationPoint;

    /// <summary>The places of the offered cards, from left to right; each card lives in its own.</summary>
    List<SceneObject> _cardsEndPoints = [];

    /// <summary>Seconds.</summary>
    float _skillSelectionTime = 20;

    /// <summary>
    /// Compared with the rounded seconds on display, not with the exact time.
    /// </summary>
    int _secondToStartWarningAt = 6;

    /// <summary>How long a card is seen once it has been bought.</summary>
    float _durationToKeepCardAfterSelection = 1.2f;

    /// <summary>The same for the opponent's, which has to be read first.</summary>
    float _durationToKeepOpponentsCard = 1.6f;

    /// <summary>The least time between two cards of an offer that is taken whole.</summary>
    float _intervalBetweenRvPickedCards = 0.25f;

    string _dealSound;
    string _rerollSound;
    string _warningSound;
    string _stolenSound;

    IInstantiator _instantiator;
    IAudioService _audio;
    AudioHolder _audioHolder;
    IPantheonBattleLevelBehaviour _battle;
    IPantheonLaneLevelBehaviour _lane;
    IHexCardVfxOriginProvider _origins;
    IHexCardAnimationOrchestrator _trails;
    IPantheonBattleTutorialService _tutorial;

    bool _isSkillSelectionFinished;
    bool _isRerolling;
    bool _isCountingDown;
    bool _tutorialShown;
    /// <summary>
    /// Set by a theft and read by Pick after the purchase to hold the card longer, then cleared.
    /// </summary>
    bool _stolenCardShown;
    bool _isWarning;
    float _timeSpentInSelection;
    /// <summary>
    /// The last number written to the countdown; lets ShowCountdown act once a second and not in
    /// each frame.
    /// </summary>
    int _shownSeconds;

    /// <summary>False once a choice has been made, and for one that is only played out.</summary>
    public bool CanChoose => !_isSkillSelectionFinished && !_isRerolling;

    bool IsBot => _lane.IsBot;

    float SecondsToKeepCard => IsBot ? _durationToKeepOpponentsCard : _durationToKeepCardAfterSelection;

    void Initialize(IInstantiator instantiator, IAudioService audio, AudioHolder audioHolder, IPantheonBattleLevelBehaviour battle,
        IPantheonLaneLevelBehaviour lane, IHexCardVfxOriginProvider origins, IHexCardAnimationOrchestrator trails,
        IPantheonBattleTutorialService tutorial)
    {
        (_instantiator, _audio, _audioHolder, _battle) = (instantiator, audio, audioHolder, battle);
        (_lane, _origins, _trails, _tutorial) = (lane, origins, trails, tutorial);
    }

    public override void OnPanelCreated()
    {
        if (IsBot) return;
        _tutorial.RaiseCloseAllTutorialStepViews();
        // Must be settled before OnShowStart, which gives no countdown and no reroll button while
        // the tutorial step is shown.
        _tutorialShown = _tutorial.TryShowTutorialStep(EPantheonBattleTutorialStep.SkillSelection, null);
        if (_tutorialShown) SetActive(_toHideDuringTutorial, false);
    }

    public override void OnShowStart()
    {
        // Both lanes are heard, since the cards may arrive on either side.
        _battle.PlayerLaneLevelBehaviour.PantheonPlayerSkills.OnSkillsStolen += HandleSkillsStolen;
        _battle.OpponentLaneLevelBehaviour.PantheonPlayerSkills.OnSkillsStolen += HandleSkillsStolen;
        ShowCountdown(_skillSelectionTime);

        var offer = _panelData.InitialSkillSelectionData;
        ShowRerollButton(offer);
        _pickAllSkillsRWButton.Offer(offer.IsSelectingAllSkillsForRv, PickAllSkillsForRvCallback);
        // The choice is already made, so no clock is started and no close request is listened to.
        if (_panelData.PreselectedSkillsData is { } chosen)
        {
            Replay(chosen);
            return;
        }

        _cheatButtons.SetActive(_cheats is { CheatsAllowed: true });
        _title.SetKey(_battle.IsHeroCardsSelection ? "lane.choice.hero" : "lane.choice.hex");
        if (IsBot) _title.Color = LaneColors.Rival;
        _panelData.OnCloseRequested += Close;
        _isCountingDown = !_tutorialShown;
        if (ShowSkillSelection(offer)) StartRoutine(AnimateCardsAppearanceForPick());
    }

    /// <summary>
    /// The opener is told only when the panel has fully appeared, by which time a replay may
    /// already be running.
    /// </summary>
    protected override void OnShowEnd() => _panelData.OnOpen?.Invoke();

    protected override void OnHideStart() => _feedback.Object.SetActive(false);

    protected override void OnHideEnd()
    {
        StopListening();
        _panelData.OnClose?.Invoke();
    }

    protected override void OnDestroyed()
    {
        // Covers a panel destroyed without being hidden. After OnHideEnd this runs a second time,
        // which does no harm to events, as removing a handler that is not there changes nothing;
        // without data there is nothing to remove.
        if (_panelData != null) StopListening();
        base.OnDestroyed();
    }

    protected override void OnUpdate()
    {
        if (!_isCountingDown || _isRerolling) return;

        // Shown before the time of this frame is added. With 20 seconds and a warning at 6, 13.9
        // seconds spent still show 7, and from 14 on the display reads 6 and the warning starts.
        ShowCountdown(_skillSelectionTime - _timeSpentInSelection);
        _timeSpentInSelection += Clock.DeltaTime;
        if (!_isWarning && _shownSeconds <= _secondToStartWarningAt) StartWarning();
        // Running out of time is the same as pressing skip, and the lane keeps its energy.
        if (_timeSpentInSelection >= _skillSelectionTime) BUTTON_SkipSkillSelection();
    }

    static void SetActive(List<SceneObject> objects, bool isActive)
    {
        foreach (var each in objects) each.SetActive(isActive);
    }

    void StopListening()
    {
        _panelData.OnCloseRequested -= Close;
        _battle.PlayerLaneLevelBehaviour.PantheonPlayerSkills.OnSkillsStolen -= HandleSkillsStolen;
        _battle.OpponentLaneLevelBehaviour.PantheonPlayerSkills.OnSkillsStolen -= HandleSkillsStolen;
        _origins.UnregisterOrigin(HexCardVfxOriginType.CardSelected);
    }

    void Replay(BuySkillsData chosen)
    {
        SetActive(_toHideIfCardPreselected, false);
        // No card chosen means that the bot saves up: the slots are cleared and the skip is
        // played.
        if (chosen.SkillsToBuy.Count == 0)
        {
            ShowSkillSelection(null);
            StartRoutine(SkipSkillSelection());
            return;
        }

        ShowSkillSelection(new SkillSelectionData(chosen.SkillsToBuy, IsSelectingAllSkillsForRv: false, []));
        if (chosen.SkillsToBuy.Count > 1)
        {
            // Several cards are played as a whole offer. The callback checks CanChoose itself, so
            // the choice must not be marked as finished before this call; TakeAll builds its own
            // purchases from the cards shown.
            PickAllSkillsForRvCallback();
            return;
        }

        var item = _activeUISkillItems[0];
        // The layout is brought up to date before the card is put at its starting point, so that a
        // later update does not have to move it.
        World.Interface.UpdateLayout();
        item.Transform.Position = _cardsStartPoint.Position;
        Finish(item);
        // Passes on the purchase as the bot made it, price included, where SkillSelectCallback
        // would build a new one.
        _panelData.CacheSelectedForPurchaseSkills(chosen);
        StartRoutine(Pick(item, () => _panelData.BuySkills(chosen)));
    }

    /// <summary>False when there is nothing to choose from; the lane then saves up.</summary>
    bool ShowSkillSelection(SkillSelectionData? offer)
    {
        // The card objects are reused, so without this a card shown twice would call back twice
        // for one click.
        foreach (var item in _activeUISkillItems) item.OnSelected -= SkillSelectCallback;
        _activeUISkillItems.Clear();
        var cards = offer?.Skills ?? [];
        // With three cards created and two offered, the third is hidden; with no offer at all, all
        // three are.
        for (var i = cards.Count; i < _createdUISkillItems.Count; i++) _createdUISkillItems[i].Object.SetActive(false);
        if (offer == null) return false;
        if (cards.Count == 0)
        {
            World.Log.Error($"Pantheon: No skills to show. This should not happen: isHeroCardsSelection: {_battle.IsHeroCardsSelection}, "
                + $"wave: {_battle.WaveNumber}, isBonusWave: {_battle.IsBonusWave}");
            // An open panel without cards would leave nothing to press but skip, so the skip is
            // started at once.
            StartRoutine(SkipSkillSelection());
            return false;
        }

        if (!IsBot) RegisterShown(offer);
        for (var i = 0; i < cards.Count; i++)
        {
            // Cards are created on demand, one at a time and in order. An offer may not hold more
            // cards than there are slots, or the index fails.
            if (i == _createdUISkillItems.Count)
                _createdUISkillItems.Add(_instantiator.Instantiate<UIPantheonSkillItem>(_cardPrefab, _cardsEndPoints[i]));

            var item = _createdUISkillItems[i];
            // A reused card may still be on its way back, or lie where its last flight ended.
            item.Transform.KillTweens();
            (item.Transform.LocalScale, item.Transform.LocalPosition) = (Vector2.One, Vector2.Zero);
            item.Object.SetActive(true);
            item.Initialize(cards[i], _panelData.CanBuySkillForRewardedVideo, _panelData.IsSkillAffordable, _panelData.GetSkillPrice,
                _panelData.GetSkillActivationCount, _panelData.BattleService);
            item.OnSelected += SkillSelectCallback;
            _activeUISkillItems.Add(item);
        }

        return true;
    }

    /// <summary>
    /// Runs for each offer a person sees, those after a reroll included; a bot's offers are left
    /// out.
    /// </summary>
    void RegisterShown(SkillSelectionData offer)
    {
        var lane = _lane.PantheonLaneBattleService;
        List<string> ids = [.. offer.Skills.Select(card => card.GetDefinitionId())];
        lane.RegisterSkillSelectionCardsShown(ids);
        if (offer.IsSelectingAllSkillsForRv)
            lane.RegisterTakeAllShown(new() { CardIds = ids, TakeAllType = offer.TakeAllType ?? "", WaveIndex = lane.GetWaveIndex() });
    }

    void ShowRerollButton(SkillSelectionData offer)
    {
        // A whole offer cannot be rerolled, nor can a bot's or one under the tutorial; otherwise
        // the energy must pay for the reroll and for something after it.
        _rerollButton.Object.SetActive(!IsBot && !offer.IsSelectingAllSkillsForRv && !_tutorialShown && _panelData.IsRerollAffordable());
        _rerollButton.Label.SetKey("lane.choice.reroll", _panelData.GetRerollCost());
    }

    void ShowCountdown(float secondsLeft)
    {
        // Rounds up, so 5.2 seconds left read 6, and 0 appears only when nothing is left.
        var seconds = (int)MathF.Ceiling(secondsLeft);
        if (seconds == _shownSeconds) return;
        _shownSeconds = seconds;
        _countdownText.SetKey("lane.choice.seconds", seconds);
        // OnUpdate starts the warning after this call, so the second that triggers it passes
        // without a punch and a sound; the following ones have both.
        if (!_isWarning) return;
        _countdownText.Transform.JPunch(new Vector2(0.2f));
        _audio.PlaySfx(_warningSound);
    }

    void StartWarning()
    {
        _isWarning = true;
        // PantheonDetailedSkillCardPanelCloseHandler closes its view on this, so the last seconds
        // belong to the choice.
        _lane.RaiseSkillSelectionTimerWarningStart();
        _countdownText.Color = Palette.Lacking;
        _warning.Object.SetActive(true);
        _warning.Fade(0, 1, 0.5f).Looping(backAndForth: true);
    }

    void StopCountdown()
    {
        _isCountingDown = false;
        // The glow loops without end and would go on fading behind the hidden object.
        World.Tweens.Kill(_warning);
        _warning.Object.SetActive(false);
    }

    void HandleSkillsStolen(BuySkillsData loot)
    {
        // Loot without cards shows nothing, and of several cards only the first is shown.
        if (loot.SkillsToBuy is not [var card, ..]) return;

        _stolenCardShown = true;
        _stolenCardsContainer.SetActive(true);
        // A new card object each time, not one of the reused ones. Its OnSelected has no listener
        // here, so it can be looked at but not chosen.
        var item = _instantiator.Instantiate<UIPantheonSkillItem>(_cardPrefab, _stolenCardsContainer);
        item.Initialize(card, false, _panelData.IsSkillAffordable, _panelData.GetSkillPrice, _panelData.GetSkillActivationCount,
            _panelData.BattleService);
        item.SetPriceContainerVisibility(false);
        item.UpdatePriceAndSkillVisual(forceHideSeeMoreButton: true);
        item.AnimateEntrance(0.1f, 0.25f);
        _audio.PlaySfx(_stolenSound);
        // The wait is the plain time for the lane, 1.2 seconds or 1.6 for a bot, without the
        // factor that Pick adds.
        item.Transform.ScaleTo(0, 0.25f).Eased(Ease.EaseInBack).After(SecondsToKeepCard).InRealTime()
            .OnComplete(() => _stolenCardsContainer.SetActive(false));
        _stolenSkillItems.Add(item);
    }

    void BUTTON_OpenPausePanel() => _panelService.Open<IPausePanel>(new PausePanelData(_panelData.BattleService));
}
