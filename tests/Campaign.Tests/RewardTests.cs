/*
 * Covers what chapters pay and how strong a player grows from them. Each case starts a new game,
 * brings the wallet, the progress or the whole save into the wanted state, and then takes rewards
 * or reads the hero's stats. Taking and claiming are separate steps: the loss test only takes
 * rewards, while the win test also claims them, so that their effect on heroes and currencies can
 * be seen.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Features.Cheats;

namespace Brimvale.Campaign.Tests;

public sealed class RewardTests : IDisposable
{
    readonly TestGame _game = new TestGame().SavesLoaded();

    IMainChapterRewardsService Rewards => _game.Get<IMainChapterRewardsService>();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// A loss at wave index 0 pays nothing and leaves the 3 stars where they are; at index 8 they
    /// come back as one reward.
    /// </summary>
    [Theory]
    [InlineData(0, 3, new ERewardType[0])]
    [InlineData(8, 0, new[] { ERewardType.PurpleStar })]
    public void ALossPaysItsStarsAfterTheFirstWave(int waveIndex, int starsLeftInWallet, ERewardType[] paid)
    {
        var wallet = _game.Get<IPurpleStarsWalletService>();
        wallet.Add(3, RefreshMode.NoRefresh);
        var rewards = Rewards.TakeLoseRewards(waveIndex);
        Assert.Equal(paid, rewards.Select(reward => _game.Get<IRewardsService>().GetRewardEType(reward.GetPreview())));
        // Nothing has been claimed at this point, so it is the taking itself that empties the
        // wallet.
        Assert.Equal(starsLeftInWallet, wallet.CurrentBalance);
    }

    [Fact]
    public void WinningChaptersGivesNeitherBlueStarsNorHeroLevels()
    {
        for (var chapter = 1; chapter <= 9; chapter++)
        {
            // The chapter is completed before its rewards are taken. Chapters count from 1 but
            // TakeWinRewards is given an index from 0, hence chapter - 1.
            _game.Get<IMainChapterService>().SetTopCompletedChapter(chapter);
            Rewards.TakeWinRewards(chapter - 1)
                .ForEach(reward => reward.Claim(EAnalyticsPlacementType.main_chapter_win, EAnalyticsRewardSourceType.gameplay));
        }

        Assert.Equal(1, _game.Get<IHeroesService>().GetHeroServiceItem("Yasuhiro")!.GetLevel());
        Assert.Equal(0, _game.Get<IBlueStarsService>().GetAmount());
    }

    [Theory]
    [InlineData(51, "pack-moonlit")]
    [InlineData(101, "pack-starlit")]
    [InlineData(400, "pack-royal")]
    public void EveryFiftyChaptersHaveAPackOfTheirOwn(int chapter, string pack)
    {
        Assert.NotEmpty(_game.Get<IChapterRewardsService>().CollectChapterRewards(chapter, out var history));
        // The pack's id comes first in the history, before whatever else was collected.
        Assert.Equal(pack, history[0]);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(3, 1.26)]
    [InlineData(5, 1.65)]
    [InlineData(8, 2.42)]
    [InlineData(20, 8.8)]
    [InlineData(100, 1570)]
    [InlineData(200, 72090)]
    public void ASaveSetToThePlanHasThePlannedStrength(int chapter, double strength)
    {
        _game.Get<PlannedGrowth>().SetSaveToPlanBefore(chapter);
        // The tolerance is one percent of the expected value: 0.01 at strength 1, about 721 at
        // 72090.
        Assert.Equal(strength, Strength, strength / 100);
    }

    /// <summary>
    /// Strength is health in hundreds, so 126 health reads as 1.26.
    /// </summary>
    float Strength => (float)_game.Get<IMainChapterMetaStatsProvider>().GetMetaStatsContainer().GetRuntimeStatsContainer()[SA.Health] / 100;
}
