/*
 * The shop's section can be chosen in the panel's data, where Offers is the default, or by calling
 * OpenShopSection.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Shop;

public enum EShopSectionType { None = 0, Offers = 1, Currency = 3, Guild = 4 }

public interface IShopPanel : IUIPanel
{
    void OpenShopSection(EShopSectionType section);
}

public sealed record ShopPanelData(EShopSectionType Section = EShopSectionType.Offers, bool IsOpenedFromGuildBossRaid = false,
    bool IsOpenedFromGuildHall = false) : UIPanelData;
