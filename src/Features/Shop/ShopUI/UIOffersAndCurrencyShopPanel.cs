using System.Collections;
using Brimvale.Common.Currencies;
using Brimvale.Common.PanelService;
using Brimvale.Common.Shop;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Shop;

/// <summary>The shop's long page. Each section is a panel of its own, which hides or closes itself when it has nothing to sell.</summary>
public sealed class UIOffersAndCurrencyShopPanel : UIPanel<ShopPanelData>, IOffersAndCurrencyShopPanel
{
    ScrollView _scrollRect;
    SceneObject _contentParent;

    ITapjoyService? _tapjoyService;
    ShopPanelData? _answered;
    Routine? _placing;

    void Construct(ITapjoyService? tapjoyService = null) => _tapjoyService = tapjoyService;

    public override void OnShowStart()
    {
        // To make all sections at once would hold the frame up. So on the first visit those below the window follow, a few in each frame.
        _placing?.Stop();
        var comesToTheTop = _panelData.Section is EShopSectionType.Offers or EShopSectionType.None;
        if (comesToTheTop && GetChildPanels().Count == 0) _placing = StartRoutine(PlaceSections());
        else for (var sections = PlaceSections(); sections.MoveNext();) { }
    }

    // Only now are the sections of an earlier visit back in the column.
    protected override void OnShowEnd()
    {
        if (_answered == _panelData) return;

        _answered = _panelData;
        if (_panelData.Section == EShopSectionType.Offers) _scrollRect.Offset = 0;
        else if (_panelData.Section != EShopSectionType.None) SnapTo(_panelData.Section);
    }

    IEnumerator PlaceSections()
    {
        Place<IOneTimeOffersPanel>();
        Place<ILimitedTimeOffersPanel>();
        Place<UICardPacksShopPanel>();
        Place<IBulkSalePanel>();
        yield return null;
        Place<UIGearChestsShopPanel>();
        Place<UIDiamondsShopPanel>();
        if (_tapjoyService?.IsInitialized() == true) Place<UIDiamondsShopTapjoyPanel>();
        yield return null;
        Place<UIJokerPacksShopPanel>();
        Place<UISGearTokensShopPanel>();
        yield return null;
        Place<UISkeletonKeysShopPanel>();
        Place<ICoinsShopPanel>();
    }

    /// <summary>Puts a section below the others. One that has closed itself is asked again, as it may have new offers by now.</summary>
    void Place<T>() where T : IUIPanel
    {
        if (!GetChildPanels().OfType<T>().Any()) _panelService.Open<T>(_contentParent);
        foreach (var section in GetChildPanels().OfType<T>()) section.Object.SiblingIndex = int.MaxValue;
    }

    void SnapTo(EShopSectionType section)
    {
        if (_contentParent.GetComponentsInChildren<UIShopSection>().Find(marker => marker.SectionType == section) is not { } target)
        {
            Log.Error($"Section '{section}' not found in ContentParent.");
            return;
        }

        World.Interface.UpdateLayout();
        var column = _contentParent.GetComponent<Box>()!;
        var top = column.FromScreen(target.GetComponent<Box>()!.ScreenRect.Min).Y - column.FromScreen(column.ScreenRect.Min).Y;
        _scrollRect.Offset = top + target.ScrollSnapOffsetY;
    }
}
