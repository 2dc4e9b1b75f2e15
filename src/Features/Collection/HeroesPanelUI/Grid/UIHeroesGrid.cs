/*
 * Creates the hero tiles and passes on to them what concerns the whole grid: selection, equipped
 * hero and offer stickers. Initialize fills the list of tiles that the other methods go through,
 * so before it they do nothing. It draws no tile itself; InitializeHeroesLayout does that
 * afterwards.
 */
using Brimvale.Common.Heroes;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.HeroesPanel;

/// <summary>One tile for each hero, in the roster's order.</summary>
public sealed class UIHeroesGrid : Component
{
    const float DELAY_BETWEEN_EACH_HERO_ILLUSTRATION_FIRST_DISPLAY = 0.1f;

    SceneObject _heroesContainer;
    Template _itemTemplate;
    UIHeroTopView _heroTopView;

    readonly List<UIHeroSelectGridItem> _uiGridItems = [];
    IInstantiator _instantiator;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void Initialize(IEnumerable<IHeroServiceItem> heroServiceItems, Action<IHeroServiceItem> onItemClick)
    {
        foreach (var hero in heroServiceItems)
        {
            var tile = _instantiator.Instantiate<UIHeroSelectGridItem>(_itemTemplate, _heroesContainer);
            tile.Initialize(hero, onItemClick);
            // The tiles are added to those already there, so a second call with the same heroes
            // would show them twice.
            _uiGridItems.Add(tile);
        }
    }

    /// <summary>The first time, the portraits come one after the other.</summary>
    public void InitializeHeroesLayout()
    {
        // The first tile waits 0 seconds, the third 0.2.
        foreach (var (place, tile) in _uiGridItems.Index()) tile.UpdateLayout(place * DELAY_BETWEEN_EACH_HERO_ILLUSTRATION_FIRST_DISPLAY);
    }

    /// <summary>
    /// An id that no tile has takes the mark off all of them.
    /// </summary>
    public void SetSelectedHero(string heroId) => _uiGridItems.ForEach(tile => tile.SetSelected(tile.HeroId == heroId));
    public void SetEquippedHero(string heroId) => _uiGridItems.ForEach(tile => tile.SetEquipped(tile.HeroId == heroId));

    public void RefreshOfferValueStickers() => _uiGridItems.ForEach(tile =>
        tile.SetOfferValueStickerState(_heroTopView.TryGetValueStickerText(tile.GetHeroServiceItem(), out var value), value));
}
