/*
 * Checks the purple stars wallet: its announcements, its running total, its behaviour when another
 * device's save arrives during a battle, and the chances of a drop. Tests go through the services
 * of a loaded TestGame, except the battle test, which drives the repository directly so that it
 * can set the running flag itself.
 */
using Brimvale.Common.Data;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Time;
using Brimvale.Features.PurpleStars;

namespace Brimvale.Currencies.Tests;

public sealed class PurpleStarsTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test, so no balance carries over.
    /// </summary>
    readonly TestGame _game = new TestGame().SavesLoaded();

    IPurpleStarsWalletService Wallet => _game.Get<IPurpleStarsWalletService>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheCounterClimbsAsTheStarsArrive()
    {
        var shown = new List<int>();
        Wallet.OnBalanceChanged += shown.Add;

        Wallet.Add(3, RefreshMode.NoRefresh);
        // The shown number is the balance less the stars still flying: 3 − 3 = 0 is no change and
        // stays silent, then 1, 2 and 3 follow.
        for (var flying = 3; flying >= 0; flying--) Wallet.Refresh(flying, RefreshMode.RefreshIfNotCleared);

        Assert.Equal([1, 2, 3], shown);
    }

    [Fact]
    public void PaidOutStarsStayInTheTotalAndClearedOnesDoNot()
    {
        Wallet.Add(6, RefreshMode.Instant);
        Assert.False(Wallet.TryToRemove(7, RefreshMode.Instant));
        Assert.True(Wallet.TryToRemove(6, RefreshMode.Instant));
        Wallet.Add(4, RefreshMode.Instant);
        Wallet.Clear(RefreshMode.Instant);

        // Spending leaves the total alone while clearing takes the unspent stars back out: 6 + 4 −
        // 4 = 6.
        Assert.Equal((0, 6), (Wallet.CurrentBalance, Wallet.TotalPurpleStars));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void ARunningBattleKeepsItsStarsWhateverAnotherDeviceHasCollectedMeanwhile(int starsOfTheOther)
    {
        var data = new PurpleStarsWalletData { TotalPurpleStars = 10 };
        var repository = new PurpleStarsWalletRepository(InMemoryDataHandler.Create(), data, _game.Log) { IsBattleRunning = true };
        repository.Balance += 3;
        repository.TotalPurpleStars += 3;
        Merge(total: 20);
        // During a battle the own balance of 3 stays, and the other device's balance is taken out
        // of the merged total before the own stars are added: 20 − 5 + 3 = 18.
        Assert.Equal((3, 23 - starsOfTheOther), (repository.Balance, repository.TotalPurpleStars));

        repository.IsBattleRunning = false;
        Merge(total: 30);
        // With no battle running, the balance and total of the merged save replace those of the
        // repository.
        Assert.Equal((starsOfTheOther, 30), (repository.Balance, repository.TotalPurpleStars));

        void Merge(int total)
        {
            data.MergeWith(new PurpleStarsWalletData { Balance = starsOfTheOther, TotalPurpleStars = total });
            repository.OnDataFound(data);
        }
    }

    [Fact]
    public void TheDropBonusIsEarnedWearsOffAndLapsesWithTheDay()
    {
        var now = _game.Get<IDateTimeService>().ServerNow;
        // Reaching wave 2 earns no bonus yet; wave 3 does.
        Wallet.TryToSetBonusDrop(lastWave: 2);
        Assert.Equal(0, Wallet.GetDropBonus(now));
        Wallet.TryToSetBonusDrop(lastWave: 3);
        Wallet.TryToDecreaseDropBonus();
        // This is what remains after one decrease, and it counts only on the day it was earned.
        Assert.Equal(0.1, Wallet.GetDropBonus(now), precision: 4);
        Assert.Equal(0, Wallet.GetDropBonus(now.AddDays(1)));
    }

    /// <summary>
    /// The last two rows differ only in the stars held: a second star lowers the chance from 0.4333
    /// to 0.305.
    /// </summary>
    [Theory]
    [InlineData(3, true, 0, 0.78)]
    [InlineData(7, false, 1, 0.4333)]
    [InlineData(7, false, 2, 0.305)]
    public void DropsComeSoonerToThoseWhoHaveNone(int wave, bool firstGame, int stars, double chance) =>
        Assert.Equal(chance, _game.Get<IPurpleStarsConfig>().GetMainChapterDropChance(wave, 20, firstGame, stars), precision: 4);
}
