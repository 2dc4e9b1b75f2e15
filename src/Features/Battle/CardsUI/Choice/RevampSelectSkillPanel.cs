/*
 * Runs the card choice from the moment the panel shows. Showing it subscribes to close and reroll
 * requests and deals the first offer; a reroll, paid or not, fetches a new offer from the panel
 * data and goes through ShowSkillSelection again. That method rebuilds the items, chains their
 * entrances and holds the buttons back until the last card is due to turn. Prices and purse belong
 * to the panel data and are asked for anew at each use. Once _isSkillSelected is set, rerolls, the
 * pause panel and the deck stay shut.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;
using Brimvale.Common.Localization;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.CardsUI;

/// <summary>Between two waves: shows an offer of cards, and reports what the player takes, rerolls or leaves.</summary>
public partial class RevampSelectSkillPanel : UIPanel<SelectSkillPanelData>
{
    const float SecondsBetweenCards = 0.1f;
    const int CardsThatFit = 3;

    /// <summary>
    /// Handed to the instantiator, which adjusts it to the size of an offer; _activeItems is
    /// refilled with just the cards on show.
    /// </summary>
    readonly List<RevampUISkillItem> _createdItems = [];
    readonly List<RevampUISkillItem> _activeItems = [];

    Template _itemPrefab;
    SceneObject _skillsContainer;
    Transform _stage;
    CanvasGroup _actions;
    Text _caption;
    SceneObject _noCardsText;
    UICounter _balls;
    UIButton _rerollButton;
    UIAffordableButton _rerollPrice;
    UIButton _goOnButton;
    UIButton _deckButton;
    UIBadge _deckBadge;
    UIRerollForRewardedVideo _rerollForRewardedVideo;
    UIPickAllSkillsRWButton _pickAllSkillsRWButton;
    float _entranceDelay = 0.25f;
    float _entranceDuration = 0.25f;
    string _rerollSound;
    UICheatSkillPicker _cheatPicker;

    IInstantiator _instantiator;
    IAudioService _audio;
    AudioHolder _audioHolder;
    ILocalizationService _localization;
    IPopupTextMessageService _messages;
    IMainChaptersBattleService _chapterBattle;
    BattleDeck _deck;
    /// <summary>
    /// Null where no cheats service is provided, hence the null-conditional subscriptions.
    /// </summary>
    IBattleCheatsService? _battleCheats;
    bool _isSkillSelected;
    double _cardSelectionStartTime;

    void Initialize(IInstantiator instantiator, IAudioService audio, AudioHolder audioHolder, ILocalizationService localization,
        IPopupTextMessageService messages, IMainChaptersBattleService chapterBattle, BattleDeck deck,
        IBattleCheatsService? battleCheats = null)
    {
        _battleCheats = battleCheats;
        (_instantiator, _audio, _audioHolder, _localization) = (instantiator, audio, audioHolder, localization);
        (_messages, _chapterBattle, _deck) = (messages, chapterBattle, deck);
    }

    string BallsText => NumberFormatter.FormatCompared(_panelData.GetCurrentBalls());

    /// <summary>The cards on offer, from left to right.</summary>
    public IReadOnlyList<RevampUISkillItem> Items => _activeItems;

    protected bool OffersTakeAll => _pickAllSkillsRWButton.Object.ActiveSelf;

    public override void OnShowStart()
    {
        _panelData.OnCloseRequested += Close;
        _battleCheats?.OnRerollSkillsRequested += RerollForFree;
        _cardSelectionStartTime = Clock.RealTime;
        ShowCaption();
        ShowDeckCount();
        _balls.Show(_panelData.GetCurrentBalls(), BallsText);
        // Offered once per show and not per offer, so a reroll does not bring a used video button
        // back.
        _rerollForRewardedVideo.Offer(_panelData.CanRerollForRewardedVideo, RerollForFree);
        ShowSkillSelection(_panelData.InitialSkillSelectionData, _entranceDelay);
    }

    protected override void OnShowEnd() => _panelData.OnOpen?.Invoke();

    protected override void OnHideStart() => StopListening();

    protected override void OnDestroyed()
    {
        StopListening();
        base.OnDestroyed();
    }

    protected override void OnHideEnd() => _panelData.OnClose?.Invoke();

    /// <summary>
    /// Runs both when hiding starts and on destruction. Removing a handler twice does no harm, and
    /// the null check covers a panel destroyed before it had data.
    /// </summary>
    void StopListening()
    {
        _panelData?.OnCloseRequested -= Close;
        _battleCheats?.OnRerollSkillsRequested -= RerollForFree;
    }

    void ShowCaption()
    {
        // The wave index has already moved on, so it is the number of the wave that was just won.
        var wavesWon = _chapterBattle.GetWaveIndex();
        // At wave 0 nothing has been won yet, so only an extra selection gets a caption.
        _caption.Object.SetActive(_panelData.IsExtraSkillSelection || wavesWon > 0);
        _caption.SetKey(_panelData.IsExtraSkillSelection ? "choice.extra" : "choice.waveWon", wavesWon);
        if (_panelData.IsExtraSkillSelection) _caption.Transform.JPunch(new Vector2(0.2f), 0.5f, delayBeforePlay: 0.5f);
    }

    void ShowDeckCount()
    {
        var count = _deck.GetPicks(_panelData.BattleService).Count;
        _deckBadge.Value = count.ToString();
        _deckBadge.Object.SetActive(count > 0);
    }

    void ShowSkillSelection(SkillSelectionData offer, float delay)
    {
        var cards = offer.Skills;
        RegisterShown(offer);
        _activeItems.Clear();
        _instantiator.AdjustUIItems(_createdItems, _itemPrefab, _skillsContainer, cards.Count, (item, index) =>
        {
            _activeItems.Add(item);
            item.Initialize(cards[index], _panelData, SkillSelectCallback, ShowLackOfBalls);
        });
        // More than three cards shrink to fit the row: five are scaled to 3/5 = 0.6. Max keeps the
        // divisor above zero for an empty offer.
        _skillsContainer.Transform.LocalScale = new Vector2(Math.Min(1, (float)CardsThatFit / Math.Max(1, cards.Count)));
        _noCardsText.SetActive(cards.Count == 0);

        // Each card waits for the one before it, so that a rare one has the stage to itself.
        var turnAt = delay + _entranceDuration + SecondsBetweenCards;
        // With the default timings and no suspense, the first offer turns three cards at 0.6, 0.75
        // and 0.9 seconds: 0.25 + 0.25 + 0.1 for the first, then 0.15 more for each. Suspense
        // pushes back the cards that follow. The value left over, here 1.05, is when the buttons
        // come back.
        foreach (var (index, item) in _activeItems.Index())
        {
            turnAt = item.AnimateEntrance(delay + index * SecondsBetweenCards, _entranceDuration, turnAt) + SecondsBetweenCards * 1.5f;
        }

        _pickAllSkillsRWButton.Offer(offer.IsSelectingAllSkillsForRv && cards.Count > 0, PickAllSkillsForRVCallback);
        _cheatPicker.Offer(offer.AllAvailableSkills, $"RV: TakeAll: {_chapterBattle.GetAllSkillsForRVUsedCount()} "
            + $"Expensive: {_chapterBattle.GetExpensiveRVUsedCount()} Revive: {_chapterBattle.GetReviveUsedCount()}",
            CheatPickSelectedSkill);
        // Going on without a card is offered only when none can be paid, which includes an empty
        // offer.
        _goOnButton.Object.SetActive(!cards.Any(_panelData.IsSkillAffordable));
        ShowRerollPrice();
        // A hold left from the previous offer would otherwise release the buttons while the new
        // cards are still falling.
        StopAllRoutines();
        StartRoutine(HoldActions(turnAt));
    }

    void RegisterShown(SkillSelectionData offer)
    {
        List<string> ids = [.. offer.Skills.Select(card => card.GetDefinitionId())];
        _chapterBattle.RegisterSkillSelectionCardsShown(ids);
        if (!offer.IsSelectingAllSkillsForRv) return;

        var type = string.IsNullOrEmpty(offer.TakeAllType) ? "Default" : offer.TakeAllType;
        _chapterBattle.RegisterTakeAllShown(new() { CardIds = ids, TakeAllType = type, WaveIndex = _chapterBattle.GetWaveIndex() });
    }

    // The press that was meant for the board, or a second one on the reroll, must not pay for cards that nobody has seen.
    IEnumerator HoldActions(float seconds)
    {
        _actions.Interactable = false;
        // Min keeps a group that is already dimmer than half from lighting up: from 0 it stays at
        // 0.
        _actions.FadeTo(Math.Min(_actions.Alpha, 0.5f), 0.1f);
        yield return Wait.RealSeconds(seconds);
        // A card can be pressed as soon as it has turned, before this wait is over; the buttons
        // must then stay locked.
        if (_isSkillSelected) yield break;
        _actions.Interactable = true;
        _actions.FadeTo(1, 0.15f);
    }

    void ShowRerollPrice()
    {
        var cost = _panelData.GetRerollCost();
        _rerollButton.Label.SetKey(cost > 0 ? "choice.reroll" : "choice.rerollFree", cost);
        _rerollButton.Style = cost > 0 ? ButtonStyle.Secondary : ButtonStyle.Positive;
        _rerollPrice.Initialize(_panelData.IsRerollAffordable());
    }

    void ShowLackOfBalls()
    {
        // Finishing the running shake first puts the counter back in place, so quick presses do
        // not add up to a drift.
        _balls.Transform.KillTweens(complete: true);
        _balls.Transform.PunchPosition(new Vector2(14, 0), 0.35f).InRealTime();
        _balls.Color = Palette.LackingDark;
        _balls.TintTo(Color.White, 0.7f).Eased(Ease.EaseInQuad);
    }

    void ShowBalls()
    {
        _balls.CountTo(_panelData.GetCurrentBalls(), BallsText, NumberFormatter.ComparedThreshold);
        _balls.Swell();
    }

    void OnRerollClick()
    {
        if (_panelData.IsRerollAffordable()) Reroll(isPaidByVideo: false);
        else ShowLackOfBalls();
    }

    /// <summary>
    /// Serves the video button and the cheat request alike: both count as paid by video.
    /// </summary>
    void RerollForFree() => Reroll(isPaidByVideo: true);

    void Reroll(bool isPaidByVideo)
    {
        // A video's reward or a cheat request can arrive after a card was taken; it must not deal
        // a new offer.
        if (_isSkillSelected) return;
        ShowSkillSelection(_panelData.RerollSkills(isPaidByVideo), delay: 0);
        // Comes after RerollSkills, so that the counter runs to what is left once the reroll is
        // paid.
        ShowBalls();
        _audio.PlaySfx(_rerollSound);
        _chapterBattle.IncrementNbRefreshButtonClicked();
    }

    void BUTTON_OpenPausePanel()
    {
        if (!_isSkillSelected) _panelService.Open<IPausePanel>(new PausePanelData(_panelData.BattleService));
    }

    void BUTTON_OpenDeck()
    {
        if (!_isSkillSelected) _panelService.Open<DeckResumePanel>(new DeckResumePanelData(_deck.GetPicks(_panelData.BattleService)));
    }
}
