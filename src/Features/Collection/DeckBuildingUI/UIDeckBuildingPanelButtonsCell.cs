/*
 * Switches between two tabs through the caller's callback, which gets false for the deck tab and
 * true for the other; a click restyles nothing by itself, as the styles change only when the owner
 * calls SetData.
 */
using Brimvale.Common.Heroes;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.DeckBuilding;

public sealed class UIDeckBuildingPanelButtonsCell : Component
{
    UIButton _deckTab;
    UIButton _deckBuildingTab;
    CustomizeButtonNotification _customizeButtonNotification;
    Action<bool> _showTab;

    public void SetData(bool isDeckBuildingTab, Action<bool> showTab, IHeroServiceItem hero)
    {
        _showTab = showTab;
        _deckTab.Style = isDeckBuildingTab ? ButtonStyle.Secondary : ButtonStyle.Primary;
        _deckBuildingTab.Style = isDeckBuildingTab ? ButtonStyle.Primary : ButtonStyle.Secondary;
        _customizeButtonNotification.SetHeroServiceItem(hero);
    }

    void BUTTON_Deck() => _showTab(false);
    void BUTTON_Custo() => _showTab(true);
}
