/*
 * Stores the wallet's stars and drop bonus, and shields the balance of a running battle from a
 * merge. While a battle runs, a copy of the balance follows each write, and OnDataFound puts it
 * back after data has been loaded.
 */
namespace Brimvale.Features.PurpleStars;

public sealed class PurpleStarsWalletRepository(IDataHandler handler, PurpleStarsWalletData data, ILog log)
    : DataRepository<PurpleStarsWalletData>(handler, data)
{
    /// <summary>
    /// Null outside a battle.
    /// </summary>
    int? _starsOfBattle;

    public bool IsBattleRunning { set => _starsOfBattle = value ? Balance : null; }

    public int Balance
    {
        get => _data.Balance;
        set
        {
            ChangeCount(ref _data.Balance, value);
            if (_starsOfBattle != null) _starsOfBattle = Balance;
        }
    }

    public int TotalPurpleStars { get => _data.TotalPurpleStars; set => ChangeCount(ref _data.TotalPurpleStars, value); }
    public int PendingStarsToSpawn { get => _data.PendingStarsToSpawn; set => ChangeCount(ref _data.PendingStarsToSpawn, value); }
    public bool DroppedLastWave { get => _data.DroppedLastWave; set => Change(ref _data.DroppedLastWave, value); }
    public float DropBonus { get => _data.DropBonus; set => Change(ref _data.DropBonus, value); }
    public DateTime DropBonusLastIncrease { get => _data.DropBonusLastIncrease; set => Change(ref _data.DropBonusLastIncrease, value); }

    // A merge has brought the stars of another device's battle, or their payment.
    protected override void OnDataFound()
    {
        if (_starsOfBattle is not { } stars) return;
        // The total moves by the same difference, and must do so before Balance is overwritten.
        // With 4 stars in battle and merged data of balance 10 and total 50, the result is 4 and
        // 44.
        _data.TotalPurpleStars += stars - Balance;
        _data.Balance = stars;
    }

    /// <summary>
    /// A negative value is logged and dropped, leaving the old count in place.
    /// </summary>
    void ChangeCount(ref int count, int value)
    {
        if (value < 0) log.Error("Trying to set negative purple stars balance");
        else Change(ref count, value);
    }
}
