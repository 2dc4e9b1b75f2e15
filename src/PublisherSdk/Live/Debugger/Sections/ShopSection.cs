/*
 * Fills the shop part of the debug screen: the source, two facts about the shop, and its sections
 * under a counted heading. Init needs a manager whose GameShop is already there; a null manager
 * only brings up a message.
 */
using Brimvale.Engine.Interface;
using Zarnok.Live.Shop;

namespace Zarnok.Live.Debugger;

public sealed class ShopSection : DocumentSection
{
    Text _shopIdTxt;
    Text _defaultTxt;
    ShopSubheader _subHeader;
    SceneObject _contentTransform;

    public void Init(ShopManager? manager)
    {
        if (manager is null)
        {
            Screen.ShowTabMessage("The Debug ShopManager is null");
            return;
        }
        // The document is fetched at the click, so the button copies what RemoteConfig holds then.
        ShowSource("Shop", manager.ConfigResponse, () => manager.RemoteConfig, "Shop Server data copied to clipboard");
        _shopIdTxt.Value = ShopProductLabel.Line("Shop ID", manager.GameShop.id);
        _defaultTxt.Value = ShopProductLabel.Line("Default Shop", manager.GameShop.isdefaultstore);
        _subHeader.Init(manager.GameShop, _contentTransform);
    }
}
