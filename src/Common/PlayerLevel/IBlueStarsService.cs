using System.Numerics;
using Brimvale.Common.Data;

namespace Brimvale.Common.PlayerLevel;

/// <summary>The player's experience points, from which level and power follow.</summary>
public interface IBlueStarsService : IRepositoryContainer
{
    /// <summary>Raised with the change, and with 0 when a save has been loaded or merged.</summary>
    event Action<long>? OnAmountChanged;

    long GetAmount();
    void SetAmount(long amount);
    void AddAmount(long amount);

    /// <summary>Only shows a gain, from a place in the window or, for (0, 0), from its middle; the caller adds the stars.</summary>
    void AnimateStarsGain(long amount, Vector2 position, bool displayLevelDisplay, SceneObject? displayLevelGo);

    /// <summary>The count so many daily records ago: 0 is the latest, and past the oldest it is the oldest.</summary>
    long GetPreviousDayCumulatedStars(int daysBefore);

    /// <summary>The count up to which the power panel has shown the growth.</summary>
    long GetLastStarCountSeen();

    void ResetLastStarCountSeen();
}
