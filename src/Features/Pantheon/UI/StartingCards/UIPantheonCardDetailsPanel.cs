/*
 * Shows one card with its level, price and rarity, and a single button whose meaning depends on
 * the panel data. The button only closes, takes the card out of its slot, or asks the opener to
 * equip it. OnShowStart picks the wording and EquipOrUnequip the action from the same data, so a
 * new case has to be added to both.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;
using Brimvale.UI.Cards;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>A starting card in full, to be taken or given back.</summary>
public sealed class UIPantheonCardDetailsPanel : UIPanel<UIPantheonCardDetailsPanelData>, IUIPantheonCardDetailsPanel
{
    RevampUISkillCardItemWithStats _skillCardItemWithStats;
    Text _title, _rarityText, _priceText;
    UIButton _actionButton;
    StringWithTranslation _equipText = "league.equip", _unequipText = "league.unequip", _closeText = "league.close";
    string _openSound = "card-turn";

    ILocalizationService _localizationService;
    ICardUpgradeService _cardUpgradeService;
    IHeroDecksService _heroDecksService;
    IAudioService _audioService;

    void Construct(ILocalizationService localization, ICardUpgradeService cardUpgrades, IHeroDecksService decks, IAudioService audio) =>
        (_localizationService, _cardUpgradeService, _heroDecksService, _audioService) = (localization, cardUpgrades, decks, audio);

    public override void OnShowStart()
    {
        var card = _panelData.SkillCardDefinition;
        // A card without an upgrade entry is shown at level 0.
        var level = _cardUpgradeService.GetServiceItem(card.GetDefinitionId())?.Level ?? 0;
        _title.Value = card.GetName(_localizationService);
        _skillCardItemWithStats.ShowSkill(card, currentActivationsCount: 0, level, defenseFactor: 1);
        _priceText.Value = $"{card.GetPantheonPrice()}";
        // The order matters: a panel meant only for closing says so even when the card sits in a
        // slot.
        _actionButton.Text = (_panelData switch
        {
            { IsCloseActionOnly: true } => _closeText,
            { EquippedInSlot: not null } => _unequipText,
            _ => _equipText,
        }).Key;
        ShowRarity();
        _audioService.PlaySfx(_openSound);
    }

    /// <summary>Of a hero's own card, whose it is.</summary>
    void ShowRarity()
    {
        var card = _panelData.SkillCardDefinition;
        if (!card.IsHeroCard())
        {
            _rarityText.Value = _localizationService.GetTranslation(card.GetRarityData().GetLocalizedName());
            _rarityText.Color = card.GetRarityData().GetColor();
            return;
        }

        // If several heroes use the card, the first one found names it. With none, the key becomes
        // null and the colour stays as it was.
        var hero = _heroDecksService.GetHeroesUsingSkill(card).FirstOrDefault();
        _rarityText.Key = hero?.GetNameKey();
        if (hero != null) _rarityText.Color = hero.GetHeroCardColorSchemeDefinition().GetBackgroundColor();
    }

    void EquipOrUnequip()
    {
        if (_panelData.EquippedInSlot is { } slot)
        {
            // Giving a card back is done here, and the callback reports it afterwards. Equipping
            // is only requested, as this panel knows no slot to put the card in.
            slot.EquipCard(null);
            _panelData.OnUnequipCompleted?.Invoke();
        }
        else _panelData.OnEquipRequested?.Invoke(_panelData.SkillCardDefinition);
    }

    void BUTTON_OnActionClick()
    {
        if (!_panelData.IsCloseActionOnly) EquipOrUnequip();
        // Closes in every case, without waiting to learn what became of an equip request.
        Close();
    }
}
