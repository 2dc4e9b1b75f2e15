using System.Collections;
using Brimvale.Common.Campaign;

namespace Brimvale.Features.Battle.Board;

// Gathering the balls that lie on the floor after a fight.
public sealed partial class BallsGameplayBehaviour
{
    ExperienceDropBehaviour _experienceDropBehaviour;
    bool _uiCollectComplete;

    /// <summary>The balls on the floor are in the hand's count already, and only still to be seen flying there.</summary>
    bool _isFloorCounted;

    /// <summary>Set by whoever shows the balls flying into the hand; without one they are gathered unseen.</summary>
    public bool HasCollectDisplay { get; set; }

    public bool AreBallsDropping => _experienceDropBehaviour.IsDropping;

    /// <summary>What the next board has so far: the balls in the hand and on the floor.</summary>
    public (int Balls, int RaceBalls) BallsToCome
    {
        get
        {
            var floor = _isFloorCounted ? [] : GetExperienceBalls();
            var raceBalls = floor.Count(ball => ball.IsTolvatRaceBall);
            return (BallsSpawner.RemainingBalls + floor.Count - raceBalls, BallsSpawner.TolvatRaceBalls + raceBalls);
        }
    }

    public IReadOnlyList<ExperienceBallBehaviour> GetExperienceBalls() => _experienceDropBehaviour.DroppedExperienceBalls;

    public void ReleaseExperienceBall(ExperienceBallBehaviour ball) => _experienceDropBehaviour.ReleaseExperienceBall(ball);

    public void NotifyCollectInUIComplete() => _uiCollectComplete = true;

    /// <summary>Adds the dropped balls to the hand, then waits until the interface has shown it.</summary>
    public IEnumerator PrepareCollectInUIAndWait(IMainChaptersBattleService battleService)
    {
        // The last enemy may still be dropping its balls; left behind, they would miss this board.
        while (AreBallsDropping) yield return null;

        var (balls, baseCount) = (GetExperienceBalls().ToArray(), BallsSpawner.RemainingBalls);
        var raceBalls = balls.Count(ball => ball.IsTolvatRaceBall);
        BallsSpawner.TolvatRaceBalls += raceBalls;
        BallsSpawner.RemainingBalls += balls.Length - raceBalls;
        _isFloorCounted = true;

        _uiCollectComplete = balls.Length == 0;
        battleService.TriggerIsCollectingBallsChanged(true);
        battleService.TriggerCollectBallsStartedWithCount(balls.Length, [.. balls.Select(PlaceOnScreen)], baseCount);
        while (!_uiCollectComplete && HasCollectDisplay) yield return null;
        foreach (var ball in balls) ReleaseExperienceBall(ball);
        _isFloorCounted = false;
    }

    ScreenPoint PlaceOnScreen(ExperienceBallBehaviour ball)
    {
        var point = World.Camera.WorldToScreen(ball.Transform.Position);
        return new ScreenPoint(point.X, point.Y);
    }
}
