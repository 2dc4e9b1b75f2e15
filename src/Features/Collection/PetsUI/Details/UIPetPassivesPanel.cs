/*
 * Lists the passive bonuses of a pet, one row per milestone level, and opens at the latest one
 * that the pet has reached.
 */
using Brimvale.Common.Pets;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Pets;

/// <summary>What each fifth level of a pet gives to all pets.</summary>
public sealed class UIPetPassivesPanel : UIPanel<UIPetPassivesPanelData>, IUIPetPassivesPanel
{
    const int LevelsApart = PetRarityDefinition.LevelsPerPassive;

    RecycledList _list;
    Template _petPassivePrefab;
    IInstantiator _instantiator;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public override void OnShowStart()
    {
        var pet = _panelData.PetServiceItem;
        // Row 0 stands for the first milestone. With 5 levels apart, a maximum level of 52 gives
        // 10 rows, for levels 5 to 50.
        _list.Show(pet.MaxLevel / LevelsApart, parent => _instantiator.Instantiate<UIPetPassiveDisplay>(_petPassivePrefab, parent),
            (row, index) => row.Show(pet, (index + 1) * LevelsApart));
        // Below the first milestone the row would be -1, so the list isn't scrolled.
        if (pet.Level >= LevelsApart) _list.ScrollToRow(pet.Level / LevelsApart - 1, glide: false);
    }
}
