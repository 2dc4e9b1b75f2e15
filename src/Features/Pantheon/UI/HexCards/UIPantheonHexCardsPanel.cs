/*
 * Loads the hex cards, sorts them into titled sections and hands these to a recycled list.
 * OnShowStart starts the work without waiting and logs a failure. BuildSections takes the order
 * and titles of the sections from the category configs, and the cards from the deck service.
 */
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Pantheon;

/// <summary>The catalogue of all hex cards that a match can offer, in sections, the cheapest first.</summary>
public sealed class UIPantheonHexCardsPanel : UIPanel, IUIPantheonHexCardsPanel
{
    RecycledList _scroller;
    Template _sectionHeaderCellPrefab;
    Template _cardsRowCellPrefab;

    /// <summary>The sections in their order; a category that is not listed is not shown.</summary>
    List<PantheonHexCardCategoryConfig> _categoryConfigs = [];

    IInstantiator _instantiator;
    IHeroDecksService _decks;
    ISkillCardsPreloadService _preload;
    ILocalizationService _localization;

    void Construct(IInstantiator instantiator, IHeroDecksService decks, ISkillCardsPreloadService preload,
        ILocalizationService localization) =>
        (_instantiator, _decks, _preload, _localization) = (instantiator, decks, preload, localization);

    public override void OnShowStart() => PreloadAndRefreshAsync().LogFailure();

    async Task PreloadAndRefreshAsync()
    {
        // The list is filled only after the preload has finished; if that fails, the list isn't
        // touched.
        await _preload.PreloadPantheonBattleCardsAsync();
        _scroller.Show(new UIPantheonHexCardsScrollerDelegate(
            _instantiator, _sectionHeaderCellPrefab, _cardsRowCellPrefab, BuildSections()));
    }

    List<HexCardSection> BuildSections()
    {
        // Only attribute cards flagged for this panel are kept, grouped by their category.
        var cards = _decks.GetPantheonHexCards().OfType<PantheonAttributeSkillCard>()
            .Where(card => card.DisplayInHexCardsPanelUI).ToLookup(card => card.GetUICategory());
        // Follows the order of the configs and skips a category without cards, so no header stands
        // alone. Within a section, cards with a fixed price come before those with a variable one,
        // and each group rises in price: fixed 5, variable 1 and fixed 3 become fixed 3, fixed 5,
        // variable 1.
        return [.. _categoryConfigs.Where(config => cards.Contains(config.Category)).Select(config => new HexCardSection(
            _localization.GetTranslation(config.Title),
            [.. cards[config.Category].OrderBy(card => card is PantheonAttributeSkillCardWithVariablePrice)
                .ThenBy(card => card.GetPantheonPrice())]))];
    }
}

/// <summary>A section of the catalogue.</summary>
public sealed class PantheonHexCardCategoryConfig
{
    SkillCategory _category;
    /// <summary>
    /// Starts as Empty, so a config without a title still has a value to pass to the translation.
    /// </summary>
    StringWithTranslation _title = StringWithTranslation.Empty;

    public SkillCategory Category => _category;
    public StringWithTranslation Title => _title;
}
