/*
 * Adds up ball gains, ignoring losses, and fires per full threshold until OnBallsCollectStarted
 * resets the sum.
 */
using Brimvale.Common.Campaign;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Once for every so many balls gained, counted anew with each board.</summary>
public sealed class OnEveryBallsCollectedInBCTrigger(IMainChaptersBattleService battle) : RuntimeTriggerBase
{
    int _accum;

    protected override void Initialize()
    {
        Listen.Add(() => battle.OnBallsCollectStarted += Reset, () => battle.OnBallsCollectStarted -= Reset);
        Listen.BallsChanged(battle, Count);
    }

    void Reset() => _accum = 0;

    void Count(int gain)
    {
        // A threshold below 1 must stop here, or the loop would never end.
        if (gain < 1 || (int)Value(Keys.TriggerEveryBallsCount) is not (var every and >= 1)) return;

        _accum += gain;
        // With a threshold of 10, a sum of 23 fires twice and keeps 3.
        while (_accum >= every)
        {
            _accum -= every;
            Fire();
        }
    }
}
