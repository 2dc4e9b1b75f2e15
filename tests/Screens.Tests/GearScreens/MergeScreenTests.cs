/*
 * Works the anvil where pieces are merged, by hand and with the button that merges all. The tests
 * fill the bag, open the screen, place pieces by their position in the list and check what the bag
 * holds once the forging is done. Several act in the middle of the hammer's show, so the short
 * waits after a press matter.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.UI.Widgets;

namespace Brimvale.Screens.Tests.GearScreens;

public sealed class MergeScreenTests : GearScreenTest
{
    [Fact]
    public void ThreeByHandMakeOneAndTheEmptiedSlotIsNamed()
    {
        Add("heron-ring");
        Add("briar-boots", Uncommon);
        Add("briar-boots", Uncommon);
        Bag.EquipItem(Add("briar-boots", Uncommon));
        Press("gearTab merge");
        Snap("merge-start");
        Press("pick1 pick1");
        Snap("merge-two");
        // The names count the pieces still listed: four less the two picked leave pick0 and pick1.
        // Taking one back makes pick2 appear again.
        Assert.False(Player.Sees("pick2"));
        Assert.False(Player.CanPress("forge"));

        Press("second");
        Assert.True(Player.Sees("pick2"));
        Press("pick1 pick1");
        Snap("merge-ready");
        Press("forge", thenWait: 0.55f);
        Snap("merge-hammer");
        Assert.Contains("You wore that. Empty now: Boots", Player.VisibleTexts);
        // Three uncommon boots became one rare pair and the common ring was untouched. Sorting
        // keeps the order of the bag out of the check.
        Assert.Equal([Common, Rare], Bag.RegularItems.Select(item => item.RarityDefinition.Rarity).Order());

        Run(1.5f);
        Snap("merge-reward");
        Press("next back");
        Assert.False(Player.Sees("bootsSlot/worn"));
    }

    [Fact]
    public void TheFirstPickTakesTheOthersBackAndTwoSpareMythicsMakeAnSGradePiece()
    {
        for (var copy = 0; copy < 3; copy++) Add("hive-armor", Mythic);
        Press("gearTab merge");
        Assert.False(Player.Sees("pick3"));
        // Three alike would be enough at a lower rarity, yet merging all leaves mythics alone.
        Assert.False(Player.CanPress("mergeAll"));
        Press("pick1 pick1 first");
        Assert.False(Player.Sees("second"));

        Press("pick1 pick1");
        Snap("merge-mythic");
        Press("forge skip", thenWait: 0.1f);
        Run(0.5f);
        Snap("merge-s-reward");
        Assert.True(Game.Get<IPanelService>().IsOpen<IRewardPanel>());
        // Two of the three mythics went into the S-grade piece, so one is left.
        Assert.Single(Bag.RegularItems);
        Assert.Single(Bag.SGradeItems);
    }

    [Fact]
    public void EscapeEndsTheHammersShowAndNotTheScreen()
    {
        for (var copy = 0; copy < 3; copy++) Add("abbey-ring");
        Press("gearTab merge");
        // The wait is kept short so that going back falls within the show.
        Press("mergeAll", thenWait: 0.3f);
        Player.Back();
        Run(1);

        Assert.True(Game.Get<IPanelService>().IsOpen<IRewardPanel>());
        Press("next back");
    }

    [Fact]
    public void NoScreenKeepsAPieceThatAReloadHasReplaced()
    {
        Game.Get<ISGearTokensService>().SetAmount(3);
        for (var copy = 0; copy < 3; copy++) Add("abbey-ring");
        for (var copy = 0; copy < 2; copy++) AddS("quarry-ring");
        Press("gearTab gear-quarry-ring-s");
        // The open panel refers to an object that is no longer in the bag, so it has to close.
        Reload();
        Assert.False(Player.Sees("equip"));

        Press("gear-quarry-ring-s sAction spare0");
        Reload();
        Assert.False(Player.Sees("fuel"));

        Press("back merge pick1 pick1 pick1");
        Reload();
        // The three picks were replaced too. The anvil must be cleared, and picking again has to
        // work with the new objects.
        Assert.False(Player.CanPress("forge"));
        Press("pick1 pick1 pick1 forge");
        Assert.Single(Bag.RegularItems);
    }

    [Fact]
    public void MergeAllDropsThePicksAndShowsTheBestResultFirst()
    {
        for (var copy = 0; copy < 3; copy++) Add("abbey-ring");
        // Nine uncommon helmets make three rare and those one epic, while three common rings make
        // one uncommon.
        for (var copy = 0; copy < 9; copy++) Add("quarry-helmet", Uncommon);
        Press("gearTab merge pick1");
        Press("mergeAll", thenWait: 1.15f);
        Snap("merge-all");
        Run(1.5f);

        Assert.Equal([Uncommon, Epic], Bag.RegularItems.Select(item => item.RarityDefinition.Rarity).Order());
        Assert.Equal("gear-quarry-helmet", Player.Find<UIGearItemVisual>("big").Icon);
    }
}
