using Brimvale.Common.Campaign;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;

namespace Brimvale.Features.GameModes.MainChapters;

public sealed class MainChapterRewardsService(IRewardsService rewards, IMainChapterService chapters, IPurpleStarsWalletService wallet,
    IReadOnlyList<IChapterEndRewardSource> sources, IRewardFlyService flights, ISeasonPassService seasonPass) : IMainChapterRewardsService
{
    public List<IReward> GetWinRewards(int chapterIndex)
    {
        var chapter = chapterIndex + 1;
        var waves = chapters.GetStageInfoForChapter(chapter)!.Waves.Count;
        return WithPurpleStars(waves, sources.SelectMany(source => source.CreateWinRewards(chapter)));
    }

    public List<IReward> GetLoseRewards(int waveIndex)
    {
        if (waveIndex == 0) return [];
        var chapter = chapters.GetSelectedChapterLevel();
        return WithPurpleStars(waveIndex, sources.SelectMany(source => source.CreateLoseRewards(chapter, waveIndex)));
    }

    /// <summary>Empties the wallet. A battle without stars raises the next one's drop bonus; one with stars lowers it.</summary>
    public IReward? GetPurpleStarsReward(int waveIndex)
    {
        var amount = wallet.CurrentBalance;
        if (amount < 1)
        {
            wallet.TryToSetBonusDrop(waveIndex);
            return null;
        }

        wallet.TryToDecreaseDropBonus();
        wallet.TryToRemove(amount, RefreshMode.NoRefresh);
        var reward = rewards.CreatePurpleStarsReward(amount);
        flights.AddReward(new(reward.GetPreview(), amount, Destination: RewardFlyDestination.DailyPacks));
        if (seasonPass.GetTotalGainXPForBase(amount) is >= 1 and var experience)
            flights.AddReward(new(reward.GetPreview(), experience, Destination: RewardFlyDestination.SeasonPass));
        return reward;
    }

    List<IReward> WithPurpleStars(int waveIndex, IEnumerable<IReward> others) =>
        GetPurpleStarsReward(waveIndex) is { } stars ? [stars, .. others] : [.. others];
}
