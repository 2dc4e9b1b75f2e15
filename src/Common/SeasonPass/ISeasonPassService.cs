using Brimvale.Common.Rewards;

namespace Brimvale.Common.SeasonPass;

public enum SeasonPassTier { Free, PremiumTier1, PremiumTier2 }

/// <summary>The season's track of rewards.</summary>
public interface ISeasonPassService : IPurpleStarsDestination
{
    event Action? OnXPChanged;

    /// <summary>The experience that so many purple stars are worth now; 0 while no season runs.</summary>
    int GetTotalGainXPForBase(int amount);

    void AddXP(int amount);
    int GetCurrentTotalXP();
    bool TierIsUnlocked(SeasonPassTier tier);
    void ActivatePremium();

    // For saves from before the revamp.
    bool IsOldSeasonHigherThanNewOne();

    /// <summary>Starts the season that the date is in.</summary>
    void MigrateRevampSeason();

    /// <summary>The same, keeping the level that was reached and a paid track.</summary>
    void MigrateToRevamp();
}
