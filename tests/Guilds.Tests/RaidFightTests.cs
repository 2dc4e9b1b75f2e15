using Brimvale.Common.Guild;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.GuildBossRaid;

namespace Brimvale.Guilds.Tests;

public sealed class RaidFightTests
{
    [Fact]
    public void TheBossLooksInAndWaitsAtTheEndWithHisWounds()
    {
        using var game = new TestGame().AtChapter(8).InRaid();
        using var player = new AutoPlayer(game);
        var battle = game.Get<IGuildBossRaidBattleService>();

        player.PlayUntil<FightState>(wave: 5);
        var wounds = battle.GetMidWaveDamagesDone();
        Assert.True(wounds > 0);

        player.PlayUntil<FightState>(wave: 9);
        player.PlayUntil(() => player.State is ResultState);
        Assert.True(battle.Outcome!.Damage >= wounds);
    }
}
