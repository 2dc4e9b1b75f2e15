/*
 * Checks the numbers behind difficulty and prices: stats from a power, easing over the waves of a
 * chapter, currency conversion and the remote column of chapter powers. A TestGame with its own
 * GameConfig supplies the services, and a test that needs other settings changes that config
 * before it asks for values. PowersWith goes further and builds a new economy service for each
 * column.
 */
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.Economy;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Engine.Injection;
using Brimvale.Features.Economy;

namespace Brimvale.Campaign.Tests;

public sealed class BalanceTableTests : IDisposable
{
    // The tests' own strengths of the first chapters, so that tuning the sheet breaks no formula's test.
    const string ChapterPowers = "100,100,103,109,117,124,132,141,151,162,174,186,201,217";

    readonly TestGame _game = new TestGame(bind: services =>
        services.BindInstance(new GameConfig { RevampBalancingConfig = { ChapterPowerCSV = ChapterPowers } })).SavesLoaded();

    IDifficultySettingsService Difficulty => _game.Get<IDifficultySettingsService>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void APowerIsSharedAmongTheStatsAndScalesEnemiesToMatch()
    {
        var stats = Difficulty.GetStatsForPower(400);
        Assert.Equal((1100f, 110f, 40f, 320f), ((float)stats.Hp, (float)stats.Damage, (float)stats.Armor, (float)stats.GetPower()));
        // The health scaler is 1100 / 100 = 11. The attack scaler also carries the armour, counted
        // as 16.66 health a point, which makes it about 17.66.
        Assert.Equal(11, (float)stats.GetStatScalersForEnemy().HealthScaler, 0.001);
        Assert.Equal(11 * (1 + 40 * 16.66 / 1100), (float)stats.GetStatScalersForEnemy().AttackScaler, 0.001);
        Assert.Equal(20, (float)Difficulty.GetStatsForPower(50).GetPower());
    }

    /// <summary>
    /// Chapter 4 isn't eased. In chapter 14 the share follows the hero's attack, 0.68 at 50 and
    /// 0.34 at 25, and is back at 1 by wave 5. The share is measured on Damage, while Hp keeps its
    /// full value.
    /// </summary>
    [Theory]
    [InlineData(4, 0, 13, 1)]
    [InlineData(10, 0, 32, 0.58)]
    [InlineData(14, 0, 50, 0.68)]
    [InlineData(14, 0, 25, 0.34)]
    [InlineData(14, 5, 25, 1)]
    [InlineData(5, 0, 1, 0.64)]
    public void LaterChaptersStartWithWeakerEnemiesButEndAtFullStrength(int chapter, int wave, float heroAttack, double shareOfHealth)
    {
        var full = Difficulty.GetRequiredStatsForChapterIndex(chapter - 1);
        var eased = Difficulty.GetRequiredStatsForWave(chapter - 1, wave, 15, heroAttack);
        Assert.Equal(shareOfHealth, (float)(eased.Damage / full.Damage), 0.01);
        Assert.Equal(full.Hp, eased.Hp);
    }

    [Fact]
    public void TheOtherCurveRisesToTheChaptersPowerAndNeverPastIt()
    {
        _game.Get<GameConfig>().RevampChaptersConfig.EnableV6Xerp = true;
        // A lazy query: each use below calculates the waves anew, so the flag has to stay set
        // until the end.
        var damages = Enumerable.Range(0, 15)
            .Select(wave => (float)Difficulty.GetRequiredStatsForWaveFromPower(1000, wave, 15, 100).Damage);
        Assert.Equal(damages.Order(), damages);
        Assert.Equal(110, damages.ElementAt(6), 0.01);
        Assert.Equal(310, damages.Last(), 0.01);
    }

    [Fact]
    public void PricesRoundUpAndRerollsGrowPastTheirList()
    {
        var economy = _game.Get<IEconomyService>();
        Assert.Equal([10, 20, 35, 55, 75], Enumerable.Range(0, 5).Select(economy.GetRerollCost));
        Assert.Equal(21, economy.GetCoinsForDiamondsAmount(1, 1));
        // Rounding up both ways fits a rate between 20 and 21 coins: 20 coins still make one
        // diamond, 21 already two.
        Assert.Equal((1, 2), (economy.GetDiamondsForCoinsAmount(20), economy.GetDiamondsForCoinsAmount(21)));
    }

    [Fact]
    public void ARemoteColumnReplacesTheSheetsIfItCanBeRead()
    {
        // Index -1 reads the same as 0, the blank cell the same as the 300 after it, and past the
        // column each power is 1.2 times the last: 360, then 432.
        Assert.Equal([100, 100, 200, 300, 300, 360, 432], PowersWith("100,200,,300"));
        Assert.Empty(_game.Log.Errors);

        // One unreadable cell drops the whole column, as if it were empty, and logs one error.
        Assert.Equal(PowersWith(""), PowersWith("100,many"));
        Assert.Single(_game.Log.Errors);
    }

    int[] PowersWith(string remoteColumn)
    {
        _game.Get<GameConfig>().RevampBalancingConfig.ChapterPowerCSV = remoteColumn;
        var library = _game.Get<Engine.Definitions.DefinitionLibrary>();
        var columns = new EconomyColumns(_game.Get<ContentFolder>(), library.Get<LateRowsConfig>());
        var economy = _game.Get<Container>().Create<EconomyService>(
            library.Get<EconomySheetData>(), library.Get<EconomyScriptableConfig>(), columns);
        return [.. Enumerable.Range(-1, 7).Select(index => (int)economy.GetRequiredPower(index))];
    }
}
