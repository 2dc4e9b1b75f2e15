/*
 * Plays one player against the server and keeps the records that Books checks later. SignIn comes
 * first, as it opens the session and finds the running quest week; then a guild is founded or
 * joined, events are joined, and Play repeats the habits until it is told to end. Calls go through
 * Ask, which gives null when one failed, so each habit sorts its result into told, refused or
 * unknown. Nothing is locked: habits of one player run one after another, and that must stay so.
 */
using BackendHttp;

namespace Brimvale.Crowd;

/// <summary>
/// One player's game, as far as the server sees it. It remembers what it was told, and what may have happened because an answer was lost.
/// </summary>
sealed partial class Player(int number, Uri server, string key, Meter meter) : IDisposable
{
    public const string Enemies = "enemies", EnemyQuest = "KillEnemy", PassQuest = "CollectBattlePassReward";

    /// <summary>
    /// Habits picks these by index, so their order decides how often each is saved.
    /// </summary>
    static readonly string[] Documents = ["MainChapterBattleData", "StatisticsData", "GearData"];

    /// <summary>Each with about how many seconds lie between two of them while somebody plays.</summary>
    static readonly (double Seconds, Func<Player, Task> Do)[] Habits =
    [
        (15, player => player.Save(Documents[0])),
        (15, player => player.Save(Documents[1])),
        (60, player => player.Save(Documents[2])),
        (30, player => player.ReadFeed()),
        (120, player => player.Say()),
        (60, player => player.SyncGuild()),
        (30, player => player.AddToQuest(EnemyQuest, player._random.Next(1, 10))),
        (30, player => player.AddToAchievement(player._random.Next(1, 10))),
        (300, player => player.RankGuilds()),
        (120, player => player.SyncRaid()),
        (180, player => player.FightBoss()),
        (120, player => player.PlayLeague()),
        (60, player => player.PlayHighScore()),
        (120, player => player.PlayWaves()),
        (300, player => player.FindOpponent()),
    ];

    const string Awards = "guild-achievements";
    /// <summary>
    /// Insist waits a second after each failed try, so it gives up after a minute at the earliest.
    /// </summary>
    const int MostTries = 60;

    readonly BackendHttpClient _client = new(server, key, new HttpAdapter(server));
    /// <summary>
    /// Seeded with the number, so players differ from each other but each begins with the same
    /// draws in every run.
    /// </summary>
    readonly Random _random = new(number);
    bool _isInWaves;
    /// <summary>
    /// Stays at 1 until a league sync names another.
    /// </summary>
    int _season = 1;

    /// <summary>What a told or untold success adds up to.</summary>
    public sealed class Sum
    {
        public long Told { get; private set; }
        public long Untold { get; private set; }

        /// <summary>
        /// True adds to Told and null, no answer, to Untold; a refusal adds to neither. After 5
        /// told, 3 without an answer and 7 refused, the sums are 5 and 3.
        /// </summary>
        public void Add(bool? success, long amount)
        {
            if (success == true) Told += amount;
            if (success == null) Untold += amount;
        }
    }

    public sealed class Document
    {
        /// <summary>What the server may hold: what it last confirmed, and what was sent since.</summary>
        public List<string> Possible { get; set; } = [];

        /// <summary>
        /// Sent with the next write. It comes from the last confirmed write, or from a read when
        /// that may be out of date.
        /// </summary>
        public string Version { get; set; } = "";
    }

    /// <summary>
    /// IsTold is false when no try got an answer, so the server may or may not have counted the
    /// fight.
    /// </summary>
    public sealed record Report(string Guild, int Level, string Hero, int Damage, bool IsTold);

    /// <summary>
    /// Only there once OpenSession has succeeded.
    /// </summary>
    public string Id => _client.Session!.UserId;
    public string Name => $"Player {number}";

    /// <summary>Of the guild's quests.</summary>
    public string Week { get; private set; } = "";

    /// <summary>
    /// Empty means no guild, and the guild's habits then do nothing. Only See sets it.
    /// </summary>
    public string GuildId { get; private set; } = "";
    public int LargestGuild { get; private set; }
    public Dictionary<string, Document> Saves { get; } = [];
    /// <summary>
    /// True once the server has confirmed a message, false if no answer came. Refused ones are left
    /// out.
    /// </summary>
    public Dictionary<string, bool> Messages { get; } = [];
    public List<Report> Reports { get; } = [];
    /// <summary>
    /// Both quests are there from the start, so Books can look up either for any player.
    /// </summary>
    public Dictionary<string, Sum> Quests { get; } = new() { [EnemyQuest] = new(), [PassQuest] = new() };
    public Sum Achievement { get; } = new();
    /// <summary>
    /// Not sums, unlike Sum: Told is the last confirmed score and Untold the last one sent. They
    /// are equal after an answer.
    /// </summary>
    public (long Told, long Untold) League { get; private set; }
    public (long Told, long Untold) HighScore { get; private set; }
    public string HighScoreRound { get; private set; } = "";

    public async Task SignIn()
    {
        await OpenSession();
        await Insist("profile", client => client.UpdatePlayerProfileAsync(
            new() { DisplayName = Name, AvatarId = "fox", CountryCode = "nl" }));
        var calendar = await Insist("calendar", client => client.FeatureInstanceListAsync(new()));
        // Sign-in fails here if no instance of these quests is running.
        Week = calendar.Instances!.Find(run => run is { FeatureId: "tolvat_guild_quests", State: FeatureState.RUNNING })!.InstanceId!;
        // Takes over the guild that the server already has for this account, if any.
        await SyncGuild();
        // Nothing protects the first copy of a document from one that was sent before it and arrives later.
        foreach (var key in Documents) await Save(key);
    }

    public async Task FoundGuild()
    {
        var answer = await Ask("found guild", client => client.GuildCreateAsync(
            new() { Name = $"Guild {number}", Description = "", Logo = "red/oak", CountryCode = "nl", JoiningSettings = new() }));
        See(answer?.Guild);
    }

    /// <summary>Tries some guilds, full ones too.</summary>
    public async Task JoinGuild(IReadOnlyList<string> guilds)
    {
        // Stops as soon as a guild has taken the player, or after ten tries; the same guild may be
        // drawn again.
        for (var tries = 0; tries < 10 && GuildId == ""; tries++)
        {
            var wanted = guilds[_random.Next(guilds.Count)];
            var answer = await Ask("join guild", client => client.GuildSendJoinRequestAsync(new() { GuildId = wanted }));
            if (answer?.Status == GuildSendJoinRequestStatus.SUCCESS) See(answer.Guild);
        }
    }

    public async Task JoinEvents()
    {
        var highScore = await Ask("join event", client => client.TolvatHighscoreJoinAsync(new()));
        // Without this the round stays empty, and neither scores nor a claim are sent for it.
        if (highScore?.Data?.Status == TolvatHighscoreStatus.JOINED) HighScoreRound = highScore.Data.EventId!;
        // Spreads players over leagues 1 to 5: player 7 gets league 3.
        var waves = await Ask("join event", client => client.TolvatInfiniteWavesJoinAsync(new() { LeagueId = 1 + number % 5 }));
        _isInWaves = waves?.Data?.Status == TolvatInfiniteWavesStatus.JOINED;
    }

    /// <param name="pace">1 for a real player's.</param>
    public async Task Play(double pace, CancellationToken end)
    {
        // The first turn of each habit falls anywhere within its period, so the crowd does not
        // start all at once. At pace 10, a habit of 60 seconds begins within 6.
        var due = Habits.Select(habit => DateTime.UtcNow.AddSeconds(_random.NextDouble() * habit.Seconds / pace)).ToArray();
        while (true)
        {
            var next = Array.IndexOf(due, due.Min());
            var wait = due[next] - DateTime.UtcNow;
            // The delay ends quietly when the play is over, and the next line leaves. A habit that
            // has begun is not cut short, so its outcome still gets recorded.
            if (wait > TimeSpan.Zero) await Task.Delay(wait, end).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            if (end.IsCancellationRequested) return;
            await Habits[next].Do(this);
            // Counted from the end of the habit, so a slow server makes players do less instead of
            // catching up. The gap is half to one and a half periods: 15 to 45 seconds for one of
            // 30.
            due[next] = DateTime.UtcNow.AddSeconds((0.5 + _random.NextDouble()) * Habits[next].Seconds / pace);
        }
    }

    // As the game does, it writes over the version that it knows, and looks for the server's when that may have changed.
    public async Task Save(string key)
    {
        if (!Saves.TryGetValue(key, out var document)) Saves[key] = document = new();
        // More than one possible text means that a later save got no answer, so the known version
        // may be stale. If the read fails too, nothing new is sent.
        if (document.Possible.Count > 1)
        {
            var found = await Ask("read", client => client.ReadStorageObjectsAsync(
                new() { ObjectIds = [new() { Collection = "PlayerData", Key = key }] }));
            if (found == null) return;
            document.Version = found.Objects!.Find(stored => stored.Key == key)?.Version ?? "";
        }
        var items = Enumerable.Range(0, 200).Select(_ => _random.Next(1000));
        // The random turn and items make texts differ, so Books can tell one save from another.
        var text = ApiJson.Write(new { Player = number, Turn = _random.Next(), Items = items });
        // Added before sending, because the server may store it even if the answer is lost. From
        // [A], an unanswered B gives [A, B]; a confirmed C then leaves [C].
        document.Possible.Add(text);
        var answer = await Ask("save", client => client.WriteStorageObjectsAsync(
            new() { Objects = [new() { Collection = "PlayerData", Key = key, Value = text, Version = document.Version }] }));
        if (answer == null) return;
        document.Version = answer.Acks![0].Version!;
        document.Possible = [text];
    }

    public async Task SyncGuild()
    {
        var answer = await Ask("guild", client => client.GuildSyncAsync(new() { Progress = new() { Tolvat = new() { Level = 20 } } }));
        // No answer leaves the known guild as it is, while an answer without a guild clears it.
        if (answer != null) See(answer.Guild);
    }

    public void Dispose() => _client.Dispose();

    /// <summary>
    /// The account depends on the number alone, so a second Player with the same number acts as
    /// another session of the same player, which ClaimGift uses.
    /// </summary>
    Task<Session> OpenSession() => Insist(
        "sign in", client => client.AuthenticateDeviceAsync(new() { Account = new() { Id = $"the-device-of-player-{number}" } }));

    /// <summary>
    /// Errors come back as null through the meter, refusals by exception included, so null means
    /// unknown rather than undone.
    /// </summary>
    Task<T?> Ask<T>(string kind, Func<BackendHttpClient, Task<T>> call) where T : class => meter.Time(kind, call(_client));

    void See(Guild? guild)
    {
        GuildId = guild?.Id ?? "";
        // Only ever grows, so Books sees the fullest moment that this player was shown.
        LargestGuild = Math.Max(LargestGuild, guild?.Members?.Count ?? 0);
    }

    async Task ReadFeed()
    {
        if (GuildId != "") await Ask("chat", client => client.GuildFeedGetAsync(new() { GuildId = GuildId }));
    }

    async Task Say()
    {
        if (GuildId == "") return;
        // The player's number keeps words apart between players, and the count within one. A
        // refused message does not raise the count, so its words are used again.
        var words = $"{number}-{Messages.Count}";
        var answer = await Ask("say", client => client.GuildChatSendMessageAsync(new() { GuildId = GuildId, Content = words }));
        if (answer is null or { Status: GuildChatSendMessageStatus.SUCCESS }) Messages[words] = answer != null;
    }

    async Task AddToQuest(string quest, int amount)
    {
        if (GuildId == "") return;
        var answer = await Ask("quest", client => client.TolvatGuildQuestsContributeAsync(
            new() { GuildId = GuildId, InstanceId = Week, QuestId = quest, Amount = amount }));
        // A missing answer passes null on, which counts as untold.
        Quests[quest].Add(answer?.Success, amount);
    }

    async Task AddToAchievement(int amount)
    {
        if (GuildId == "") return;
        var answer = await Ask("achievement", client => client.TolvatGuildAchievementsContributeAsync(
            new() { GuildId = GuildId, ContainerId = Awards, AchievementId = Enemies, Amount = amount }));
        Achievement.Add(answer?.Success, amount);
    }

    async Task RankGuilds() => await Ask("guild ranking", client => client.GuildLeaderboardGetAsync(new()));

    async Task SyncRaid()
    {
        if (GuildId == "") return;
        await Ask("raid", client => client.BossRaidSyncAsync(new() { LeaderboardNumScores = new() { MaxTopScores = 50 } }));
    }

    // As the game does, it sends a report until there is an answer; the server counts it once.
    async Task FightBoss()
    {
        if (GuildId == "") return;
        var boss = (await Ask("raid", client => client.BossRaidSyncAsync(new())))?.EventData?.BossData?.CurrentBossData;
        if (boss == null) return;
        // Built once and sent again unchanged, so a repeated report carries the same boss and
        // hero. The hero is named after the count of reports, which gives each recorded fight of a
        // player its own name.
        var fight = new BossRaidFightCompletedReq
        {
            BossIndex = boss.Index,
            Damage = _random.Next(1, 800),
            HeroId = $"hero {Reports.Count}",
            LeaderboardNumScores = new() { MaxTopScores = 50 },
        };
        BossRaidFightCompletedResp? answer = null;
        // Twenty tries at most, a second apart, so a restarting server has time to come back.
        for (var tries = 0; answer == null && tries < 20; tries++)
        {
            if (tries > 0) await Task.Delay(1000);
            answer = await Ask("fight", client => client.BossRaidFightCompletedAsync(fight));
        }
        // A refused fight is not recorded, and one without an answer is kept as untold.
        if (answer is null or { Success: true }) Reports.Add(new(GuildId, boss.Index, fight.HeroId, fight.Damage, answer != null));
    }

    async Task PlayLeague()
    {
        var score = League.Told + _random.Next(1, 30);
        var wanted = new LeaderboardNumScores { MaxTopScores = 50 };
        var answer = await Ask("league", client => client.PantheonSyncAsync(
            new()
            {
                LeagueId = 1 + number % 5,
                Score = score,
                SeasonLeaderboardNumScores = wanted,
                SeasonLeagueLeaderboardNumScores = wanted,
            }));
        // Without an answer the old score stays confirmed and the new one becomes the other
        // possibility: 40 told and 55 sent give (40, 55).
        League = answer != null ? (score, score) : (League.Told, score);
        _season = answer?.EventData?.CurrentSeasonId ?? _season;
    }

    async Task PlayHighScore()
    {
        var wanted = new TolvatHighscoreNumScores { MaxTopScores = 50 };
        if (HighScoreRound == "") return;
        // Builds on the confirmed score, so it is always above what the server last acknowledged.
        var score = HighScore.Told + _random.Next(1, 1000);
        var answer = await Ask("high score", client => client.TolvatHighscoreSyncAsync(
            new() { EventId = HighScoreRound, Score = score, LeaderboardScoresConfig = wanted }));
        HighScore = answer != null ? (score, score) : (HighScore.Told, score);
    }

    async Task PlayWaves()
    {
        var wanted = new LeaderboardNumScores { MaxTopScores = 50 };
        if (!_isInWaves) return;
        await Ask("waves", client => client.TolvatInfiniteWavesScoreSubmitAsync(
            new() { Score = _random.Next(1, 100), GlobalLeaderboardNumScores = wanted }));
    }

    async Task FindOpponent()
    {
        const string board = "blue_stars_global";
        var stars = _random.Next(1, 1000);
        // The own score is written first, then up to 20 records within 100 stars of it are listed.
        // Neither result is kept; the calls only add load and timings.
        await Ask("blue stars", client => client.WriteLeaderboardRecordAsync(new() { LeaderboardId = board, Score = stars }));
        await Ask("blue stars", client => client.ListLeaderboardRecordsByScoreAsync(
            new() { LeaderboardId = board, MinScore = stars - 100, MaxScore = stars + 100, Limit = 20 }));
    }
}
