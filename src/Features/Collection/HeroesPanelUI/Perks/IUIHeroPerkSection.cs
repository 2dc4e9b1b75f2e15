using System.Numerics;
using Brimvale.Common.Heroes;

namespace Brimvale.UI.HeroesPanel;

/// <summary>The page of one kind of perk.</summary>
public interface IUIHeroPerkSection
{
    void Initialize(IReadOnlyList<IHeroPerkServiceItem> perkServiceItems, Action<IHeroPerkServiceItem, Vector2> onPurchaseClick,
        Action<IHeroPerkServiceItem> onPerkItemClicked);

    void SetVisible(bool isVisible);

    /// <summary>Shows again what can have changed: what is learned, locked and affordable.</summary>
    void Refresh();

    void SelectPerkItem(IHeroPerkServiceItem perk);
    EHeroPerkType GetPerkType();
}
