using Brimvale.Common.CardUpgrades;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.CardUpgrades;

/// <summary>Headings and rows of cards, one below the other, for a list that makes only the rows in view.</summary>
public sealed class CardListSource(RecycledList scroller, IInstantiator instantiator) : IRowSource
{
    const int CardsPerRow = 3;

    readonly List<CardListRow> _kinds = [];
    readonly List<(CardListRow Kind, Action<SceneObject>? Bind)> _rows = [];

    public int Count => _rows.Count;

    public void Clear() => _rows.Clear();

    public void Add(CardListRow kind, Action<SceneObject>? bind = null)
    {
        if (!_kinds.Contains(kind)) _kinds.Add(kind);
        _rows.Add((kind, bind));
    }

    public void AddCards(CardListRow kind, IEnumerable<ICardUpgradeServiceItem> cards, Action<CardSlot> onClick)
    {
        foreach (var row in cards.Chunk(CardsPerRow)) Add(kind, cell => cell.GetComponent<CardsRowCell>()!.Show(row, onClick));
    }

    /// <summary>Shows what has been added, scrolled as far as before.</summary>
    public void Show() => scroller.Show(this);

    /// <summary>The cards of the topmost row in view.</summary>
    public IEnumerable<CardSlot> GetFirstRow() => Enumerable.Range(0, Count)
        .Select(index => scroller.CellOf(index)?.GetComponent<CardsRowCell>()).FirstOrDefault(row => row != null)?.ShownSlots ?? [];

    int IRowSource.KindOf(int index) => _kinds.IndexOf(_rows[index].Kind);
    float IRowSource.LengthOf(int index) => _rows[index].Kind.Height;
    SceneObject IRowSource.Create(int kind, SceneObject parent) => instantiator.Instantiate(_kinds[kind].Prefab, parent);
    void IRowSource.Bind(SceneObject cell, int index) => _rows[index].Bind?.Invoke(cell);
}
