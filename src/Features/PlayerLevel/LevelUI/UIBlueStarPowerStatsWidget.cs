/*
 * Puts two strings, already formatted by the caller, into the base and final texts.
 */
using Brimvale.Engine.Interface;

namespace Brimvale.UI.PlayerLevel;

public sealed class UIBlueStarPowerStatsWidget : Component
{
    Text _baseStat, _finalStat;

    public void SetStats(string baseStats, string finalStat) => (_baseStat.Value, _finalStat.Value) = (baseStats, finalStat);
}
