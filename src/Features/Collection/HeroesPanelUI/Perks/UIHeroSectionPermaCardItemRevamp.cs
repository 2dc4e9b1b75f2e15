/*
 * Extends the perk tile with a full skill card, which is redrawn whenever the selection is set.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Heroes;
using Brimvale.UI.Cards;

namespace Brimvale.UI.HeroesPanel;

/// <summary>A card that the hero starts with, at the level that it has in the collection.</summary>
public sealed class UIHeroSectionPermaCardItemRevamp : UIHeroSectionPerkItem
{
    RevampUISkillCardItemWithStats _skillCardItemWithStats;
    ICardUpgradeService _cards;

    protected override float SelectedScale => 1.1f;

    void Construct(ICardUpgradeService cards) => _cards = cards;

    public override void SetSelected(bool isSelected)
    {
        base.SetSelected(isSelected);
        // The cast throws for other kinds of perk, so this tile belongs only in a section of perma
        // cards.
        var card = ((IPermaCardDefinition)Perk.GetPerkDefinition()).GetSkill();
        // A card without an item in the collection is shown at level 0.
        var level = _cards.GetServiceItem(card.GetDefinitionId())?.Level ?? 0;
        _skillCardItemWithStats.ShowSkill(card, currentActivationsCount: isSelected ? 1 : 0, level, defenseFactor: 1);
    }
}
