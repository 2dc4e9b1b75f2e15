namespace Brimvale.GameServer;

/// <summary>Lets players visit the guilds, one after the other. Nothing runs in the background: a visit does what has come due.</summary>
sealed class Guilds(IGameStore store, Calendar calendar, GameServerSettings settings)
{
    public const string QuestsFeature = "tolvat_guild_quests", AchievementsFeature = "tolvat_guild_achievements";

    public GuildTables Tables { get; } = new(settings);

    /// <summary>Runs one call of a player as one transaction. Whoever calls is active.</summary>
    public T Visit<T>(string userId, Func<GuildVisit, T> work)
    {
        var (now, clock) = (calendar.Now, settings.Time.Seconds());
        var weeks = calendar.RunsAround(now).FindAll(run => run.FeatureId == QuestsFeature);
        return store.Transact(data =>
        {
            data.ActiveAccount(userId, clock);
            var visit = new GuildVisit(data, Tables, weeks, userId, now, clock);
            visit.Me.LastActive = clock;
            var answer = work(visit);
            visit.Save();
            return answer;
        });
    }

    /// <summary>Takes an account that is about to be deleted out of its guild.</summary>
    public void Forget(IStoreTransaction data, string userId)
    {
        var visit = new GuildVisit(data, Tables, [], userId, calendar.Now, settings.Time.Seconds());
        visit.Leave(visit.Me);
        visit.Save();
    }
}
