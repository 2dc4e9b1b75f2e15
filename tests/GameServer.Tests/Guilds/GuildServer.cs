/*
 * Runs one or more game servers on a temporary folder with a clock that tests can turn, and offers
 * the steps most guild tests begin with. The constructor writes the tables and then starts the
 * hosts, which share one store, clock and log. SignIn yields a client for a named player, and
 * Found builds a guild out of such clients. DisposeAsync stops the hosts, removes the folder and
 * fails the test if a server has logged anything.
 */
using System.Collections.Concurrent;
using BackendHttp;

namespace Brimvale.GameServer.Tests;

/// <summary>A server with small tables, whose guilds have five chairs. Its players are known by their device's name.</summary>
sealed class GuildServer : IAsyncDisposable
{
    /// <summary>
    /// The container's id in the calendar followed by the Monday on which the week begins, so these
    /// must move along with "first" and "everyDays".
    /// </summary>
    public const string Week = "quests-2026-01-05", NextWeek = "quests-2026-01-12", Awards = "awards";

    const string Calendar = """
        { "permanent": [{ "feature_id": "tolvat_guild_achievements", "container_id": "awards", "config_version": "1" }],
          "timed": [{ "feature_id": "tolvat_guild_quests", "container_id": "quests", "config_version": "1", "anticipation_secs": 0,
                      "first": "2026-01-05T00:00:00Z", "everyDays": 7, "days": 7, "keepFinished": 2 },
                    { "feature_id": "tolvat_highscore", "container_id": "high-score", "config_version": "1", "anticipation_secs": 0,
                      "first": "2026-01-05T00:00:00Z", "everyDays": 7, "days": 7, "keepFinished": 2 },
                    { "feature_id": "tolvat_infinite_waves", "container_id": "infinite-waves", "config_version": "1",
                      "anticipation_secs": 0, "first": "2026-01-05T00:00:00Z", "everyDays": 7, "days": 7, "keepFinished": 2 }] }
        """;

    /// <summary>
    /// Limits are low enough to be reached in a few calls. A row of Sizes scales a quest for the
    /// number of heads: with two, Pack's target of 10 becomes 17.5, shown as 18, and its 100
    /// experience becomes 50.
    /// </summary>
    const string Limits = """
        { "constants": { "max_members": 5, "max_player_join_requests": 2, "max_message_length": 20, "min_name_length": 3,
            "max_name_length": 12, "max_description_length": 20, "join_req_rejection_temp_ban_secs": 86400,
            "kick_temp_ban_secs": 259200, "join_request_expiration_secs": 518400, "max_pinned_msg_length": 0 },
          "ApplicationsForAGuild": 3, "FoundingsADay": 3, "JoinsADay": 10, "AwakeDays": 7, "LeaderAbsentDays": 14,
          "MessagesInABurst": 2, "BurstSeconds": 10, "MessagesAnHour": 100, "KeptMessages": 3, "KeptEvents": 10, "LargestPage": 100,
          "JarTokens": 40, "QuestsAWeek": 2, "BonusQuest": "Bonus", "QuestWeeks": [["Kill", "League", "Pack"], ["Pack"]],
          "Sizes": [{ "Heads": 1, "TargetPercent": 100, "XpPercent": 100, "JarTurns": 2 },
                    { "Heads": 2, "TargetPercent": 175, "XpPercent": 50, "JarTurns": 2 },
                    { "Heads": 3, "TargetPercent": 250, "XpPercent": 40, "JarTurns": 2 },
                    { "Heads": 4, "TargetPercent": 325, "XpPercent": 30, "JarTurns": 3 },
                    { "Heads": 5, "TargetPercent": 400, "XpPercent": 20, "JarTurns": 3 }] }
        """;

    /// <summary>
    /// Values for a guild of one, before Sizes is applied. League asks for level 33, above the 20
    /// that SignIn gives, so it is passed over unless a test raises a player's level.
    /// </summary>
    const string Quests = """
        { "_entries": [{ "TriggerType": "Kill", "Rules": { "Target": 110, "XpReward": 300, "CoinReward": 50 } },
                       { "TriggerType": "Pack", "Rules": { "Target": 10, "XpReward": 100, "CoinReward": 20 } },
                       { "TriggerType": "League", "Rules": { "Target": 4, "XpReward": 100, "CoinReward": 20, "FromLevel": 33 } },
                       { "TriggerType": "Bonus", "Rules": { "Target": 5, "XpReward": 150, "CoinReward": 40 } }] }
        """;

    /// <summary>
    /// The three lists run in parallel: 10 reached gives 100 experience and 10 coins, 150 gives 200
    /// and 20.
    /// </summary>
    const string Achievements = """
        { "_achievements": [{ "AchievementId": "kills", "Rules": { "MostADay": 100, "Thresholds": [10, 150],
                              "XpRewards": [100, 200], "CoinRewards": [10, 20] } }] }
        """;

    // From Tuesday to Sunday; the champions take turns.
    const string Raid = """
        { "first_start_unix": 1767657600, "every_secs": 604800, "duration_secs": 518400, "boss_ids": ["0", "1"], "boss_count": 2,
          "boss_health": 100, "start_tickets": 2, "max_tickets": 4, "next_free_ticket_interval_minutes": 720,
          "purchase_tickets_quantity": 1, "max_purchases_within_interval": 1, "purchasable_ticket_reset_minutes": 1440,
          "boosted_heroes": ["Nova", "Rexx"] }
        """;

    readonly TemporaryFolder _folder = new();
    /// <summary>
    /// Servers write to it from their own threads while a test is running.
    /// </summary>
    readonly ConcurrentQueue<string> _log = new();
    readonly List<GameServerHost> _hosts;
    int _signIns;

    /// <param name="servers">On the one store; players sign in to them in turns.</param>
    public GuildServer(bool allowsDebugCalls = false, int servers = 1)
    {
        _folder.Write("live/live-raid.json", Raid);
        _folder.Write("live/live-calendar.json", Calendar);
        _folder.Write("live/live-guilds.json", Limits);
        _folder.Write("data/guild/guild-quests.json", Quests);
        _folder.Write("data/guild/guild-achievements.json", Achievements);
        // Tables that these tests do not fill are still present, as empty objects.
        foreach (var empty in new[] { "live-features", "sample-features", "sample-shop", "live-settings", "live-news", "live-gifts" })
            _folder.Write($"live/{empty}.json", "{}");
        _folder.Write("texts/bad-words.txt", "toad\n");
        var settings = new GameServerSettings(StoreFolder, "key")
        {
            LiveFolder = Path.Combine(_folder.Path, "live"),
            Time = Clock,
            AllowsDebugCalls = allowsDebugCalls,
            Log = _log.Enqueue,
        };
        // All hosts get the same settings object, and the files must be written before this line.
        _hosts = [.. Enumerable.Range(0, servers).Select(_ => TestStore.Start(settings))];
    }

    public GameServerHost Host => _hosts[0];
    /// <summary>
    /// Exists only when the constructor was given two servers or more; otherwise the index is out
    /// of range.
    /// </summary>
    public GameServerHost OtherHost => _hosts[1];
    public string StoreFolder => Path.Combine(_folder.Path, "store");

    /// <summary>A Monday, on which the first week begins.</summary>
    public Clock Clock { get; } = new() { Now = new(2026, 1, 5, 12, 0, 0, TimeSpan.Zero) };

    /// <summary>The designers' change, while the server runs.</summary>
    public void PlanRaidLevels(int count) =>
        _folder.Write("live/live-raid.json", Raid.Replace("\"boss_count\": 2", $"\"boss_count\": {count}", StringComparison.Ordinal));

    /// <summary>Tokens last a day, so players sign in anew after the clock was turned.</summary>
    public async Task<BackendHttpClient> SignIn(string name, int level = 20)
    {
        // Tests sign players in side by side, hence the atomic count. It is raised before use, so
        // with two servers the first player goes to OtherHost and the second to Host.
        var host = _hosts[Interlocked.Increment(ref _signIns) % _hosts.Count];
        var client = host.NewClient();
        // The same name leads to the same account, which is how a test gets a new token for a
        // player it already has.
        await client.AuthenticateDeviceAsync(new() { Account = new() { Id = $"the-device-of-{name}" } });
        await client.UpdatePlayerProfileAsync(new() { DisplayName = name });
        // Reports the level, which decides rank and which quests fit, and marks the player as seen
        // now.
        await client.GuildSyncAsync(new() { Progress = new() { Tolvat = new() { Level = level } } });
        return client;
    }

    /// <summary>A new guild; its founder is the first of the names, and the others join in their order, a second apart.</summary>
    public async Task<(string Id, List<BackendHttpClient> Members)> Found(params string[] names)
    {
        var founder = await SignIn(names[0]);
        // The guild takes its founder's name, so that name must pass the guild rules: 3 to 12
        // characters and no bad word.
        var guild = (await founder.GuildCreateAsync(New(names[0]))).Guild!;
        List<BackendHttpClient> members = [founder];
        foreach (var name in names.Skip(1))
        {
            // Gives each member a different time of joining, on which rank order depends. The
            // shared clock stays moved: after three names it is two seconds on.
            Clock.Now += TimeSpan.FromSeconds(1);
            members.Add(await SignIn(name));
            // The guild is open, so this seats the player at once. The answer is not looked at,
            // and only five names fit.
            await members[^1].GuildSendJoinRequestAsync(new() { GuildId = guild.Id });
        }
        return (guild.Id!, members);
    }

    public static GuildCreateReq New(string name, GuildJoiningPolicy policy = GuildJoiningPolicy.OPEN) =>
        new() { Name = name, Description = "", Logo = "red/oak", CountryCode = "nl", JoiningSettings = new() { Policy = policy } };

    public async ValueTask DisposeAsync()
    {
        // Hosts stop before their folder is deleted, and the log is read last, so lines written
        // while stopping count too.
        foreach (var host in _hosts) await host.DisposeAsync();
        _folder.Dispose();
        Assert.Empty(_log);
    }
}
