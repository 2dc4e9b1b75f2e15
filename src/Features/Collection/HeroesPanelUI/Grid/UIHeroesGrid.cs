using Brimvale.Common.Heroes;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.HeroesPanel;

/// <summary>One tile for each hero, in the roster's order.</summary>
public sealed class UIHeroesGrid : Component
{
    SceneObject _heroesContainer;
    Template _itemTemplate;

    readonly List<UIHeroSelectGridItem> _uiGridItems = [];
    IInstantiator _instantiator;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void Initialize(IEnumerable<IHeroServiceItem> heroServiceItems, Action<IHeroServiceItem> onItemClick)
    {
        foreach (var hero in heroServiceItems)
        {
            var tile = _instantiator.Instantiate<UIHeroSelectGridItem>(_itemTemplate, _heroesContainer);
            tile.Initialize(hero, onItemClick);
            _uiGridItems.Add(tile);
        }
    }

    public void SetSelectedHero(string heroId) => _uiGridItems.ForEach(tile => tile.SetSelected(tile.HeroId == heroId));
    public void SetEquippedHero(string heroId) => _uiGridItems.ForEach(tile => tile.SetEquipped(tile.HeroId == heroId));
}
