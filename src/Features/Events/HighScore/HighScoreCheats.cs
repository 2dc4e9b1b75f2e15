using Brimvale.Common.Cheats;
using Brimvale.Common.LiveEvents;

namespace Brimvale.Features.Events.HighScore;

public sealed class HighScoreCheats(ITolvatHighScoreService contest, ITimedEventsCheatsService cheats) : ICheatPage
{
    public string Title => "High Score";

    public IEnumerable<Cheat> GetCheats() =>
    [
        new CheatNote($"{contest.EventState}, from {contest.StartTime:yyyy-MM-dd}. Opens with {contest.UnlockingChapter} packs."),
        new CheatButton("A round of an hour, in a minute", () => cheats.DebugCreateHighscoreEvent(duration: 60)),
        new CheatButton("End the round", cheats.DebugTimedEventEnd),
        CheatNumber.Whole("Record", contest.GetLocalScore(), score => contest.SetLocalScore(score, syncServer: true)),
    ];
}
