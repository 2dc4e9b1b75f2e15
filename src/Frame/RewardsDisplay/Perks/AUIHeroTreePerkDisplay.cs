/*
 * Displays nodes of a hero's talent tree. A caller compares GetPerkType with the node's type
 * before it calls Display; the base class sets the hero's head, and the subclasses for cards and
 * talents add content from the node's definition.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Cards;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>A talent tree's node of one type, with the head of its hero.</summary>
public abstract class AUIHeroTreePerkDisplay : Component
{
    Image _heroHeadImage;

    public abstract TreePerkType GetPerkType();

    public virtual void Display(IHeroTreePerkServiceItem heroTreePerkItem) =>
        _heroHeadImage.Sprite = heroTreePerkItem.HeroServiceItem.GetDefinition().GetPreviewIconHead();
}

/// <summary>
/// Needs no Display of its own: the hero's head from the base class is all that it sets.
/// </summary>
public sealed class UIHeroUnlockSlotTreePerkDisplay : AUIHeroTreePerkDisplay
{
    public override TreePerkType GetPerkType() => TreePerkType.CardSlotUnlock;
}

public sealed class UISkillTreePerkDisplay : AUIHeroTreePerkDisplay
{
    RevampUISkillCardItemWithStats _card;

    public override TreePerkType GetPerkType() => TreePerkType.Card;

    public override void Display(IHeroTreePerkServiceItem heroTreePerkItem)
    {
        // Tested before the base call, so a definition of another kind leaves even the hero's head
        // untouched.
        if (heroTreePerkItem.Definition is not ICardTreePerkDefinition node) return;
        base.Display(heroTreePerkItem);
        // The level is fixed at 0 here, unlike the perk cards, which ask the upgrade service for
        // theirs.
        _card.ShowSkill(node.Card, 0, level: 0, defenseFactor: 1);
    }
}

public sealed class UIHeroUnlockTalentTreePerkDisplay : AUIHeroTreePerkDisplay
{
    Image _talentIcon;
    Text _talentName;
    Text _talentDesc;
    ILocalizationService _texts;

    void Initialize(ILocalizationService texts) => _texts = texts;

    public override TreePerkType GetPerkType() => TreePerkType.Talent;

    public override void Display(IHeroTreePerkServiceItem heroTreePerkItem)
    {
        if (heroTreePerkItem.Definition is not ITalentTreePerkDefinition talent) return;
        base.Display(heroTreePerkItem);
        _talentIcon.Sprite = talent.GetIcon();
        _talentName.Value = talent.GetName(_texts);
        _talentDesc.Value = talent.GetDescription(_texts);
    }
}
