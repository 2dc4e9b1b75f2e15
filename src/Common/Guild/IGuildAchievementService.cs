namespace Brimvale.Common.Guild;

/// <summary>The achievements of the player's guild.</summary>
public interface IGuildAchievementService
{
    event Action? OnAchievementsChanged;

    bool HasClaimableRewards();
}
