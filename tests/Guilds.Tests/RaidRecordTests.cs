/*
 * Checks the raid tickets and guild tokens by building the two classes by hand, with Answering
 * stubs in place of the services they ask. No game runs, so the clock, the reward list and the
 * perk are just what each case gives.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Features.Guilds;

namespace Brimvale.Guilds.Tests;

public sealed class RaidRecordTests
{
    static readonly DateTime Now = new(2026, 3, 12, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// In the first row tickets fall due at -95, -65, -35 and -5 minutes. The player has 2 and the
    /// limit is 5, so only three are added, yet the next date still moves past all four, to +25.
    /// </summary>
    [Theory]
    [InlineData(30, -95, 5, 25)]        // several at once, and no more than the pockets hold
    [InlineData(30, 10, 2, 10)]
    [InlineData(0, -95, 2, -95)]        // a raid without free tickets
    public void FreeTicketsCatchUp(int interval, int nextInMinutes, int tickets, int thenInMinutes)
    {
        var next = (int)new DateTimeOffset(Now.AddMinutes(nextInMinutes)).ToUnixTimeSeconds();
        var clock = Answering.As<IDateTimeService>((_, _) => Now);
        var player = new BossRaidPlayerData { AvailableTickets = 2, NextFreeTicketUnix = next };
        var record = new GuildBossRaidTicketsData(clock, player, maxTickets: 5, interval);

        record.OnSecondTick();

        Assert.Equal((tickets, Now.AddMinutes(thenInMinutes)), (record.AvailableTickets, record.NextFreeTicketDate));
    }

    [Theory]
    [InlineData(0, 0f, 0)]
    [InlineData(3, 0f, 60)]
    [InlineData(5, 0f, 120)]
    [InlineData(3, 25f, 75)]
    [InlineData(1, 25f, 12)]            // a half goes to the even number
    public void TheLastBossIsWorthAsMuchAsAllLaterOnes(int defeated, float perk, int tokens)
    {
        // Three bosses give 10 + 20 + 30 = 60; with five defeated, the last 30 counts twice more,
        // which makes 120.
        var config = Answering.As<IGuildBossRaidRewardsConfig>((_, _) => new List<int> { 10, 20, 30 });
        var rewards = new GuildBossRaidRewardsService(
            config, Answering.As<IRewardsService>((_, _) => null), Answering.As<IGuildPerksService>((_, _) => perk),
            Answering.As<IHeroTokenPrizes>((_, _) => 0));

        Assert.Equal(tokens, rewards.GetGuildToken(defeated));
    }
}
