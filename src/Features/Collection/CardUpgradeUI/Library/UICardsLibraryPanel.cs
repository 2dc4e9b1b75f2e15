/*
 * Builds the library list from headings and rows of cards, split into those that can level up now
 * and the others. RefreshCards starts from the top, while GiveDataToScroller rebuilds at the
 * present scroll position. Availability changes between show and hide only mark the list stale,
 * and OnUpdate rebuilds it once nothing stands in the way. A click opens the upgrade panel, whose
 * closing callback refreshes the list after an upgrade.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.CardUpgrades;

/// <summary>Every card that the player has, those whose next level can be paid first.</summary>
public sealed partial class UICardsLibraryPanel : UIPanel, IUICardsLibraryPanel
{
    RecycledList _scroller;
    CardListRow _readyHeading;
    CardListRow _noneReadyHeading;
    CardListRow _othersHeading;
    CardListRow _cardsRow;

    ICardUpgradeService _cards;
    ICardUpgradeNotificationsService _notifications;
    CardLibraryOrder _order;
    CardListSource _rows;
    bool _isStale;

    void Construct(IInstantiator instantiator, ICardUpgradeService cards, ICardUpgradeNotificationsService notifications)
    {
        (_cards, _notifications) = (cards, notifications);
        _order = instantiator.Create<CardLibraryOrder>();
        _rows = new CardListSource(_scroller, instantiator);
    }

    public override void OnPanelCreated() =>
        World.Art.ParseAhead([.. _cards.GetUnlockedItems().Select(card => card.CardDefinition.GetIcon())]).LogFailure();

    public override void OnShowStart()
    {
        _notifications.OnUpgradeAvailabilityChanged += MarkStale;
        _cardUpgradeLesson.SetDelegate(HighlightUpgradableCard);
        _jokersLesson.SetDelegate(HighlightUpgradableWithJokerCard);
        RefreshCards();
    }

    public void RefreshCards()
    {
        _scroller.Offset = 0;
        GiveDataToScroller();
    }

    public void GiveDataToScroller()
    {
        _isStale = false;
        // A lookup keeps the sorted order within both groups and yields an empty one for an absent
        // key, so neither a second sort nor a null test is needed.
        var byReadiness = _order.Sort(_cards.GetUnlockedItems()).ToLookup(card => card.CanLevelUp(useCoin: true));
        List<ICardUpgradeServiceItem> ready = [.. byReadiness[true]], others = [.. byReadiness[false]];
        // The jokers lesson searches only the top row. With A and B ready, C and D not, and only D
        // payable with jokers, the groups become D, A, B and C.
        if (_jokersLesson.IsRunning && others.Find(card => card.CanLevelUpWithJokers()) is { } taught)
        {
            others.Remove(taught);
            ready.Insert(0, taught);
        }

        _rows.Clear();

        // Where all are at their top, there is nothing to wait for.
        if (ready.Count > 0) _rows.Add(_readyHeading);
        else if (others.Exists(card => !card.IsMaxLevel())) _rows.Add(_noneReadyHeading);
        _rows.AddCards(_cardsRow, ready, OpenCard);
        if (others.Count > 0) _rows.Add(_othersHeading);
        _rows.AddCards(_cardsRow, others, OpenCard);
        _rows.Show();
    }

    protected override void OnHideStart() => _notifications.OnUpgradeAvailabilityChanged -= MarkStale;

    // Coins and shards also arrive while the tab is open. The rows stay put under an open card and under a lesson's hand.
    protected override void OnUpdate()
    {
        // The mark stays set while blocked, so the rebuild comes in the first free frame, and
        // several changes cost one rebuild.
        if (_isStale && _scroller.Interactable && !_panelService.IsOpen<IUIHeroSkillCardUpgradePanel>()) GiveDataToScroller();
    }

    void MarkStale() => _isStale = true;

    void OpenCard(CardSlot slot) =>
        _panelService.Open<IUIHeroSkillCardUpgradePanel>(new UIHeroSkillCardUpgradePanelData(slot.Card, didUpgrade =>
        {
            // Skipped when the library was left meanwhile; OnShowStart refreshes it on the next
            // visit.
            if (didUpgrade && IsActiveAndEnabled) RefreshCards();
        }, slot.Transform.Position));
}
