/*
 * Checks the currency wallets through their public services: paying a price, overspending, invalid
 * amounts, saving and loading, and change events. The price test runs the same steps on nine
 * currencies, with WalletOf hiding their different service types behind one add action and one
 * Cost. The other tests pin down where the wallets differ, since they do not share one rule for
 * refusals or for what an event reports.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Guild;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.PurpleStars;

namespace Brimvale.Currencies.Tests;

public sealed class WalletTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance for each test, so wallets start from a fresh save.
    /// </summary>
    readonly TestGame _game = new TestGame().SavesLoaded();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("coins", "Not enough coins!")]
    [InlineData("diamonds", "Not enough diamonds!")]
    [InlineData("charm keys", "Not enough Charm Keys!")]
    [InlineData("tokens", "Not enough S Gear Tokens")]
    [InlineData("yellow stars", "Not enough Yellow Stars")]
    [InlineData("guild tokens", "Not enough guildTokens!")]
    [InlineData("rare keys", "Not enough rare keys")]
    [InlineData("epic keys", "Not enough epic keys")]
    [InlineData("S keys", "Not enough S keys")]
    public void APriceIsPaidOnlyInFullAndTellsWhenItComesInAndOutOfReach(string currency, string refusal)
    {
        var (add, cost) = WalletOf(currency, price: 10);
        var reach = new List<bool>();
        // The event carries no value, so the handler asks the cost for its state at that moment.
        cost.OnAffordableChanged += () => reach.Add(cost.IsAffordable());
        PurchaseResult? result = null;

        // One short of the price: the purchase must fail and leave all 9 in place, with no partial
        // payment.
        add(9);
        // The outcome is read on the next line, so the callback has to run before TryPurchase
        // returns.
        cost.TryPurchase(outcome => result = outcome, EAnalyticsPlacementType.battle);
        Assert.Equal((false, refusal, 9), (result!.HasSucceeded, result.Message, (int)cost.GetAvailableAmount()));

        // The step from 9 to 10 brings the price within reach and is announced; the step to 12
        // changes nothing about that and is silent.
        add(1);
        add(2);
        cost.TryPurchase(outcome => result = outcome, EAnalyticsPlacementType.battle);
        // 12 − 10 leaves 2, which puts the price out of reach again and raises the second event.
        Assert.Equal((true, 2), (result.HasSucceeded, (int)cost.GetAvailableAmount()));
        Assert.Equal([true, false], reach);
    }

    [Fact]
    public void OverspendingEmptiesAWalletAndEachReportsItInItsOwnWay()
    {
        var (coins, diamonds) = (_game.Get<ICoinsService>(), _game.Get<IDiamondsService>());
        var spent = new List<long>();
        coins.OnCoinsSpent += amount => spent.Add((long)amount);
        diamonds.OnDiamondsSpent += spent.Add;
        coins.AddAmount(300);
        diamonds.AddAmount(300);

        coins.SubtractAmount(500);
        diamonds.SubtractAmount(500);

        // Coins report the 500 that was asked for, diamonds the 300 that was there; both stop at
        // zero instead of going negative.
        Assert.Equal([500, 300], spent);
        Assert.Equal((0, 0), ((int)coins.GetAmount(), diamonds.GetAmount()));
    }

    [Fact]
    public void NonsenseIsRefusedAndAFullWalletStaysFull()
    {
        // The way of refusing differs by service: most calls here throw, with different exception
        // types, while yellow stars answer false.
        Assert.Throws<ArgumentException>(() => _game.Get<ICoinsService>().AddAmount(-1));
        Assert.Throws<ArgumentException>(() => _game.Get<IDiamondsService>().SubtractAmount(-1));
        Assert.Throws<ArgumentException>(() => _game.Get<IDiamondsService>().CreateCost(0));
        // A fresh save holds no epic keys, so taking even one is out of range.
        Assert.Throws<ArgumentOutOfRangeException>(() => _game.Get<IChestKeysService>().SubtractEpicKeysAmount(1));
        Assert.Throws<InvalidOperationException>(() => _game.Get<IDiamondsService>().CreateCost(1).TryPurchase(null, "nowhere"));
        Assert.False(_game.Get<IYellowStarsService>().TryToRemove(-1));

        var diamonds = _game.Get<IDiamondsService>();
        // Only one more fits below the limit, so adding 5 must stop at the maximum instead of
        // wrapping to a negative number.
        diamonds.SetAmount(long.MaxValue - 1);
        diamonds.AddAmount(5);
        Assert.Equal(long.MaxValue, diamonds.GetAmount());
    }

    [Fact]
    public void EverythingOwnedSurvivesARestart()
    {
        using var folder = new TemporaryFolder();
        // Far beyond the range of long, and the final 1 would be lost if the amount passed through
        // a floating-point number.
        var fortune = BigInteger.Pow(10, 40) + 1;
        // The block disposes the first game before the second opens the same folder, as a restart
        // would.
        using (var before = new TestGame(dataFolder: folder.Path).SavesLoaded())
        {
            before.Get<ICoinsService>().AddAmount(fortune);
            before.Get<IDiamondsService>().AddAmount(2);
            before.Get<IChestKeysService>().AddEpicKeysAmount(3);
            before.Get<IYellowStarsService>().AddAmount(4);
            before.Get<IGuildTokensService>().AddAmount(6);
            before.Get<IPurpleStarsWalletService>().Add(5, RefreshMode.NoRefresh);
            before.Get<IBlueStarsService>().AddAmount(20);
            before.Get<IPlayerLevelService>().OpenNextReward();
            // Read again after the reward is opened, so that coins gained along the way belong to
            // the expected amount.
            fortune = before.Get<ICoinsService>().GetAmount();
        }

        using (var after = new TestGame(dataFolder: folder.Path).SavesLoaded())
        {
            var levels = after.Get<IPlayerLevelService>();
            Assert.Equal(fortune, after.Get<ICoinsService>().GetAmount());
            // Only 2 were added directly. Diamonds start at zero, as the price test shows, so the
            // other 20 were gained during the steps above.
            Assert.Equal(22, after.Get<IDiamondsService>().GetAmount());
            Assert.Equal(3u, after.Get<IChestKeysService>().GetEpicKeysAmount());
            Assert.Equal(4, after.Get<IYellowStarsService>().GetAmount());
            Assert.Equal(6, after.Get<IGuildTokensService>().GetAmount());
            Assert.Equal(5, after.Get<IPurpleStarsWalletService>().CurrentBalance);
            Assert.Equal((2, 2), (levels.GetPlayerLevel(), levels.GetOpenedRewards()));
        }
    }

    [Fact]
    public void SettingYellowStarsIsAnnouncedWithTheChangeAndThenTheAmount()
    {
        var (stars, heard) = (_game.Get<IYellowStarsService>(), new List<int>());
        stars.OnAmountChanged += heard.Add;
        stars.AddAmount(4);
        stars.SetAmount(10);
        stars.SetAmount(10);
        // Adding 4 reports 4. Setting 10 over 4 raises the same event twice, first with the change
        // of 6 and then with the amount 10; setting 10 again raises nothing.
        Assert.Equal([4, 6, 10], heard);
    }

    [Fact]
    public void BlueStarsBelowNothingCountAsNone()
    {
        var (stars, power) = (_game.Get<IBlueStarsService>(), _game.Get<IBlueStarsPowerService>());
        stars.AddAmount(-5);
        // The stored amount does go negative; only the level and the power derived from it treat
        // −5 as 0.
        Assert.Equal((-5, 0), (stars.GetAmount(), _game.Get<IPlayerLevelService>().GetPlayerLevel()));
        Assert.Equal(power.GetPowerAtStars(0), power.GetCurrentPowerMultiply());
    }

    (Action<int> Add, Cost Cost) WalletOf(string currency, int price)
    {
        var (coins, diamonds, charms) = (_game.Get<ICoinsService>(), _game.Get<IDiamondsService>(), _game.Get<ICharmKeysService>());
        var (tokens, stars, keys) = (_game.Get<ISGearTokensService>(), _game.Get<IYellowStarsService>(), _game.Get<IChestKeysService>());
        var guildTokens = _game.Get<IGuildTokensService>();
        // The last arm takes every other name as S keys, so a new currency needs its own arm above
        // it. Key services count in uint, so the amounts passed in must not be negative.
        return currency switch
        {
            "coins" => (amount => coins.AddAmount(amount), coins.CreateCost(price)),
            "diamonds" => (amount => diamonds.AddAmount(amount), diamonds.CreateCost(price)),
            "charm keys" => (amount => charms.AddAmount(amount), charms.CreateCost(price)),
            "tokens" => (amount => tokens.AddAmount(amount), tokens.CreateCost(price)),
            "yellow stars" => (stars.AddAmount, stars.CreateCost(price)!),
            "guild tokens" => (amount => guildTokens.AddAmount(amount), guildTokens.CreateCost(price)),
            "rare keys" => (amount => keys.AddRareKeysAmount((uint)amount), keys.CreateRareKeysCost((uint)price)),
            "epic keys" => (amount => keys.AddEpicKeysAmount((uint)amount), keys.CreateEpicKeysCost((uint)price)),
            _ => (amount => keys.AddSKeysAmount((uint)amount), keys.CreateSKeysCost((uint)price)),
        };
    }
}
