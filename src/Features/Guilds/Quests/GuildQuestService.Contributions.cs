using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

// What the player does anywhere in the game goes to the quest that counts it.
public sealed partial class GuildQuestService
{
    // Until the server has told which quests are on, each deed may be for one of them.
    void HandleContribution(GuildTriggerType trigger, long amount)
    {
        if (_instanceID == null || _triggerToQuestId.ContainsKey(trigger)) _contributionQueue.Add(_guildID, trigger, amount);
    }

    /// <summary>Answers whether the server has answered. A deed counts for the week in which the server hears of it.</summary>
    async Task<bool> ContributeAsync(ContributionRequest deed)
    {
        var (guildID, trigger, amount, key) = deed;
        if (_instanceID == null && !await TrySync(GuildID)) return _featureInstanceProvider.IsKnown && GetQuestInstanceId() == null;
        if (_instanceID is not { } instanceID || !_triggerToQuestId.TryGetValue(trigger, out var questId)) return true;

        GuildQuestMutationResult result;
        try
        {
            result = await _backendService.ContributeAsync(guildID, instanceID, questId, amount, key);
        }
        catch (Exception failure)
        {
            _log.Warning($"[GuildQuestService] Contribute transport failure (will retry): quest={questId}, error={failure.Message}");
            return false;
        }

        if (result.Success)
        {
            Accept(result.EventStatus, result.TimingData, result.Quests, guildID, instanceID);
            _analyticsService.TrackQuestContributed(questId, trigger, amount);
            OnQuestsChanged?.Invoke();
            return true;
        }

        _log.Warning($"[GuildQuestService] Contribute rejected by server: quest={questId}, trigger={trigger}, amount={amount}, " +
            $"outcome={result.Outcome}");
        if (result.Outcome is GuildQuestMutationOutcome.StaleInstance or GuildQuestMutationOutcome.EventOver)
        {
            var isRecovered = await TryRecoverAsync($"Contribute returned {result.Outcome} for quest {questId}");
            return isRecovered && (_instanceID == null || _instanceID == instanceID);
        }
        if (result.Outcome == GuildQuestMutationOutcome.Unrecoverable && !TryAcceptRefusal(result, guildID, instanceID))
            DiscardEventLocally($"Contribute returned unrecoverable outcome for quest {questId}");
        return true;
    }

    /// <summary>Starts over with what the server has now.</summary>
    async Task<bool> TryRecoverAsync(string reason)
    {
        _log.Warning($"[GuildQuestService] Recovering via Fetch: {reason}");
        Forget();
        OnQuestsChanged?.Invoke();
        var isRecovered = false;
        await FetchAsync(() => isRecovered = true, null);
        return isRecovered;
    }
}
