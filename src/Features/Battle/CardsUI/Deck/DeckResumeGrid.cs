using System.Diagnostics.CodeAnalysis;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.CardsUI;

/// <summary>The small cards of a deck on their places, which move closer together when there are many.</summary>
public sealed class DeckResumeGrid : Component
{
    public const int GridItemMaxAmount = 20;

    const int RoomyAmount = 12;
    const int RoomyColumns = 4;
    const int CrowdedColumns = 5;

    readonly Dictionary<string, CardResumeDisplay> _displays = [];
    readonly List<Shape> _emptyPlaces = [];

    Grid _cards;
    Grid _places;
    Template _displayPrefab;
    Template _placePrefab;
    Vector2 _roomyCell;
    Vector2 _crowdedCell;

    IInstantiator _instantiator;

    /// <summary>By key: the card's identifier and the number of the pick, which is also the source of that pick's stat modifiers.</summary>
    public Dictionary<string, CardResumeDisplay> Displays => _displays;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    /// <summary>False when the grid is full or has that pick already.</summary>
    public bool Add(ISkillCardDefinition card, int activationCount, [NotNullWhen(true)] out CardResumeDisplay? display)
    {
        display = null;
        var key = SkillCardSource.Of(card.GetDefinitionId(), activationCount);
        if (_displays.Count >= GridItemMaxAmount || _displays.ContainsKey(key)) return false;

        _displays[key] = display = _instantiator.Instantiate<CardResumeDisplay>(_displayPrefab, _cards.Object);
        display.SetData(card);
        Arrange();
        return true;
    }

    /// <summary>Shows these picks in place of all others; a card that comes again counts as its next pick.</summary>
    public void Show(IEnumerable<ISkillCardDefinition> picks)
    {
        Clear();
        var counts = new Dictionary<ISkillCardDefinition, int>();
        foreach (var card in picks) Add(card, counts[card] = counts.GetValueOrDefault(card) + 1, out _);
    }

    public void Clear()
    {
        foreach (var display in _displays.Values)
        {
            display.Object.SetActive(false);
            display.Object.Destroy();
        }

        _displays.Clear();
        Arrange();
    }

    void Arrange()
    {
        var isCrowded = _displays.Count > RoomyAmount;
        _cards.Cell = _places.Cell = isCrowded ? _crowdedCell : _roomyCell;
        _cards.Columns = _places.Columns = isCrowded ? CrowdedColumns : RoomyColumns;
        _instantiator.AdjustUIItems(_emptyPlaces, _placePrefab, _places.Object, isCrowded ? GridItemMaxAmount : RoomyAmount, (_, _) => { });
    }
}
