/*
 * Turns the guilds and players that a visit holds into the records shown to the caller. Show and
 * Summarize both build on Details, but Show counts heads among the members it has read, while
 * Summarize takes the counts from the store's standings. Profiles come from the accounts, with the
 * guild filled in from the visit. Show may change the guild it is given, so it has to run before
 * Save.
 */
namespace Brimvale.GameServer;

// What the caller is shown. Nested records and lists are always there, if need be empty.
sealed partial class GuildVisit
{
    /// <summary>
    /// By account id. A null means that the account was looked for and not found.
    /// </summary>
    readonly Dictionary<string, PlayerData?> _profiles = [];

    public Guild? Show(StoredGuild? guild)
    {
        if (guild == null) return null;
        var members = MembersOf(guild);
        // MembersOf sorts by rank, so the second member is next in line. The heir is noted only
        // when the first one looks and has somebody behind them; otherwise the old value stays.
        // Save writes it, as the guild's JSON then differs.
        if (members is [var leader, var next, ..] && leader == Me) guild.Heir = next.UserId;
        var online = members.Count(member => IsOnline(member.LastActive));
        data.ExpectAccounts(members.Select(member => member.UserId));
        return new Guild
        {
            Id = guild.Id,
            ClaimKey = guild.ClaimKey,
            Details = Details(guild, members.Count, members.Count(IsAwake), online),
            Members =
            [
                .. members.Select((member, index) => new GuildMember
                {
                    Profile = ProfileOf(member),
                    Progress = ProgressOf(member),
                    Rank = index + 1,
                    Role = member.Role,
                    JoinedUnix = member.Joined,
                }),
            ],
        };
    }

    /// <param name="country">Only of this one.</param>
    public IRanking<GuildPlace> Ranking(string? country) => data.GuildRanking(country);

    /// <summary>Of every guild, by experience.</summary>
    public List<(string Id, string Name)> Names() => data.GuildNames();

    /// <summary>In the same order, without guilds that are gone.</summary>
    public List<GuildSummary> Summarize(IEnumerable<string> ids)
    {
        // A list, because the ids are gone through twice: for the query and for the order of the
        // answer. A guild without members has no standing and drops out like one that is gone.
        var wanted = ids.ToList();
        var found = data.GuildStandings(AwakeSince, OnlineSince, wanted).ToDictionary(guild => guild.Id);
        return
        [
            .. wanted.Where(found.ContainsKey).Select(id => found[id]).Select(guild => new GuildSummary
            {
                Id = guild.Id,
                // This very call may have changed it.
                Details = Details(_guilds.GetValueOrDefault(guild.Id).Guild ?? guild.Guild!, guild.Members, guild.Awake, guild.Online),
            }),
        ];
    }

    /// <summary>Every guild but the caller's own: first those that would take them, each group by heads and experience.</summary>
    public List<GuildStanding> Suggestions() =>
    [
        .. data.GuildStandings(AwakeSince, OnlineSince).Where(guild => guild.Id != Me.GuildId)
            .OrderByDescending(WouldTakeMe).ThenByDescending(guild => guild.Awake).ThenByDescending(guild => guild.Experience)
            .ThenBy(guild => guild.Id, StringComparer.Ordinal),
    ];

    /// <summary>
    /// A guild that takes applications passes too, as only CLOSED is ruled out. The level may equal
    /// the minimum, but the members must be below the limit: were it 50, 49 would pass and 50 would
    /// not.
    /// </summary>
    public bool WouldTakeMe(GuildStanding guild) =>
        guild.Policy != GuildJoiningPolicy.CLOSED && guild.Members < Limits.Constants.MaxMembers && Me.Level >= guild.MinLevel
        && BarredSeconds(guild.Id) == 0;

    public List<GuildSummary> SummarizeMyApplications() => Summarize(MyApplications().Select(tie => tie.GuildId));

    /// <summary>The applications that the caller may see.</summary>
    public List<GuildJoinRequest> ShowApplications(StoredGuild? guild) => guild == null || Me.Role == GuildRole.Member
        ? []
        : ApplicationsTo(guild).ConvertAll(tie => new GuildJoinRequest
        {
            Profile = ProfileOf(Player(tie.UserId)),
            Progress = ProgressOf(Player(tie.UserId)),
            SecondsSinceRequest = (int)Math.Max(0, now - tie.Time),
        });

    /// <summary>Without the badges, which can be large; none for an account that no longer exists.</summary>
    public PlayerData? BriefProfileOf(string id)
    {
        if (id == "") return null;
        // Also succeeds for a remembered null. Whoever asks again gets the same object, so a
        // change to it shows throughout the visit.
        if (_profiles.TryGetValue(id, out var known)) return known;
        var profile = data.FindAccount(id)?.PublicProfile(clock);
        profile?.BadgeIds = [];
        return _profiles[id] = profile;
    }

    static GuildProgress ProgressOf(GuildPlayer player) => new()
    {
        Ardo = new ArdoGuildProgress { GuildLbData = new ArdoGuildLbProgress() },
        Lunt = new LuntGuildProgress(),
        Tolvat = new TolvatGuildProgress { Level = player.Level },
    };

    // The guild may have changed in this very call, of which the store does not know yet.
    PlayerData ProfileOf(GuildPlayer player)
    {
        // A member whose account is gone still gets a profile, with only the id set, so the list
        // has no gaps.
        var profile = data.FindAccount(player.UserId)?.PublicProfile(clock) ?? new PlayerData { UserId = player.UserId };
        var guild = FindGuild(player.GuildId);
        // Replaces whatever guild the account's profile named, with null if the player is in none.
        profile.Guild = guild == null ? null : new GuildData { Id = guild.Id, Name = guild.Name, Logo = guild.Logo };
        return profile;
    }

    long OnlineSince => clock - ProfileRules.OnlineSeconds;

    bool IsOnline(long lastActive) => lastActive > OnlineSince;

    GuildDetails Details(StoredGuild guild, int members, int awake, int online)
    {
        var barred = BarredSeconds(guild.Id);
        // ReqsFull asks for the applications only if the guild takes them; under any other policy
        // it is false.
        return new GuildDetails
        {
            Info = guild.Info(Limits.Constants.MaxMembers),
            JoiningSettings = new GuildJoiningSettings
            {
                Policy = guild.Policy,
                Requirements = new GuildJoiningRequirements { MinLevel = guild.MinLevel },
            },
            BanData = new GuildPlayerBanData { UserBanned = barred > 0, TempBan = barred > 0, SecsUntilBanEnd = barred },
            PendingJoinData = new GuildPendingJoinData
            {
                JoinReqSent = MyApplications().Exists(tie => tie.GuildId == guild.Id),
                ReqsFull = guild.Policy == GuildJoiningPolicy.JOIN_REQUEST_ONLY
                    && ApplicationsTo(guild).Count >= Limits.ApplicationsForAGuild,
            },
            GuildProgress = new GuildProgressDetails { Ardo = new ArdoGuildProgressDetails() },
            Score = guild.Experience,
            PlayerStatus = Me.GuildId == guild.Id ? PlayerStatus.MEMBER : PlayerStatus.NOT_MEMBER,
            MembersCount = members,
            MembersOnline = online,
            Activity = awake,
        };
    }
}
