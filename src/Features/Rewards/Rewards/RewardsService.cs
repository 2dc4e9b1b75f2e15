using System.Numerics;
using Brimvale.Common.Heroes;
using Brimvale.Common.Jokers;
using Brimvale.Features.Rewards.Providers;
using Brimvale.UI.Panels;

namespace Brimvale.Features.Rewards;

public sealed class RewardsService(RewardsSerializationService kinds, ScenePanels panels, IPendingRewardsService pending, ILog log)
    : IRewardsService
{
    public void StackRewards(List<IReward> rewards) => RewardStacking.Stack(rewards, reward => reward.GetRewardData());

    public void StackRewardInfos(List<IRewardInfo> rewardInfos) => RewardStacking.Stack(rewardInfos, info => info);

    public IReward CreateCoinsReward(BigInteger amount) => Create(new CoinsRewardData(amount));
    public IReward CreateDiamondsReward(long amount) => Create(new DiamondsRewardData(amount));
    public IReward CreateBlueStarsReward(long amount) => Create(new BlueStarsRewardData(amount));
    public IReward CreatePurpleStarsReward(int amount) => Create(new PurpleStarsRewardData(amount));
    public IReward CreateYellowStarsReward(int amount) => Create(new YellowStarsRewardData(amount));
    public IReward CreateGuildTokensReward(int amount) => Create(new GuildTokensRewardData(amount));
    public IReward CreateCharmKeysReward(long amount) => Create(new CharmKeysRewardData(amount));
    public IReward CreateSGearTokensReward(long amount) => Create(new SGearTokensRewardData(amount));
    public IReward CreateJokersReward(JokerType jokerType, int amount) => Create(new JokersRewardData(amount, jokerType));
    public IReward CreateEverStonesReward(long amount) => new UnbuiltReward(ERewardType.EverStones, amount);
    public IReward CreateRandomHeroCardsReward(int amount) => new UnbuiltReward(ERewardType.RandomHeroCards, amount);
    public IReward CreateSeasonPassExperienceReward(int amount) => Create(new SeasonPassExperienceRewardData(amount));
    public IReward CreateSeasonPassPremiumReward() => Create(new SeasonPassPremiumRewardData());
    public IReward CreateDiamondPassReward() => Create(new DiamondPassRewardData());
    public IReward CreateNoAdsReward() => Create(new NoAdsRewardData());
    public IReward CreateSpeedBoostReward() => Create(new SpeedBoostRewardData());
    public IReward CreateHeroTokensReward(int amount) => Create(new HeroTokensRewardData(amount));
    public IReward CreateSpecificHeroReward(string heroId, int level) => Create(new SpecificHeroRewardData(heroId, level));

    public IReward CreateHeroPerkReward(IHeroDefinition hero, IHeroPerkDefinition perk) =>
        Create(new HeroPerkRewardData(hero.GetDefinitionId(), perk.GetDefinitionId()));

    public IReward CreateHeroTreePerkReward(IHeroDefinition hero, IHeroTreePerkDefinition perk) =>
        Create(new HeroTreePerkRewardData(hero.GetDefinitionId(), perk.GetDefinitionId()));

    public ERewardType GetRewardEType(IRewardInfo rewardInfo) => kinds.GetRewardEType(rewardInfo.GetType());

    public void OpenReward(IReward? reward, EAnalyticsPlacementType placementType, Action? onClosed = null) =>
        OpenRewards([reward], placementType, onClosed);

    public void OpenRewards(IEnumerable<IReward?>? rewards, EAnalyticsPlacementType placementType, Action? onAllClosed = null)
    {
        var granted = (rewards ?? [])
            .SelectMany(reward => reward?.Claim(placementType, EAnalyticsRewardSourceType.gameplay) ?? [])
            .ToList();
        StackRewardInfos(granted);
        if (granted.Count > 0 && panels.Current is { } scene)
        {
            scene.Open<IRewardPanel>(new UIRewardPanelData(granted, onAllClosed));
            return;
        }

        // Between two scenes there is nowhere to show them.
        pending.AddPendingRewards(granted);
        onAllClosed?.Invoke();
    }

    public IReward? GetRewardByType(ERewardType rewardType)
    {
        try
        {
            return kinds.CreateReward(null, rewardType);
        }
        catch (Exception failure)
        {
            log.Warning(failure.ToString());
            return null;
        }
    }

    IReward Create(RewardData data) =>
        kinds.CreateReward(data, data.RewardType) ?? throw new InvalidOperationException($"{data.RewardType} rewards are not installed.");
}
