/*
 * Turns a chest's drop rates into a flat list of rows and serves them to a recycled list.
 * OnShowStart rebuilds the rows from the panel data, with AddBlock adding a band and then its
 * pieces in rows of up to six. The list then asks back through IRowSource for the count, kind,
 * length and cell of a row, and has Bind fill that cell.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.GearChests;

/// <summary>All that a chest may give: a band for each rarity, the highest first, and under it every piece with its own chance.</summary>
public sealed class UIGearChestDropRatesPanel : UIPanel<UIGearChestDropRatesPanelData>, IUIGearChestDropRatesPanel, IRowSource
{
    const int PiecesInARow = 6;
    const int BandKind = 0, PiecesKind = 1;

    /// <summary>
    /// The list's indexes point into this, so it is filled before the list is shown and left alone
    /// until the next showing.
    /// </summary>
    readonly List<Row> _rows = [];

    RecycledList _list;
    Template _bandPrefab, _piecesPrefab;
    float _bandHeight;

    IGearService _gear;
    IInstantiator _instantiator;
    SGradeGearVisualsConfig _sGradeLook;

    int IRowSource.Count => _rows.Count;

    void Construct(IGearService gear, IInstantiator instantiator, SGradeGearVisualsConfig sGradeLook) =>
        (_gear, _instantiator, _sGradeLook) = (gear, instantiator, sGradeLook);

    public override void OnShowStart()
    {
        _rows.Clear();
        // A share of 0 leaves out the whole S-grade block, as for chests whose data is made
        // without S-grade pieces.
        if (_panelData.SGradeProbability is > 0 and var share)
            AddBlock(_sGradeLook.SGradeName, _sGradeLook.Color, share, _gear.SGradeGearDefinitions.Select(_gear.CreateSGradePreview));
        foreach (var (rarity, rate) in _panelData.RarityProbabilities.OrderByDescending(row => row.RarityDefinition.Rarity))
        {
            // The same regular pieces stand under every rarity, each time as previews of that
            // rarity.
            var previews = _gear.RegularGearDefinitions.Select(piece => _gear.CreateRegularItemPreview(piece, rarity));
            AddBlock(rarity.Name, rarity.Color, rate, previews);
        }

        _list.Show(this);
    }

    int IRowSource.KindOf(int index) => _rows[index] is Band ? BandKind : PiecesKind;

    float IRowSource.LengthOf(int index) => _rows[index] is Band ? _bandHeight : 0;

    SceneObject IRowSource.Create(int kind, SceneObject parent) =>
        _instantiator.Instantiate(kind == BandKind ? _bandPrefab : _piecesPrefab, parent);

    void IRowSource.Bind(SceneObject cell, int index)
    {
        if (_rows[index] is Band band) cell.GetComponent<UIGearChestDropRatesRarityBand>()!.Show(band.Name, band.Color, band.DropRate);
        if (_rows[index] is not Pieces row) return;
        // Inactive items are included because a cell used before for a short row has hidden some,
        // and they must come back for a full one. With 14 pieces the rows hold 6, 6 and 2, so in
        // the last one the items from the third place on are hidden.
        foreach (var (place, item) in cell.GetComponentsInChildren<UIGearChestDropRatesGearItem>(includeInactive: true).Index())
        {
            item.Object.SetActive(place < row.Items.Length);
            if (place < row.Items.Length) item.ShowItem(row.Items[place], row.DropRate);
        }
    }

    void AddBlock(StringWithTranslation name, Color color, float dropRate, IEnumerable<IGearItemInfo> previews)
    {
        // Made into a list once, as the previews are both cut into rows and counted.
        var pieces = previews.ToList();
        _rows.Add(new Band(name, color, dropRate));
        // The band's rate is split evenly: 0.12 over 8 pieces shows 0.015 for each. Without pieces
        // the band stands alone.
        _rows.AddRange(pieces.Chunk(PiecesInARow).Select(row => new Pieces(row, dropRate / pieces.Count)));
    }

    abstract record Row;

    sealed record Band(StringWithTranslation Name, Color Color, float DropRate) : Row;

    sealed record Pieces(IGearItemInfo[] Items, float DropRate) : Row;
}
