/*
 * Claims rewards in a test game and checks what reaches the player's gear, designs, keys and
 * tokens. Some rewards are built directly, others come from definitions in the game's data, from
 * definitions filled in through reflection, or from saved JSON. Counts are taken over the whole
 * stock, so the tests rely on starting without gear or designs.
 */
using System.Reflection;
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.Gear;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Features.Rewards.Providers;
using Brimvale.Features.SGearTokens;

namespace Brimvale.Collection.Tests.Gear;

public sealed class GearRewardTests : AGearTests
{
    /// <summary>
    /// One count for each slot in enum order, read anew on every use, so it shows the designs owned
    /// at that moment.
    /// </summary>
    int[] Designs => [.. Enum.GetValues<GearSlotType>().Select(_game.Get<IDesignsService>().GetDesignsAmount)];

    [Fact]
    public void TheLevelsSetFillsEverySlotFromOneSet()
    {
        var rewards = _game.Get<DefinitionLibrary>().Get<RewardDefinition>("common-whole-set").GetReward(_game.Get<Container>());

        foreach (var reward in rewards) Claim(reward);

        var pieces = Gear.AllItems.Select(item => item.Definition).ToList();
        Assert.Equal(Gear.GetRegularDefinitionsForSet(pieces[0].SetDefinition), pieces);
    }

    [Fact]
    public void ASetGivesWhatWasStackedOntoItAlsoAfterAReset()
    {
        List<IReward> rewards = [Set(0), Set(1), Set(0)];
        // Taken before stacking, because the first reward then absorbs the third and is worth
        // twice as much.
        var worthOfOne = rewards[0].GetDiamondsValue();

        Rewards.StackRewards(rewards);
        Claim(rewards[0]);
        rewards[0].ResetReward();
        Claim(rewards[0]);

        // One claim gives 2 sets of 6 pieces, and the claim after the reset gives the same again:
        // 24.
        Assert.Equal((2, 24, 2 * worthOfOne), (rewards.Count, Gear.AllItems.Count, rewards[0].GetDiamondsValue()));

        IReward Set(int index) => Rewards.CreateSpecificGearSetReward(Gear.AllSetDefinitions[index], Gear.AllRarityDefinitions[Rare], 1);
    }

    [Fact]
    public void RandomGearKeepsToItsSlotAndLosesNothingInMerging()
    {
        Claim(Rewards.CreateRandomGearReward(200, Gear.AllRarityDefinitions[Common], isMerged: true));
        // Three pieces merge into one a rarity higher, so a piece of rarity r stands for 3^r
        // Common ones and the sum must stay 200.
        Assert.Equal(200, Gear.AllItems.Sum(item => Math.Pow(3, item.RarityDefinition.Rarity)));
        Assert.Empty(_game.Get<IGearMergeService>().GetMergeableItems());

        Claim(Rewards.CreateRandomGearSpecificSlotReward(Gear.AllRarityDefinitions[Mythic], GearSlotType.Boots));
        Assert.Equal((GearSlotType.Boots, Mythic), (Gear.AllItems[^1].Definition.SlotType, Gear.AllItems[^1].RarityDefinition.Rarity));
    }

    [Fact]
    public void DesignsAreSpreadEvenlyAndSingleOnesReachEverySlot()
    {
        Claim(Rewards.CreateRandomDesignsReward(14));
        Assert.True(Designs.Sum() == 14 && Designs.Min() == 2);

        for (var drawn = 0; drawn < 120; drawn++) Claim(Rewards.CreateRandomDesignsReward(1));
        // 120 single draws average 20 a slot on top of the first 2. A minimum above 8 leaves room
        // for chance, yet fails if a slot is left out.
        Assert.True(Designs.Min() > 8);

        // The two kinds must not be stacked together: the second keeps its place in the list and
        // its 500.
        List<IReward> kinds = [Rewards.CreateRandomDesignsReward(1), Rewards.CreateRandomSpecificDesignsReward(500)];
        Rewards.StackRewards(kinds);
        Assert.Equal(500, Assert.IsAssignableFrom<ISpecificDesignsRewardInfo>(Assert.Single(Claim(kinds[1]))).GetAmount());
    }

    /// <summary>
    /// The three numbers are weights that need not add up to 1; with all of them at 0 the keys are
    /// Rare.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, "5 0 0")]
    [InlineData(0, 3, 0, "0 5 0")]
    [InlineData(0, 0, 1, "0 0 5")]
    [InlineData(0, 0, 0, "5 0 0")]
    public void RandomKeysAreAllOfOneGrade(float rare, float epic, float s, string owned)
    {
        var keys = _game.Get<IChestKeysService>();

        Claim(Rewards.CreateRandomChestKeysReward(5, rare, epic, s));

        Assert.Equal(owned, $"{keys.GetRareKeysAmount()} {keys.GetEpicKeysAmount()} {keys.GetSKeysAmount()}");
    }

    [Theory]
    [InlineData(typeof(SpecificGearRewardDefinition), 1, 0, 0)]
    [InlineData(typeof(RandomGearRewardDefinition), 3, 0, 0)]
    [InlineData(typeof(RandomGearSpecificSlotRewardDefinition), 1, 0, 0)]
    [InlineData(typeof(RandomSGradeGearRewardDefinition), 0, 3, 0)]
    [InlineData(typeof(RandomSetSGradeGearRewardDefinition), 0, 6, 0)]
    [InlineData(typeof(SpecificDesignRewardDefinition), 0, 0, 1)]
    [InlineData(typeof(RandomSpecificDesignsRewardDefinition), 0, 0, 1)]
    public void DefinitionsThatNoDataUsesYetGiveWhatTheySay(Type kind, int ordinary, int sGrade, int slotsWithDesigns)
    {
        var definition = (RewardDefinition)Activator.CreateInstance(kind)!;
        Set("_amount", 3);
        Set("_amountInDiamonds", 100);
        Set("_gearDefinition", Gear.RegularGearDefinitions[0]);
        Set("_gearRarityDefinition", Gear.AllRarityDefinitions[Rare]);
        foreach (var reward in definition.GetReward(_game.Get<Container>())) Claim(reward);

        Assert.Equal((ordinary, sGrade), (Gear.RegularItems.Count(item => item.RarityDefinition.Rarity == Rare), Gear.SGradeItems.Count));
        Assert.Equal(slotsWithDesigns, Designs.Count(amount => amount > 0));

        void Set(string field, object value)
        {
            // GetField doesn't return private fields inherited from a base class, so the direct
            // base is searched too. A kind without the field is skipped, which lets one list of
            // values serve all the kinds.
            const BindingFlags Own = BindingFlags.Instance | BindingFlags.NonPublic;
            (kind.GetField(field, Own) ?? kind.BaseType!.GetField(field, Own))?.SetValue(definition, value);
        }
    }

    [Fact]
    public void ASavedPieceThatIsGoneReadsAsNothing() => Assert.Null(_game.Get<IJsonSerializer>()
        .Deserialize<IReward>("{GearDefinitionId:'gear-gone',GearRarityDefinitionId:'gear-rare',Amount:1,RewardType:5}"));

    [Theory]
    [InlineData(59, true, 0)]
    [InlineData(60, false, 0)]
    [InlineData(60, true, 15)]
    [InlineData(99, true, 20)]
    public void TheFirstLookDecidesWhetherTheSmithSendsTokens(int chaptersWon, bool ownsSGrade, int tokens)
    {
        var compensation = _game.Get<ISGearTokensCompensationService>();
        _game.Get<IMainChapterService>().SetTopCompletedChapter(chaptersWon);
        if (ownsSGrade) AddS("hive-ring");
        compensation.ShowCompensationIfEligible();

        // The second look meets the conditions in every row, yet the amount must stay what the
        // first look gave: with 59 chapters won at first, it is 0 even after reaching 100.
        _game.Get<IMainChapterService>().SetTopCompletedChapter(100);
        AddS("hive-ring");
        compensation.ShowCompensationIfEligible();

        Assert.Equal(tokens, _game.Get<ISGearTokensService>().Amount);
    }
}
