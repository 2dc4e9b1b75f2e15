/*
 * Follows one guild through the debug calls for effort, quests, achievements and XP, on a server
 * that allows them. It is one long story in which each step builds on the state left by the last,
 * so moving a step changes the numbers expected later. Bob never joins the guild, and his calls
 * must leave it as it was.
 */
using BackendHttp;
using static Brimvale.GameServer.Tests.GuildServer;

namespace Brimvale.GameServer.Tests;

public sealed class GuildDebugCallTests
{
    [Fact]
    public async Task TestersTurnTheDayAndReachWhatTheyLikeInTheirOwnGuild()
    {
        await using var server = new GuildServer(allowsDebugCalls: true);
        var (oak, members) = await server.Found("ann");
        var (ann, bob) = (members[0], await server.SignIn("bob"));

        Assert.True((await ann.GuildEffortContributeAsync(new() { GuildId = oak })).Success);
        await bob.DebugGuildEffortNextDayAsync(new() { GuildId = oak });
        // Ann has contributed today, and the day that Bob tried to turn has not turned for her
        // guild.
        Assert.False((await ann.GuildEffortContributeAsync(new() { GuildId = oak })).Success);
        await ann.DebugGuildEffortNextDayAsync(new() { GuildId = oak });
        // Her second contribution, a day later, fills the stage.
        var full = await ann.GuildEffortContributeAsync(new() { GuildId = oak });
        Assert.Equal((true, GuildEffortStageDataState.CLAIMABLE), (full.Success, full.Data!.Stage!.State));
        await ann.GuildEffortClaimAsync(new() { GuildId = oak, StageId = full.Data.Stage.PlayerStageId });
        await ann.DebugGuildEffortNextDayAsync(new() { GuildId = oak });
        // The debug contribution has no daily limit, so two in a row fill the next stage within
        // one day.
        for (var turn = 0; turn < 2; turn++) full.Data = (await ann.DebugGuildEffortContributeAsync(new() { GuildId = oak })).Data;
        Assert.Equal(GuildEffortStageDataState.CLAIMABLE, full.Data!.Stage!.State);

        var quest = new DebugTolvatGuildQuestsSetProgressReq { InstanceId = Week, QuestId = "Pack", Progress = 10 };
        var quests = (await ann.DebugTolvatGuildQuestsSetProgressAsync(quest)).Data!.PlayerData!.Quests!;
        Assert.Equal(QuestState.COMPLETED, quests.Find(shown => shown.QuestId == "Pack")!.State);

        await ann.DebugTolvatGuildAchievementsUnlockAllAsync(new() { GuildId = oak, ContainerId = Awards });
        Assert.Equal(("150 CLAIMABLE CLAIMABLE", 300), (await Tiers(), (await Activity()).GuildXp));
        await ann.DebugTolvatGuildAchievementsResetAsync(new() { GuildId = oak });
        await ann.DebugTolvatGuildAchievementsSetProgressAsync(
            new() { GuildId = oak, ContainerId = Awards, AchievementId = "kills", Progress = 20 });
        // The reset takes back progress but not XP: the guild keeps its 300 and gains 100 for
        // reaching the first tier again.
        Assert.Equal(("20 CLAIMABLE LOCKED", 400), (await Tiers(), (await Activity()).GuildXp));

        // It is Monday, shortly after noon.
        Assert.NotEqual("", await BeginWeeks("Someday", 12));
        // With the reset at 12 the week began today before the XP was earned, so all 400 count.
        Assert.Equal(("", 400), (await BeginWeeks("monday", 12), (await Activity()).GuildWeeklyXp));
        server.Clock.Now += TimeSpan.FromHours(1);
        // An hour later a reset at 13 has just passed, and everything was earned before it.
        Assert.Equal(("", 0), (await BeginWeeks("Monday", 13), (await Activity()).GuildWeeklyXp));
        await ann.DebugTolvatGuildXpSetAsync(new() { GuildId = oak, Xp = 7 });
        await bob.DebugTolvatGuildXpResetAsync(new() { GuildId = oak });
        // Had Bob's reset reached the guild, this would be 0.
        Assert.Equal(7, (await Activity()).GuildXp);

        Task<TolvatGuildXpActivityResp> Activity() => ann.TolvatGuildXpActivityAsync(new() { GuildId = oak });

        async Task<string?> BeginWeeks(string day, int hour) => (await ann.DebugTolvatGuildAchievementsSetXpConfigAsync(
            new() { WeeklyResetDay = day, WeeklyResetHour = hour })).Error;

        async Task<string> Tiers()
        {
            var award = (await ann.TolvatGuildAchievementsSyncAsync(new() { GuildId = oak, ContainerId = Awards })).Data!.Achievements![0];
            return $"{award.Progress} {string.Join(' ', award.Tiers!.Select(tier => tier.Status))}";
        }
    }
}
