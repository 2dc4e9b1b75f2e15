/*
 * Offers a test page for the high score contest: its state as a note, and controls that start or
 * end a round or overwrite the record, also on the server.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.LiveEvents;

namespace Brimvale.Features.Events.HighScore;

public sealed class HighScoreCheats(ITolvatHighScoreService contest, ICheatsService cheats) : ICheatPage
{
    public string Title => "High Score";

    /// <summary>
    /// Built anew on each call, so note and record show the values of that moment.
    /// </summary>
    public IEnumerable<Cheat> GetCheats() =>
    [
        new CheatNote($"{contest.EventState}, from {contest.StartTime:yyyy-MM-dd}. Opens with {contest.UnlockingChapter} packs."),
        CheatNumber.Whole("New round, in minutes", 60, minutes => cheats.CreateDebugHighscoreEvent(minutes), least: 1),
        new CheatButton("End the round", cheats.EndDebugHighscoreEvent),
        CheatNumber.Whole("Record", contest.GetLocalScore(), score => contest.SetLocalScore(score, syncServer: true)),
    ];
}
