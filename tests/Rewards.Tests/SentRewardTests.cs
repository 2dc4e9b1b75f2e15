/*
 * Claims one of each reward that a gift or a live offer can carry and checks which numbers in the
 * player's saves grow by it. The kinds come from EGiftRewardType and live-features.json; Create
 * turns each into a reward, and Owned sums up the saves by place before and after the claim. The
 * difference is written as text and compared with Gains, entry by entry in the same order. One
 * game serves the whole run, so each claim is measured from the state that the last one left.
 */
using System.Text.RegularExpressions;
using Brimvale.Common.Analytics;
using Brimvale.Common.Data;
using Brimvale.Common.Mail;
using Brimvale.Common.Rewards;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Features.Gifts;
using Brimvale.Features.KestrovaOffers;
using Newtonsoft.Json.Linq;

namespace Brimvale.Rewards.Tests;

/// <summary>Whatever an operator can send, once with the amount 1, against all that the player's saves hold before and after.</summary>
public sealed partial class SentRewardTests
{
    /// <summary>By the item as it is sent: the numbers in the saves that grow, and by how much.</summary>
    static readonly Dictionary<string, string> Gains = new()
    {
        ["Coins"] = "CoinsData.Amount 1",
        ["Diamonds"] = "DiamondsData.Amount 1",
        ["HeroTokens"] = "HeroTokensData.Amount 1",
        ["SpecificHero_Nova"] = "CustomizationData.AvatarItems.IsUnlocked 1, HeroesData.Heroes.IsUnlocked 1",
        ["SpecificDesign_helmet"] = "DesignsData.DesignsAmounts.Helmet 1",
        ["SpecificGearSet_set-heron"] = "GearData.GearItems.DescriptionId 6, GearData.GearItems.Id 6, GearData.TotalGearReceivedCount 6",
        ["NoAds"] = "AdsData.IsPremium 1",
        ["VoidStars"] = "PurpleStarsDailyPacksData.pendingPurpleStars 1",
        ["SeasonPassPremium"] = "SeasonPassData.PremiumTier1Unlocked 1",
        ["DiamondPass"] = "GiftCardsData.GiftCards.DaysBought 30",
        ["SpecificFrame_frame-jewel"] = "CustomizationData.FrameItems.IsUnlocked 1",
        ["GuildToken"] = "GuildTokensData.Amount 1",
        ["PetEggs"] = "PetEggsData.Amount 1",
        ["PetFood"] = "PetFoodData.Amount 1",
        ["SpiritStones"] = "SpiritStonesData.Amount 1",
        ["EverStones"] = "EverStonesData.Amount 1",
        ["SpecificPetCopy_Pip"] = "PetsData.Pets.State 1",
        ["MiningTool_pickaxe"] = "MiningToolsData.MiningToolAmounts.Pickaxe.Amount 1",
        ["RareJoker"] = "JokersData.Amounts.Rare 1",
        ["EpicJoker"] = "JokersData.Amounts.Epic 1",
        ["HeroJoker"] = "JokersData.Amounts.Hero 1",
        ["SStones"] = "SGearTokensData.Amount 1",

        // In a live offer
        ["Diamond"] = "DiamondsData.Amount 1",
        ["SkeletonKey"] = "CharmKeysData.Amount 1",
        ["EverStone"] = "EverStonesData.Amount 1",
        ["SStone"] = "SGearTokensData.Amount 1",
        ["RandomHeroCard"] = "HeroesData.Heroes.HeroCardsAmount 1",
        ["HeroTokenFtue"] = "HeroTokensData.Amount 1",
        ["RareJokerFtue"] = "JokersData.Amounts.Rare 1",
        ["EpicJokerFtue"] = "JokersData.Amounts.Epic 1",
        ["HeroJokerFtue"] = "JokersData.Amounts.Hero 1",
    };

    [Fact]
    public void OneOfEachKindIsOneMoreOfItAndOfNothingElse()
    {
        using var game = new TestGame().AtHome(chaptersWon: 20);
        game.World.Run(2);
        var live = JObject.Parse(File.ReadAllText(ContentFolder.Locate().PathOf("live/live-features.json")))["items"]!;
        // The gift names come first and the live names after them, and Gains must keep that order.
        // A name that is in both is claimed twice, and the later gain replaces the earlier one
        // under the same key.
        var kinds = Enum.GetNames<EGiftRewardType>().Except(["None"]).Concat(live.Select(item => (string)item["name"]!));
        var owned = Owned(game);

        var found = new Dictionary<string, string>();
        foreach (var kind in kinds)
        {
            // Finds the entry for a kind that needs a suffix: SpecificHero becomes
            // SpecificHero_Nova. A kind without an entry goes on under its own name, so a new one
            // fails the test instead of being passed over.
            var item = Gains.Keys.FirstOrDefault(item => item.Split('_')[0] == kind) ?? kind;
            Create(game, item).Claim(default, EAnalyticsRewardSourceType.gameplay);
            var before = owned;
            owned = Owned(game);
            // Goes over the places that exist after the claim; a new one counts from zero. The
            // places are sorted, which keeps the text the same from run to run.
            found[item] = string.Join(", ",
                from place in owned
                let gain = place.Value - before.GetValueOrDefault(place.Key)
                where gain != 0 && !place.Key.StartsWith("ProgressionLog", StringComparison.Ordinal)
                select $"{place.Key} {gain}");
        }

        Assert.Equal(Gains.Select(gain => $"{gain}"), found.Select(gain => $"{gain}"));
    }

    /// <summary>
    /// A gift names its kind by number, so the enum name is replaced by its decimal value and the
    /// rest, such as _Nova, stays. What isn't in the enum is taken for a live item. Single fails on
    /// no reward or on several.
    /// </summary>
    static IReward Create(TestGame game, string item) => Enum.TryParse<EGiftRewardType>(item.Split('_')[0], out var kind)
        ? game.Get<IGiftRewards>().CreateRewards(new Gift(item.Replace($"{kind}", $"{kind:D}"))).Single()
        : LiveRewardFactory.CreateLiveReward(new() { quantity = 1, item = new() { name = item } })!
            .GetReward(game.Get<Container>()).Single();

    /// <summary>By its place in the saves, the sum of each number and the count of each text and flag.</summary>
    static SortedDictionary<string, decimal> Owned(TestGame game) => new((
        from document in JObject.Parse(game.Get<IDataHandler>().SerializeDataToJson()).Properties()
        from value in JObject.Parse((string)document.Value!).Descendants().OfType<JValue>()
        group value by $"{document.Name}.{PlaceInList.Replace(value.Path, "")}")
        .ToDictionary(place => place.Key, place => place.Sum(SizeOf)));

    /// <summary>
    /// True counts as 1, and so does a text that isn't a number: six new pieces with a text each
    /// show as 6. Parsed dates and nulls count as 0, so a time that moves is no gain.
    /// </summary>
    static decimal SizeOf(JValue value) => value.Value switch
    {
        long or double or bool => value.ToObject<decimal>(),
        string text => decimal.TryParse(text, out var number) ? number : 1,
        _ => 0,
    };

    /// <summary>
    /// Without the index, Heroes[3].IsUnlocked and Heroes[4].IsUnlocked are summed in one place,
    /// whichever entry the reward went to.
    /// </summary>
    [GeneratedRegex(@"\[\d+\]")]
    private static partial Regex PlaceInList { get; }

    sealed record Gift(string Item) : IGiftContent
    {
        public string? Message => null;
        public IReadOnlyDictionary<string, int> Items => new Dictionary<string, int> { [Item] = 1 };
    }
}
