/*
 * Explains a slot node in a bubble when it is clicked.
 */
namespace Brimvale.UI.HeroesPanel;

public sealed class UIHeroTreePerkPanelSlotUnlockCell : AUIHeroTreePerkPanelNodeCell
{
    void BUTTON_Click() => Explain(_texts.GetTranslation("tree.slot"));
}
