/*
 * Checks what the kinds of reward have in common: claiming into the right place, comparing,
 * stacking, bundling and saving. Rewards are made by the rewards service or read from JSON, and a
 * claim returns the infos of what was granted. Amounts turns those infos into numbers so that a
 * whole result can be compared as one list. The compound reward has no ready example here, so the
 * nested class at the end supplies one.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.Heroes;
using Brimvale.Common.Offers;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Features.Rewards;
using Brimvale.Features.Rewards.Providers;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.Rewards.Tests;

public sealed class RewardKindTests : IDisposable
{
    readonly TestGame _game = new TestGame().SavesLoaded();

    IRewardsService Rewards => _game.Get<IRewardsService>();
    IJsonSerializer Json => _game.Get<IJsonSerializer>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void LimitedOffersAreComparedByTheirRewardsInAnyOrder()
    {
        // The type and the end date are the same for all the offers, so only the rewards can make
        // them differ. A list that holds null must compare as different and not throw.
        var offer = Offer(Rewards.CreateCoinsReward(10), Rewards.CreateDiamondsReward(5));

        Assert.True(offer.Equals(Offer(Rewards.CreateDiamondsReward(5), Rewards.CreateCoinsReward(10))));
        Assert.False(Offer(Rewards.CreateSpecificHeroReward("Eiva", 1)).Equals(Offer(Rewards.CreateSpecificHeroReward("Felorc", 1))));
        Assert.False(offer.Equals(Offer(Rewards.CreateDiamondsReward(5), null!)));

        static LimitedOneTimeOfferInfo Offer(params List<IReward> rewards) => new(EOfferType.Diamonds5K, rewards, DateTime.MaxValue);
    }

    [Fact]
    public void EachCurrencyReachesItsOwnWallet()
    {
        // Each amount is different, so a reward that lands in the wrong wallet shows up in the
        // list below.
        IReward[] rewards =
        [
            Rewards.CreateCoinsReward(1), Rewards.CreateDiamondsReward(2), Rewards.CreateBlueStarsReward(3),
            Rewards.CreatePurpleStarsReward(4), Rewards.CreateYellowStarsReward(5), Rewards.CreateCharmKeysReward(6),
            Rewards.CreateSGearTokensReward(7), Rewards.CreateHeroTokensReward(8),
        ];

        // The claim must return the very object that the preview showed, not merely an equal one.
        Assert.All(rewards, reward => Assert.Same(reward.GetPreview(), Assert.Single(Claim(reward))));

        // Purple stars are looked for among the pending ones, since a claim does not put them in
        // the day's row at once.
        long[] owned =
        [
            (long)_game.Get<ICoinsService>().GetAmount(), _game.Get<IDiamondsService>().GetAmount(),
            _game.Get<IBlueStarsService>().GetAmount(), _game.Get<IPurpleStarsDailyPacksService>().GetPendingPurpleStars(),
            _game.Get<IYellowStarsService>().GetAmount(), _game.Get<ICharmKeysService>().GetAmount(),
            _game.Get<ISGearTokensService>().Amount, _game.Get<IHeroTokensService>().GetAmount(),
        ];
        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8], owned);
    }

    [Fact]
    public void AnUnlockIsOnOfferUntilItIsClaimed()
    {
        Assert.True(Rewards.GetRewardByType(ERewardType.NoAds)!.IsAvailable());
        Claim(Rewards.CreateNoAdsReward());
        Claim(Rewards.CreateSpeedBoostReward());
        Assert.False(Rewards.GetRewardByType(ERewardType.NoAds)!.IsAvailable());
        Assert.False(Rewards.GetRewardByType(ERewardType.SpeedBoost)!.IsAvailable());
        Assert.Null(Rewards.GetRewardByType(ERewardType.SpecificDungeonsTickets));
    }

    [Fact]
    public void ACompoundGrantsWhatItHoldsOnceForEachReset()
    {
        // The second claim grants nothing and logs one error. After the reset the bundle gives 1
        // and 2 again and not four infos, so what it held before is dropped. Two working claims of
        // 3 make the 6 diamonds.
        var bundle = _game.Get<IInstantiator>().Create<TwoDiamondGifts>();

        Assert.Equal([1, 2], Amounts(Claim(bundle)));
        Assert.Empty(Claim(bundle));
        bundle.ResetReward();
        Assert.Equal([1, 2], Amounts(Claim(bundle)));

        Assert.Equal(6, _game.Get<IDiamondsService>().GetAmount());
        Assert.Contains("Reward already claimed", Assert.Single(_game.Log.Errors));
    }

    [Fact]
    public void LikeRewardsStackOntoTheFirst()
    {
        // This is far beyond what a long can hold, so stacking has to add in BigInteger.
        var huge = BigInteger.Pow(10, 30);
        List<IReward> rewards =
        [
            Rewards.CreateDiamondsReward(100), Rewards.CreateCoinsReward(huge), Rewards.CreateNoAdsReward(),
            Rewards.CreateBlueStarsReward(5), Rewards.CreateDiamondsReward(50), Rewards.CreateDiamondsReward(1),
            Rewards.CreateNoAdsReward(), Rewards.CreateCoinsReward(1),
        ];

        Rewards.StackRewards(rewards);

        // The diamonds come to 100 + 50 + 1 and stay in the place of the first. Both unlocks
        // remain, each shown as 0, because without an amount there is nothing to add up.
        Assert.Equal([151, huge + 1, 0, 5, 0], Amounts(rewards.Select(reward => reward.GetPreview())));
    }

    [Fact]
    public void EveryKindHasALookAndComesBackFromASave()
    {
        var looks = _game.Get<DefinitionLibrary>().Get<RewardLooks>();
        // The kinds come from the registered providers, so a newly added one is tested without a
        // change here, as long as the fields below are enough for it.
        foreach (var kind in _game.Get<IReadOnlyList<IRewardProvider>>().Select(provider => provider.GetRewardEType()))
        {
            // One object carries the fields for all kinds, and each kind reads those it knows. A
            // new kind with a field of its own needs that field added here.
            var fields = "Amount:'7',HeroId:'a',Level:3,HeroPerkDefinitionId:'b',PerkDefinitionId:'c',SkillCardId:'d',"
                + "RarityDefinitionId:'e',HeroDefinitionId:'',PackDefinitionId:'f',PantheonUnitId:'g'";
            // This one kind needs the id of an S-grade ring, so the suffix is added for it alone.
            var grade = kind is ERewardType.SpecificSGradeGear ? "-s" : "";
            fields += $",GearDefinitionId:'gear-hive-ring{grade}',GearRarityDefinitionId:'gear-rare',GearSetDefinitionId:'set-hive'";
            var reward = Json.Deserialize<IReward>($"{{{fields},RewardType:{(int)kind}}}")!;
            var again = Json.Deserialize<IReward>(Json.Serialize(reward))!;

            Assert.Equal(kind, Rewards.GetRewardEType(again.GetPreview()));
            // The data is compared as well as the kind, so a field that gets lost in saving is
            // noticed.
            Assert.True(reward.GetRewardData().Equals(again.GetRewardData()), $"{kind}");
            Assert.True(looks.Find(kind) != null, $"{kind} has no look");
        }
    }

    [Fact]
    public void ASavedListKeepsItsFormAndSurvivesKindsThatAreGone()
    {
        // Coins keep their amount as text and diamonds as a number. Both forms must come out
        // exactly as they went in, because existing saves contain them.
        const string Coins = """{"Amount":"1200","RewardType":0}""";
        const string Diamonds = """{"Amount":250,"RewardType":1}""";

        // Four entries cannot be read as rewards: an unknown kind, an object without a kind, an
        // array and null. Each becomes null in its place, and the diamonds after them are still
        // read.
        var read = Json.Deserialize<List<IReward?>>($$"""[{{Coins}},{"RewardType":77},{"Amount":1},[1,2],null,{{Diamonds}}]""")!;

        Assert.Equal($"[{Coins},null,null,null,null,{Diamonds}]", Json.Serialize(read));
    }

    static List<IRewardInfo> Claim(IReward reward) => reward.Claim(EAnalyticsPlacementType.battle, EAnalyticsRewardSourceType.gameplay);

    /// <summary>
    /// An info without an amount, or a null one, counts as 0, so it keeps its place in the list.
    /// </summary>
    static IEnumerable<BigInteger> Amounts(IEnumerable<IRewardInfo> infos) =>
        infos.Select(info => (info as IAmountRewardInfo)?.GetAmount() ?? 0);

    sealed class TwoDiamondGifts(IRewardsService rewards) : CompoundReward<DiamondsRewardData>(new(0))
    {
        public override long GetDiamondsValue() => 3;

        /// <summary>
        /// The parts are added during the claim itself. Returning null means that the bundle has no
        /// info of its own, so the claim lists only the two gifts.
        /// </summary>
        protected override IRewardInfo? OnClaim()
        {
            AddReward(rewards.CreateDiamondsReward(1));
            AddReward(rewards.CreateDiamondsReward(2));
            return null;
        }
    }
}
