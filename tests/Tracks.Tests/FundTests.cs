/*
 * Checks the reward tracks that are paid by won chapters: how far a chapter reaches, what can be
 * claimed and when, and how two saves are merged. Most of the tests drive a whole TestGame through
 * Win and the player's level, then read the funds service. The merge test works on bare FundsData,
 * and the late stages are read from a definition table.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Funds;
using Brimvale.Common.GrowthHub;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Funds;
using static Brimvale.Common.Funds.EFundTrackType;

namespace Brimvale.Tracks.Tests;

public sealed class FundTests : IDisposable
{
    readonly TestGame _game = new TestGame().SavesLoaded();

    IFundsService Funds => _game.Get<IFundsService>();
    /// <summary>
    /// Looked up again at each use; it is the first stage only, whose levels end at chapter 25.
    /// </summary>
    IFundStageServiceItem Road => Funds.GetFund("road")!.AllStageItems[0];

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("road", 6, 6, 0)]
    [InlineData("road", 27, 25, 2)]
    [InlineData("nest", 9, 0, 0)]
    [InlineData("nest", 13, 2, 0)]
    [InlineData("den", 14, 0, 0)]
    [InlineData("den", 59, 15, 0)]
    public void AChapterBetweenTwoMarksReachesTheEarlier(string fund, int chapter, int firstStage, int secondStage)
    {
        Win(chapter);
        // A lower chapter set afterwards must not take progress back. For road, 27 chapters fill
        // the 25 levels of the first stage and 2 of the second.
        Win(1);
        Assert.Equal([firstStage, secondStage],
            Funds.GetFund(fund)!.AllStageItems.Take(2).Select(stage => stage.CurrentProgressLevelIndex));
    }

    [Fact]
    public void ATrackThatIsBoughtLatePaysAllThatWasReached()
    {
        Win(6);
        // Level 7 isn't reached and Tier1 isn't bought. The second claim is tried only if the
        // first gives null, so null here means that both were refused.
        Assert.Null(Road.TryClaimReward(Free, 7) ?? Road.TryClaimReward(Tier1, 1));
        Assert.Single(Road.TryClaimReward(Free, 3)!);
        // Six free levels are reached and the third is already taken, which leaves five.
        Assert.Equal(5, Road.TryClaimAllRewards().Count);

        Road.TryPurchase(Tier1, null);
        _game.Player.PressWhenReady("pay");
        // The purchase ends some time after the press. As the free track is empty by now, only the
        // bought one can make the stage claimable.
        _game.RunUntil(() => Road.IsClaimable);

        Assert.Equal(6, Road.TryClaimAllRewards().Count);
        Assert.Empty(Road.TryClaimAllRewards());
    }

    [Fact]
    public void ThePetsFundsKeepWhatIsReachedUntilThePetsCome()
    {
        var (hub, levels) = (_game.Get<IGrowthHubService>(), _game.Get<IPlayerLevelService>());
        Win(12);
        levels.SetPlayerLevel(6);
        Assert.Equal((true, false), (hub.IsAvailable, Funds.GetFund("nest")!.IsClaimable));

        levels.SetPlayerLevel(8);
        // No chapter was won in between, so the progress comes from the 12 won while the fund was
        // still closed.
        Assert.True(Funds.GetFund("nest")!.IsClaimable);
    }

    [Fact]
    public void EveryLevelOfEveryTrackHasAReward() => Assert.All(Funds.AllFunds.SelectMany(fund => fund.AllStageItems), stage =>
        Assert.All(stage.TrackItems, track =>
            Assert.All(Enumerable.Range(1, stage.TotalLevels), level => Assert.NotNull(track.GetRewardInfo(level)))));

    /// <summary>Saves know their claims by these names, so no chapter may move to another stage.</summary>
    [Theory]
    [InlineData("road", "road-9", 201, 225)]
    [InlineData("nest", "nest-6", 200, 222)]
    [InlineData("den", "den-6", 213, 240)]
    public void LateStagesStayWhereTheyAreWhateverTheyPay(string fund, string name, int firstChapter, int lastChapter)
    {
        var table = _game.Get<DefinitionLibrary>().Get<FundConfig>($"fund-{fund}-table");
        // Without its first two rewards a late stage pays less, but its name and chapters must
        // stay. Road-9 still starts at 8 * 25 + 1 = 201.
        table.LateStages!.Rewards.RemoveRange(0, 2);
        var stage = table.GetStages().Single(stage => stage.StageDefinition.FundStageId == name);
        Assert.Equal((firstChapter, lastChapter), (stage.StartLevel, stage.EndLevel));
        Assert.Equal($"{name}-free", Assert.Single(stage.TrackConfigs).FundTrackDefinition.FundTrackId);
    }

    [Fact]
    public void AMergeKeepsBothDevicesPurchasesAndClaims()
    {
        var (ours, theirs) = (new FundsData(), new FundsData());
        TrackOf(ours).MarkRewardClaimed(2);
        TrackOf(theirs).MarkRewardClaimed(4);
        TrackOf(theirs).IsPurchased = true;

        ours.MergeWith(theirs);

        // Places 2 and 4 are the levels marked on either side. Place 0 is true though neither side
        // marked it; rewards are numbered from 1.
        Assert.Equal([true, false, true, false, true], TrackOf(ours).RewardClaimedPerLevel);
        Assert.True(TrackOf(ours).IsPurchased);

        // Relies on each GetOrCreate giving back the same object for the same name, so that marks
        // made through one call are seen by the next.
        static FundTrackData TrackOf(FundsData data) => data.GetOrCreateFundData("f").GetOrCreateStageData("s").GetOrCreateTrackData("t");
    }

    void Win(int chapter) => _game.Get<IMainChapterService>().SetTopCompletedChapter(chapter);
}
