/*
 * Displays hero perks, with one concrete class for each perk type handled here. GetPerkType tells
 * a caller which perks a display is for. Display keeps the perk item and sets the hero's head, and
 * the subclasses add either the perk's own icon and texts or its card. The info button reads the
 * kept item, so Display must come before a press.
 */
using Brimvale.Common.BubblePopups;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Cards;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>A perk of one type, with the head of its hero and a button that explains it.</summary>
public abstract class AUIHeroPerkDisplay : Component
{
    protected Text _nameText;
    protected ILocalizationService _texts;
    Image _heroHeadImage;
    Box _bubbleInfoButton;
    IBubblePopupsService _bubbles;
    IHeroPerkServiceItem _heroPerkItem;

    void Initialize(ILocalizationService texts, IBubblePopupsService bubbles) => (_texts, _bubbles) = (texts, bubbles);

    public abstract EHeroPerkType GetPerkType();

    public virtual void Display(IHeroPerkServiceItem heroPerkItem)
    {
        _heroPerkItem = heroPerkItem;
        _heroHeadImage.Sprite = heroPerkItem.GetHeroServiceItem().GetDefinition().GetPreviewIconHead();
    }

    protected void BUTTON_ShowBubbleInfo()
    {
        var hero = _texts.GetTranslation(_heroPerkItem.GetHeroServiceItem().GetDefinition().GetNameKey());
        // The nobr tags keep the bracketed hero name from being split across two lines.
        var text = $"{_heroPerkItem.GetPerkDefinition().GetDescription(_texts)} <nobr>({hero})</nobr>";
        _bubbles.ShowTextBubble(text, _bubbleInfoButton.ScreenRect.Center);
    }
}

/// <summary>
/// Shows a perk through its own icon, name and, where that text exists, description; the subclasses
/// add only the type.
/// </summary>
public abstract class AUIHeroStatBonusPerkDisplay : AUIHeroPerkDisplay
{
    Image _bonusIconImage;
    Text? _descriptionText;

    public override void Display(IHeroPerkServiceItem heroPerkItem)
    {
        base.Display(heroPerkItem);
        var perk = heroPerkItem.GetPerkDefinition();
        _bonusIconImage.Sprite = perk.GetIcon();
        _nameText.Value = perk.GetName(_texts);
        _descriptionText?.Value = perk.GetDescription(_texts);
    }
}

/// <summary>A card at the level that it has in the collection.</summary>
public abstract class AUIHeroCardPerkDisplay : AUIHeroPerkDisplay
{
    RevampUISkillCardItemWithStats _card;
    ICardUpgradeService _cards;

    /// <summary>
    /// Handed on to ShowSkill with the card: 1 for perma cards, 0 for ultimate cards.
    /// </summary>
    protected abstract int Picks { get; }

    void Construct(ICardUpgradeService cards) => _cards = cards;

    public override void Display(IHeroPerkServiceItem heroPerkItem)
    {
        base.Display(heroPerkItem);
        // The cast throws if the definition is no card perk, so a subclass must name in
        // GetPerkType a type whose definitions carry a card.
        var card = ((IHeroCardPerkDefinition)heroPerkItem.GetPerkDefinition()).GetSkill();
        _nameText.Value = card.GetName(_texts);
        // A card for which the upgrade service returns no item is shown at level 0.
        _card.ShowSkill(card, Picks, _cards.GetServiceItem(card.GetDefinitionId())?.Level ?? 0, defenseFactor: 1);
    }
}

public sealed class UIHeroTalentPerkDisplay : AUIHeroStatBonusPerkDisplay
{
    public override EHeroPerkType GetPerkType() => EHeroPerkType.Talent;
}

public sealed class UIHeroSkillPerkDisplay : AUIHeroStatBonusPerkDisplay
{
    public override EHeroPerkType GetPerkType() => EHeroPerkType.Skill;
}

public sealed class UIHeroBonusPerkDisplay : AUIHeroStatBonusPerkDisplay
{
    public override EHeroPerkType GetPerkType() => EHeroPerkType.HeroBonus;
}

public sealed class UIPermaCardRewardDisplay : AUIHeroCardPerkDisplay
{
    protected override int Picks => 1;

    public override EHeroPerkType GetPerkType() => EHeroPerkType.PermaCard;
}

public sealed class UIUltimateSkillPerkDisplay : AUIHeroCardPerkDisplay
{
    protected override int Picks => 0;

    public override EHeroPerkType GetPerkType() => EHeroPerkType.UltimateCard;
}
