/*
 * Checks the hero's true power and the net power that enemies are measured against. Most tests
 * compare two powers as a ratio, so they depend on the multiplier under test and not on the hero's
 * base values. Net power is tried with a hand-made request, with the player's own save and in a
 * battle that AutoPlayer starts. A last test covers the conversion rates between currencies.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Currencies;
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Mining;
using Brimvale.Common.Numbers;
using Brimvale.Common.PlayerLevel;
using Brimvale.Features.Power;

namespace Brimvale.PlayerLevel.Tests;

public sealed class PowerTests : IDisposable
{
    readonly TestGame _game = new TestGame().SavesLoaded();

    IHeroDefinition Hero => _game.Get<IHeroesService>().GetHeroDefinitions().First();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void BlueStarsMultiplyAHerosTruePower()
    {
        var before = _game.Get<IPlayerPowerService>().GetHeroTruePower(Hero, includePetsFeature: true);
        _game.Get<IBlueStarsService>().SetAmount(300);
        var after = _game.Get<IPlayerPowerService>().GetHeroTruePower(Hero, includePetsFeature: true);
        // Without stars the multiplier is 1, so the ratio of the two powers is the current
        // multiplier itself.
        Assert.Equal((double)_game.Get<IBlueStarsPowerService>().GetCurrentPowerMultiply(), (double)(after / before), tolerance: 0.001);
    }

    /// <summary>
    /// The factor is 1 plus a share for gear and one for pets, divided by the hero's coefficient.
    /// Twenty gear levels make the difference between 0.037 and 0.0483. In the last case rarity 9
    /// and pet 99 lie beyond the table, and the coefficient of 2 halves the sum.
    /// </summary>
    [Theory]
    [InlineData(2, 25, 0, 1, 1 + 0.0483 + 0.30385)]
    [InlineData(2, 5, 0, 1, 1 + 0.037 + 0.30385)]
    [InlineData(9, 99, 99, 2, (1 + 0.1893 + 3.17) / 2)]
    public void NetPowerCountsGearByItsLevelAndPetsByTheirRarity(int rarity, int level, int pet, float hero, double factor)
    {
        // Six rarities with maximum levels of 10 to 60; rarity 2 allows 30, so levels 25 and 5
        // both count in full.
        IReadOnlyList<IGearRarityDefinition> rarities =
            [.. Enumerable.Range(0, 6).Select(i => new GearRarityDefinition { Rarity = i, MaxLevel = 10 * (i + 1) })];
        var difficulty = _game.Get<IDifficultySettingsService>();
        // The fake gear service returns the rarities whichever method is called, so the
        // calculation may ask it for nothing else.
        var net = new NetPowerService(difficulty, _game.Get<INetPowerConfig>(), Answering.As<IGearService>((_, _) => rarities));
        // Stars and pets are left out of the stats, so that the pet share can only come from the
        // request.
        RuntimeStatsContainer stats = _game.Get<PlayerPowerService>().GetStats(Hero, withBlueStars: false, withPets: false);

        var power = net.GetNetPowerFromRequest(new(stats, default, default, hero, null, [new(rarity, level)], null, [new(pet)]));

        Assert.Equal(factor, (double)(power / difficulty.GetScalableStats(stats).GetPower()), tolerance: 0.0005);
    }

    [Fact]
    public void WithNetPowerEnemiesAreMeasuredAgainstWhatTheHeroWears()
    {
        Assert.True(Measure(wearsGear: true) > Measure(wearsGear: false) * 1.1f);

        // Each measurement gets a game of its own, so the gear of one cannot affect the other.
        // Switches and gear are set before the game is fully loaded and a battle begins.
        static BigFloat Measure(bool wearsGear)
        {
            using var game = new TestGame().SavesLoaded();
            var (gear, chapters) = (game.Get<IGearService>(), game.Get<GameConfig>().RevampChaptersConfig);
            (chapters.EnableV6Xerp, chapters.UseNetPowerForXerp) = (true, true);
            if (wearsGear) gear.EquipItem(gear.AddRegularItem(gear.RegularGearDefinitions[0], gear.AllRarityDefinitions[^1]));
            var cheats = game.Loaded().Get<IBattleCheatsService>();
            using var player = new AutoPlayer(game);
            game.RunUntil(() =>
            {
                player.MoveOn();
                // Net power stays at 0 until a battle has worked it out, so a positive value ends
                // the wait.
                return cheats.CurrentNetPower > 0;
            });
            return cheats.CurrentNetPower;
        }
    }

    [Fact]
    public void NetPowerCountsWhatIsWornAtTheLevelThatItsRarityAllows()
    {
        // The stats are taken before anything is equipped and serve both powers below, so the gear
        // can only show through the net power calculation.
        var (gear, stats) = (_game.Get<IGearService>(), _game.Get<PlayerPowerService>().GetStats(Hero, false, false));
        gear.SetSlotLevel(GearSlotType.Weapon, 50);
        gear.EquipItem(gear.AddSGradeItem(gear.SGradeGearDefinitions[0]));

        // The forced coefficient of 1 takes the hero's own divisor out, which leaves 1 plus the
        // shares of the gear.
        var power = _game.Get<INetPowerService>().GetNetPowerUsingPlayerSave(stats, default, null, default, forcedHeroCoefficient: 1);

        var plain = _game.Get<IDifficultySettingsService>().GetScalableStats(stats).GetPower();
        Assert.Equal(1 + 0.0596 + 0.06925, (double)(power / plain), tolerance: 0.0005);
    }

    [Fact]
    public void ConversionsRoundUp()
    {
        var conversion = _game.Get<ICurrencyConversionService>();
        Assert.Equal(30, conversion.GetDiamondsForMiningTool(3, MiningToolType.Bomb));
        // One coin costs a whole diamond instead of nothing, and one diamond still gives a key.
        Assert.Equal((1L, 1u), (conversion.GetDiamondsForCoinsAmount(1), conversion.GetRareChestKeysForDiamondsAmount(1)));
        // Rounding up in both directions may make the way back dearer, here by up to 30, but never
        // cheaper than the 100 put in.
        Assert.InRange(conversion.GetDiamondsForDesignsAmount(conversion.GetDesignsForDiamondsAmount(100)), 100, 130);
    }
}
