using System.ComponentModel.DataAnnotations;
using Brimvale.Common.Data;

namespace Brimvale.Features.Pantheon;

/// <summary>
/// The ranked match that has begun on this device. It never leaves the device: what another one finds here would be a match of its own that
/// was cut short.
/// </summary>
public sealed class PantheonRunningMatchData : BaseData
{
    // Not rated yet
    public bool BattleInProgress;
    [Range(0, int.MaxValue)] public int BattleInProgressWave;
    public bool BattleInProgressIsBonusWave;

    /// <summary>Kept from its first second, so that a match that the game's end cuts short is reported too.</summary>
    public PantheonAnalyticsActiveMatchData? ActiveMatch;

    public override void MergeWith(BaseData data) { }
}
