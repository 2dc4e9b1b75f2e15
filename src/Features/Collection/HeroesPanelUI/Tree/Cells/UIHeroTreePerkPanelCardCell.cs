/*
 * Fills a node's cell with the card it grants, and opens that card's upgrade panel on a click.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Heroes;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.Cards;

namespace Brimvale.UI.HeroesPanel;

public sealed class UIHeroTreePerkPanelCardCell : AUIHeroTreePerkPanelNodeCell
{
    RevampUISkillCardItemWithProgress _skillCardVisual;
    Text _nameText;

    ICardUpgradeService _cards;
    IPanelService _panels;

    /// <summary>
    /// The cast holds because the list's delegate picks this cell's prefab by the node's
    /// TreePerkType, so only card nodes may be bound to it.
    /// </summary>
    ICardTreePerkDefinition Node => (ICardTreePerkDefinition)Definition;

    void Construct(ICardUpgradeService cards, IPanelService panels) => (_cards, _panels) = (cards, panels);

    protected override void Refresh()
    {
        _skillCardVisual.SetData(Node.Card, animateReveal: false);
        _nameText.Value = Node.Card.GetName(_texts);
    }

    void BUTTON_CardClicked() => _panels.Open<IUIHeroSkillCardUpgradePanel>(
        new UIHeroSkillCardUpgradePanelData(_cards.GetServiceItem(Node.GetSkillCardDefinitionId())!, null, _picture.ScreenRect.Center));
}
