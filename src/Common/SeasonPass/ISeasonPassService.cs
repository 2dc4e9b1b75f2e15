namespace Brimvale.Common.SeasonPass;

public enum SeasonPassTier { Free, PremiumTier1, PremiumTier2 }

/// <summary>The season's track of rewards.</summary>
public interface ISeasonPassService
{
    event Action? OnXPChanged;

    void AddXP(int amount);
    int GetCurrentTotalXP();
    bool TierIsUnlocked(SeasonPassTier tier);
    void ActivatePremium();
}
