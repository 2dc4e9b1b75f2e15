/*
 * Shows one card and reports clicks on it. Show must come first: it stores the card and the
 * handler that Refresh, the two tests and the click use. A later Show replaces both, as when a row
 * is bound to other cards.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Cards;

namespace Brimvale.UI.CardUpgrades;

/// <summary>A card in a list, with its name, level and shards.</summary>
public sealed class CardSlot : Component
{
    RevampUISkillCardItemWithProgress _skillCardVisual;
    Text _name;
    Text _level;
    SceneObject _readyGlow;
    Button _button;

    ILocalizationService _localization;
    Action<CardSlot>? _onClick;

    public ICardUpgradeServiceItem Card { get; private set; }

    void Construct(ILocalizationService localization) => _localization = localization;

    public Button GetButton() => _button;
    public bool CanBeUpgraded() => Card.CanLevelUp(useCoin: true);
    public bool CanBeUpgradedWithJoker() => Card.CanLevelUpWithJokers();

    public void Show(ICardUpgradeServiceItem card, Action<CardSlot> onClick)
    {
        (Card, _onClick) = (card, onClick);
        Refresh();
    }

    public void Refresh()
    {
        _skillCardVisual.SetData(Card.CardDefinition, animateReveal: false);
        _name.Value = Card.CardDefinition.GetName(_localization);
        // Levels count from 0 in the data and from 1 on screen, so level 4 reads 5.
        _level.SetKey("cardview.level", Card.Level + 1);
        _readyGlow.SetActive(CanBeUpgraded());
    }

    /// <summary>
    /// Passes the slot rather than the card, since the library also needs its position.
    /// </summary>
    void BUTTON_Open() => _onClick?.Invoke(this);
}
