/*
 * Fetches from the server what Books compares with the players' records. Each read goes through
 * Insist, which asks again while there is no answer and throws a TimeoutException after MostTries,
 * so the code here needs no case for a lost answer.
 */
using BackendHttp;

namespace Brimvale.Crowd;

// What the books are checked against.
sealed partial class Player
{
    /// <summary>Whether the player must have won the prize.</summary>
    public bool IsOwed(string prize) => prize != "turn of the jar";

    public async Task<List<StorageObject>> ReadSaves()
    {
        var wanted = Saves.Keys.Select(name => new ReadStorageObjectId { Collection = "PlayerData", Key = name }).ToList();
        return (await Insist("read", client => client.ReadStorageObjectsAsync(new() { ObjectIds = wanted }))).Objects!;
    }

    public async Task<LeaderboardData> ReadLeague()
    {
        // The season is the one that the last answered league sync named, or 1 if none did.
        var answer = await Insist("read", client => client.PantheonGetSeasonLeaderboardAsync(
            new() { SeasonId = _season, SeasonLeaderboardNumScores = new() { MaxTopScores = 50 } }));
        return answer.SeasonLeaderboardData!;
    }

    /// <summary>
    /// The player must be in a guild. Any member's reading will do.
    /// </summary>
    public async Task<GuildBooks> ReadGuild()
    {
        var guild = (await Insist("read", client => client.GuildGetAsync(new() { GuildId = GuildId }))).Guild!;
        var quests = await Insist("read", client => client.TolvatGuildQuestsSyncAsync(new() { InstanceId = Week }));
        var awards = await Insist("read", client => client.TolvatGuildAchievementsSyncAsync(
            new() { GuildId = GuildId, ContainerId = Awards }));
        // Asks with the same number that Books takes for a full page.
        var feed = await Insist("read", client => client.GuildFeedGetAsync(
            new() { GuildId = GuildId, ChatPagination = new() { MaxId = GuildBooks.MostMessages } }));
        var raid = await Insist("read", client => client.BossRaidSyncAsync(new()));
        // Members are given by user id, to be matched with Player.Id.
        return new(
            guild.Details!.Info!.Capacity, guild.Members!.ConvertAll(member => member.Profile!.UserId!), quests.Data!.PlayerData!.Quests!,
            awards.Data!.Achievements!.Find(achievement => achievement.AchievementId == Enemies)!.Progress,
            feed.ChatMessages!.Messages!.ConvertAll(message => message.Content!), raid.EventData!.BossData!);
    }
}
