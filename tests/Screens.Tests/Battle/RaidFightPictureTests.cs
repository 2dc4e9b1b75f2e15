/*
 * Follows a raid against each of three bosses and photographs the stretches that ordinary battles
 * lack. The AutoPlayer moves from wave to wave, and the local Snap lets time pass before each
 * picture and puts the boss's name in its title.
 */
using Brimvale.Common.Campaign;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.GuildBossRaid;

namespace Brimvale.Screens.Tests.Battle;

/// <summary>What only a fight against the guild's boss shows.</summary>
public sealed class RaidFightPictureTests
{
    static readonly string[] Bosses = ["baron", "dowager", "warden"];

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void ABossTauntsLooksInAndWaits(int boss)
    {
        // Level and hero grow with the boss: boss 0 meets a level 6 hero at raid level 1, boss 2 a
        // level 18 hero at raid level 7.
        using var game = new TestGame().AtChapter(16, heroLevel: 6 + 6 * boss).InRaid(level: 1 + 3 * boss, boss: boss);
        using var player = new AutoPlayer(game);
        player.PlayUntil<GuildBossRaidRunningState>(wave: 2);
        for (var i = 0; i < 6; i++) Snap($"taunt-{i}", 0.45f);

        player.PlayUntil<GuildBossRaidRunningState>(wave: 4);
        Snap("arrival", 0.6f);
        player.PlayUntil<FightState>(wave: 4);
        for (var i = 0; i < 24; i++) Snap($"visit-{i}", 0.6f);

        var battle = game.Get<IMainChaptersBattleService>();
        // The raid may be over before the boss's own wave comes, so either state ends the wait.
        player.PlayUntil(() => player.State is ResultState || (player.State is FightState && battle.IsCurrentWaveIsBoss()));
        // At most 40 pictures, or 24 seconds, are taken, and fewer if the fight ends sooner.
        for (var i = 0; i < 40 && player.State is FightState; i++) Snap($"end-{i}", 0.6f);
        player.PlayUntil(() => player.State is ResultState);
        game.World.Run(2.2f);
        Snap("result", 1.5f);
        Assert.Empty(game.Player.OverflowingTexts);

        void Snap(string name, float seconds)
        {
            game.World.Run(seconds);
            game.World.Snap($"raid-{Bosses[boss]}-{name}");
        }
    }
}
