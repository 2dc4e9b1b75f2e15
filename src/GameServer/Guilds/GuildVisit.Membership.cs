/*
 * Founds guilds and moves players in and out of them, and keeps applications, bars, chat and
 * events. Membership is written on the GuildPlayer, while applications and bars are ties in the
 * data store, which are cleared of lapsed ones as they are read. Found goes through Join, and
 * Leave hands over what the player is owed and settles who leads next. Most of these changes also
 * post an event for the members to read.
 */
using System.Security.Cryptography;

namespace Brimvale.GameServer;

// Who is in which guild, and what the others read of it.
sealed partial class GuildVisit
{
    /// <summary>
    /// Without I, O, 0 and 1, which are easily mistaken for one another. Eight of these 32 signs
    /// make about 1.1 trillion ids.
    /// </summary>
    const string IdLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    const int IdLength = 8;

    /// <summary>
    /// Null until BarredSeconds first asks; then the time at which each bar ends, by guild.
    /// </summary>
    Dictionary<string, long>? _bars;
    /// <summary>
    /// Null until asked for, and again after Apply or Untie, so that the next look reads the store
    /// anew.
    /// </summary>
    List<GuildTie>? _myApplications;

    /// <summary>What the caller has done today. A clock that was put back starts no new day.</summary>
    public GuildDay Today => Me.Today.Day >= Day ? Me.Today : Me.Today = new GuildDay { Day = Day };

    public StoredGuild Found()
    {
        var id = "";
        while (id == "" || FindGuild(id) != null) id = RandomNumberGenerator.GetString(IdLetters, IdLength);
        var guild = new StoredGuild { Id = id, Founded = now };
        _guilds[id] = (guild, "");
        Join(Me, guild, GuildRole.Leader);
        // Only after Join, because the jar's target follows the number of members, and the founder
        // has to be one of them.
        guild.Jar = NewJar(guild);
        return guild;
    }

    public void Join(GuildPlayer player, StoredGuild guild, string role = GuildRole.Member)
    {
        (player.GuildId, player.Role, player.Joined, player.WasRemoved) = (guild.Id, role, now, false);
        // Applications to other guilds go too, so that none can still accept a player who has
        // found a place. Join itself doesn't end an earlier membership: without Leave before it,
        // that guild's share would not be sent.
        foreach (var tie in data.GuildTiesOfPlayer(GuildTieKind.Application, player.UserId)) Untie(tie);
        Post(guild, nameof(GuildSystemEventType.JOIN), player);
        OweReachedQuests(guild, player);
    }

    /// <summary>A guild without its last member is gone; one without its leader gets the one whom they knew to be next in rank.</summary>
    public void Leave(GuildPlayer player, GuildSystemEventType how = GuildSystemEventType.LEFT, GuildPlayer? admin = null)
    {
        if (FindGuild(player.GuildId) is not { } guild) return;
        // Must come before the fields are cleared, since the share is worked out from Joined,
        // WaitingJar and MissedJars.
        SendShare(guild, player);
        var led = player.Role == GuildRole.Leader;
        (player.GuildId, player.Role, player.Joined, player.WaitingJar, player.MissedJars) = ("", "", 0, null, 0);
        player.WasRemoved = how == GuildSystemEventType.KICK;
        // The player's GuildId is empty by now, so these are the ones who stay. If there are none,
        // the guild is deleted and no event is posted.
        if (MembersOf(guild) is not [var highest, ..] others)
        {
            _guilds[guild.Id] = (null, "");
            data.DeleteGuild(guild.Id);
            return;
        }
        Post(guild, how.ToString(), player, admin);
        // The heir may have left in the meantime; then the first in the order of MembersOf leads.
        if (led) GiveRole(guild, others.Find(member => member.UserId == guild.Heir) ?? highest, GuildRole.Leader);
    }

    public void GiveRole(StoredGuild guild, GuildPlayer player, string role, GuildPlayer? admin = null)
    {
        // Posted before the role changes, because the text holds the old and the new one, as in
        // "ROLE_CHANGE MEMBER LEADER".
        Post(guild, $"{nameof(GuildSystemEventType.ROLE_CHANGE)} {player.Role} {role}", player, admin);
        player.Role = role;
    }

    /// <summary>A leader who has been away for long makes room for the first who is awake.</summary>
    public void ReplaceAbsentLeader()
    {
        // Relies on MembersOf putting the leader first. A guild of one gets no further than the
        // search for somebody awake.
        if (Home is not { } guild || MembersOf(guild) is not [var leader, .. var others]) return;
        if (leader.LastActive >= clock - Limits.LeaderAbsentDays * DaySeconds || others.Find(IsAwake) is not { } next) return;
        GiveRole(guild, next, GuildRole.Leader);
        // Set directly and not by GiveRole, so the members read one event, that of the new leader.
        leader.Role = GuildRole.Member;
    }

    /// <summary>Those that have not lapsed, oldest first.</summary>
    public List<GuildTie> ApplicationsTo(StoredGuild guild) => Valid(data.GuildTiesOfGuild(GuildTieKind.Application, guild.Id));

    /// <summary>The caller's own that have not lapsed, oldest first.</summary>
    public List<GuildTie> MyApplications() =>
        _myApplications ??= Valid(data.GuildTiesOfPlayer(GuildTieKind.Application, userId));

    public void Apply(StoredGuild guild)
    {
        data.PutGuildTie(new GuildTie(GuildTieKind.Application, guild.Id, userId, now));
        _myApplications = null;
    }

    public void Untie(GuildTie tie)
    {
        data.DeleteGuildTie(tie.Kind, tie.GuildId, tie.UserId);
        _myApplications = null;
    }

    /// <summary>
    /// A bar's Time is when it ends, whereas an application's is when it was made.
    /// </summary>
    public void Bar(StoredGuild guild, string id, int seconds) =>
        data.PutGuildTie(new GuildTie(GuildTieKind.Bar, guild.Id, id, now + seconds));

    /// <summary>For how long the guild won't take the caller.</summary>
    public int BarredSeconds(string guildId)
    {
        if (_bars == null)
        {
            var bars = data.GuildTiesOfPlayer(GuildTieKind.Bar, userId);
            var longest = Math.Max(Limits.Constants.KickTempBanSecs, Limits.Constants.JoinReqRejectionTempBanSecs);
            // A bar that ends later than the longest ban could from now on must come from a clock
            // that was ahead, and is dropped with those that are over.
            var lapsed = bars.FindAll(tie => tie.Time <= now || tie.Time.IsAheadOf(now + longest));
            lapsed.ForEach(Untie);
            _bars = bars.Except(lapsed).ToDictionary(tie => tie.GuildId, tie => tie.Time);
        }
        // A guild without a bar yields 0, which less the present time is negative and becomes 0. A
        // bar until 1000 gives 60 at 940.
        return (int)Math.Max(0, _bars.GetValueOrDefault(guildId) - now);
    }

    /// <summary>Adds a message to the guild's chat.</summary>
    public void Say(StoredGuild guild, string words) =>
        Add(new GuildPost(GuildPostKind.Message, guild.Id, ++guild.LastMessage, now, userId, "", words), Limits.KeptMessages);

    /// <summary>Oldest first, from the places asked for, which count back from the newest.</summary>
    public List<GuildPost> Page(GuildPostKind kind, StoredGuild guild, int first, int end)
    {
        var skip = Math.Max(0, first);
        // With places 20 to 50 and a largest page of 25, this skips the 20 newest and reads 25. An
        // end at or before the start reads none.
        var posts = data.NewestGuildPosts(kind, guild.Id, skip, Math.Clamp(end - skip, 0, Limits.LargestPage));
        posts.Reverse();
        data.ExpectAccounts(posts.SelectMany(post => new[] { post.UserId, post.AdminId }).Where(id => id != ""));
        return posts;
    }

    List<GuildTie> Valid(List<GuildTie> applications)
    {
        var lapsed = applications.FindAll(tie => now - tie.Time >= Limits.Constants.JoinRequestExpirationSecs);
        lapsed.ForEach(Untie);
        return [.. applications.Except(lapsed).Select(SetRight)];

        GuildTie SetRight(GuildTie tie)
        {
            // An application dated ahead would outlive its term, so it is stored again as if made
            // now.
            if (!tie.Time.IsAheadOf(now)) return tie;
            data.PutGuildTie(tie with { Time = now });
            return tie with { Time = now };
        }
    }

    void Post(StoredGuild guild, string what, GuildPlayer player, GuildPlayer? admin = null) => Add(
        new GuildPost(GuildPostKind.Event, guild.Id, ++guild.LastEvent, now, player.UserId, admin?.UserId ?? "", what), Limits.KeptEvents);

    void Add(GuildPost post, int kept)
    {
        data.AddGuildPost(post);
        // Ids count up by one for each guild and kind, so the difference is the newest id to go:
        // with 100 kept, post 101 deletes up to 1.
        if (post.Id > kept) data.DeleteGuildPostsUpTo(post.Kind, post.GuildId, post.Id - kept);
    }
}
