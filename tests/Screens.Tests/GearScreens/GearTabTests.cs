/*
 * Exercises the gear tab from the player's side: wearing sets, levelling slots, notification dots,
 * a very long bag, lessons, previews and cheats. Most of it follows one path: put pieces and
 * currencies into the services, walk the screens by button names, then compare the labels with the
 * services. The base class supplies the game and the waiting. Widget names carry the state of the
 * screen, so the order of the names in a press string is the order of the screens passed through.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Numbers;
using Brimvale.Common.PanelService;
using Brimvale.Common.Tutorial;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Storage;
using Brimvale.Features.Cheats;
using Brimvale.Features.Gear;
using Brimvale.UI.Gear;

namespace Brimvale.Screens.Tests.GearScreens;

public sealed class GearTabTests : GearScreenTest
{
    [Fact]
    public void AFirstSetIsInViewAndItsFourthPieceLightsTheBonus()
    {
        string[] pieces = ["hive-weapon", "hive-ring", "hive-gloves", "hive-helmet"];
        // The level belongs to the slot and not to the piece, so it can be set before anything is
        // worn.
        foreach (var piece in pieces) Bag.SetSlotLevel(Add(piece).Definition.SlotType, 5);
        Press("gearTab");
        Snap("first-look");
        // Read with the four slots at level 5 and nothing worn; taking everything off has to bring
        // back exactly this text.
        var before = Words("attack");

        // Three of four go on here. The last is put on separately, so that a picture can be taken
        // 0.12 seconds into its flight.
        foreach (var piece in pieces[..3]) Press($"gear-{piece} equip");
        Assert.Contains("3/4", Player.VisibleTexts);
        Assert.False(Player.Sees("wornSet/setBonus"));
        Press("gear-hive-helmet");
        Press("equip", thenWait: 0.12f);
        Snap("flying-in");
        Run(1);

        Snap("set-worn");
        Assert.Equal("Hive", Words("wornSet/setName"));
        Assert.NotEqual(before, Words("attack"));
        var inBattle =
            Game.Get<IMainChapterMetaStatsProvider>().GetMetaStatsContainer().GetStatValue(StatVocabulary.SA.Attack.GetDefinitionId());
        // Ties the label to the stat that the main chapter's provider gives, so the screen can't
        // show a sum of its own that differs from it.
        Assert.Equal(StatValueFormatter.FormatValue(inBattle, StatValueFormatType.Flat, 1), Words("attack"));

        Press("takeAllOff confirm");
        Assert.Equal(before, Words("attack"));
        Assert.False(Player.Sees("worn"));
    }

    [Fact]
    public void AWholeSetReadsAsFourOfFour()
    {
        // Wears six pieces of one set. The bonus counts to four, so the text must stop at 4/4 and
        // not go on to 6/4.
        foreach (var slot in "weapon ring gloves helmet armor boots".Split(' ')) Bag.EquipItem(Add($"briar-{slot}"));
        Press("gearTab gear-briar-ring");

        Assert.Contains("4/4", Player.VisibleTexts);
        Assert.Contains("Briar set 4/4", Player.VisibleTexts);
    }

    [Fact]
    public void BeforeTheLessonNoButtonLeadsToAnEmptyScreenOfChests()
    {
        // A second game, because the one from the base class is made without WithLessons. The
        // helpers act on that other game, so this test has to go through its own variable
        // throughout.
        using var game = new TestGame().WithLessons().AtHome(chaptersWon: 3);
        game.Get<IPanelService>().Open<IGearPanel>(new UIGearPanelData());
        game.World.Run(1);
        Assert.True(game.Player.Sees("merge"));
        Assert.False(game.Player.Sees("chests"));

        game.Get<ITutorialService>().SetIsGearCompleted(true);
        // The panel isn't opened again: it has to notice the finished lesson while it is on
        // screen.
        game.World.Run(0.1f);
        Assert.True(game.Player.Sees("chests"));
    }

    [Fact]
    public void ASlotIsLevelledToTheRaritysTopAndKeepsItsLevelForTheNextPiece()
    {
        var designs = Game.Get<IDesignsService>();
        // Four steps from level 1 to 5 use 14 of these 16 designs. The 2 left are too few for the
        // next step, which the end of the test needs.
        designs.SetDesignsAmount(GearSlotType.Weapon, 16);
        Bag.EquipItem(Add("quarry-weapon"));
        var stars = Game.Get<IYellowStarsService>().GetAmount();
        Press("gearTab weaponSlot/worn");
        var line = Player.Find<Text>("bonuses").PlainText;
        // The promise for the top level is read before levelling and compared with the real
        // bonuses once level 5 is reached.
        var promised = Words("grown");

        Press("levelUp levelUp levelUp levelUp", thenWait: 0.2f);
        Snap("milestone");
        Assert.Equal("Level 5/5", Words("window/level"));
        Assert.NotEqual(line, Words("bonuses"));
        Assert.Equal($"At level 5: {Words("bonuses")}", promised);
        Assert.False(Player.CanPress("levelUp"));
        Assert.Equal(2, designs.GetDesignsAmount(GearSlotType.Weapon));
        Assert.True(Game.Get<IYellowStarsService>().GetAmount() > stars);

        Add("heron-weapon", Uncommon);
        Press("close all gear-quarry-weapon close weapons gear-heron-weapon");
        // The level 5 earned with the common weapon stays with the slot, while the uncommon one
        // raises the limit from 5 to 10.
        Assert.Equal("Level 5/10", Words("window/level"));
        Press("levelUp");
        Snap("short-of-designs");
        // Short of designs, the press leads to the exchange panel and leaves the level at 5.
        Assert.True(Game.Get<IPanelService>().IsOpen<ICurrencyExchangePanel>());
        Assert.Equal(5, Bag.GetSlotLevel(GearSlotType.Weapon));
    }

    [Fact]
    public void DotsAreLitOnlyWhereSomethingCanBeDone()
    {
        var dots = Game.Get<IGearNotificationsService>();
        Assert.False(Player.Sees("gearMark"));
        var (poor, good, twin) = (Add("hive-ring"), Add("hive-ring", Rare), Add("heron-ring", Rare));
        // With an empty slot the common ring gets no dot because better ones lie in the bag; the
        // two rare rings tie and both get one.
        Assert.Equal([false, true, true], [.. new[] { poor, good, twin }.Select(dots.GetItemEquipNotificationState)]);
        Run(0.1f);
        Assert.True(Player.Sees("gearMark"));

        Bag.EquipItem(good);
        Run(0.1f);
        // The rare ring still in the bag is no better than the one worn, so the mark goes out.
        Assert.False(Player.Sees("gearMark"));

        Bag.SetSlotLevel(GearSlotType.Ring, 5);
        Game.Get<IDesignsService>().SetDesignsAmount(GearSlotType.Ring, 7);
        // A common piece tops out at level 5, so the designs are of no use to it; the rare ring
        // still has room to grow.
        Assert.Equal([false, true], [.. new[] { poor, good }.Select(dots.GetItemLevelUpNotificationState)]);
        Bag.RemoveRegularItem(good);
        Bag.RemoveRegularItem(twin);
        // The common ring left behind is at its top, so the 7 designs light nothing.
        Assert.False(dots.GetGlobalLevelUpNotificationState());
    }

    [Fact]
    public void ABagOfAThousandIsListedWholeWithAFewWidgets()
    {
        // The remainders spread the pieces over 30 definitions and the rarities 0 to 3. Many are
        // alike, but every one is an object of its own.
        for (var count = 0; count < 1000; count++)
            Bag.AddRegularItem(Bag.RegularGearDefinitions[count % 30], Bag.AllRarityDefinitions[count % 4]);
        Game.Get<IDesignsService>().SetDesignsAmount(GearSlotType.Boots, 1200);
        Game.Get<IDesignsService>().SetDesignsAmount(GearSlotType.Ring, 3);
        Press("gearTab all");
        var list = Player.Find<RecycledList>("bag");
        HashSet<IGearServiceItem?> seen = [];
        // The bound lies one stride past the end, so the last step reaches it even between
        // multiples of 900. With a MaxOffset of 2000 the offsets are 0, 900, 1800 and 2700.
        for (var offset = 0f; offset < list.MaxOffset + 900; offset += 900)
        {
            list.Offset = offset;
            // The widgets are read after a step, which lets the list give them the items of the
            // new offset.
            Game.World.Step();
            seen.UnionWith(list.GetComponentsInChildren<UIGearGridItemEV>().Select(widget => widget.CurrentItem));
        }

        Run(0.4f);
        Snap("end-of-the-bag");
        Assert.Equal(1000, seen.Count);
        // Hidden widgets are counted too, so the limit covers what the list has created and not
        // just what is in view.
        Assert.InRange(list.GetComponentsInChildren<UIGearGridItemEV>(includeInactive: true).Count, 30, 90);
        Assert.Contains("x1.2K", Player.VisibleTexts);
    }

    [Fact]
    public void TheLessonPointsAtAPieceAndThenAtPutOn()
    {
        Add("abbey-boots");
        Press("gearTab");
        var (clicked, worn) = (false, false);

        Game.World.FindAll<UIGearPanel>().Single().HighlightButton(result => clicked = result);
        Run(1);
        Snap("lesson");
        Assert.False(Player.CanPress("merge"));
        Press("gear-abbey-boots");
        // Can't be set up earlier: Single needs the description panel, which the press on the
        // boots brings up.
        Game.World.FindAll<UIGearDescriptionPanelRevamp>().Single().HighlightButton(() => worn = true);
        Run(1);
        Press("equip");

        Assert.True(clicked && worn);
        // While the lesson pointed at the piece, merge was blocked; with both callbacks run it
        // must be free again.
        Assert.True(Player.CanPress("merge"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheLessonOnEnhancingGoesOnOnlyIfItsButtonIsPressed(bool escapes)
    {
        Game.Get<ISGearTokensService>().SetAmount(1);
        Press("gearTab");
        var isTaught = false;
        Game.World.FindAll<UIGearPanel>().Single().HighlightSGearIcon(() => isTaught = true);
        Run(1);

        // Going back ends the lesson without its callback. The S-grade button has to work either
        // way, but it counts as taught in the other case alone.
        if (escapes) Player.Back();
        Run(0.5f);
        Press("sGrade");

        Assert.Equal(!escapes, isTaught);
        Assert.True(Player.CanPress("rules"));
    }

    [Fact]
    public void AnyButtonCanLeadToTheBagOrTheAnvil()
    {
        Lend("fightTab/touch", new UIGearPanelOpenButton());
        Lend("back", new UIGearMergePanelOpenButton());
        Press("back");
        Assert.True(Player.CanPress("play"));

        // Injects the opener before attaching it, so that its services are there when it joins the
        // button, then presses to follow where it leads.
        void Lend(string button, Component opener)
        {
            Game.Get<Container>().Inject(opener);
            Player.Find(button).Object.AddComponent(opener);
            Press(button);
        }
    }

    [Fact]
    public void APreviewHasNoButtons()
    {
        Game.Get<IPanelService>()
            .Open<IGearDescriptionPanel>(new GearDescriptionPanelData(Bag.CreateSGradePreview(Bag.SGradeGearDefinitions[7])));
        Run(0.5f);
        Snap("preview");
        Assert.False(Player.Sees("levelUp") || Player.Sees("equip") || Player.Sees("milestone"));
    }

    [Fact]
    public void TheCheatsOfGearAndItsScreensWork()
    {
        Game.Get<IStoredSettings>().SetInt(CheatsService.CheatsAllowedKey, 1);
        Game.Get<ICheatsService>().SetCheatButtonsEnabled(true);
        Add("hive-ring");
        Press("gearTab gear-hive-ring cheatCopy cheatAddS close");
        // One ring was added by hand, cheatCopy made the second, and cheatAddS made the S-grade
        // one.
        Assert.Equal((2, 1), (Bag.RegularItems.Count, Bag.SGradeItems.Count));

        Game.Get<ISGearTokensService>().SetAmount(1);
        Press("gear-hive-ring-s sAction back cheatEnhance cheatNoTokens cheatToken cheatToken");
        // cheatNoTokens empties the balance before two single tokens are added, hence 2 whatever
        // was left before.
        Assert.Equal((1, 2), (Bag.SGradeItems[0].SGradeEnchantmentLevel, Game.Get<ISGearTokensService>().Amount));

        // Runs the cheats in the page's order. A cast that doesn't fit gives null and is skipped,
        // so a cheat gets the one call that suits its type. The bag must be empty after the last
        // of them.
        foreach (var cheat in Game.Get<IReadOnlyList<ICheatPage>>().OfType<GearCheats>().Single().GetCheats())
        {
            (cheat as CheatChoice)?.Choose(1);
            (cheat as CheatNumber)?.Set(7);
            (cheat as CheatButton)?.Run();
        }
        Run(1);
        Assert.Empty(Bag.AllItems);
    }

    [Fact]
    public void EveryCheatOfTheBagRuns()
    {
        var page = Game.Get<IReadOnlyList<ICheatPage>>().OfType<TestGearButtons>().Single();
        foreach (var cheat in page.GetCheats().OfType<CheatButton>()) cheat.Run();
        Run(1);
        Snap("by-itself");
        Assert.Equal(300, Bag.RegularItems.Count);
        Press("back");
        Assert.True(Player.CanPress("play"));
    }
}
