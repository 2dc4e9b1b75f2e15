/*
 * Lists the odds of several packs at once, with one section for each valid pack, in order of
 * rising rarity. Each section works out its own rows.
 */
using Brimvale.Common.RewardPacks;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.CardPacks;

public sealed class UIPackCardDropRatesMultiPanel : UIPanel<UIPackCardDropRatesMultiPanelData>, IPackCardDropRatesMultiPanel
{
    SceneObject _packSectionsContainer;
    Template _packSectionPrefab;

    readonly List<UIPackCardDropRatesPackSection> _sections = [];
    IInstantiator _instantiator;
    IRewardPackDefinitionProvider _looks;

    void Construct(IInstantiator instantiator, IRewardPackDefinitionProvider looks) => (_instantiator, _looks) = (instantiator, looks);

    public override void OnShowStart()
    {
        if (_panelData == null)
        {
            Log.Error("UIPackCardDropRatesMultiPanel received null data");
            return;
        }

        // A pack without a definition has a null rarity and sorts first; equal rarities keep their
        // given order. The list is fixed here because the count and the callback's index must
        // agree.
        var packs = _panelData.Packs.Where(pack => pack.IsValid).OrderBy(pack => _looks.GetDefinition(pack.PackId)?.RarityLevel).ToList();
        _instantiator.AdjustUIItems(_sections, _packSectionPrefab, _packSectionsContainer, packs.Count,
            (section, index) => section.Display(packs[index]));
    }
}
