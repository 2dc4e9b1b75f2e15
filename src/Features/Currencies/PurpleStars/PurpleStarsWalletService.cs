/*
 * Manages the purple stars of a battle and the bonus to their drop chance. Changes go through the
 * repository first and events follow, so handlers read the new balance; the refresh mode decides
 * whether OnBalanceChanged is raised. The drop bonus lasts for one server day and is reset lazily,
 * when it is next read.
 */
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Time;

namespace Brimvale.Features.PurpleStars;

public sealed class PurpleStarsWalletService(
    PurpleStarsWalletRepository repository, IPurpleStarsConfig config, IDateTimeService dateTime, ILog log) : IPurpleStarsWalletService
{
    public event Action<int>? OnBalanceChanged;
    public event Action<int>? OnAddToBalance;

    public bool IsBattleRunning { set => repository.IsBattleRunning = value; }
    public int CurrentBalance => repository.Balance;
    public int TotalPurpleStars => repository.TotalPurpleStars;
    public int PendingStarsToSpawn { get => repository.PendingStarsToSpawn; set => repository.PendingStarsToSpawn = value; }
    public bool DroppedLastWave { get => repository.DroppedLastWave; set => repository.DroppedLastWave = value; }

    public void Add(int amount, RefreshMode refreshMode)
    {
        // Zero is refused as well as negative amounts.
        if (amount < 1)
        {
            log.Warning("Cannot add negative amount of purple stars");
            return;
        }

        log.Info($"Adding {amount} purple stars, current balance: {CurrentBalance}");
        repository.Balance += amount;
        repository.TotalPurpleStars += amount;
        // Raised in every refresh mode, unlike OnBalanceChanged.
        OnAddToBalance?.Invoke(amount);
        if (refreshMode == RefreshMode.Instant) OnBalanceChanged?.Invoke(CurrentBalance);
    }

    /// <summary>
    /// All or nothing: too small a balance changes nothing and gives false, while removing zero
    /// succeeds. The total is left alone, so spent stars still count as collected.
    /// </summary>
    public bool TryToRemove(int amount, RefreshMode refreshMode)
    {
        if (amount < 0) log.Warning("Cannot remove negative amount of purple stars");
        if (amount < 0 || CurrentBalance < amount) return false;

        repository.Balance -= amount;
        if (refreshMode == RefreshMode.Instant || (refreshMode == RefreshMode.RefreshIfNotCleared && CurrentBalance < amount))
        {
            OnBalanceChanged?.Invoke(CurrentBalance);
        }

        return true;
    }

    public void Clear(RefreshMode refreshMode)
    {
        // Copied first, because the balance is zero after the removal and the total must drop by
        // the old amount.
        var balance = CurrentBalance;
        if (TryToRemove(balance, refreshMode)) repository.TotalPurpleStars -= balance;
    }

    public void Refresh(int amount, RefreshMode refreshMode)
    {
        if (refreshMode == RefreshMode.NoRefresh || CurrentBalance < 1) return;
        // Reports the balance as if the amount had not arrived yet: with 10 stars and an amount of
        // 3, listeners get 7. The stored balance does not change.
        var shown = CurrentBalance - Math.Max(amount, 0);
        if (refreshMode == RefreshMode.Instant || shown >= 1) OnBalanceChanged?.Invoke(shown);
    }

    /// <summary>
    /// Reading can write: the first call on a later date sets the bonus to 0 and stamps that date.
    /// A bonus set at 23:50 is gone at 00:10.
    /// </summary>
    public float GetDropBonus(DateTime serverNow)
    {
        if (serverNow.Date <= repository.DropBonusLastIncrease.Date) return repository.DropBonus;
        repository.DropBonusLastIncrease = serverNow.Date;
        return repository.DropBonus = 0;
    }

    public void TryToSetBonusDrop(int lastWave)
    {
        if (lastWave < config.DropBonusMinWave) return;
        repository.DropBonus = config.DropBonusMax;
        repository.DropBonusLastIncrease = dateTime.ServerNow;
    }

    /// <summary>
    /// Stops at zero; with the default maximum of 0.2 and step of 0.1, two calls use the bonus up.
    /// </summary>
    public void TryToDecreaseDropBonus() => repository.DropBonus = Math.Max(0, repository.DropBonus - config.DropBonusIncrease);
}
