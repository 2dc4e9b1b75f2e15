/*
 * Lists what a developer can do with the event in its present state. Outside a running season that
 * is at most moving the clock to a start that lies ahead; during one, a stage can be won without a
 * battle, or the next ladder begun.
 */
using Brimvale.Common.BattleRush;
using Brimvale.Common.Cheats;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Time;

namespace Brimvale.Features.Events.BattleRush;

public sealed class BattleRushCheats(IBattleRushService rush, IWeeklyTopTokenService weeklyToken, IDateTimeService clock) : ICheatPage
{
    public string Title => "Battle Rush";

    public IEnumerable<Cheat> GetCheats()
    {
        yield return new CheatNote($"{rush.EventState}, from {rush.StartTime:yyyy-MM-dd}. Opens with {rush.UnlockingChapter} packs.");
        yield return new CheatNote($"{weeklyToken.DecideForCurrentWeek()}");
        if (!rush.IsOngoing)
        {
            // The extra hour puts the clock past the start: with 30 hours to go, it moves by 31.
            if (rush.StartTime > clock.ServerNow)
                yield return new CheatButton("Move the clock there", () =>
                    clock.AddHours((float)(rush.StartTime - clock.ServerNow).TotalHours + 1));
            yield break;
        }

        if (!rush.IsCompleted()) yield return new CheatButton($"Win stage {rush.GetSelectionIndex() + 1}", () => rush.EndStage(win: true));
        yield return new CheatButton("Begin the next ladder", rush.ResetEvent);
    }
}
