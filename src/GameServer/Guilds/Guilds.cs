using System.Collections.Concurrent;

namespace Brimvale.GameServer;

/// <summary>Lets players visit the guilds. Nothing runs in the background: a visit does what has come due.</summary>
sealed class Guilds(IGameStore store, Calendar calendar, GameServerSettings settings)
{
    public const string QuestsFeature = "tolvat_guild_quests", AchievementsFeature = "tolvat_guild_achievements";

    readonly ConcurrentDictionary<string, string> _lastSeenIn = [];

    public GuildTables Tables { get; } = new(settings);

    /// <summary>Runs one call of a player as one transaction. Whoever calls is active.</summary>
    /// <param name="mostlyReads">It then doesn't wait for the player's guild mates.</param>
    public T Visit<T>(string userId, Func<GuildVisit, T> work, bool mostlyReads = false)
    {
        var (now, clock) = (calendar.Now, settings.Time.Seconds());
        var weeks = calendar.RunsAround(now).FindAll(run => run.FeatureId == QuestsFeature);
        return mostlyReads ? store.Transact(Answer) : TakeTurn(userId, Answer);

        T Answer(IStoreTransaction data)
        {
            var visit = new GuildVisit(data, Tables, weeks, userId, now, clock);
            // The guilds forget an account that is deleted, and know when the others were active.
            if (StoreExtensions.IsNews(visit.Me.LastActive, clock)) data.ActiveAccount(userId, clock);
            visit.Me.LastActive = clock;
            var answer = work(visit);
            visit.Save();
            _lastSeenIn[userId] = visit.Me.GuildId;
            return answer;
        }
    }

    /// <summary>
    /// Runs a transaction after those of the player's guild mates, with whom it would otherwise collide in the store, and run again.
    /// Whoever has just changed guilds still may.
    /// </summary>
    public T TakeTurn<T>(string userId, Func<IStoreTransaction, T> work) =>
        store.Transact(work, claim: _lastSeenIn.GetValueOrDefault(userId) is { Length: > 0 } guildId ? $"guild {guildId}" : null);

    /// <summary>Takes an account that is about to be deleted out of its guild.</summary>
    public void Forget(IStoreTransaction data, string userId)
    {
        var visit = new GuildVisit(data, Tables, [], userId, calendar.Now, settings.Time.Seconds());
        visit.Leave(visit.Me);
        visit.Save();
    }
}
