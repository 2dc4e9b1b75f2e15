using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Shop;

public enum EShopSectionType { None = 0, Offers = 1, Currency = 3, Guild = 4 }

public interface IShopPanel : IUIPanel
{
    void OpenShopSection(EShopSectionType section);
}

public sealed class ShopPanelData(EShopSectionType section = EShopSectionType.Offers, bool isOpenedFromGuildBossRaid = false,
    bool isOpenedFromGuildHall = false) : UIPanelData
{
    public EShopSectionType Section { get; } = section;
    public bool IsOpenedFromGuildBossRaid { get; } = isOpenedFromGuildBossRaid;
    public bool IsOpenedFromGuildHall { get; } = isOpenedFromGuildHall;
}
