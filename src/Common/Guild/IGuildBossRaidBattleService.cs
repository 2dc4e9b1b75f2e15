using Brimvale.Common.Campaign;

namespace Brimvale.Common.Guild;

/// <summary>The running fight against the guild's boss. It is never saved, and only its first result counts.</summary>
public interface IGuildBossRaidBattleService : IMainChaptersBattleService
{
    event Action? OnBattleInitialized;
    event Action? OnWaveCleared;

    /// <summary>The boss of this fight, as it was at its last appearance.</summary>
    IGuildBossRaidBalancingServiceItem BalancingServiceItem { get; }

    void RaiseWaveCleared();
    void WinStage();
    void LoseStage();
    void GoToMainMenu();
    void SetBossTotalHealth(BigFloat bossTotalHealth);
    BigFloat GetBossTotalHealth();

    /// <summary>The boss lost that much health, at a visit or at the last wave.</summary>
    void AddMidWaveDamages(BigFloat damages);

    /// <summary>All the health that the boss has lost in this fight.</summary>
    BigFloat GetMidWaveDamagesDone();

    /// <summary>The boss fell on a visit, which ends the fight.</summary>
    void OnBossKilledMiddleWave();

    /// <summary>Now and then asks the server what the guild has done meanwhile.</summary>
    void RefreshBossInfosIfNeeded();

    float ComputeCardUpgradeMean();
    float ComputeGearRarityMean();
    int ComputeHeroPerksCount();
    int ComputeHeroLevel();
}
