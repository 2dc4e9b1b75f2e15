namespace Brimvale.GameServer;

/// <summary>
/// One player's call to the guilds, in one transaction. Every guild and player it touches is there once, and <see cref="Save"/>
/// writes those that have changed.
/// </summary>
/// <param name="weeks">The runs of the guild quests that the calendar lists.</param>
/// <param name="now">The calendar's time.</param>
/// <param name="clock">The real time, which tells who is awake.</param>
sealed partial class GuildVisit(IStoreTransaction data, GuildTables tables, List<CalendarRun> weeks, string userId, long now, long clock)
{
    const int DaySeconds = 86_400;

    readonly Dictionary<string, (GuildPlayer Player, string Before)> _players = [];
    readonly Dictionary<string, (StoredGuild? Guild, string Before)> _guilds = [];

    GuildLimits? _limits;

    // The guilds whose members have all been read.
    readonly HashSet<string> _complete = [];

    public long Now => now;
    public long Clock => clock;

    /// <summary>By how much the game's clock was turned. Games add it themselves to some of the dates that they are told.</summary>
    public long Shift => now - clock;

    public long Day => now / DaySeconds;

    // The tables look at their file whenever they are asked.
    public GuildLimits Limits => _limits ??= tables.Limits;

    /// <summary>The caller.</summary>
    public GuildPlayer Me => Player(userId);

    /// <summary>The caller's guild, if any.</summary>
    public StoredGuild? Home => FindGuild(Me.GuildId);

    /// <summary>The caller's guild, if that is the named one.</summary>
    public StoredGuild? HomeIf(string? guildId) => guildId == Me.GuildId ? Home : null;

    /// <summary>The caller's guild, if that is the named one and they lead it, alone or with others.</summary>
    public StoredGuild? HomeIfManaged(string? guildId) => Me.Role is GuildRole.Leader or GuildRole.CoLeader ? HomeIf(guildId) : null;

    public StoredGuild? FindGuild(string? id)
    {
        if (string.IsNullOrEmpty(id)) return null;
        if (_guilds.TryGetValue(id, out var known)) return known.Guild;
        return Track(id, data.FindGuild(id));
    }

    /// <summary>An account that the guilds don't know yet gets an empty record.</summary>
    public GuildPlayer Player(string id)
    {
        if (_players.TryGetValue(id, out var known)) return known.Player;
        var (player, guild) = data.FindGuildPlayer(id);
        if (guild != null && !_guilds.ContainsKey(guild.Id)) Track(guild.Id, guild);
        return Track(player ?? new GuildPlayer { UserId = id });
    }

    /// <summary>In order of rank: role, level, last activity, earliest joined.</summary>
    public List<GuildPlayer> MembersOf(StoredGuild guild)
    {
        if (_complete.Add(guild.Id))
        {
            foreach (var stored in data.GuildPlayersOf(guild.Id).Where(stored => !_players.ContainsKey(stored.UserId))) Track(stored);
        }
        return
        [
            .. _players.Values.Select(known => known.Player).Where(player => player.GuildId == guild.Id)
                .OrderBy(player => GuildRole.RankOf(player.Role)).ThenByDescending(player => player.Level)
                .ThenByDescending(player => player.LastActive).ThenBy(player => player.Joined)
                .ThenBy(player => player.UserId, StringComparer.Ordinal),
        ];
    }

    /// <summary>Sleepers make nothing harder for the others.</summary>
    public bool IsAwake(GuildPlayer player) => player.LastActive >= AwakeSince;

    public int HeadsOf(StoredGuild guild) => MembersOf(guild).Count(IsAwake);

    public void Save()
    {
        foreach (var (guild, before) in _guilds.Values)
        {
            if (guild != null && StoreJson.Write(guild) != before) data.PutGuild(guild);
        }
        foreach (var (player, before) in _players.Values)
        {
            if (StoreJson.Write(player) != before) data.PutGuildPlayer(player);
        }
    }

    long AwakeSince => clock - Limits.AwakeDays * DaySeconds;

    StoredGuild? Track(string id, StoredGuild? guild)
    {
        _guilds[id] = (guild, guild == null ? "" : StoreJson.Write(guild));
        if (guild?.Gains.Exists(gain => gain.Time.IsAheadOf(now)) == true)
            guild.Gains = guild.Gains.ConvertAll(gain => gain with { Time = Math.Min(gain.Time, now) });
        foreach (var award in guild?.Awards.Values.Where(award => award.Reached.Exists(time => time.IsAheadOf(now))) ?? [])
            award.Reached = award.Reached.ConvertAll(time => Math.Min(time, now));
        return guild;
    }

    GuildPlayer Track(GuildPlayer player)
    {
        _players[player.UserId] = (player, StoreJson.Write(player));

        // What was done while the clock was ahead counts as done today, or the player would have no turn until then.
        player.LastTurn = Math.Min(player.LastTurn, now);
        player.Today.Day = Math.Min(player.Today.Day, Day);

        // A jar that was filled then takes nobody's share of today's.
        if (player.LastJarDay > Day) player.LastJarDay = 0;

        // And nobody has to wait for the day on which they joined before a tier is theirs.
        if (player.Joined.IsAheadOf(now)) player.Joined = now;
        player.MessageTimes.RemoveAll(sent => sent.IsAheadOf(clock));
        if (player.LastActive.IsAheadOf(clock) && data.HasAccount(player.UserId))
            player.LastActive = data.ActiveAccount(player.UserId, clock).LastActive;
        return player;
    }
}
