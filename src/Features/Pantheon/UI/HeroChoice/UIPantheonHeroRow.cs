/*
 * Offers the league's heroes as tiles and reports the chosen one through a callback. The first
 * Show creates the tiles; later calls keep them and only replace the callback and the mark. A
 * click on an owned hero stores the choice, moves the mark and punches the tile, while a locked
 * hero gives an error sound and a message.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Engine.Injection;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>All heroes of the league, of whom one is chosen. Those who have not joined the player can't be.</summary>
public sealed class UIPantheonHeroRow : Component
{
    SceneObject _heroItemsContainer;
    Template<UIPantheonHeroSelectionItem> _heroSelectionItemPrefab;
    StringWithTranslation _lockedHeroClickMessage = "league.heroes.locked";

    readonly List<UIPantheonHeroSelectionItem> _heroDisplays = [];
    IInstantiator _instantiator;
    IHeroesService _heroes;
    IPantheonHeroSelectionService _selection;
    ILocalizationService _texts;
    IPopupTextMessageService _messages;
    IAudioService _audio;
    Action<IHeroDefinition> _choose;

    void Construct(IInstantiator instantiator, IHeroesService heroes, IPantheonHeroSelectionService selection, ILocalizationService texts,
        IPopupTextMessageService messages, IAudioService audio) =>
        (_instantiator, _heroes, _selection, _texts, _messages, _audio) = (instantiator, heroes, selection, texts, messages, audio);

    /// <param name="choose">Stores the hero whom the player clicks.</param>
    public void Show(IHeroDefinition? selected, Action<IHeroDefinition> choose)
    {
        // Replaced on each call, even when the tiles exist already, as they reach it through
        // OnHeroClicked.
        _choose = choose;
        if (_heroDisplays.Count == 0) CreateTiles();
        Mark(selected);
    }

    // Owned heroes first: with a new player the others are many.
    void CreateTiles()
    {
        // Heroes without a service item drop out at OfType. False sorts before true, so owned
        // heroes lead, and the sort is stable: locked A, owned B, locked C, owned D become B, D,
        // A, C.
        var known = _selection.GetAllPantheonHeroDefinitions().Select(hero => _heroes.GetHeroServiceItem(hero.GetDefinitionId()))
            .OfType<IHeroServiceItem>().OrderBy(hero => !hero.IsUnlocked());
        foreach (var hero in known)
        {
            var tile = _instantiator.Instantiate(_heroSelectionItemPrefab, _heroItemsContainer);
            tile.Initialize(hero, OnHeroClicked);
            _heroDisplays.Add(tile);
        }
    }

    void OnHeroClicked(IHeroServiceItem hero)
    {
        // Ownership is asked at the click, and a locked hero returns before the choice or the mark
        // can change.
        if (!hero.IsUnlocked())
        {
            _audio.PlaySfx("error");
            _messages.ShowMessage(_texts.GetTranslation(_lockedHeroClickMessage));
            return;
        }
        _choose(hero.GetDefinition());
        Mark(hero.GetDefinition());
        // The clicked item came from one of these tiles, so the search finds it.
        _heroDisplays.Find(tile => tile.GetHeroServiceItem() == hero)!.Transform.JPunch();
    }

    void Mark(IHeroDefinition? selected)
    {
        // Compares ids, so the definition need not be the same object as the tile's. A null
        // selection leaves every tile unmarked.
        foreach (var tile in _heroDisplays)
            tile.SetSelected(tile.GetHeroServiceItem().GetDefinitionId() == selected?.GetDefinitionId());
    }
}
