namespace Brimvale.Common.PurpleStars;

/// <summary>Whether a change of the wallet is announced to the counters.</summary>
public enum RefreshMode
{
    NoRefresh,
    RefreshIfNotCleared,
    Instant,
}

/// <summary>The purple stars of the running battle, until its result pays them out.</summary>
public interface IPurpleStarsWalletService
{
    /// <summary>Raised with the balance to show.</summary>
    event Action<int>? OnBalanceChanged;

    /// <summary>Raised with the amount just added.</summary>
    event Action<int>? OnAddToBalance;

    /// <summary>While a battle runs, another device's copy leaves its stars alone.</summary>
    bool IsBattleRunning { set; }

    int CurrentBalance { get; }
    int TotalPurpleStars { get; }

    /// <summary>Stars decided for the running wave that have not dropped yet.</summary>
    int PendingStarsToSpawn { get; set; }

    bool DroppedLastWave { get; set; }

    void Add(int amount, RefreshMode refreshMode);
    bool TryToRemove(int amount, RefreshMode refreshMode);

    /// <summary>Takes back what the battle has added, from the total too.</summary>
    void Clear(RefreshMode refreshMode);

    /// <summary>The drop bonus, which lapses with the day.</summary>
    float GetDropBonus(DateTime serverNow);

    /// <summary>Gives the full bonus after a battle without stars, if it got far enough.</summary>
    void TryToSetBonusDrop(int lastWave);

    void TryToDecreaseDropBonus();

    /// <summary>Announces the balance less the <paramref name="amount"/> that is still flying.</summary>
    void Refresh(int amount, RefreshMode refreshMode);
}
