/*
 * Lets testers change the wave event by hand. Changes to attempt and league go through Cheat,
 * which saves them and announces the update, while rounds are created and ended on the backend and
 * then fetched by a sync.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.InfiniteWaves;

namespace Brimvale.Features.Events.InfiniteWaves;

public sealed partial class InfiniteWavesService : IInfiniteWavesCheatService
{
    public void Debug_AddAttempt() => Cheat(data => (data.PlayingState, data.ReachedWave) = (PlayingState.NotStarted, 0));
    /// <summary>
    /// Clears the pending change of league as well, so that it isn't applied on top of the league
    /// chosen here.
    /// </summary>
    public void Debug_SetLeague(InfiniteWavesLeague league) => Cheat(data => (data.League, data.ShouldChangeLeague) = (league, false));
    public void Debug_SetNextLeague() => Debug_SetLeague(GetNextLeague());
    public void Debug_SetPreviousLeague() => Debug_SetLeague(ToLeague((int)Data.League - 1));

    public void Debug_SetWave(int wave)
    {
        // The attempt is put in progress first, so that EndAttempt ends a running one even if it
        // had not begun or was already over. With a limit of 100 waves, an entry of 120 counts as
        // 100.
        SetPlayingState(PlayingState.InProgress);
        EndAttempt(Math.Clamp(wave, 0, Config.MaxPossibleWaves));
    }

    public void Debug_CreateInfiniteWavesEvent(float duration, int league)
    {
        // The league is set before the round is created, and -1 skips this step.
        if (league != -1) Debug_SetLeague(ToLeague(league));
        SyncAfter(Backend.DebugCreateInfiniteWavesEvent(duration)).LogFailure();
    }

    public void Debug_EndInfiniteWavesEvent()
    {
        if (IsOngoing) SyncAfter(Backend.DebugEndInfiniteWavesEvent(Context.eventID)).LogFailure();
    }

    void Cheat(Action<InfiniteWavesData> change)
    {
        // Saved before the update is raised, so listeners already read the new values.
        Repository.Change(change);
        RaiseEventDataUpdated();
    }
}
