using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Cards;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.HeroesPanel;

/// <summary>One perk in full, with its price. A perk that is a card shows that card.</summary>
public sealed class UIHeroPerkSection : Component
{
    Text _perkNameText, _perkDescriptionText;
    UITile _icon;
    RevampUISkillCardItemWithStats _card;
    UIButton _purchaseButton;
    SceneObject _learned, _nextButton;

    ILocalizationService _texts;
    ICardUpgradeService _cards;

    void Construct(ILocalizationService texts, ICardUpgradeService cards) => (_texts, _cards) = (texts, cards);

    public void Show(IHeroPerkServiceItem? perk, bool hasOthers)
    {
        Object.SetActive(perk != null);
        if (perk == null) return;

        ShowDefinition(perk.GetPerkDefinition());
        _nextButton.SetActive(hasOthers);
        _learned.SetActive(perk.IsAcquired());
        _purchaseButton.Object.SetActive(!perk.IsAcquired());
        _purchaseButton.Dimmed = !perk.CanBeLearnedNow();
        _purchaseButton.Value = perk.IsLocked()
            ? _texts.GetTranslation("perks.tooSoon", perk.GetRequiredLevel())
            : _texts.GetTranslation("perks.learn");
        _purchaseButton.Detail = perk.GetHeroTokensCostInfo().GetPaintedText();
    }

    void ShowDefinition(IHeroPerkDefinition perk)
    {
        _perkNameText.Value = perk.GetName(_texts);
        _icon.Object.SetActive(perk is not IHeroCardPerkDefinition);
        _card.Object.SetActive(perk is IHeroCardPerkDefinition);
        if (perk is not IHeroCardPerkDefinition cardPerk)
        {
            _icon.Icon = perk.GetIcon();
            _perkDescriptionText.Value = perk.GetDescription(_texts);
            return;
        }

        var (card, isUltimate) = (cardPerk.GetSkill(), perk is IUltimateCardDefinition);
        var level = isUltimate ? 0 : _cards.GetServiceItem(card.GetDefinitionId())?.Level ?? 0;
        _card.ShowSkill(card, currentActivationsCount: 0, level, defenseFactor: 1);
        _perkDescriptionText.SetKey(isUltimate ? "perks.ultimate.text" : "perks.permaCard.text", card.GetName(_texts));
    }
}
