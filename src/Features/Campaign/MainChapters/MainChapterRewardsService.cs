using Brimvale.Common.Campaign;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;

namespace Brimvale.Features.GameModes.MainChapters;

public sealed class MainChapterRewardsService(IRewardsService rewards, IMainChapterService chapters, IPurpleStarsWalletService wallet,
    IRewardFlyService flights, ISeasonPassService seasonPass) : IMainChapterRewardsService
{
    public List<IReward> GetWinRewards(int chapterIndex) => PurpleStars(chapters.GetStageInfoForChapter(chapterIndex + 1)!.Waves.Count);

    public List<IReward> GetLoseRewards(int waveIndex) => waveIndex == 0 ? [] : PurpleStars(waveIndex);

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

    List<IReward> PurpleStars(int waveIndex) => GetPurpleStarsReward(waveIndex) is { } stars ? [stars] : [];
}
