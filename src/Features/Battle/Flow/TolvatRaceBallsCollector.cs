/*
 * Counts collected race balls by their value, in whole balls, and carries fractions over to later
 * ones. Each amount goes at once into the battle's running total and also into a separate count,
 * which waits until HandOver passes it to the race service.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.LiveEvents;
using Brimvale.Features.Battle.Board;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Counts the race balls in the tub. The race gets them when the battle is saved, so a repeated board counts once.</summary>
public sealed class TolvatRaceBallsCollector
{
    readonly IMainChaptersBattleService _battle;
    readonly ITolvatRaceService _race;
    float _fraction;
    int _ballsToHandOver;

    public TolvatRaceBallsCollector(IMainChaptersBattleService battle, ITolvatRaceService race, InGameEventsContainer events)
    {
        (_battle, _race) = (battle, race);
        events.OnBallCollected += OnBallCollected;
    }

    public void HandOver()
    {
        if (_ballsToHandOver > 0) _race.AddCollectedBalls(_ballsToHandOver);
        // Emptied after the transfer, so a second call adds nothing until more balls arrive.
        _ballsToHandOver = 0;
    }

    void OnBallCollected(BallBehaviour ball)
    {
        if (ball.BallType != BallType.TolvatRace) return;

        var amount = (int)ball.GetBallValue();
        _fraction += ball.GetBallValue() - amount;
        // Two balls worth 2.6 add 2 and then 3: the second brings the fraction to about 1.2, which
        // yields one more ball and leaves 0.2.
        if (_fraction > 1) (amount, _fraction) = (amount + (int)_fraction, _fraction % 1);
        _ballsToHandOver += amount;
        _battle.SetTolvatRaceBalls(_battle.GetTolvatRaceBalls() + amount);
    }
}
