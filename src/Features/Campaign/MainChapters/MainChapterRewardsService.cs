/*
 * Pays out the purple stars in the wallet when a battle ends. A win is treated as a defeat after
 * the chapter's last wave, so both share one path. The Get methods only look at the balance; the
 * Take methods build the same list and then empty the wallet or set its bonus drop.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;

namespace Brimvale.Features.GameModes.MainChapters;

public sealed class MainChapterRewardsService(IRewardsService rewards, IMainChapterService chapters, IPurpleStarsWalletService wallet,
    IRewardFlyService flights, ISeasonPassService seasonPass) : IMainChapterRewardsService
{
    public List<IReward> GetWinRewards(int chapterIndex) => GetLoseRewards(CountWaves(chapterIndex));

    public List<IReward> GetLoseRewards(int waveIndex) => GetPurpleStarsReward(waveIndex) is { } stars ? [stars] : [];

    /// <summary>
    /// Null, and so an empty list above, before the first wave is passed or while the balance is
    /// zero.
    /// </summary>
    public IReward? GetPurpleStarsReward(int waveIndex) =>
        waveIndex > 0 && wallet.CurrentBalance is > 0 and var amount ? rewards.CreatePurpleStarsReward(amount) : null;

    public List<IReward> TakeWinRewards(int chapterIndex) => TakeLoseRewards(CountWaves(chapterIndex));

    public List<IReward> TakeLoseRewards(int waveIndex)
    {
        // Built before the wallet is emptied, because the reward's amount is read from the
        // balance.
        var taken = GetLoseRewards(waveIndex);
        if (taken is [var stars]) EmptyWallet(stars.GetPreview());
        else if (waveIndex > 0) wallet.TryToSetBonusDrop(waveIndex);
        return taken;
    }

    /// <summary>A battle with stars lowers the next one's drop bonus, as one without raises it.</summary>
    void EmptyWallet(IRewardInfo stars)
    {
        // Kept before the removal, since both flights and the experience are worked out from it.
        var amount = wallet.CurrentBalance;
        wallet.TryToDecreaseDropBonus();
        wallet.TryToRemove(amount, RefreshMode.NoRefresh);
        flights.AddReward(new(stars, amount, Destination: RewardFlyDestination.DailyPacks));
        if (seasonPass.GetTotalGainXPForBase(amount) is >= 1 and var experience)
            flights.AddReward(new(stars, experience, Destination: RewardFlyDestination.SeasonPass));
    }

    /// <summary>
    /// The index counts from 0 and chapters from 1: index 0 asks for chapter 1. The chapter must
    /// have a stage.
    /// </summary>
    int CountWaves(int chapterIndex) => chapters.GetStageInfoForChapter(chapterIndex + 1)!.Waves.Count;
}
