/*
 * Shows one hero card with its level and Pantheon price, and passes a click on it to whoever
 * showed it. Show binds the card, replaces the callback and clears the dimming, so a caller that
 * wants the card dimmed has to call SetDimmed after Show. Dimming changes only the look and
 * IsDimmed: a dimmed card still reports its clicks, and the receiver decides what they mean.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Cards;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>A card of the hero with what it costs of the starting cards' energy.</summary>
public sealed class UIPantheonHeroCardItem : Component
{
    RevampUISkillCardItem _uiCardItem;
    Text _priceText;

    /// <summary>Over a card that no longer fits.</summary>
    SceneObject? _dimOverlay;

    Color _priceNormalColor = Color.White, _priceDimmedColor = Palette.Lacking;

    ICardUpgradeService _cardUpgrades;
    Action<UIPantheonHeroCardItem>? _onClickCallback;

    public ISkillCardDefinition SkillCardDefinition { get; private set; }
    public bool IsDimmed { get; private set; }

    void Construct(ICardUpgradeService cardUpgrades) => _cardUpgrades = cardUpgrades;

    public void Show(ISkillCardDefinition card, Action<UIPantheonHeroCardItem>? onClick = null)
    {
        (SkillCardDefinition, _onClickCallback) = (card, onClick);
        // A card for which the upgrade service has no item is shown at level 0.
        _uiCardItem.SetData(card, _cardUpgrades.GetServiceItem(card.GetDefinitionId())?.Level ?? 0);
        _priceText.Value = $"{card.GetPantheonPrice()}";
        SetDimmed(false);
    }

    public void SetDimmed(bool isDimmed)
    {
        IsDimmed = isDimmed;
        _dimOverlay?.SetActive(isDimmed);
        _priceText.Color = isDimmed ? _priceDimmedColor : _priceNormalColor;
    }

    void BUTTON_OnClick() => _onClickCallback?.Invoke(this);
}
