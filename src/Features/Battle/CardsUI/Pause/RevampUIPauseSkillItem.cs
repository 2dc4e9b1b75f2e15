/*
 * Fills one card entry from the battle's skill item and keeps the definition and pick count, which
 * the tooltip needs when the card is clicked.
 */
using Brimvale.Common.SkillCards;
using Brimvale.UI.Cards;

namespace Brimvale.Features.Battle.CardsUI;

/// <summary>A picked card in the pause, with a star for each pick.</summary>
public sealed class RevampUIPauseSkillItem : Component
{
    RevampUISkillCardItem _card;
    UISkillCardStarsLayout _stars;
    CardTooltip _tooltip;

    ISkillCardDefinition _skill;
    int _picks;

    public void Initialize(ISkillCardServiceItem item, int picks)
    {
        (_skill, _picks) = (item.GetDefinition(), picks);
        _card.SetData(_skill, item.GetLevel());
        // A card limited to 5 picks and taken twice passes 5 and 2; one without a limit passes 0
        // as its maximum.
        _stars.Show(_skill.HasLimitedActivations() ? item.GetMaxActivationsCount() : 0, picks);
    }

    void BUTTON_OnClick() => _tooltip.Show(_skill, _picks);
}
