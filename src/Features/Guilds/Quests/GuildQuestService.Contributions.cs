using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

// What the player does anywhere in the game goes to the quest that counts it.
public sealed partial class GuildQuestService
{
    void HandleContribution(GuildTriggerType trigger, long amount)
    {
        if (_eventStatus != GuildQuestEventStatus.Ongoing || _instanceID == null) return;
        if (_triggerToQuestId.TryGetValue(trigger, out var questId))
            _contributionQueue.Add(new ContributionRequest(_guildID, _instanceID, questId, trigger, amount));
    }

    /// <summary>Answers whether there is an event to contribute to.</summary>
    async Task<bool> SyncBeforeBurstAsync()
    {
        if (GuildID is not { Length: > 0 } guildID || _instanceID is not { } instanceID)
        {
            DiscardEventLocally("SyncBeforeBurst: no current guild or week");
            return false;
        }

        try
        {
            var result = await _backendService.SyncAsync(guildID, instanceID);
            if (!TryAccept(result, guildID, instanceID))
                return await RecoverWithFetchAsync($"SyncBeforeBurst: outcome={result.Outcome}, status={result.EventStatus}");
            OnQuestsChanged?.Invoke();
        }
        catch (Exception failure)
        {
            _log.Warning($"[GuildQuestService] SyncBeforeBurst transport failure (proceeding with cached state): {failure.Message}");
        }
        return true;
    }

    async Task<ContributeOutcome> ContributeAsync(ContributionRequest request)
    {
        var (guildID, instanceID, questId, trigger, amount, _) = request;
        GuildQuestMutationResult result;
        try
        {
            result = await _backendService.ContributeAsync(guildID, instanceID, questId, amount);
        }
        catch (Exception failure)
        {
            _log.Warning($"[GuildQuestService] Contribute transport failure (will retry): quest={questId}, " +
                $"attempt={request.RetryCount + 1}, error={failure.Message}");
            return ContributeOutcome.TransportFailure;
        }

        if (result.Success)
        {
            Accept(result.EventStatus, result.TimingData, result.Quests, guildID, instanceID);
            _analyticsService.TrackQuestContributed(questId, trigger, amount);
            OnQuestsChanged?.Invoke();
            return ContributeOutcome.Success;
        }

        _log.Warning($"[GuildQuestService] Contribute rejected by server: quest={questId}, trigger={trigger}, amount={amount}, " +
            $"outcome={result.Outcome}");
        switch (result.Outcome)
        {
            case GuildQuestMutationOutcome.Ok:
                return ContributeOutcome.ServerRejected;
            case GuildQuestMutationOutcome.Unrecoverable when TryAcceptRefusal(result, guildID, instanceID):
                return ContributeOutcome.ServerRejected;
            case GuildQuestMutationOutcome.Unrecoverable:
                DiscardEventLocally($"Contribute returned unrecoverable outcome for quest {questId}");
                return ContributeOutcome.DiscardEvent;
            default:
                return await RecoverWithFetchAsync($"Contribute returned {result.Outcome} for quest {questId}", request)
                    ? ContributeOutcome.Success
                    : ContributeOutcome.RecoverAndRefetch;
        }
    }

    /// <summary>
    /// Starts over with what the server has now. Deeds that found their week over count for the new one, if there is one.
    /// </summary>
    async Task<bool> RecoverWithFetchAsync(string reason, ContributionRequest? refused = null)
    {
        _log.Warning($"[GuildQuestService] Recovering via Fetch: {reason}");
        var (guildID, endedInstanceID) = (_guildID, _instanceID);
        var deeds = _contributionQueue.Clear();
        if (refused != null) deeds.Insert(0, refused);
        Forget();
        OnQuestsChanged?.Invoke();
        await FetchAsync(null, null);
        if (_instanceID == null || _instanceID == endedInstanceID || _guildID != guildID) return false;
        foreach (var deed in deeds) HandleContribution(deed.TriggerType, deed.Amount);
        return true;
    }
}
