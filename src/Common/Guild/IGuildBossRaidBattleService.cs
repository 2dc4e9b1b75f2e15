using Brimvale.Common.Campaign;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Guild;

/// <summary>The running fight against the guild's boss. It is never saved, and only its first result counts.</summary>
public interface IGuildBossRaidBattleService : IMainChaptersBattleService
{
    event Action? OnBattleInitialized;
    event Action? OnWaveCleared;

    /// <summary>The server has answered, or hasn't, what becomes of the <see cref="Outcome"/>.</summary>
    event Action? OnOutcomeReported;

    /// <summary>The boss of this fight. What the guild does meanwhile shows at his next appearance.</summary>
    IGuildBossRaidBalancingServiceItem BalancingServiceItem { get; }

    /// <summary>How the fight has ended; none while it lasts.</summary>
    GuildBossRaidFightOutcome? Outcome { get; }

    /// <summary>To be called before the boss appears, who may have been wounded or gone up a level meanwhile.</summary>
    void PrepareBoss();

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

    /// <summary>The boss fell before the fight was won. On a visit that ends it.</summary>
    void OnBossKilledMiddleWave();

    /// <summary>Now and then asks the server what the guild has done meanwhile.</summary>
    void RefreshBossInfosIfNeeded();

    float ComputeCardUpgradeMean();
    float ComputeGearRarityMean();
    int ComputeHeroPerksCount();
    int ComputeHeroLevel();
}

public enum EGuildBossRaidReport { Waiting, Counted, Refused, Unanswered }

/// <summary>What a fight did to the boss, in the server's own units, so that every screen shows the same numbers.</summary>
/// <param name="TotalHealth">In points of health, like the next two.</param>
public sealed record GuildBossRaidFightOutcome(BigFloat TotalHealth, BigFloat HealthBefore, BigFloat HealthAfter, bool IsDefeated)
{
    public BigFloat Damage => HealthBefore - HealthAfter;
    public EGuildBossRaidReport Report { get; set; }

    /// <summary>Why a refused fight doesn't count, as the key of a text.</summary>
    public string RefusalKey { get; set; } = "";

    /// <summary>What a counted fight has paid.</summary>
    public List<IRewardInfo> Rewards { get; } = [];
}
