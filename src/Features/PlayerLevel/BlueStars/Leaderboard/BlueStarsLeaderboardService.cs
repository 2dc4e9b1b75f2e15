/*
 * A single routine waits until the stars are loaded, then tries to submit at once and after each
 * interval until Dispose stops it.
 */
using System.Collections;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.BlueStars;

/// <summary>Tells the server the player's blue stars at the start, and every five minutes if they have grown.</summary>
public sealed class BlueStarsLeaderboardService(IBlueStarsService stars, IBlueStarsLeaderboardBackendService backend, Scheduler scheduler)
    : IInitializable, IDisposable
{
    const float SUBMIT_INTERVAL_SECONDS = 300;

    long _lastSubmittedScore;
    bool _isSubmitting;
    Routine? _loop;

    public void Initialize() => _loop = scheduler.Start(SubmitLoop());

    public void Dispose() => _loop?.Stop();

    IEnumerator SubmitLoop()
    {
        yield return Wait.Until(stars.IsLoaded);
        while (true)
        {
            TrySubmitScore();
            yield return Wait.RealSeconds(SUBMIT_INTERVAL_SECONDS);
        }
    }

    void TrySubmitScore()
    {
        var score = stars.GetAmount();
        // One request runs at a time. The last score starts at zero, so a player without stars
        // submits nothing.
        if (_isSubmitting || score <= _lastSubmittedScore) return;
        // Must be set before the call: an offline backend fails at once, and setting it afterwards
        // would leave it true and block later tries.
        _isSubmitting = true;
        // The score is remembered on success alone, so a failed one is tried again at the next
        // interval.
        backend.SubmitScore(score, () => (_isSubmitting, _lastSubmittedScore) = (false, score), () => _isSubmitting = false);
    }
}
