/*
 * Keeps the raid in four tables: rounds, the guilds' levels, the players' fights, and each
 * player's tickets and open result. A round is stored as JSON with its end beside it for the
 * queries, the rest in plain columns. The Put methods overwrite the row with the same key or add
 * one, while fights are only added. The ranking isn't stored but queried from the levels. Rounds
 * are cleared away with all their rows once enough later ones exist and no player has a result
 * left to close.
 */
using System.Data.Common;

namespace Brimvale.GameServer;

sealed partial class SqlStoreTransaction
{
    /// <summary>
    /// Can be run again, since it creates only what isn't there. The two indexes serve lookups that
    /// the primary keys don't lead with: fights by guild, and players without a round. The column
    /// fight_key isn't here but comes with RaidFightKeys.
    /// </summary>
    public const string RaidSchema = """
        CREATE TABLE IF NOT EXISTS raid_rounds (id VARCHAR(32) PRIMARY KEY, end_time BIGINT NOT NULL, content TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS raid_levels (
            round_id VARCHAR(32) NOT NULL, guild_id VARCHAR(16) NOT NULL, level INTEGER NOT NULL, health_left INTEGER NOT NULL,
            created BIGINT NOT NULL, killed BIGINT NOT NULL, hit BIGINT NOT NULL, PRIMARY KEY (round_id, guild_id, level));
        CREATE TABLE IF NOT EXISTS raid_fights (
            round_id VARCHAR(32) NOT NULL, user_id VARCHAR(36) NOT NULL, number INTEGER NOT NULL, guild_id VARCHAR(16) NOT NULL,
            level INTEGER NOT NULL, hero VARCHAR(64) NOT NULL, sent INTEGER NOT NULL, counted INTEGER NOT NULL, fight_time BIGINT NOT NULL,
            PRIMARY KEY (round_id, user_id, number));
        CREATE INDEX IF NOT EXISTS raid_fights_by_guild ON raid_fights (round_id, guild_id);
        CREATE TABLE IF NOT EXISTS raid_players (
            round_id VARCHAR(32) NOT NULL, user_id VARCHAR(36) NOT NULL, tickets INTEGER NOT NULL, counted_until BIGINT NOT NULL,
            spares_taken INTEGER NOT NULL, spare_interval BIGINT NOT NULL, has_result INTEGER NOT NULL, PRIMARY KEY (round_id, user_id));
        CREATE INDEX IF NOT EXISTS raid_players_by_user ON raid_players (user_id);
        """;

    /// <summary>
    /// Needs the table from RaidSchema and may run only once, as adding a column that exists is an
    /// error. Fights stored before take the default.
    /// </summary>
    public const string RaidFightKeys = "ALTER TABLE raid_fights ADD COLUMN fight_key VARCHAR(40) NOT NULL DEFAULT '';";

    /// <summary>
    /// The order of these three lists is binding: the readers fetch columns by position, and the
    /// inserts number their parameters alike. A new column belongs at the end, with its reader and
    /// insert changed too.
    /// </summary>
    const string LevelColumns = "round_id, guild_id, level, health_left, created, killed, hit";
    const string FightColumns = "round_id, user_id, number, guild_id, level, hero, sent, counted, fight_time, fight_key";
    const string RaidPlayerColumns = "round_id, user_id, tickets, counted_until, spares_taken, spare_interval, has_result";

    public RaidRound? FindRaidRound(string id) => Query("SELECT content FROM raid_rounds WHERE id = @p0", ReadRound, id).FirstOrDefault();

    /// <summary>
    /// The end is written twice, in the JSON and in end_time, by which the queries filter and sort.
    /// Both have to change together, as they do here.
    /// </summary>
    public void PutRaidRound(RaidRound round) => UpdateOrInsert(
        "UPDATE raid_rounds SET end_time = @p1, content = @p2 WHERE id = @p0",
        "INSERT INTO raid_rounds (id, end_time, content) VALUES (@p0, @p1, @p2)",
        round.Id, round.End, StoreJson.Write(round));

    /// <summary>
    /// The prefix goes into a LIKE pattern, so it must not contain % or _. A round that ends
    /// exactly at endedBy counts as ended. The id decides between equal ends, so that the answer
    /// doesn't vary.
    /// </summary>
    public RaidRound? LatestRaidRound(string idPrefix, long endedBy) => Query(
        "SELECT content FROM raid_rounds WHERE id LIKE @p0 AND end_time <= @p1 ORDER BY end_time DESC, id DESC LIMIT 1",
        ReadRound, idPrefix + "%", endedBy).FirstOrDefault();

    /// <summary>
    /// The oldest comes first: with results open in rounds that ended at 100 and at 200, the player
    /// gets the first, and the second once that is closed.
    /// </summary>
    public RaidRound? RaidRoundToClose(string userId, long now) => Query(
        "SELECT r.content FROM raid_rounds r JOIN raid_players p ON p.round_id = r.id "
        + "WHERE p.user_id = @p0 AND p.has_result = 1 AND r.end_time <= @p1 ORDER BY r.end_time",
        ReadRound, userId, now).FirstOrDefault();

    /// <summary>
    /// A round goes if at least that many others end later and nobody has a result open in it. With
    /// 5 kept and seven rounds ending at 1 to 7, those ending at 1 and 2 have six and five later
    /// ones and go, unless a player has yet to close them. Rounds with the same end don't count as
    /// later.
    /// </summary>
    public void DeleteOldRaidRounds(int kept)
    {
        var old = Query(
            "SELECT id FROM raid_rounds r WHERE NOT EXISTS (SELECT 1 FROM raid_players p WHERE p.round_id = r.id AND p.has_result = 1) "
            + "AND (SELECT COUNT(*) FROM raid_rounds later WHERE later.end_time > r.end_time) >= @p0",
            ReadText, kept);
        foreach (var id in old)
        {
            // No foreign key ties these rows to their round, so they must be deleted by hand. A
            // new table with a round_id belongs in this list.
            foreach (var table in new[] { "raid_levels", "raid_fights", "raid_players" })
                Execute($"DELETE FROM {table} WHERE round_id = @p0", id);
            Execute("DELETE FROM raid_rounds WHERE id = @p0", id);
        }
    }

    /// <summary>
    /// The order matters to the callers: the visit takes the last level as the one to fight, and
    /// the view puts heroes from elsewhere into the first.
    /// </summary>
    public List<RaidLevel> RaidLevelsOf(string roundId, string guildId) => Query(
        $"SELECT {LevelColumns} FROM raid_levels WHERE round_id = @p0 AND guild_id = @p1 ORDER BY level", ReadLevel, roundId, guildId);

    // A level whose boss is dead is the highest only if it is the last.
    public IRanking<RaidLevel> RaidRanking(RaidRound round) => new Ranking<RaidLevel>(
        this, LevelColumns,
        "raid_levels l WHERE round_id = @p0 AND (health_left > 0 OR level = @p1) "
            + "AND EXISTS (SELECT 1 FROM guilds g WHERE g.id = l.guild_id)",
        ["-level", "health_left", "hit", "guild_id"], level => [-level.Index, level.HealthLeft, level.Hit, level.GuildId], ReadLevel,
        playerOf: null, round.Id, round.Settings.BossCount);

    /// <summary>
    /// The update leaves out created, so a level keeps the time of its birth whatever the caller
    /// passes.
    /// </summary>
    public void PutRaidLevel(RaidLevel level) => UpdateOrInsert(
        "UPDATE raid_levels SET health_left = @p3, killed = @p5, hit = @p6 WHERE round_id = @p0 AND guild_id = @p1 AND level = @p2",
        $"INSERT INTO raid_levels ({LevelColumns}) VALUES (@p0, @p1, @p2, @p3, @p4, @p5, @p6)",
        level.RoundId, level.GuildId, level.Index, level.HealthLeft, level.Created, level.Killed, level.Hit);

    /// <summary>
    /// Gives the new level to each guild that has beaten the one before. When a round grows from 10
    /// levels to 12, level 11 opens for those who killed the tenth boss, with full health and born
    /// when that one died. The last hit is copied, so these guilds keep their order in the ranking.
    /// A second call for the same level would break the primary key; the caller raises the round's
    /// BossCount right after, which prevents it.
    /// </summary>
    public void OpenRaidLevel(RaidRound round, int level) => Execute(
        $"INSERT INTO raid_levels ({LevelColumns}) SELECT round_id, guild_id, level + 1, @p2, killed, 0, hit FROM raid_levels "
            + "WHERE round_id = @p0 AND level = @p1 AND killed > 0",
        round.Id, level - 1, round.Settings.BossHealth);

    /// <summary>
    /// Numbers run per player, so they only settle the order of one player's fights within the same
    /// second.
    /// </summary>
    public List<RaidFight> RaidFightsOfGuild(string roundId, string guildId) => Query(
        $"SELECT {FightColumns} FROM raid_fights WHERE round_id = @p0 AND guild_id = @p1 ORDER BY fight_time, number",
        ReadFight, roundId, guildId);

    /// <summary>
    /// In the order fought, across all guilds of the player. The visit relies on it to find the
    /// last guild, and takes the count plus 1 as the next number, so single fights must not be
    /// deleted.
    /// </summary>
    public List<RaidFight> RaidFightsOfPlayer(string roundId, string userId) => Query(
        $"SELECT {FightColumns} FROM raid_fights WHERE round_id = @p0 AND user_id = @p1 ORDER BY number", ReadFight, roundId, userId);

    /// <summary>
    /// Looks in all stored rounds, not just the current one, as a report may be repeated after its
    /// raid has ended.
    /// </summary>
    public bool HasRaidFight(string userId, string key) =>
        Query("SELECT number FROM raid_fights WHERE user_id = @p0 AND fight_key = @p1", row => row.GetInt32(0), userId, key).Count > 0;

    public void AddRaidFight(RaidFight fight) => InsertOf(
        fight.UserId, $"INSERT INTO raid_fights ({FightColumns}) VALUES (@p0, @p1, @p2, @p3, @p4, @p5, @p6, @p7, @p8, @p9)",
        fight.RoundId, fight.UserId, fight.Number, fight.GuildId, fight.Level, fight.Hero, fight.Sent, fight.Counted, fight.Time,
        fight.Key);

    /// <summary>
    /// The tickets are those at CountedUntil, not at present; the visit adds what has come free
    /// since. Null means that the player has no row in this round yet, and the visit then begins
    /// with the round's StartTickets.
    /// </summary>
    public RaidPlayer? FindRaidPlayer(string roundId, string userId) => Query(
        $"SELECT {RaidPlayerColumns} FROM raid_players WHERE round_id = @p0 AND user_id = @p1",
        row => new RaidPlayer(
            roundId, userId, row.GetInt32(2), row.GetInt64(3), row.GetInt32(4), row.GetInt64(5), row.GetInt32(6) != 0),
        roundId, userId).FirstOrDefault();

    /// <summary>
    /// Replaces all values of the row, so the caller has to pass a complete state, as the visit
    /// does by changing a copy of its Pockets.
    /// </summary>
    public void PutRaidPlayer(RaidPlayer player) => UpdateOrInsertOf(
        player.UserId,
        "UPDATE raid_players SET tickets = @p2, counted_until = @p3, spares_taken = @p4, spare_interval = @p5, has_result = @p6 "
            + "WHERE round_id = @p0 AND user_id = @p1",
        $"INSERT INTO raid_players ({RaidPlayerColumns}) VALUES (@p0, @p1, @p2, @p3, @p4, @p5, @p6)",
        player.RoundId, player.UserId, player.Tickets, player.CountedUntil, player.SparesTaken, player.SpareInterval,
        player.HasResult ? 1 : 0);

    // The bosses keep the wounds.
    void DeleteRaidPlayer(string userId)
    {
        // The levels aren't touched, so the damage listed by player may afterwards add up to less
        // than the boss has lost.
        Execute("DELETE FROM raid_players WHERE user_id = @p0", userId);
        Execute("DELETE FROM raid_fights WHERE user_id = @p0", userId);
    }

    /// <summary>
    /// Takes the first column, so a query that uses it must select content first.
    /// </summary>
    static RaidRound ReadRound(DbDataReader row) => StoreJson.Read<RaidRound>(ReadText(row));

    static RaidLevel ReadLevel(DbDataReader row) => new(
        row.GetString(0), row.GetString(1), row.GetInt32(2), row.GetInt32(3), row.GetInt64(4), row.GetInt64(5), row.GetInt64(6));

    static RaidFight ReadFight(DbDataReader row) => new(
        row.GetString(0), row.GetString(1), row.GetInt32(2), row.GetString(3), row.GetInt32(4), row.GetString(5), row.GetInt32(6),
        row.GetInt32(7), row.GetInt64(8), row.GetString(9));
}
