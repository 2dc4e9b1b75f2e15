/*
 * Runs the gear screen by tying a recycled list to the panels that open from it. OnCreated builds
 * the item pool and the scroller delegate, on which the other methods rely. While the panel is
 * enabled the delegate listens for gear events, and it is driven from OnLateUpdate. Clicks on
 * pieces and buttons come back here as callbacks and open the description, merge or S-grade panel;
 * when either of the first two closes, the stats are animated.
 */
using System.Numerics;
using Brimvale.Common.Gear;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Gear;

/// <summary>The gear tab: one list that begins with the hero and what he wears, and goes on with the bag.</summary>
public sealed partial class UIGearPanel : UIPanel<UIGearPanelData>, IGearPanel
{
    RecycledList _scroller;
    List<GearRowLook> _rows = [];
    Template _gearItemPrefabEV;
    SceneObject _pooledItemsParent, _revampCloseButton;

    /// <summary>The scenery and the drawer's edge, which lie behind the list and move with it.</summary>
    Transform _backdrop;

    IGearService _gearService;
    IInstantiator _instantiator;
    IGearAnalyticsService _gearAnalyticsService;
    GearScrollerDelegateEV _scrollerDelegate;

    void Construct(IGearService gear, IInstantiator instantiator, IGearAnalyticsService analytics) =>
        (_gearService, _instantiator, _gearAnalyticsService) = (gear, instantiator, analytics);

    /// <summary>
    /// Hidden only when the parent navigates by tabs. Without a parent the comparison is with null,
    /// so the button shows.
    /// </summary>
    public override void OnShowStart() => _revampCloseButton.SetActive(ParentPanel?.NavigationType != EUIPanelNavigationType.Tabs);

    protected override void OnShowEnd() => _scrollerDelegate.TriggerStatDisplaysAnimation();

    protected override void OnCreated()
    {
        base.OnCreated();
        var pool = new GearItemsPoolEV(_gearItemPrefabEV, _pooledItemsParent, _instantiator, item => ItemClickCallback(item.CurrentItem!));
        // One row's worth of items is made ahead.
        pool.Prewarm(UIGearCellEV.Columns);
        _scrollerDelegate = new GearScrollerDelegateEV(_scroller, _instantiator, _gearService, pool, _rows,
            top => top.Initialize(ItemClickCallback, BUTTON_OpenMergePanel, BUTTON_OpenSGradePanel));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _scrollerDelegate.SubscribeToEvents();
        // What changed while the panel was off went unheard, so the list is marked for a reload
        // each time it comes back.
        _scrollerDelegate.MarkForReloadData();
        _scroller.Offset = 0;
        OfferHighlights();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _scrollerDelegate.UnsubscribeFromEvents();
    }

    protected override void OnLateUpdate()
    {
        _scrollerDelegate.LateUpdate();
        // Follows the delegate's update, so an offset changed there already counts. At an offset
        // of 120 the backdrop lies at y = -120.
        _backdrop.LocalPosition = new Vector2(0, -_scroller.Offset);
    }

    void ItemClickCallback(IGearServiceItem item)
    {
        _panelService.Open<IGearDescriptionPanel>(new GearDescriptionPanelData(item, OnGearDescriptionPanelClosed));
        // Ends a running highlight. Pieces in the hero's slots share this callback, so a click on
        // one of them counts as well.
        _onGearIconClick = true;
    }

    void BUTTON_OpenMergePanel() => _panelService.Open<IUIGearMergePanel>(new UIGearMergePanelData(OnGearMergePanelClosed));

    void BUTTON_OpenSGradePanel()
    {
        // Comes before Open, while a waiting highlight can still be told; when none is waiting it
        // does nothing.
        OnHighlightSGearIconComplete();
        _gearAnalyticsService.TrackSGearClick(SGearFunnelOrigin.FromMainGearScreen);
        _panelService.Open<IUIGearSGradePanel>();
    }

    void OnGearDescriptionPanelClosed() => _scrollerDelegate.TriggerStatDisplaysAnimation();

    void OnGearMergePanelClosed() => _scrollerDelegate.TriggerStatDisplaysAnimation();
}
