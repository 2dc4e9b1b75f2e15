using Brimvale.Common.Costs;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Settings;

/// <summary>One product that a restore brought back.</summary>
public sealed class UIRestoredPurchaseItem : Component
{
    public sealed class ProductData
    {
        public IAPProductDefinition ProductDefinition;
        public string Icon;

        /// <summary>Tells apart the products that share a name; 0 for none.</summary>
        public int Number;
    }

    Image _icon;
    Text _nameText;

    /// <summary>Every product that can be restored, with its drawing.</summary>
    List<ProductData> _products = [];

    public void ShowProduct(string productIdBody, ILocalizationService localization)
    {
        if (_products.Find(entry => entry.ProductDefinition.GetProductIdBody() == productIdBody) is not { } product)
        {
            World.Log.Error($"UIRestoredPurchaseItem: Product with id {productIdBody} not found");
            return;
        }
        _icon.Sprite = product.Icon;
        var name = localization.GetTranslation(product.ProductDefinition.GetName());
        _nameText.Value = product.Number > 0 ? $"{name} {product.Number}" : name;
    }
}
