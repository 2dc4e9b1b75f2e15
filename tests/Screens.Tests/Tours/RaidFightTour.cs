/*
 * Walks a guild's boss fight and the ways it can end: left unhurt, left wounded, lost, won and
 * refused. `MeetTheBoss` brings a game into the fight, `BeatTheBoss` builds on it, and
 * `ComeTooLate` on both. An `AutoPlayer` does the playing and is disposed before the stops press
 * buttons themselves.
 */
using Brimvale.Common.Guild;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.GuildBossRaid;

namespace Brimvale.Screens.Tests.Tours;

public sealed class RaidFightTour : Tour
{
    /// <summary>
    /// For "leave-wounded" the damage is added while the question is still open; "stay leave" then
    /// asks it again, now with 1 damage done.
    /// </summary>
    public override Stop[] Stops =>
    [
        new("boss-taunts", Before: MeetTheBoss),
        new("leave-unhurt", "pause leave"),
        new("leave-wounded", "stay leave", Before: game => game.Get<IGuildBossRaidBattleService>().AddMidWaveDamages(1)),
        new("fight-over", "stay resume", Before: game => game.Get<ILevelBehaviour>().GotoLoseStateImmediate(), Seconds: 4),
        new("boss-beaten", Before: BeatTheBoss, Seconds: 6),
        new("fight-refused", Before: ComeTooLate, Seconds: 4),
    ];

    protected override int ChaptersWon => 20;

    static void BeatTheBoss(TestGame game)
    {
        // The fight before is over, so the player first goes home; the block disposes this
        // `AutoPlayer` before `MeetTheBoss` makes its own.
        using (var player = new AutoPlayer(game)) player.GoHome();
        MeetTheBoss(game);
        game.Get<ILevelBehaviour>().GotoWinStateImmediate();
    }

    /// <summary>
    /// Wins the fight, waits until the service has an outcome, and turns that into a refusal.
    /// Without the wait there would be no outcome to change.
    /// </summary>
    static void ComeTooLate(TestGame game)
    {
        BeatTheBoss(game);
        game.RunUntil(() => game.Get<IGuildBossRaidBattleService>().Outcome != null);
        var outcome = game.Get<IGuildBossRaidBattleService>().Outcome!;
        (outcome.Report, outcome.RefusalKey) = (EGuildBossRaidReport.Refused, "raid.error.already-dead");
    }

    static void MeetTheBoss(TestGame game)
    {
        using var player = new AutoPlayer(game.InRaid());
        player.PlayUntil<GuildBossRaidRunningState>(wave: 1);
    }
}
