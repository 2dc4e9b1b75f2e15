/*
 * Lists cheats that act directly on the gear, merge, enhance and chest services of the running
 * game. Counts and levels are read when GetCheats builds the list, while the callbacks work on
 * whatever is owned when they are used. The rarity choice is shared state: _rarity holds an index
 * into AllRarityDefinitions, starts at the first one, and is read by WearSet and AddHeap, so it
 * has to be chosen before them.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Gear;
using Brimvale.Common.Rewards;
using Brimvale.Features.GearMerge;
using Brimvale.UI.Panels;

namespace Brimvale.Features.Gear;

public sealed class GearCheats(IGearService gear, IGearMergeService merges, IGearEnhanceService enhancing,
    IGearChestsService chests, ScenePanels panels, ICheatsService cheats, IRandom random) : ICheatPage
{
    const int Heap = 1000;

    int _rarity;

    public string Title => "Gear";

    /// <summary>
    /// Must keep the order of AllSetDefinitions, because the chosen index is used to look up the
    /// set there.
    /// </summary>
    string[] Sets => [.. gear.AllSetDefinitions.Select(set => set.GetDefinitionId().Replace("set-", ""))];

    public IEnumerable<Cheat> GetCheats() =>
    [
        new CheatNote($"{gear.RegularItems.Count} ordinary pieces, {gear.SGradeItems.Count} S-grade"),
        new CheatChoice("Rarity", [.. gear.AllRarityDefinitions.Select(rarity => rarity.GetDefinitionId().Replace("gear-", ""))],
            chosen => _rarity = chosen, _rarity),
        new CheatChoice("Wear a set of that rarity", Sets, WearSet),
        new CheatChoice("Wear an S-grade set", Sets, WearSGradeSet),
        new CheatButton("Enhance what is worn", EnhanceWorn),
        CheatNumber.Whole("Level of every slot", (int)gear.GetSlotsAverageLevel(), cheats.SetGearLevel, least: 1, most: 100),
        new CheatButton("Every slot to its top level", cheats.MaxGearLevels),
        CheatNumber.Whole("More designs for every slot", 100, cheats.UpdateGearDesign, least: 1),
        new CheatButton("Open 100 S chests", OpenSChests),
        new CheatButton($"Add {Heap} pieces", () => InOneGo(AddHeap)),
        new CheatButton("Throw all gear away", () => InOneGo(ThrowAway)),
    ];

    void WearSet(int set)
    {
        foreach (var piece in gear.GetRegularDefinitionsForSet(gear.AllSetDefinitions[set]))
        {
            // Equipping takes off what the slot held but leaves it in the bag, so each use adds
            // another full set of pieces.
            gear.EquipItem(gear.AddRegularItem(piece, gear.AllRarityDefinitions[_rarity]));
        }
    }

    void WearSGradeSet(int set)
    {
        foreach (var piece in gear.GetSGradeDefinitionsForSet(gear.AllSetDefinitions[set])) gear.EquipItem(gear.AddSGradeItem(piece));
    }

    void EnhanceWorn()
    {
        // Ordinary pieces drop out at OfType, and each remaining piece gets one enhancement for
        // each press of the button.
        foreach (var item in gear.EquippedItems.OfType<ISGradeGearServiceItem>().Where(enhancing.SGearCanBeEnhanced))
        {
            enhancing.EnhanceWithoutConsuming(item);
        }
    }

    void OpenSChests()
    {
        var granted = chests.GetSGradeChestServiceItem().OpenAndClaimRewards(100);
        // The chests are opened by now, so having no current panel skips only the display.
        panels.Current?.Open<IRewardPanel>(new UIRewardPanelData([.. granted]));
    }

    void AddHeap()
    {
        for (var added = 0; added < Heap; added++)
        {
            // The chosen rarity bounds the draw here instead of fixing it as in WearSet, so the
            // heap comes out mixed.
            gear.AddRegularItem(gear.GetRandomRegularGearDefinition(), gear.AllRarityDefinitions[random.Next(_rarity + 1)]);
        }
    }

    void ThrowAway()
    {
        // ToList takes a snapshot, because each removal shrinks the list being walked and would
        // break the enumeration.
        foreach (var item in gear.RegularItems.ToList()) gear.RemoveRegularItem(item);
        foreach (var item in gear.SGradeItems.ToList()) gear.RemoveSGradeItem(item);
    }

    void InOneGo(Action change)
    {
        // Leaving the using block ends the hold even when the change throws, so merge updates are
        // not left waiting.
        using (merges.HoldUpdates()) change();
    }
}
