/*
 * Brings a store's tables to the newest version and tidies rows written under older ones.
 * UpdateSchema reads the stored version from the settings table, runs the entries of SchemaSteps
 * that come after it, then the two clean-ups, and writes the new version last. The version is a
 * count of steps done, so a step's place in the array is its identity and a new one belongs at the
 * end. The clean-ups use the class's ordinary queries and writes, which is why they wait until the
 * tables are complete.
 */
using System.Globalization;

namespace Brimvale.GameServer;

sealed partial class SqlStoreTransaction
{
    /// <summary>
    /// Changing this text would make existing stores count as version 0 and take all steps again.
    /// The second step creates its indexes without IF NOT EXISTS, so it would fail on those already
    /// there.
    /// </summary>
    public const string VersionSetting = "schema-version";
    const string SettingsSchema = "CREATE TABLE IF NOT EXISTS settings (name VARCHAR(64) PRIMARY KEY, content TEXT NOT NULL);";

    const string PlayersSchema = """
        CREATE TABLE IF NOT EXISTS accounts (user_id VARCHAR(36) PRIMARY KEY, content TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS identities (
            kind VARCHAR(16) NOT NULL, name VARCHAR(255) NOT NULL, user_id VARCHAR(36) NOT NULL, password_hash TEXT NOT NULL,
            PRIMARY KEY (kind, name));
        CREATE INDEX IF NOT EXISTS identities_by_user ON identities (user_id);
        CREATE TABLE IF NOT EXISTS storage_objects (
            user_id VARCHAR(36) NOT NULL, collection VARCHAR(128) NOT NULL, object_key VARCHAR(128) NOT NULL,
            content TEXT NOT NULL, version VARCHAR(32) NOT NULL, update_time VARCHAR(32) NOT NULL,
            PRIMARY KEY (user_id, collection, object_key));
        CREATE TABLE IF NOT EXISTS gifts (
            id VARCHAR(64) PRIMARY KEY, recipient VARCHAR(36) NOT NULL, message TEXT NOT NULL, items TEXT NOT NULL, sent BIGINT NOT NULL);
        CREATE INDEX IF NOT EXISTS gifts_by_recipient ON gifts (recipient);
        CREATE TABLE IF NOT EXISTS gift_claims (
            user_id VARCHAR(36) NOT NULL, gift_id VARCHAR(64) NOT NULL, claimed BIGINT NOT NULL, token_hash VARCHAR(64) NOT NULL,
            PRIMARY KEY (user_id, gift_id));
        CREATE TABLE IF NOT EXISTS scores (
            board VARCHAR(64) NOT NULL, user_id VARCHAR(36) NOT NULL, score BIGINT NOT NULL, written BIGINT NOT NULL,
            PRIMARY KEY (board, user_id));
        CREATE INDEX IF NOT EXISTS scores_by_score ON scores (board, score);
        """;

    // One for each Ranking
    const string RankingIndexes = """
        DROP INDEX scores_by_score;
        CREATE INDEX scores_by_place ON scores (board, (-score), written, user_id, score);
        DROP INDEX league_entries_by_score;
        CREATE INDEX league_entries_by_place ON league_entries (season, (-score), scored_at, user_id, score);
        DROP INDEX league_entries_by_league;
        CREATE INDEX league_entries_by_league_place ON league_entries (season, league, (-score), scored_at, user_id, score);
        CREATE INDEX event_entries_by_place ON event_entries (round_id, (-league), (-score), scored_at, user_id, league, score);
        CREATE INDEX event_entries_by_end ON event_entries (feature_id, end_time);
        CREATE INDEX event_entries_by_group ON event_entries (round_id, league, group_number);
        CREATE INDEX guilds_by_place ON guilds ((-experience), founded, id, experience);
        CREATE INDEX guilds_by_country ON guilds (country, (-experience), founded, id, experience);
        CREATE INDEX raid_levels_by_place ON raid_levels (round_id, (-level), health_left, hit, guild_id, level);
        """;

    /// <summary>
    /// The primary key of scores begins with the board, so finding a player's rows by user_id alone
    /// needs an index of its own. The index by admin covers just the rows that match its WHERE, and
    /// a query has to imply that condition to use it. The one by activity begins with guild_id and
    /// so still serves searches by guild alone.
    /// </summary>
    const string DeletionIndexes = """
        CREATE INDEX scores_by_user ON scores (user_id);
        CREATE INDEX raid_fights_by_user ON raid_fights (user_id);
        CREATE INDEX guild_posts_by_user ON guild_posts (user_id);
        CREATE INDEX guild_posts_by_admin ON guild_posts (admin_id) WHERE admin_id <> '';
        DROP INDEX guild_players_by_guild;
        CREATE INDEX guild_players_by_activity ON guild_players (guild_id, last_active);
        """;

    /// <summary>The tables stay; <see cref="ShortenProfiles"/> does the work.</summary>
    const string ShortProfiles = "-- Profiles are short";

    /// <summary>
    /// What makes each version of the tables from the one before. A step that players' stores have gone through never changes.
    /// Stores from before there were versions have the first step's tables already.
    /// </summary>
    static readonly string[] SchemaSteps =
    [
        PlayersSchema + EventsSchema + GuildsSchema + RaidSchema + LeagueSchema,
        RankingIndexes,
        DeletionIndexes,
        RaidFightKeys,
        SignInSchema,
        ShortProfiles,
        DeviceTies + NamelessMembers,
    ];

    /// <summary>Brings the tables to the version that this program knows.</summary>
    /// <param name="translate">Puts a step into the database's own words.</param>
    /// <returns>The version.</returns>
    public int UpdateSchema(Func<string, string>? translate = null)
    {
        translate ??= step => step;
        // Stands outside the steps because the version can't be read before this table exists.
        Execute(translate(SettingsSchema));
        // No setting means 0, so all seven steps run. A text that isn't a number throws here,
        // before any step.
        var version = int.Parse(FindSetting(VersionSetting) ?? "0", CultureInfo.InvariantCulture);
        if (version > SchemaSteps.Length) throw new InvalidOperationException("The store belongs to a newer version of the server.");
        // The clean-ups below therefore run only when at least one step is due. That is what the
        // step without SQL is for: it raises the count, so that a store at version 5 gets past
        // this line.
        if (version == SchemaSteps.Length) return version;

        // A store at version 5 skips the first five steps and takes ShortProfiles and the one
        // after it.
        foreach (var step in SchemaSteps.Skip(version)) Execute(translate(step));
        CleanGuildNames();
        ShortenProfiles();
        // Comes last, so that an exception in a step or a clean-up never leaves the new number
        // written.
        PutSetting(VersionSetting, SchemaSteps.Length.ToString(CultureInfo.InvariantCulture));
        return SchemaSteps.Length;
    }

    /// <summary>Older servers took whatever they were sent. Who finds a guild without a name can still ask for its id.</summary>
    void CleanGuildNames()
    {
        // Query has read the whole list and closed its reader before the loop starts, so PutGuild
        // can write to the table that was just read.
        foreach (var guild in Query("SELECT content FROM guilds", row => StoreJson.Read<StoredGuild>(ReadText(row))))
        {
            var (name, motto) = (ShownWords.Clean(guild.Name), ShownWords.Clean(guild.Motto));
            // Guilds that cleaning leaves as they were aren't written. A name of which nothing
            // remains becomes the id, while a motto may end up empty.
            if ((name, motto) == (guild.Name, guild.Motto)) continue;
            (guild.Name, guild.Motto) = (name == "" ? guild.Id : name, motto);
            PutGuild(guild);
        }
    }

    /// <summary>Who stands high in a ranking is read and sent with every look at it.</summary>
    void ShortenProfiles()
    {
        // Bytes of the whole stored account, not of the profile alone. It only narrows down which
        // accounts get parsed; ProfileRules decides what is too long. An account of exactly 1000
        // bytes is passed over.
        const int usual = 1000;
        foreach (var userId in Query("SELECT user_id FROM accounts WHERE octet_length(content) > @p0", ReadText, usual))
        {
            // The id was read in this same transaction and nothing in the loop deletes accounts,
            // so it is still found.
            var account = FindAccount(userId)!;
            if (ProfileRules.LeaveOutWhatIsTooLong(account.Profile)) PutAccount(account);
        }
    }
}
