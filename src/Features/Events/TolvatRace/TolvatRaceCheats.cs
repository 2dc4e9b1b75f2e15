/*
 * Cheat page that shows the race's state, can move the clock past a start that lies ahead and,
 * only while the race is joined, offers extra balls and hours. The list follows the state at the
 * time it is enumerated.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Time;

namespace Brimvale.Features.Events.TolvatRace;

public sealed class TolvatRaceCheats(ITolvatRaceService race, IDateTimeService clock) : ICheatPage
{
    public string Title => "Ball Race";

    public IEnumerable<Cheat> GetCheats()
    {
        yield return new CheatNote($"{race.EventState}, from {race.StartTime:yyyy-MM-dd}. Opens with {race.UnlockingChapter} packs.");
        // Lands one hour after the start: with 5.5 hours to go, the clock moves 6.5.
        if (race.StartTime > clock.ServerNow)
            yield return new CheatButton("Move the clock there", () =>
                clock.AddHours((float)(race.StartTime - clock.ServerNow).TotalHours + 1));
        if (race.EventState != LiveEventState.ActiveJoined) yield break;

        foreach (var balls in (int[])[100, 1000])
            yield return new CheatButton($"+{balls} balls", () => Then(() => race.AddCollectedBalls(balls)));
        foreach (var hours in (int[])[1, 6]) yield return new CheatButton($"+{hours} h", () => Then(() => clock.AddHours(hours)));
    }

    /// <summary>
    /// The update must come last, because adding balls changes only the room and leaves ranks and
    /// pot as they were.
    /// </summary>
    void Then(Action change)
    {
        change();
        race.ForceUpdateEvent();
    }
}
