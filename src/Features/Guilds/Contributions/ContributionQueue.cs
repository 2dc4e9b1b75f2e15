using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

/// <summary>What one deed adds to one quest or achievement. The container is the quests' week or the achievements' container.</summary>
public sealed record ContributionRequest(
    string GuildID, string ContainerID, string GoalId, GuildTriggerType TriggerType, long Amount, int RetryCount = 0)
{
    public ContributionRequest WithIncrementedRetry() => this with { RetryCount = RetryCount + 1 };
}

public enum ContributeOutcome { Success, ServerRejected, TransportFailure, RecoverAndRefetch, DiscardEvent }

/// <summary>
/// Sends contributions one at a time. Those that wait for the same goal become one, and one that gets no answer is tried five times.
/// </summary>
public sealed class ContributionQueue(string owner, Scheduler scheduler, ILog log,
    Func<ContributionRequest, Task<ContributeOutcome>> contribute, Func<Task<bool>>? prepareBurst = null)
{
    const int MAX_CONTRIBUTION_RETRIES = 5;

    readonly List<ContributionRequest> _waiting = [];
    ContributionRequest? _pendingRetryRequest;
    bool _isProcessing;

    public void Add(ContributionRequest request)
    {
        var same = _waiting.FindIndex(other =>
            (other.GoalId, other.ContainerID, other.GuildID) == (request.GoalId, request.ContainerID, request.GuildID));
        if (same < 0) _waiting.Add(request);
        else _waiting[same] = request with { Amount = _waiting[same].Amount + request.Amount };
        if (!_isProcessing) Process().LogFailure();
    }

    /// <summary>Answers what waited. The request that is under way still completes.</summary>
    public List<ContributionRequest> Clear()
    {
        List<ContributionRequest> waited = _pendingRetryRequest == null ? [.. _waiting] : [_pendingRetryRequest, .. _waiting];
        _waiting.Clear();
        _pendingRetryRequest = null;
        return waited;
    }

    async Task Process()
    {
        _isProcessing = true;
        try
        {
            if (prepareBurst != null && !await prepareBurst()) return;
            while (TakeNext() is { } request)
            {
                var outcome = await contribute(request);
                if (outcome is ContributeOutcome.RecoverAndRefetch or ContributeOutcome.DiscardEvent) return;
                if (outcome == ContributeOutcome.TransportFailure) await RetryLater(request);
            }
        }
        finally
        {
            _isProcessing = false;
        }
    }

    ContributionRequest? TakeNext()
    {
        var next = _pendingRetryRequest ?? _waiting.FirstOrDefault();
        if (_pendingRetryRequest == null && next != null) _waiting.RemoveAt(0);
        _pendingRetryRequest = null;
        return next;
    }

    Task RetryLater(ContributionRequest request)
    {
        if (request.RetryCount + 1 >= MAX_CONTRIBUTION_RETRIES)
        {
            log.Warning($"[{owner}] Contribute dropped after {MAX_CONTRIBUTION_RETRIES} attempts: goal={request.GoalId}, " +
                $"trigger={request.TriggerType}, amount={request.Amount}");
            return Task.CompletedTask;
        }
        _pendingRetryRequest = request.WithIncrementedRetry();
        return scheduler.Delay(1 << Math.Min(request.RetryCount, 4));
    }
}
