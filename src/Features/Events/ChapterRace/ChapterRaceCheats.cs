/*
 * Offers test buttons that fit the race's present state, worked out anew whenever the list is
 * enumerated. They act through the race, wallet, pack and clock services, so the usual handlers
 * respond.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Time;

namespace Brimvale.Features.Events.ChapterRace;

public sealed class ChapterRaceCheats(IChapterRaceService race, IPurpleStarsWalletService wallet, IPurpleStarsDailyPacksService packs,
    IDateTimeService clock) : ICheatPage
{
    const int Stars = 30;

    public string Title => "Chapter Race";

    public IEnumerable<Cheat> GetCheats()
    {
        yield return new CheatNote($"{race.EventState}, from {race.StartTime:yyyy-MM-dd}.");
        if (!race.IsUnlocked) yield return new CheatButton("Open the events", () => packs.SetTotalDailyPackOpened(race.UnlockingChapter));
        if (race.StartTime > clock.ServerNow) yield return new CheatButton("Move the clock there", () => MoveClockPast(race.StartTime));
        // The buttons below need a race that has been joined.
        if (race.EventState != LiveEventState.ActiveJoined) yield break;

        yield return new CheatButton($"Add {Stars} purple stars", () => wallet.Add(Stars, RefreshMode.Instant));
        yield return new CheatButton("Move the clock to the end", () => MoveClockPast(race.EndTime));
        yield return new CheatButton("Leave the race", race.ResetEvent);
    }

    /// <summary>
    /// Goes an hour beyond the time, so as not to land on the boundary itself: 3.5 hours ahead adds
    /// 4.5.
    /// </summary>
    void MoveClockPast(DateTime time) => clock.AddHours((float)(time - clock.ServerNow).TotalHours + 1);
}
