/*
 * Shows one pack's header and a cell for each row that the calculator returns for it. Both the
 * single and the multiple odds panel hand it their sources through Display, which can be called
 * again for another pack.
 */
using Brimvale.Common.RewardPacks;
using Brimvale.Engine.Interface;
using Brimvale.Features.RewardPacks;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.CardPacks;

/// <summary>One pack's name over its odds.</summary>
public sealed class UIPackCardDropRatesPackSection : Component
{
    Text _packNameText;
    Image _packIconImage;
    SceneObject _cellsContainer;
    Template _cellPrefab;

    readonly List<UIPackCardDropRatesRewardCell> _cells = [];
    IInstantiator _instantiator;
    PackCardDropRatesCalculator _calculator;
    IRewardPacksService _packs;

    void Construct(IInstantiator instantiator, PackCardDropRatesCalculator calculator, IRewardPacksService packs) =>
        (_instantiator, _calculator, _packs) = (instantiator, calculator, packs);

    public void Display(PackCardDropRatesSource source)
    {
        DisplayHeader(source);
        PopulateCells(source);
    }

    void DisplayHeader(PackCardDropRatesSource source)
    {
        // The definition that comes with the source wins; the service is asked by id only if there
        // is none.
        var pack = source.PackDefinition?.RewardPackDefinition ?? _packs.GetRewardPackServiceItem(source.PackId)?.GetRewardPackDefinition();
        // Without a definition, or with an empty name key, the raw pack id is shown as plain text
        // instead of a translated name.
        if (pack is { Name.Key: not "" }) _packNameText.Key = pack.Name.Key;
        else _packNameText.Value = source.PackId;
        _packIconImage.Sprite = pack?.PackIcon;
    }

    void PopulateCells(PackCardDropRatesSource source)
    {
        var rows = _calculator.CalculateDropRates(source);
        _instantiator.AdjustUIItems(_cells, _cellPrefab, _cellsContainer, rows.Count, (cell, index) => cell.Display(rows[index]));
    }
}
