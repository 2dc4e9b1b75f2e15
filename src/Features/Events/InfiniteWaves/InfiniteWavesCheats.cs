/*
 * Builds the cheat page for the wave event: two notes on its present state, followed by controls
 * for rounds, attempts and leagues. The controls only pass their input on to the cheat services,
 * which do the changing and syncing.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.InfiniteWaves;

namespace Brimvale.Features.Events.InfiniteWaves;

public sealed class InfiniteWavesCheats(IInfiniteWavesService waves, IInfiniteWavesCheatService run, ICheatsService cheats,
    IInfiniteWavesBattleService battle) : ICheatPage
{
    public string Title => "Infinite Waves";

    public IEnumerable<Cheat> GetCheats() =>
    [
        new CheatNote(
            $"{waves.EventState}, {waves.GetCurrentLeague()}, attempt {waves.PlayingState}. Opens after chapter {waves.UnlockingChapter}."),
        new CheatNote($"Power of the waves 1, 25, 35: {battle.GetWavePower(0)}, {battle.GetWavePower(24)}, {battle.GetWavePower(34)}"),
        CheatNumber.Whole("New round, in minutes", 60,
            minutes => cheats.Debug_CreateInfiniteWavesEvent(minutes, league: -1), least: 1),
        new CheatButton("End the round", cheats.Debug_EndInfiniteWavesEvent),
        new CheatButton("Another attempt", run.Debug_AddAttempt),
        CheatNumber.Whole("End the attempt with waves", waves.ReachedWave, run.Debug_SetWave),
        new CheatButton("Next league", run.Debug_SetNextLeague),
        new CheatButton("Previous league", run.Debug_SetPreviousLeague),
    ];
}
