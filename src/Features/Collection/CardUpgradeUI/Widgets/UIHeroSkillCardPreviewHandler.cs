/*
 * Describes an upgrade by comparing a card's service items at two neighbouring levels and keeping
 * a line only for what differs. Initialize supplies the services and SetSkill the card; both have
 * to run before BuildUpgradeDescription, which reads them unchecked.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Localization;
using Brimvale.Common.SkillCards;
using static Brimvale.Common.SkillCards.ISkillCardServiceItem;

namespace Brimvale.UI.CardUpgrades;

/// <summary>Puts into words what a level changes about a card.</summary>
public sealed class UIHeroSkillCardPreviewHandler : Component
{
    StringWithTranslation _newActivationText = StringWithTranslation.Empty;
    StringWithTranslation _priceReductionText = StringWithTranslation.Empty;

    ILocalizationService _localization;
    ISkillCardService _skillCards;
    ICardUpgradeServiceItem _card;

    void Initialize(ILocalizationService localization, ISkillCardService skillCards) =>
        (_localization, _skillCards) = (localization, skillCards);

    public void SetSkill(ICardUpgradeServiceItem card) => _card = card;

    /// <summary>One line for each change; empty when the level brings only its stars.</summary>
    public string BuildUpgradeDescription(int nextLevel)
    {
        // nextLevel is the level reached: 3 compares level 2 with level 3.
        var before = _skillCards.GetServiceItem(_card.CardDefinition, nextLevel - 1);
        var after = _skillCards.GetServiceItem(_card.CardDefinition, nextLevel);
        // Activations count only when they rise and the price only when it falls; otherwise the
        // entry is an empty string, which the join leaves out.
        string[] lines =
        [
            IfChanged(DescriptionType.Main),
            IfChanged(DescriptionType.Secondary),
            after.GetMaxActivationsCount() > before.GetMaxActivationsCount() ? _localization.GetTranslation(_newActivationText) : "",
            after.GetPrice(0) < before.GetPrice(0) ? _localization.GetTranslation(_priceReductionText) : "",
        ];
        return string.Join('\n', lines.Where(line => line != ""));

        // Gives the whole text of the higher level, not the difference between the two.
        string IfChanged(DescriptionType kind) =>
            after.GetDescription(kind, null, 1) is var text && text != before.GetDescription(kind, null, 1) ? text : "";
    }
}
