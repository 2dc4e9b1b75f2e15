/*
 * Offers cheats that fill, empty or level the gear bag. GetCheats ties the labels to the methods
 * below it. Most pieces arrive as rewards through Claim, while the cheats for adding or removing a
 * regular piece and for the swap change the gear service directly. The cheats act on the live
 * services, so their effects add up from one press to the next.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Cheats;
using Brimvale.Common.Gear;
using Brimvale.Common.Rewards;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Gear;

/// <summary>Fills the bag, for trying the gear screens by hand.</summary>
public sealed class TestGearButtons(IGearService gear, IDesignsService designs, IRewardsService rewards, ScenePanels panels, IRandom random)
    : ICheatPage
{
    static readonly GearSlotType[] Slots = Enum.GetValues<GearSlotType>();

    public string Title => "Bag";

    /// <summary>
    /// Relies on the rarities being listed from lowest to highest; BUTTON_AddAllGear takes the last
    /// of them as the top.
    /// </summary>
    IGearRarityDefinition Lowest => gear.AllRarityDefinitions[0];

    public IEnumerable<Cheat> GetCheats() =>
    [
        new CheatNote($"{gear.AllItems.Count} pieces"),
        new CheatButton("Open the gear screen", OpenGearPanel),
        new CheatButton("10 designs for some slot", BUTTON_AddRandomDesigns),
        new CheatButton("No designs for some slot", BUTTON_SetRandomDesignsToZero),
        new CheatButton("A common piece", BUTTON_AddRandomCommonGear),
        new CheatButton("Every piece, common", BUTTON_AddAllCommonGear),
        new CheatButton("Every piece, top rarity", BUTTON_AddAllGear),
        new CheatButton("Every piece, top level", BUTTON_AddAllMaxedGear),
        new CheatButton("An S-grade piece", BUTTON_AddRandomSGradeGear),
        new CheatButton("Every S-grade piece", BUTTON_AddAllSGradeGear),
        new CheatButton("Add any piece", AddItem),
        new CheatButton("Remove any piece", RemoveItem),
        new CheatButton("Swap all for 300 alike", BUTTON_TestMergeAll),
    ];

    /// <summary>
    /// Does nothing while there is no current set of panels.
    /// </summary>
    void OpenGearPanel() => panels.Current?.Open<IGearPanel>(new UIGearPanelData());

    void BUTTON_AddRandomDesigns() => designs.AddDesigns(random.Pick(Slots), 10);

    void BUTTON_SetRandomDesignsToZero()
    {
        // Picks among slots that have designs, so a press isn't wasted on an empty one; with none
        // stocked it does nothing.
        var stocked = Array.FindAll(Slots, slot => designs.GetDesignsAmount(slot) > 0);
        if (stocked.Length > 0) designs.SetDesignsAmount(random.Pick(stocked), 0);
    }

    void BUTTON_AddRandomCommonGear() => Claim(rewards.CreateRandomGearReward(1, Lowest, isMerged: false));

    void BUTTON_AddAllCommonGear() => AddEveryPiece(Lowest);

    void BUTTON_AddAllGear() => AddEveryPiece(gear.AllRarityDefinitions[^1]);

    void BUTTON_AddAllMaxedGear()
    {
        // Comes first so that there is a piece of each regular definition to level.
        BUTTON_AddAllGear();
        // OfType drops the nulls that stand for definitions without a piece.
        foreach (var item in gear.RegularGearDefinitions.Select(gear.GetBestItemForDefinition).OfType<IGearServiceItem>())
        {
            // Counts the steps itself: from level 3 to a maximum of 10 it makes seven calls, and
            // it ends even if a call changes nothing.
            for (var level = item.Level; level < item.GetMaxLevel(); level++) gear.LevelUpSlotForItem(item);
        }
    }

    void BUTTON_AddRandomSGradeGear() => AddSGrade(gear.GetRandomSGradeGearDefinition());

    void BUTTON_AddAllSGradeGear()
    {
        foreach (var definition in gear.SGradeGearDefinitions) AddSGrade(definition);
    }

    void AddItem() => gear.AddRegularItem(gear.GetRandomRegularGearDefinition(), random.Pick(gear.AllRarityDefinitions));

    void RemoveItem()
    {
        // An empty bag leaves nothing to pick from.
        if (gear.RegularItems.Count > 0) gear.RemoveRegularItem(random.Pick(gear.RegularItems));
    }

    void BUTTON_TestMergeAll()
    {
        // Goes over a copy, because removing pieces changes the list being read. S-grade pieces
        // aren't touched.
        foreach (var item in gear.RegularItems.ToList()) gear.RemoveRegularItem(item);
        // One definition at one rarity, so that the 300 pieces are alike and can serve for trying
        // a mass merge.
        for (var count = 0; count < 300; count++) gear.AddRegularItem(gear.RegularGearDefinitions[0], Lowest);
    }

    void AddEveryPiece(IGearRarityDefinition rarity)
    {
        foreach (var definition in gear.RegularGearDefinitions)
            Claim(rewards.CreateSpecificGearReward(definition.GetDefinitionId(), rarity.GetDefinitionId()));
    }

    /// <summary>
    /// Names a placement of its own, where the regular pieces fall back on the undefined one in
    /// Claim.
    /// </summary>
    void AddSGrade(ISGradeGearDefinition definition) =>
        Claim(rewards.CreateSpecificSGradeGearReward(definition.GetDefinitionId()), EAnalyticsPlacementType.battle);

    static void Claim(IReward reward, EAnalyticsPlacementType placement = EAnalyticsPlacementType.undefined) =>
        reward.Claim(placement, EAnalyticsRewardSourceType.gameplay);
}
