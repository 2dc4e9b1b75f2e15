namespace Brimvale.Common.Guild;

/// <summary>The raid of the player's guild: what the server last said of it, and what may be asked of the server.</summary>
public interface IGuildBossRaidService
{
    event Action? OnDataChanged;
    event Action? OnPreviousDataChanged;

    /// <summary>A fight could not be reported, or was refused.</summary>
    event Action? OnServerFailure;

    /// <summary>A fight counted. The record is already the one after it.</summary>
    event Action? OnRaidBossFightCompleted;

    /// <summary>A fight doesn't count, for the reason of that error code, and has used up neither ticket nor hero.</summary>
    event Action<string>? OnRaidBossFightRefused;

    IGuildBossRaidCoreConfig Config { get; }

    /// <summary>The boss whom the guild now fights. It is replaced with every answer of the server.</summary>
    IGuildBossRaidBalancingServiceItem GetBalancingServiceItem();

    /// <summary>A blank record, of the state Disabled, while there is no raid.</summary>
    IGuildBossRaidData GetBossRaidData();

    /// <summary>The raid before that.</summary>
    IGuildBossRaidData GetPreviousBossRaidData();

    int GetNbRefreshButtonClicked();
    void IncrementNbRefreshButtonClicked();

    /// <summary>The rewards of the raid that this device last saw have been taken.</summary>
    bool IsClaimedLocal();

    /// <summary>The player's fights in this raid, counted or not.</summary>
    int GetAttemptCount();

    void SetVictoryDuration(float duration);

    /// <summary>In the server's time; the smallest date if the champion hasn't fought in this raid.</summary>
    DateTime GetBoostedHeroLastUseTime();

    /// <summary>Those who can't fight now: who have been there in this raid, and the champion until the server's midnight.</summary>
    List<string> GetTiredHeroIds();

    bool GetOnboardingShownToday();
    void SetOnboardingShownToday(bool val);
    bool GetTutorialShown();
    void SetTutorialShown(bool value);

    /// <summary>Asks the server for the raid of the player's guild.</summary>
    void Fetch(Action? onSuccess, Action? onFailure, bool displayErrors);

    /// <summary>Takes over what another of the player's devices has been paid.</summary>
    Task CatchUp();

    /// <summary>Closes a finished raid for the player. Whoever calls it pays the rewards.</summary>
    void Claim(Action? onSuccess, Action? onFailure, bool displayErrors);

    /// <summary>Fights are answered in their order, however long that takes; the callbacks hear only of the first try.</summary>
    /// <param name="damagePer10000">In the units of <see cref="IGuildBossRaidData.BossMaxHealth"/>.</param>
    void CompleteFight(int bossIndex, int damagePer10000, string heroID, Action? onSuccess, Action? onFailure);

    /// <summary>The server has still to answer for a fight, which is sent again until it does.</summary>
    bool IsFightUnreported();

    /// <summary>Takes the day's spare ticket.</summary>
    void PurchaseTicket(Action? onSuccess, Action? onFailure);
}
