/*
 * Fills the bag once and then goes through wearing, enhancing, making and merging gear. FillTheBag
 * prepares a piece for each of these: worn regular and S-grade gear, a spare S-grade piece, design
 * and token stocks, and three equal copies.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Tutorial;

namespace Brimvale.Screens.Tests.Tours;

public sealed class GearTour : Tour
{
    public override Stop[] Stops =>
    [
        new("gear", "gearTab", Before: FillTheBag),
        new("piece", "weaponSlot/worn"),
        new("about-levels", "info"),
        new("s-piece", "understood close bootsSlot/worn"),
        new("about-s", "info"),
        new("what-to-burn", "understood sAction"),
        new("to-enhance", "spare0"),
        new("enhanced", "enhance", Seconds: 2),
        new("enhancements", "close levels"),
        new("rules", "close rules"),
        new("to-make", "close deselect sets/gear-abbey-ring-s"),
        new("made", "make", Seconds: 1.2f),
        new("merge", "close back merge pick1"),
    ];

    static void FillTheBag(TestGame game)
    {
        // Marks the skins and pets tutorials as completed before any gear screen opens.
        game.Get<ITutorialService>().SetIsSkinsCompleted(true);
        game.Get<ITutorialService>().SetIsPetsCompleted(true);
        var (gear, levels) = (game.Get<IGearService>(), game.Get<IPlayerLevelService>());
        levels.SetLastLevelSeen(4);
        levels.SetPlayerLevel(4);
        game.Get<ISGearTokensService>().SetAmount(9);
        game.Get<IDesignsService>().SetDesignsAmount(GearSlotType.Weapon, 24);
        var set = gear.AllSetDefinitions[3];
        // The last regular definition of the set is left out. Rarity is picked by slot, at index 1
        // plus the slot's number, so slot number 2 gets the rarity at index 3 and the worn pieces
        // differ.
        foreach (var piece in gear.GetRegularDefinitionsForSet(set).SkipLast(1))
            gear.EquipItem(gear.AddRegularItem(piece, gear.AllRarityDefinitions[1 + (int)piece.SlotType]));
        gear.EquipItem(gear.AddSGradeItem(gear.GetSGradeDefinitionForSetAndSlot(set, GearSlotType.Boots)));
        // Boots of another set, added but not worn, remain in the bag as the spare for enhancing.
        gear.AddSGradeItem(gear.GetSGradeDefinitionForSetAndSlot(gear.AllSetDefinitions[0], GearSlotType.Boots));
        // Three copies of one piece at one rarity give the merge screen a matching group.
        for (var copy = 0; copy < 3; copy++) gear.AddRegularItem(gear.RegularGearDefinitions[1], gear.AllRarityDefinitions[3]);
        game.World.Run(0.2f);
    }
}
