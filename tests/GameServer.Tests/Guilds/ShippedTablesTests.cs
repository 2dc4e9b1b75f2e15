/*
 * Starts a server on the live folder of the source tree and plays one player through four weeks,
 * with a guild of her own. Each week the quests, the raid and the achievements must be there, and
 * at the end the server must have logged nothing, so a table it complains about fails the test as
 * well.
 */
using System.Collections.Concurrent;
using BackendHttp;

namespace Brimvale.GameServer.Tests;

/// <summary>The tables that designers edit, as the game's own server reads them.</summary>
public sealed class ShippedTablesTests
{
    [Fact]
    public async Task AGuildOfOneGetsItsQuestsEachWeekItsAchievementsAndItsRaid()
    {
        // Declared before the host and therefore disposed after it, so the server has stopped when
        // its folder goes.
        using var folder = new TemporaryFolder();
        var log = new ConcurrentQueue<string>();
        var clock = new Clock { Now = new(2026, 1, 6, 12, 0, 0, TimeSpan.Zero) };
        await using var host = TestStore.Start(new(folder.Path, "key") { LiveFolder = LiveFolder(), Time = clock, Log = log.Enqueue });
        // The same device signs in each week, so it is one account whose guild lives on. The steps
        // of seven days keep the visits at Tuesday noon, from 6 to 27 January.
        for (var week = 0; week < 4; week++, clock.Now += TimeSpan.FromDays(7))
        {
            using var ann = host.NewClient();
            await ann.AuthenticateDeviceAsync(new() { Account = new() { Id = "the-device-of-ann" } });
            await ann.GuildCreateAsync(GuildServer.New("Oak"));
            var calendar = await ann.FeatureInstanceListAsync(new());
            var run = calendar.Instances!.Find(run => run.FeatureId == "tolvat_guild_quests" && run.State == FeatureState.RUNNING)!;
            var quests = (await ann.TolvatGuildQuestsSyncAsync(new() { InstanceId = run.InstanceId })).Data!.PlayerData!.Quests!;
            // Distinct ids are counted, so a quest handed out twice would fail here.
            Assert.Equal(7, quests.Select(quest => quest.QuestId).Distinct().Count());
            Assert.Equal(State.ONGOING, (await ann.BossRaidSyncAsync(new())).EventData!.State);

            var container = calendar.PermanentInstances!.Find(feature => feature.FeatureId == "tolvat_guild_achievements")!.ContainerId;
            var awards = (await ann.TolvatGuildAchievementsGetConfigsAsync(new() { ContainerId = container })).Config!.Achievements!;
            Assert.NotEmpty(awards);
        }
        Assert.Empty(log);
    }

    /// <summary>
    /// Climbs from the folder of the test binaries until a parent holds content/live, so the tests
    /// must run from inside the source tree.
    /// </summary>
    static string LiveFolder()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!Directory.Exists(Path.Combine(folder.FullName, "content", "live"))) folder = folder.Parent!;
        return Path.Combine(folder.FullName, "content", "live");
    }
}
