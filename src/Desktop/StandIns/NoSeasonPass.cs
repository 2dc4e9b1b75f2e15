/*
 * Ignores experience and star pickups, reports zero progress and locked tiers, and has no icon
 * target. Migration calls do nothing.
 */
using Brimvale.Common.SeasonPass;
using Brimvale.Engine;

namespace Brimvale.Desktop.StandIns;

/// <summary>No season is running, so there is nothing to collect experience for.</summary>
sealed class NoSeasonPass : ISeasonPassService
{
    public event Action? OnXPChanged { add { } remove { } }

    public void AddXP(int amount) { }
    public int GetTotalGainXPForBase(int amount) => 0;
    /// <summary>
    /// Null means there is no place on screen for an effect to fly to, so callers must check it.
    /// </summary>
    public Transform? GetIconTarget() => null;
    public void NotifyPurpleStarCollected() { }
    public int GetCurrentTotalXP() => 0;
    public bool TierIsUnlocked(SeasonPassTier tier) => false;
    /// <summary>
    /// Throws where the other calls are ignored, so a premium activation cannot appear to succeed.
    /// </summary>
    public void ActivatePremium() => throw new NotSupportedException("There is no season pass yet.");
    public bool IsOldSeasonHigherThanNewOne() => false;
    public void MigrateRevampSeason() { }
    public void MigrateToRevamp() { }
}
