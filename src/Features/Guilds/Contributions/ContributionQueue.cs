using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

/// <summary>
/// Sends deeds to the game server, one at a time, and each until there is an answer. They are saved, so that they outlast the game too.
/// </summary>
/// <param name="waiting">The saved list, which a load replaces.</param>
/// <param name="contribute">Answers whether the server has answered, with yes or no.</param>
public sealed class ContributionQueue(
    Scheduler scheduler, Func<List<ContributionRequest>> waiting, Action save, Func<ContributionRequest, Task<bool>> contribute)
{
    const int LongestPause = 32;

    bool _isProcessing;

    /// <summary>What waits for the same goal becomes one, as long as the server can't have heard of it.</summary>
    public void Add(string guildID, GuildTriggerType triggerType, long amount)
    {
        var deeds = waiting();
        var same = deeds.FindIndex(deed => (deed.GuildID, deed.TriggerType, deed.Key) == (guildID, triggerType, null));
        if (same < 0) deeds.Add(new(guildID, triggerType, amount));
        else deeds[same] = deeds[same] with { Amount = deeds[same].Amount + amount };
        save();
        Start();
    }

    /// <summary>Goes on with what an earlier run of the game has left.</summary>
    public void Start()
    {
        if (!_isProcessing) Process().LogFailure();
    }

    async Task Process()
    {
        _isProcessing = true;
        try
        {
            for (var pause = 1; waiting() is [var first, ..];)
            {
                var deed = first.Key == null ? waiting()[0] = first with { Key = NewKey() } : first;
                if (deed != first) save();
                if (await TrySend(deed)) pause = 1;
                else
                {
                    await scheduler.Delay(pause);
                    pause = Math.Min(2 * pause, LongestPause);
                }
            }
        }
        finally
        {
            _isProcessing = false;
        }
    }

    async Task<bool> TrySend(ContributionRequest deed)
    {
        var isSettled = true;
        try
        {
            return isSettled = await contribute(deed);
        }
        finally
        {
            // Also after a fault of the game's own, or this one would keep all others from ever being sent.
            if (isSettled && waiting().Remove(deed)) save();
        }
    }

    static string NewKey() => Guid.NewGuid().ToString("N")[..12];
}
