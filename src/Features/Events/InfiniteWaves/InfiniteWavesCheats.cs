using Brimvale.Common.Cheats;
using Brimvale.Common.InfiniteWaves;

namespace Brimvale.Features.Events.InfiniteWaves;

public sealed class InfiniteWavesCheats(IInfiniteWavesService waves, IInfiniteWavesCheatService cheats, IInfiniteWavesBattleService battle)
    : ICheatPage
{
    public string Title => "Infinite Waves";

    public IEnumerable<Cheat> GetCheats() =>
    [
        new CheatNote(
            $"{waves.EventState}, {waves.GetCurrentLeague()}, attempt {waves.PlayingState}. Opens after chapter {waves.UnlockingChapter}."),
        new CheatNote($"Power of the waves 1, 25, 35: {battle.GetWavePower(0)}, {battle.GetWavePower(24)}, {battle.GetWavePower(34)}"),
        new CheatButton("A round of an hour, in a minute", () => cheats.Debug_CreateInfiniteWavesEvent(duration: 60, league: -1)),
        new CheatButton("End the round", cheats.Debug_EndInfiniteWavesEvent),
        new CheatButton("Another attempt", cheats.Debug_AddAttempt),
        CheatNumber.Whole("End the attempt with waves", waves.ReachedWave, cheats.Debug_SetWave),
        new CheatButton("Next league", cheats.Debug_SetNextLeague),
        new CheatButton("Previous league", cheats.Debug_SetPreviousLeague),
    ];
}
