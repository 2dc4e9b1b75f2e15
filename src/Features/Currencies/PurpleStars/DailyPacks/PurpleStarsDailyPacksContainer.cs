/*
 * Shows the row of star packs, lets full ones be opened, and guides the player to one in the
 * tutorial. Refresh rebuilds the row from the service, leaving out stars that are still to fly.
 * Each flight then asks OnResolveTarget for its pack, and each landing moves one star into the row
 * through OnPurpleStarCollected. What a pack shows and whether it opens both follow from
 * _shownStars, not from the service's total.
 */
using System.Collections;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Features.Sequence;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.FightPanel.Features.PurpleStarsDailyPacks;

/// <summary>The day's packs at home. Stars are credited at once; the row shows those that are still to fly as they land.</summary>
public sealed class PurpleStarsDailyPacksContainer : Component
{
    Template _packPrefab;
    SceneObject _packsContainer;
    SceneObject _tutorialTitleContainer;
    RewardPackDefinition _tutorialPackDefinition;
    SceneObject _timerContainer;
    UITimerDisplay _timerDisplay;
    SceneObject _dropRatesButton;

    /// <summary>
    /// Packs that stars are flying to, in the order the flights asked. Its length is the number of
    /// stars under way, so each landing must take out one.
    /// </summary>
    readonly Queue<PurpleStarsDailyPack> _pendingVisualTargets = [];

    IPurpleStarsDailyPacksService _service;
    IDateTimeService _clock;
    IPanelService _panels;
    IBubblePopupsService _bubbles;
    ILocalizationService _texts;
    IRewardFlyService _flights;
    IMainChapterService _chapters;
    OpenTutorialPackSequenceTriggerRevamp _lesson;
    ITutorialPanelUtility _pointers;
    UIListController<PurpleStarsDailyPack> _list;
    /// <summary>
    /// Stars that have landed in the row. Filled from the first pack on, it decides the status of
    /// each unopened pack.
    /// </summary>
    int _shownStars;

    int Count => _service.IsTrainingPack() ? _service.GetTrainingPackAmount : _service.GetDailyPackAmount;
    int Price => _service.GetPackStarsPrice;
    /// <summary>
    /// Cut to the current count, so that list items beyond it are neither targeted nor updated.
    /// </summary>
    IEnumerable<PurpleStarsDailyPack> Packs => _list.UIItems.Take(Count);

    int StarsToFly => _flights.GetPendingRewards().Where(flight => flight.Destination == RewardFlyDestination.DailyPacks)
        .Sum(flight => flight.OverrideAmount);

    void Construct(IPurpleStarsDailyPacksService service, IDateTimeService clock, IPanelService panels, IBubblePopupsService bubbles,
        ILocalizationService texts, IRewardFlyService flights, IMainChapterService chapters, OpenTutorialPackSequenceTriggerRevamp lesson,
        ITutorialPanelUtility pointers, IInstantiator instantiator)
    {
        (_service, _clock, _panels, _bubbles, _texts) = (service, clock, panels, bubbles, texts);
        (_flights, _chapters, _lesson, _pointers) = (flights, chapters, lesson, pointers);
        _list = new(_packPrefab, _packsContainer, () => Count, ShowPack, registerExistingChildren: false, instantiator);
    }

    /// <summary>
    /// Credits first, so that the row's total includes pending stars. With 7 in the row and 2 to
    /// fly, 5 are shown. The queue is emptied because the count starts afresh; a landing without an
    /// entry is then ignored.
    /// </summary>
    public void Refresh()
    {
        _service.CreditPendingPurpleStars();
        _pendingVisualTargets.Clear();
        _shownStars = Math.Max(0, _service.GetStarsInRow() - StarsToFly);
        _list.UpdateItems();
        _tutorialTitleContainer.SetActive(_service.IsTrainingPack());

        // The first packs are written down, so no odds hold for them.
        _dropRatesButton.SetActive(!_service.IsFTUE());
        // Only a finished day shows the timer; training packs never do.
        var isDone = !_service.IsTrainingPack() && _service.AllPacksOpened();
        _timerContainer.SetActive(isDone);
        if (isDone) _timerDisplay.SetEndTime(_service.GetNextDailyResetDT(), isServerTime: true);
    }

    protected override void OnEnabled()
    {
        _clock.OnSecondTick += OnSecondTick;
        _service.OnNewDailyPacksCreated += Refresh;
        _service.OnPurpleStarCollected += OnPurpleStarCollected;
        _service.ResolveTarget += OnResolveTarget;
        _flights.RequestCloseRewardFly += Refresh;
        _lesson.SetDelegate(onComplete => StartRoutine(HighLightAvailablePack(onComplete)));
        // Comes after subscribing, and catches up with what happened while the row was disabled.
        Refresh();
    }

    protected override void OnDisabled()
    {
        _clock.OnSecondTick -= OnSecondTick;
        _service.OnNewDailyPacksCreated -= Refresh;
        _service.OnPurpleStarCollected -= OnPurpleStarCollected;
        _service.ResolveTarget -= OnResolveTarget;
        _flights.RequestCloseRewardFly -= Refresh;
        _lesson.SetDelegate(null);
    }

    void BUTTON_ShowDropRates()
    {
        // The set of known names is shared by all calls of the loop, so the utility can tell what
        // earlier packs have added.
        var (sources, known) = (new List<PackCardDropRatesSource>(), new HashSet<string>());
        for (var i = 0; i < Count; i++)
            PackCardDropRatesSourceUtility.TryAddPack(sources, _service.GetPackByIndex(_service.GetDailyChestLevelAtIndex(i)), known);
        _panels.Open<IPackCardDropRatesMultiPanel>(new UIPackCardDropRatesMultiPanelData(sources));
    }

    void ShowPack(int index, PurpleStarsDailyPack pack)
    {
        var definition = _service.IsTrainingPack()
            ? _tutorialPackDefinition
            : _service.GetRewardPackDefinitionByIndex(_service.GetDailyChestLevelAtIndex(index));
        pack.Object.Name = $"pack{index + 1}";
        pack.Init(definition, StatusOf(index), ProgressOf(index), Price, () => OnClick(pack, index));
    }

    /// <summary>
    /// With 5 stars shown at a price of 3, the packs have 3, 2 and 0.
    /// </summary>
    int ProgressOf(int index) => Math.Clamp(_shownStars - index * Price, 0, Price);

    /// <summary>
    /// Opened wins over any star count. In the example above, the packs are Unclaimed, Unlocking
    /// and Locked. With exactly 3 shown, the second is already Unlocking, at progress 0.
    /// </summary>
    EDailyPacksStatus StatusOf(int index) => _service.IsPackOpened(index) ? EDailyPacksStatus.Claimed
        : ProgressOf(index) == Price ? EDailyPacksStatus.Unclaimed
        : _shownStars >= index * Price ? EDailyPacksStatus.Unlocking : EDailyPacksStatus.Locked;

    // Stars that come without a flight, from a letter for example.
    void OnSecondTick()
    {
        // Waits until no star is under way, as Refresh would drop their targets.
        if (_service.GetPendingPurpleStars() > 0 && _pendingVisualTargets.Count == 0) Refresh();
    }

    /// <summary>
    /// Finds the pack for the next star, counting those already under way: 2 shown and 2 flying at
    /// a price of 3 make 4, and 4 / 3 picks the second pack. Null means that the star has no place
    /// in the row.
    /// </summary>
    Transform? OnResolveTarget()
    {
        // Stars of a day that is over have no place in the row of the next.
        var coming = _shownStars + _pendingVisualTargets.Count;
        if (coming >= _service.GetStarsInRow() || Packs.ElementAtOrDefault(coming / Price) is not { } pack) return null;
        _pendingVisualTargets.Enqueue(pack);
        return pack.Transform;
    }

    void OnPurpleStarCollected()
    {
        if (!_pendingVisualTargets.TryDequeue(out var reached)) return;
        _shownStars++;
        // Updates the whole row, because the star that fills one pack also starts the next.
        foreach (var (index, pack) in Packs.Index()) pack.SetState(StatusOf(index), ProgressOf(index), Price);
        // Left out for a pack that this star has filled, since SetState has already punched it.
        if (reached.Status == EDailyPacksStatus.Unlocking) reached.PlayBump();
    }

    void OnClick(PurpleStarsDailyPack pack, int index)
    {
        // Worked out from landed stars, so a pack whose last star is still flying gets a bubble
        // and is not opened.
        if (StatusOf(index) != EDailyPacksStatus.Unclaimed)
        {
            _bubbles.ShowTextBubble(Explain(index), pack.GetPopupOrigin(), Object);
            return;
        }

        var rewards = _service.CreateAndClaimRandomRewards(index, out var history, out var packName);
        _service.OpenPack(index);
        _panels.Open<ICardPackOpenPanel>(new CardPackOpenPanelData(packName, history, rewards, OnClosed: null, pack.Picture));
        // Last, so that the row is drawn after the pack has been opened.
        Refresh();
    }

    string Explain(int index)
    {
        if (_service.IsPackOpened(index)) return _texts.GetTranslation(_service.IsTrainingPack() ? "pack.openedTraining" : "pack.opened");
        // Includes what earlier packs still need: the third pack at a price of 3 with 4 shown
        // lacks 9 - 4 = 5.
        var missing = _texts.GetTranslation("pack.needsStars", (index + 1) * Price - _shownStars);
        // The second line is added when the selected chapter is no higher than the top completed
        // one.
        return _chapters.GetSelectedChapterLevel() > _chapters.GetTopCompletedChapter()
            ? missing
            : $"{missing}\n{_texts.GetTranslation("pack.noStarsHere")}";
    }

    /// <summary>
    /// Blocks input, lets flying stars land, then points at the first full pack until one is
    /// opened, the lesson is interrupted or the row is disabled. Without a full pack it ends at
    /// once, and still calls onComplete.
    /// </summary>
    IEnumerator HighLightAvailablePack(Action onComplete)
    {
        var isFinished = false;
        // The total at the start; any difference from it later means that a pack was opened.
        var opened = _service.GetTotalDailyPackOpened();
        _pointers.OnInterrupted += GiveUp;
        _pointers.ActivateInputBlocker(IsOver);
        yield return Wait.Until(() => _pendingVisualTargets.Count == 0 || IsOver());

        if (!IsOver() && Packs.FirstOrDefault(pack => pack.Status == EDailyPacksStatus.Unclaimed) is { } ready)
        {
            _pointers.ShowHand(ready.GetUnclaimedButton(), IsOver);
            yield return Wait.Until(IsOver);
        }

        // Called on the normal way out too: it turns IsOver true for the blocker and the hand, and
        // unsubscribes. After an interruption this second call changes nothing.
        GiveUp(default);
        onComplete();

        bool IsOver() => isFinished || !IsActiveAndEnabled || _service.GetTotalDailyPackOpened() != opened;

        void GiveUp(ELessonInterruption _)
        {
            isFinished = true;
            _pointers.OnInterrupted -= GiveUp;
        }
    }
}
