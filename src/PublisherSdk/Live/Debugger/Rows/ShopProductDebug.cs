/*
 * Shows one product as a foldable group of rows: fixed facts first, then one row for each item of
 * its reward. The rows live in a container of their own, so folding switches that container alone.
 * ShopProductLabel also lends its Line format to the shop's section.
 */
using Brimvale.Engine.Interface;
using Zarnok.Live.Shop;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Debugger;

/// <summary>One product of the live shop, folded at first.</summary>
public sealed class ShopProductDebug : Foldable
{
    Text _title;
    SceneObject _rows;

    public void Init(Product product)
    {
        _title.ShowPlain(product.name);
        (string Key, object Value)[] facts =
        [
            ("ID", product.id), ("Name", product.name), ("Price Type", product.price.type),
            ("Apple Product ID", product.price.appleProductId), ("Android Product ID", product.price.androidProductId),
            ("Position", product.productIndex), ("Size", product.size), ("Reward Name", product.reward.name),
        ];
        foreach (var (key, value) in facts) Screen.Make(Screen.Rows.productLabel, _rows).Show(key, value);
        foreach (var item in product.reward.items)
        {
            var row = Screen.Make(Screen.Rows.keyValuePair, _rows);
            row.ShowKey(item.name);
            row.ShowValue(item.quantity);
        }
        // Comes last, and hides the finished rows while setting the switch and the arrow to match.
        Toggle(false);
    }

    protected override void OnToggled(bool isOpen) => _rows.SetActive(isOpen);
}

public sealed class ShopProductLabel : Component
{
    const int LongestValue = 200;

    Text _labelTXT;

    /// <summary>
    /// Cuts the value before escaping it, so the cut cannot split an escape: of 250 characters the
    /// first 200 are escaped. The key goes in as it is, so pass fixed captions only.
    /// </summary>
    public static string Line(string key, object value) => $"<b>{key}:</b> {Text.Escape(string.Concat($"{value}".Take(LongestValue)))}";

    public void Show(string key, object value) => _labelTXT.Value = Line(key, value);
}
