using System.Collections;
using Brimvale.Common.Analytics;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.UI.Battle.Results;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The end of a run: the attempt is over, and the stars that it gathered are paid. The road's prizes wait at home.</summary>
public abstract class InfiniteWavesResultState() : RewardingResultState(EAnalyticsPlacementType.infinite_waves)
{
    IInfiniteWavesService _event;
    IPurpleStarsWalletService _wallet;
    IRewardsService _rewards;
    IRewardFlyService _flights;
    ISeasonPassService _seasonPass;
    SignalBus _signals;

    void Construct(IInfiniteWavesService waves, IPurpleStarsWalletService wallet, IRewardsService rewards, IRewardFlyService flights,
        ISeasonPassService seasonPass, SignalBus signals) =>
        (_event, _wallet, _rewards, _flights, _seasonPass, _signals) = (waves, wallet, rewards, flights, seasonPass, signals);

    /// <param name="farewell">What is seen on the field before the panel.</param>
    protected IEnumerator Finish(Func<IEnumerator> farewell)
    {
        var (cleared, stars) = (_event.ReachedWave, ClaimStars());
        _signals.Fire<ChapterLoseSignal>();
        yield return farewell();
        yield return Panels.Show<UIInfiniteWavesFinishPanel>(onClose => new InfiniteWavesFinishPanelData(cleared, stars, onClose));
        Exit();
    }

    List<IRewardInfo> ClaimStars()
    {
        var amount = _wallet.CurrentBalance;
        if (amount < 1 || !_wallet.TryToRemove(amount, RefreshMode.NoRefresh)) return [];
        var reward = _rewards.CreatePurpleStarsReward(amount);
        _flights.AddReward(new(reward.GetPreview(), amount, Destination: RewardFlyDestination.DailyPacks));
        if (_seasonPass.GetTotalGainXPForBase(amount) is > 0 and var experience)
            _flights.AddReward(new(reward.GetPreview(), experience, Destination: RewardFlyDestination.SeasonPass));
        return Claim(reward);
    }
}

public sealed class InfiniteWavesWinState(IInfiniteWavesBattleService waves) : InfiniteWavesResultState
{
    protected override IEnumerator Play()
    {
        waves.WinStage();
        return Finish(ShowVictory);
    }
}

public sealed class InfiniteWavesLoseState(IInfiniteWavesBattleService waves) : InfiniteWavesResultState
{
    protected override IEnumerator Play()
    {
        waves.LoseStage();
        // Every run ends in a fall, and how far it came is cause for joy.
        return Finish(ShowVictory);
    }
}
