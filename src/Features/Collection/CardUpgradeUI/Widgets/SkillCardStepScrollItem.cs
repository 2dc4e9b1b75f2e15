/*
 * Draws a skill card at a given level, compared with another level, and passes taps on to whoever
 * subscribes to Tapped.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Cards;

namespace Brimvale.UI.CardUpgrades;

/// <summary>A card at one milestone, with that level in place of its name.</summary>
public sealed class SkillCardStepScrollItem : Component, ITapListener
{
    RevampUISkillCardItemWithStats _cardItem;
    Text _nameBand;

    public event Action? Tapped;

    public void SetData(ISkillCardDefinition cardDefinition, int level, int compareToLevel)
    {
        _cardItem.ShowSkill(cardDefinition, currentActivationsCount: 0, level, compareToLevel, defenseFactor: 1, animateReveal: false);
        // Comes after ShowSkill so that the level has the last word on this text; level 0 reads as
        // 1.
        _nameBand.SetKey("cardview.level", level + 1);
    }

    void ITapListener.OnTapped(PointerState pointer) => Tapped?.Invoke();
}
