/*
 * Tests how gear is kept, levelled, worn and merged, and what it does to the hero. Levels belong
 * to slots, so many tests set or buy a slot's level and then read it through an item, which may
 * show less than the slot has. Effects on the hero are read from HeroStats before and after a
 * change. The bag, the slots and the worn pieces all live in the one game inherited from the base
 * class, so the order of steps within a test matters.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Economy;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Features.Gear;

namespace Brimvale.Collection.Tests.Gear;

public sealed class GearBagTests : AGearTests
{
    /// <summary>
    /// Asks for the container on each use, so a value to compare with later has to be stored before
    /// the gear changes.
    /// </summary>
    IMetaStatsContainer HeroStats => _game.Get<IMainChapterMetaStatsProvider>().GetMetaStatsContainer();

    [Fact]
    public void EverySetHasBothGradesInEverySlotAndEveryHeroHasDefenceToMultiply()
    {
        foreach (var set in Gear.AllSetDefinitions)
        {
            // Compares sequences: a set must have exactly one piece per slot, listed in the order
            // of the enum.
            Assert.Equal(Enum.GetValues<GearSlotType>(), Gear.GetRegularDefinitionsForSet(set).Select(piece => piece.SlotType));
            Assert.Equal(Enum.GetValues<GearSlotType>(), Gear.GetSGradeDefinitionsForSet(set).Select(piece => piece.SlotType));
        }

        Assert.All(_game.Get<IHeroesService>().GetHeroServiceItems(), hero =>
        {
            // Holds the hero's own provider alone, so the defence can't come from gear. A bonus in
            // percent would have nothing to raise if it were zero.
            using var stats = new MetaStatsContainer();
            stats.RegisterProvider(hero.GetHeroMetaStatsProvider());
            Assert.True(stats.GetRuntimeStatsContainer()[SA.Defense] > 0, hero.GetDefinitionId());
        });
    }

    [Fact]
    public void EveryMilestoneChangesTheWordsOfItsLine()
    {
        var texts = _game.Get<ILocalizationService>();
        foreach (var piece in Gear.RegularGearDefinitions)
        {
            var preview = Gear.CreateRegularItemPreview(piece, Gear.AllRarityDefinitions[Mythic]);
            foreach (var milestone in piece.MilestoneTable.Milestones)
            {
                // Compares the level just before a milestone with the milestone itself, for
                // instance 9 with 10. Exactly one line may differ; none or two would fail.
                var grown = Lines(milestone.Level - 1).Zip(Lines(milestone.Level)).Count(line => line.First != line.Second);
                Assert.True(grown == 1, $"{piece.GetDefinitionId()} at level {milestone.Level}");
            }

            List<string> Lines(int level)
            {
                Gear.SetSlotLevel(piece.SlotType, level);
                // Lines changes the slot's level as a side effect, so the texts are built into a
                // list at once. Left lazy, both sides would be generated at the later level and
                // never differ.
                return [.. preview.RarityBonusInfos.Select(line => line.GenerateDescription(texts))];
            }
        }

        _game.ThrowOnErrors();
    }

    [Fact]
    public void WornGearRaisesTheHeroAndFourOfASetAddItsBonus()
    {
        // Read before the weapon is put on, as the base for the 15 percent expected from it.
        var plain = HeroStats.GetRuntimeStatsContainer()[SA.Attack];
        Gear.SetSlotLevel(GearSlotType.Weapon, 10);

        Wear(Add("abbey-weapon", Uncommon));
        Assert.Equal((float)plain * 1.15f, (float)HeroStats.GetRuntimeStatsContainer()[SA.Attack], 0.01f);

        Wear(Add("abbey-ring"));
        Wear(AddS("abbey-boots"));
        // Three pieces give no set yet. The fourth completes it, so the S-grade boots count like
        // regular ones.
        Assert.Null(Gear.GetCurrentEquippedSetDefinition());
        Wear(Add("abbey-helmet"));
        Assert.Equal(1, HeroStats.GetRuntimeStatsContainer()[SA.ExtraLifeFromDefenderSet]);

        // One piece per slot: these boots push out the abbey pair, leaving three of the set, and
        // its bonus goes.
        var boots = Wear(Add("hive-boots"));
        Assert.Equal(0, HeroStats.GetRuntimeStatsContainer()[SA.ExtraLifeFromDefenderSet]);
        Assert.Same(boots, Gear.AllItems.Single(item => item.IsEquipped && item.Definition.SlotType == GearSlotType.Boots));
        Assert.All(Gear.GetBaseStatsMetaStatsProvider().GetMetaStatAttributeModifiers(),
            modifier => Assert.Contains(modifier.StatAttribute, new[] { SA.Attack, SA.Health, SA.Defense }));
    }

    [Fact]
    public void TheLevelStaysWithTheSlotAndStopsAtTheRaritysTop()
    {
        var (designs, ring, told) = (_game.Get<IDesignsService>(), Add("hive-ring"), 0);
        ring.OnLevelChanged += () => told++;
        // Eight designs pay for two levels but not for a third.
        designs.AddDesigns(GearSlotType.Ring, 2 + 3 + 3);
        Assert.Equal(2, ring.GetAffordableLevelUpsCount());

        designs.AddDesigns(GearSlotType.Ring, 92);
        while (ring.GetAffordableLevelUpsCount() > 0)
        {
            // The level is raised in the callback of the purchase, so the designs are paid by the
            // cost and not by LevelUpSlotForItem.
            ring.GetLevelUpDesignsCost().TryPurchase(_ => Gear.LevelUpSlotForItem(ring), EAnalyticsPlacementType.gear_level_up);
        }

        // Four levels, from 1 to 5, took 14 of the 100 designs. The loop ends because a common
        // ring can go no higher, not for lack of designs.
        Assert.Equal((5, 4, 86), (ring.Level, told, designs.GetDesignsAmount(GearSlotType.Ring)));
        Gear.LevelUpSlotForItem(ring);
        Assert.Contains("Item max level reached", Assert.Single(_game.Log.Errors));

        var better = Add("heron-ring", Rare);
        Gear.LevelUpSlotForItem(better);
        // The rare ring starts from the slot's level 5 and lifts it to 6, while the common ring in
        // the same slot still reads 5, its own top.
        Assert.Equal((5, 6), (ring.Level, better.Level));
    }

    [Fact]
    public void APassivesMilestoneGrowsItsParameterAndGivesTheHeroNoStat()
    {
        var bell = Wear(Add("abbey-weapon", Legendary));
        var before = Chance();

        Gear.SetSlotLevel(GearSlotType.Weapon, 60);

        Assert.True(Chance() > before);
        // The stronger passive shows in the parameter of its trigger effect only; as a hero stat
        // it must stay at zero.
        Assert.Equal(0, HeroStats.GetRuntimeStatsContainer()[SA.SGearEnhancementStats.StunOnHitChancePercent]);

        float Chance() => bell.RarityBonusInfos[Legendary].GetTriggerEffectEntry()!.EffectParams[0].Value;
    }

    [Fact]
    public void AnSGradePieceFollowsItsTwinAndItsEnhancementsIntoTheHerosStats()
    {
        Gear.SetSlotLevel(GearSlotType.Weapon, 30);
        var toll = Wear(AddS("abbey-weapon"));
        List<BigFloat> attack = [HeroStats.GetRuntimeStatsContainer()[SA.Attack]];
        Add("hive-weapon", Mythic);
        // The slot is at 30, but the piece is Rare and stops at 20. A Mythic weapon of another set
        // doesn't help it.
        Assert.Equal((Rare, 20), (toll.RarityDefinition.Rarity, toll.Level));

        // The regular piece of the same name lifts the S-grade one to Epic, and so to level 30,
        // just by being in the bag; it is never worn.
        Add("abbey-weapon", Epic);
        attack.Add(HeroStats.GetRuntimeStatsContainer()[SA.Attack]);
        Gear.IncreaseSGradeItemEnchantmentLevel(toll);
        attack.Add(HeroStats.GetRuntimeStatsContainer()[SA.Attack]);

        Assert.Equal((Epic, 30), (toll.RarityDefinition.Rarity, toll.Level));
        Assert.True(attack[0] < attack[1] && attack[1] < attack[2]);
    }

    [Fact]
    public void TheBestCopyIsTheRarestAndThenTheWornOne()
    {
        var pair = Add(2, "hive-ring");
        // Either of two equal copies becomes the best once it is worn, so the tie isn't settled by
        // their order in the bag.
        foreach (var worn in pair) Assert.Same(Wear(worn), Gear.GetBestItemForDefinition(worn.Definition));

        var rare = Add("hive-ring", Rare);
        Assert.Same(rare, Gear.GetBestItemForDefinition(rare.Definition));
        // An S-grade definition can't be added as a regular item.
        Assert.Throws<ArgumentException>(() => Add("hive-ring-s"));
    }

    [Fact]
    public void TwoDevicesLoseOnlyWhatOneOfThemGaveUp()
    {
        var three = Add(3, "hive-ring");
        var toll = Wear(AddS("abbey-weapon"));
        // Copied before the rings are merged, so the other device still has all three.
        var other = CopyOf<GearData>();
        other.GearItems.Add(new() { Id = "found", DescriptionId = "gear-abbey-weapon", Rarity = Legendary, IsEquipped = true });
        // No definition has this id, so the entry can't become an item.
        other.GearItems.Add(new() { Id = "retired", DescriptionId = "gear-gone" });
        other.SGradeItems[0] = new() { Id = toll.Id, DefinitionId = "gear-abbey-weapon-s", EnchantmentLevel = 2 };
        other.GearSlots.Single(slot => slot.SlotType == GearSlotType.Boots).Level = 7;
        _game.Get<IGearMergeService>().MergeAndGetReward(three);
        Wear(AddS("heron-weapon"));
        Gear.SetSlotLevel(GearSlotType.Ring, 4);
        var before = HeroStats.GetRuntimeStatsContainer()[SA.Attack];

        MergeIn(other);

        // The three rings given up here don't return from the other device, only the uncommon one
        // made of them is left. The abbey S-grade weapon takes its rarity from the found Legendary
        // twin.
        Assert.Equal("abbey-weapon 4, abbey-weapon-s 4, heron-weapon-s 2, hive-ring 1", Bag);
        // Both devices had a weapon on, and just one may stay worn.
        Assert.Equal("found", Assert.Single(Gear.EquippedItems).Id);
        // The other device's two enchantments on the first weapon are kept; the one added here has
        // none.
        Assert.Equal([2, 0], Gear.SGradeItems.Select(item => item.SGradeEnchantmentLevel));
        Assert.Equal((7, 4), (Gear.GetSlotLevel(GearSlotType.Boots), Gear.GetSlotLevel(GearSlotType.Ring)));
        Assert.NotEqual(before, HeroStats.GetRuntimeStatsContainer()[SA.Attack]);
        // The unknown piece is missing from the bag but stays in the document, so that saving
        // doesn't lose it.
        Assert.Contains(CopyOf<GearData>().GearItems, item => item.Id == "retired");

        // This reference was obtained before the merge; equipping through it must not displace the
        // worn weapon.
        Gear.EquipItem(toll);
        Assert.Equal("found", Assert.Single(Gear.EquippedItems).Id);
    }

    [Fact]
    public void TheOtherRulesGrowAPieceByItsRarityToo()
    {
        var economy = _game.Get<IEconomyService>();
        // Built by hand from the economy service, so these rules are tested whichever ones the
        // game itself uses.
        var rules = new LegacyGearProgressionStrategy(economy, new LegacyGearPricingStrategy(economy));

        // Changes one thing at a time: rarity at the same level, then level at the same rarity.
        Assert.True(Percent(Epic, 3) > Percent(Common, 3) && Percent(Common, 3) > Percent(Common, 1));

        BigFloat Percent(int rarity, int level) =>
            rules.CalculateMainStatModifier(Piece("hive-ring"), Gear.AllRarityDefinitions[rarity], level).Modifier.Value;
    }
}
