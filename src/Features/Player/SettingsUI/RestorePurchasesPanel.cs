/*
 * Reports the outcome of restoring purchases. The product ids handed to the panel decide between
 * the success and the failure text, and each id gets a row made from the template.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Purchases;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Settings;

public sealed class RestorePurchasesPanel : UIPanel<RestorePurchasesPanelData>, IRestorePurchasesPanel
{
    SceneObject _successText;
    SceneObject _failedText;
    SceneObject _itemsContainer;
    Template<UIRestoredPurchaseItem> _itemTemplate;

    ILocalizationService _localization;
    IInstantiator _instantiator;

    void Construct(ILocalizationService localization, IInstantiator instantiator)
    {
        _localization = localization;
        _instantiator = instantiator;
    }

    public override void OnShowStart()
    {
        // Missing data counts as an empty list and so shows the failure text.
        var products = _panelData?.ProductIdBodies ?? [];
        _successText.SetActive(products.Count > 0);
        _failedText.SetActive(products.Count == 0);
        // Rows of an earlier showing would otherwise stay above the new ones.
        foreach (var row in _itemsContainer.Children) row.Destroy();
        foreach (var id in products) _instantiator.Instantiate(_itemTemplate, _itemsContainer).ShowProduct(id, _localization);
    }
}
