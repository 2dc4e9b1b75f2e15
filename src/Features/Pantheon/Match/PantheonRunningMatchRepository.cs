/*
 * Gives typed access to the record of the running match. Each setter passes its field by reference
 * to Change of the base class, whereas edits inside the object from GetActiveMatch bypass Change.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonRunningMatchRepository(IDataHandler handler, PantheonRunningMatchData data)
    : DataRepository<PantheonRunningMatchData>(handler, data)
{
    public bool GetBattleInProgress() => _data.BattleInProgress;
    public void SetBattleInProgress(bool inProgress) => Change(ref _data.BattleInProgress, inProgress);
    public int GetBattleInProgressWave() => _data.BattleInProgressWave;
    /// <summary>
    /// The field is declared with a range from 0 up, so pass no negative wave.
    /// </summary>
    public void SetBattleInProgressWave(int wave) => Change(ref _data.BattleInProgressWave, wave);
    public bool GetBattleInProgressIsBonusWave() => _data.BattleInProgressIsBonusWave;
    public void SetBattleInProgressIsBonusWave(bool isBonusWave) => Change(ref _data.BattleInProgressIsBonusWave, isBonusWave);

    /// <summary>After a change to it, call <see cref="DataRepository{T}.Save"/>.</summary>
    public PantheonAnalyticsActiveMatchData? GetActiveMatch() => _data.ActiveMatch;

    public void SetActiveMatch(PantheonAnalyticsActiveMatchData activeMatchData) => Change(ref _data.ActiveMatch, activeMatchData);
    /// <summary>
    /// Drops the analytics only; the battle flag and wave fields have their own setters.
    /// </summary>
    public void ClearActiveMatch() => Change(ref _data.ActiveMatch, null);
}
