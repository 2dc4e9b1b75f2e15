/*
 * Flattens sections of cards into one list of rows, so that a scroller can ask for any row by its
 * index. The constructor builds the list once, and the count, kind and length of the rows are read
 * from it. Create makes a cell for a kind and Bind fills it for an index, so a cell must be bound
 * only to rows of the kind it was made for.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Cards;

namespace Brimvale.UI.Pantheon;

public sealed record HexCardSection(string Title, IReadOnlyList<PantheonAttributeSkillCard> Cards);

/// <summary>Each section's title, then its cards in rows of three.</summary>
public sealed class UIPantheonHexCardsScrollerDelegate : IRowSource
{
    const int CARDS_PER_ROW = 3;
    const int CardsRow = 0, HeaderRow = 1;
    const float HeaderHeight = 130;

    readonly IInstantiator _instantiator;
    readonly Template _sectionHeaderCellPrefab;
    readonly Template _cardsRowCellPrefab;
    readonly List<(string? Title, PantheonAttributeSkillCard[] Cards)> _cells = [];

    public UIPantheonHexCardsScrollerDelegate(IInstantiator instantiator, Template sectionHeaderCellPrefab, Template cardsRowCellPrefab,
        IReadOnlyList<HexCardSection> sections)
    {
        (_instantiator, _sectionHeaderCellPrefab, _cardsRowCellPrefab) = (instantiator, sectionHeaderCellPrefab, cardsRowCellPrefab);
        foreach (var section in sections)
        {
            _cells.Add((section.Title, []));
            // A null title marks a row of cards. Seven cards give rows of 3, 3 and 1, and a
            // section without cards leaves only its header.
            _cells.AddRange(section.Cards.Chunk(CARDS_PER_ROW).Select(row => ((string?)null, row)));
        }
    }

    public int Count => _cells.Count;

    public int KindOf(int index) => _cells[index].Title == null ? CardsRow : HeaderRow;

    public float LengthOf(int index) => KindOf(index) == HeaderRow ? HeaderHeight : 0;

    public SceneObject Create(int kind, SceneObject parent) =>
        _instantiator.Instantiate(kind == HeaderRow ? _sectionHeaderCellPrefab : _cardsRowCellPrefab, parent);

    public void Bind(SceneObject cell, int index)
    {
        var (title, cards) = _cells[index];
        if (title != null)
        {
            cell.GetComponentInChildren<Text>()!.Value = title;
            return;
        }

        // Inactive faces are fetched too, since an earlier Bind of a shorter row may have switched
        // them off and they must come back for a full one.
        var faces = cell.GetComponentsInChildren<UIPantheonSkillItemVisuals>(includeInactive: true);
        for (var i = 0; i < faces.Count; i++)
        {
            faces[i].Object.SetActive(i < cards.Length);
            if (i < cards.Length) faces[i].ShowSkill(cards[i]);
        }
    }
}
