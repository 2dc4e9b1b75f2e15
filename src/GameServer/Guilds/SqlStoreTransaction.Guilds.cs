/*
 * Keeps guilds, their players, ties and posts in four SQL tables. Guilds and players are stored
 * whole as JSON in content, and the columns beside it repeat what queries sort, filter or join by,
 * so each Put writes both. Ties and posts have plain columns only. The readers at the end take
 * columns by position, so a SELECT and its reader have to change together.
 */
using System.Data.Common;

namespace Brimvale.GameServer;

sealed partial class SqlStoreTransaction
{
    /// <summary>
    /// A player without a guild has an empty guild_id, since the column can't be null. IF NOT
    /// EXISTS lets the script run again, but it leaves an existing table as it is, so a new column
    /// here doesn't reach old databases.
    /// </summary>
    public const string GuildsSchema = """
        CREATE TABLE IF NOT EXISTS guilds (
            id VARCHAR(16) PRIMARY KEY, founded BIGINT NOT NULL, name VARCHAR(64) NOT NULL, logo VARCHAR(80) NOT NULL,
            country VARCHAR(2) NOT NULL, policy INTEGER NOT NULL, min_level INTEGER NOT NULL, experience BIGINT NOT NULL,
            content TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS guild_players (
            user_id VARCHAR(36) PRIMARY KEY, guild_id VARCHAR(16) NOT NULL, last_active BIGINT NOT NULL, content TEXT NOT NULL);
        CREATE INDEX IF NOT EXISTS guild_players_by_guild ON guild_players (guild_id);
        CREATE TABLE IF NOT EXISTS guild_ties (
            kind INTEGER NOT NULL, guild_id VARCHAR(16) NOT NULL, user_id VARCHAR(36) NOT NULL, tie_time BIGINT NOT NULL,
            PRIMARY KEY (kind, guild_id, user_id));
        CREATE INDEX IF NOT EXISTS guild_ties_by_user ON guild_ties (user_id);
        CREATE TABLE IF NOT EXISTS guild_posts (
            kind INTEGER NOT NULL, guild_id VARCHAR(16) NOT NULL, id INTEGER NOT NULL, post_time BIGINT NOT NULL,
            user_id VARCHAR(36) NOT NULL, admin_id VARCHAR(36) NOT NULL, content TEXT NOT NULL, PRIMARY KEY (kind, guild_id, id));
        """;

    // Older servers let those in who were being deleted.
    const string NamelessMembers = """
        DELETE FROM guild_players WHERE content LIKE '%"Role":"MEMBER"%'
            AND NOT EXISTS (SELECT 1 FROM accounts a WHERE a.user_id = guild_players.user_id);
        """;

    /// <summary>
    /// ReadTie reads by this order, and the values in PutGuildTie follow it.
    /// </summary>
    const string TieColumns = "kind, guild_id, user_id, tie_time";
    /// <summary>
    /// The order of the values in AddGuildPost and of the positions in NewestGuildPosts.
    /// </summary>
    const string PostColumns = "kind, guild_id, id, post_time, user_id, admin_id, content";

    public StoredGuild? FindGuild(string id) =>
        Query("SELECT content FROM guilds WHERE id = @p0", row => StoreJson.Read<StoredGuild>(ReadText(row)), id).FirstOrDefault();

    /// <summary>
    /// In no particular order, as the query doesn't sort.
    /// </summary>
    public List<StoredGuild> FindGuilds(IEnumerable<string> ids) => QueryEach(
        names => $"SELECT content FROM guilds WHERE id IN ({names})", ids, row => StoreJson.Read<StoredGuild>(ReadText(row)));

    public void PutGuild(StoredGuild guild) => UpdateOrInsert(
        "UPDATE guilds SET name = @p2, logo = @p3, country = @p4, policy = @p5, min_level = @p6, experience = @p7, content = @p8 "
            + "WHERE id = @p0",
        "INSERT INTO guilds (id, founded, name, logo, country, policy, min_level, experience, content) "
            + "VALUES (@p0, @p1, @p2, @p3, @p4, @p5, @p6, @p7, @p8)",
        guild.Id, guild.Founded, guild.Name, guild.Logo, guild.Country, (int)guild.Policy, guild.MinLevel, guild.Experience,
        StoreJson.Write(guild));

    /// <summary>
    /// The rows of guild_players are not touched. A player who still names the guild is then read
    /// with a null guild.
    /// </summary>
    public void DeleteGuild(string id)
    {
        Execute("DELETE FROM guild_ties WHERE guild_id = @p0", id);
        Execute("DELETE FROM guild_posts WHERE guild_id = @p0", id);
        Execute("DELETE FROM guilds WHERE id = @p0", id);
    }

    /// <summary>
    /// Without ids the content is selected as '', which ReadStanding turns into a null Guild, so
    /// that listing every guild doesn't load and parse all their JSON.
    /// </summary>
    public List<GuildStanding> GuildStandings(long awakeSince, long onlineSince, IEnumerable<string>? ids) => ids == null
        ? Query(Standings("''", ""), ReadStanding, awakeSince, onlineSince)
        : QueryEach(names => Standings("g.content", $"WHERE g.id IN ({names})"), ids, ReadStanding, awakeSince, onlineSince);

    /// <summary>
    /// The sort columns and the values in the lambda must match one by one. Experience is negated
    /// in both, so that ascending order puts the highest first; then the older guild leads, and the
    /// id settles what is left.
    /// </summary>
    public IRanking<GuildPlace> GuildRanking(string? country) => new Ranking<GuildPlace>(
        this, "id, experience, founded", country == null ? "guilds WHERE id <> ''" : "guilds WHERE country = @p0",
        ["-experience", "founded", "id"], guild => [-guild.Experience, guild.Founded, guild.Id],
        row => new GuildPlace(row.GetString(0), row.GetInt64(1), row.GetInt64(2)), playerOf: null, country == null ? [] : [country]);

    public List<(string Id, string Name)> GuildNames() =>
        Query("SELECT id, name FROM guilds ORDER BY -experience, id", row => (row.GetString(0), row.GetString(1)));

    /// <summary>
    /// The LEFT JOIN keeps a player who is in no guild; the guild is then null. An unknown player
    /// gives a pair of nulls, for which GuildVisit.Player makes an empty record.
    /// </summary>
    public (GuildPlayer? Player, StoredGuild? Guild) FindGuildPlayer(string userId) => Query(
        "SELECT p.content, p.last_active, g.content FROM guild_players p LEFT JOIN guilds g ON g.id = p.guild_id WHERE p.user_id = @p0",
        row => (ReadGuildPlayer(row), row.IsDBNull(2) ? null : StoreJson.Read<StoredGuild>(row.GetString(2))), userId).FirstOrDefault();

    public List<GuildPlayer> GuildPlayersOf(string guildId) =>
        Query("SELECT content, last_active FROM guild_players WHERE guild_id = @p0", ReadGuildPlayer, guildId);

    public void PutGuildPlayer(GuildPlayer player) => UpdateOrInsertOf(
        player.UserId, "UPDATE guild_players SET guild_id = @p1, content = @p3 WHERE user_id = @p0",
        "INSERT INTO guild_players (user_id, guild_id, last_active, content) VALUES (@p0, @p1, @p2, @p3)",
        player.UserId, player.GuildId, player.LastActive, StoreJson.Write(player));

    public List<GuildTie> GuildTiesOfPlayer(GuildTieKind kind, string userId) => Query(
        $"SELECT {TieColumns} FROM guild_ties WHERE kind = @p0 AND user_id = @p1 ORDER BY tie_time, guild_id", ReadTie, (int)kind, userId);

    public List<GuildTie> GuildTiesOfGuild(GuildTieKind kind, string guildId) => Query(
        $"SELECT {TieColumns} FROM guild_ties WHERE kind = @p0 AND guild_id = @p1 ORDER BY tie_time, user_id", ReadTie, (int)kind, guildId);

    /// <summary>
    /// There is one tie for each kind, guild and player, so putting it again only moves its time.
    /// </summary>
    public void PutGuildTie(GuildTie tie) => UpdateOrInsertOf(
        tie.UserId, "UPDATE guild_ties SET tie_time = @p3 WHERE kind = @p0 AND guild_id = @p1 AND user_id = @p2",
        $"INSERT INTO guild_ties ({TieColumns}) VALUES (@p0, @p1, @p2, @p3)",
        (int)tie.Kind, tie.GuildId, tie.UserId, tie.Time);

    public void DeleteGuildTie(GuildTieKind kind, string guildId, string userId) =>
        Execute("DELETE FROM guild_ties WHERE kind = @p0 AND guild_id = @p1 AND user_id = @p2", (int)kind, guildId, userId);

    /// <summary>
    /// The id must be new for the guild and kind, or the primary key refuses the row.
    /// </summary>
    public void AddGuildPost(GuildPost post)
    {
        Hold(post.AdminId);
        InsertOf(post.UserId, $"INSERT INTO guild_posts ({PostColumns}) VALUES (@p0, @p1, @p2, @p3, @p4, @p5, @p6)",
            (int)post.Kind, post.GuildId, post.Id, post.Time, post.UserId, post.AdminId, post.Content);
    }

    /// <summary>
    /// LIMIT comes before OFFSET, so take is passed before skip, the other way round than in the
    /// parameters. Kind and guild are known already, which is why reading starts at position 2.
    /// </summary>
    public List<GuildPost> NewestGuildPosts(GuildPostKind kind, string guildId, int skip, int take) => Query(
        $"SELECT {PostColumns} FROM guild_posts WHERE kind = @p0 AND guild_id = @p1 ORDER BY id DESC LIMIT @p2 OFFSET @p3",
        row => new GuildPost(
            kind, guildId, row.GetInt32(2), row.GetInt64(3), row.GetString(4), row.GetString(5), row.GetString(6)),
        (int)kind, guildId, take, skip);

    /// <summary>
    /// The post with this id goes too.
    /// </summary>
    public void DeleteGuildPostsUpTo(GuildPostKind kind, string guildId, int id) =>
        Execute("DELETE FROM guild_posts WHERE kind = @p0 AND guild_id = @p1 AND id <= @p2", (int)kind, guildId, id);

    // What others have done to the account, or it to them, stays in the guilds' feeds without its name.
    void DeleteGuildPlayer(string userId)
    {
        Execute("DELETE FROM guild_players WHERE user_id = @p0", userId);
        Execute("DELETE FROM guild_ties WHERE user_id = @p0", userId);
        // Has to come before the next step, which blanks user_id: the messages could no longer be
        // found by their writer. What is left after it are events.
        Execute("DELETE FROM guild_posts WHERE kind = @p0 AND user_id = @p1", (int)GuildPostKind.Message, userId);
        Execute("UPDATE guild_posts SET user_id = '' WHERE user_id = @p0", userId);
        Execute("UPDATE guild_posts SET admin_id = '' WHERE admin_id = @p0 AND admin_id <> ''", userId);
    }

    /// <summary>
    /// Both arguments become part of the SQL, so they must be fragments written in code; values go
    /// in as parameters. The inner join leaves out guilds without players, and COUNT(*) counts the
    /// joined players. Awake includes its boundary and online doesn't, as in GuildVisit.
    /// </summary>
    static string Standings(string content, string which) =>
        "SELECT g.id, g.founded, g.name, g.country, g.policy, g.min_level, g.experience, COUNT(*), "
        + "SUM(CASE WHEN p.last_active >= @p0 THEN 1 ELSE 0 END), SUM(CASE WHEN p.last_active > @p1 THEN 1 ELSE 0 END), "
        + $"{content} FROM guilds g JOIN guild_players p ON p.guild_id = g.id {which} GROUP BY g.id";

    /// <summary>
    /// Positions follow the SELECT in Standings; the last, 10, is the content or ''.
    /// </summary>
    static GuildStanding ReadStanding(DbDataReader row) => new(
        row.GetString(0), row.GetInt64(1), row.GetString(2), row.GetString(3), (GuildJoiningPolicy)row.GetInt32(4), row.GetInt32(5),
        row.GetInt64(6), row.GetInt32(7), row.GetInt32(8), row.GetInt32(9))
    {
        Guild = row.GetString(10) is { Length: > 0 } content ? StoreJson.Read<StoredGuild>(content) : null,
    };

    static GuildPlayer ReadGuildPlayer(DbDataReader row)
    {
        var player = StoreJson.Read<GuildPlayer>(ReadText(row));
        // The column wins over the JSON, because PutGuildPlayer can leave the two different and
        // the standings count by the column.
        player.LastActive = row.GetInt64(1);
        return player;
    }

    static GuildTie ReadTie(DbDataReader row) => new((GuildTieKind)row.GetInt32(0), row.GetString(1), row.GetString(2), row.GetInt64(3));
}
