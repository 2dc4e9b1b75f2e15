/*
 * Plays the mine through the services of a running TestGame, and checks merging, a failed start
 * and the guild perk on data or services built by hand. Tests that dig call WithMine first, for
 * without it the mine is not available. Use and DigRows work in two steps: blows or rows are
 * booked as owed, then FinishDigging carries them out. PassDays moves the date, and Restart opens
 * a new game on the same folder. The grid is a flat list, six blocks to a row, that scrolls as the
 * depth grows.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Data;
using Brimvale.Common.Guild;
using Brimvale.Common.Mining;
using Brimvale.Common.Pets;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Engine;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Features.Mining;
using static Brimvale.Common.Mining.MiningConnectionType;
using static Brimvale.Common.Mining.MiningToolType;

namespace Brimvale.Mine.Tests;

public sealed class MineTests : IDisposable
{
    const int Width = 6;

    readonly TemporaryFolder _folder = new();
    /// <summary>
    /// Not readonly, because Restart puts a second game in its place.
    /// </summary>
    TestGame _game;

    public MineTests() => _game = new TestGame(dataFolder: _folder.Path).SavesLoaded();

    /// <summary>
    /// Looked up at each use, so that after Restart the services come from the new game and not
    /// from the disposed one.
    /// </summary>
    IMiningService Mine => _game.Get<IMiningService>();
    IMiningToolsService Tools => _game.Get<IMiningToolsService>();
    /// <summary>
    /// Amounts in the order of the enum's values; index 0 holds the pickaxes.
    /// </summary>
    int[] Stock => [.. Enum.GetValues<MiningToolType>().Select(Tools.GetMiningToolAmount)];

    long PetGoods => (long)(_game.Get<IPetEggsService>().Amount + _game.Get<IPetFoodService>().Amount
        + _game.Get<ISpiritStonesService>().Amount);

    /// <summary>
    /// Errors the game has logged fail the test here, even when its own asserts passed. The folder
    /// goes last because the game was opened on it.
    /// </summary>
    public void Dispose()
    {
        _game.ThrowOnErrors();
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void ItOpensWithThePetsAndOnlyWhatAHollowTouchesIsInReach()
    {
        _game.World.Run(0.1f);
        Assert.False(Mine.IsAvailable() || Tools.HasAnyTool());

        // Before this call the mine is closed and there are no tools, even after the world has
        // run.
        _game.WithMine();
        Assert.Equal([25, 1, 1], Stock);
        // With six columns, 6, 7, 10 and 11 lie in row 1, and 14 and 15 in row 2, right under 8
        // and 9, which are not in the list themselves.
        Assert.Equal([6, 7, 10, 11, 14, 15], Indexes(Mine.GetMiningBlocks().Where(block => block.CanBeHit())));
        Assert.Equal([Two_Option2_Bottom, Two_Option2_Left, Two_Option2_Right, Two_Option2_Top, Three_Top, Zero, Four],
            new[] { 6, 7, 8, 9, 14, 18, 16 }.Select(index => Mine.GetMiningBlocks()[index].GetConnectionType()));
    }

    /// <summary>
    /// Indexes are row * 6 + column, and their order counts too. The bomb at 20 takes two blocks
    /// each way and the four diagonal neighbours; in the corner, what falls outside the grid is
    /// left out. The drill takes its column from row 1 to row 6, whichever row was aimed at, and
    /// the neighbours beside its lowest block: 39 and 41 next to 40, but only 37 next to 36 at the
    /// left edge.
    /// </summary>
    [Theory]
    [InlineData(Pickaxe, 3, 2, new[] { 20 })]
    [InlineData(Bomb, 0, 0, new[] { 0, 1, 2, 6, 12, 7 })]
    [InlineData(Bomb, 3, 2, new[] { 19, 18, 20, 21, 22, 14, 8, 26, 32, 13, 25, 15, 27 })]
    [InlineData(Drill, 3, 0, new[] { 6, 12, 18, 24, 30, 36, 37 })]
    [InlineData(Drill, 6, 4, new[] { 10, 16, 22, 28, 34, 40, 39, 41 })]
    public void EachToolHasItsReach(MiningToolType tool, int row, int column, int[] hit)
    {
        _game.WithMine();
        Assert.Equal(hit, Indexes(Mine.GetBlocksForTool(tool, At(row, column))));
    }

    [Fact]
    public void StoneTakesTwoBlowsAndAnOpenedCaveLetsTheMineGoDown()
    {
        _game.WithMine();
        // The first two blocks give way to one blow each. The third is stone with 1 HP left, and
        // it still keeps the block below it out of reach.
        foreach (var row in new[] { 2, 3, 4 }) Use(Pickaxe, At(row, 2));
        Assert.Equal((MiningBlockType.TwoHPBlock, 1, false), (At(4, 2).GetBlockType(), At(4, 2).GetCurrentHP(), At(5, 2).IsReachable()));

        Use(Pickaxe, At(4, 2));
        // Both blocks are taken before the last blow, since the mine then moves up one row: what
        // was at row 6 is found at row 5, and the old top row is no longer valid.
        var (leaving, hoard) = (At(0, 0), At(6, 2));
        Use(Pickaxe, At(5, 2));

        Assert.Equal(1, Mine.GetDepth());
        Assert.False(leaving.IsValid());
        Assert.True(hoard == At(5, 2) && hoard.CanClaimReward() && At(6, 2).CanBeHit());
        hoard.ClaimReward();
        Assert.False(hoard.CanClaimReward());
    }

    [Fact]
    public void ADaysToolsGoAboutTwentyFiveRowsDown()
    {
        const int days = 8;
        _game.WithMine();
        for (var day = 0; day < days; day++)
        {
            foreach (var tool in new[] { Bomb, Drill, Pickaxe })
            {
                // Relies on TryPurchase lowering the stock, or the loop would not end. Aiming at
                // the weakest block that can be hit spends the fewest blows on stone.
                while (Tools.GetMiningToolAmount(tool) > 0)
                    Use(tool, Mine.GetBlocksForQuickMining().Where(block => block.CanBeHit()).MinBy(block => block.GetCurrentHP())!);
            }

            PassDays(1);
        }

        // The division is between integers, so a total depth from 168 to 279 passes for the eight
        // days.
        Assert.InRange((int)Mine.GetDepth() / days, 21, 34);
    }

    [Fact]
    public void EachClaimTakesOneStepAndTheCartKeepsItsSurplusUntilItIsEmptied()
    {
        _game.WithMine();
        var emptied = Mine.GetMiningRewardsRefreshDate();
        while (Mine.GetDepth() < 50) DigRows(1);
        for (var i = 0; i < 5; i++) Mine.OnMiningToolUsed(Bomb);

        var (depthClaims, cartClaims) = (0, 0);
        // More tries than there are rewards due. Only two depth rewards and one cart reward are
        // granted, so the tries left over must add nothing.
        for (var i = 0; i < 4; i++)
        {
            Mine.TryClaimCurrentDepthReward(granted => depthClaims += granted!.Count);
            Mine.TryClaimCurrentMiningReward(granted => cartClaims += granted!.Count);
        }

        Assert.Equal((2, 75), (depthClaims, (int)Mine.GetCurrentDepthReward().Progress));
        // One claim leaves 5 points in the cart and raises the next goal to 20; emptying it later
        // brings the goal back to 15.
        Assert.Equal((1, 5, 20), (cartClaims, (int)Mine.GetProgressForMiningRewards(), (int)Mine.GetCurrentMiningReward().Progress));

        PassDays(9);
        Assert.Equal(5, Mine.GetProgressForMiningRewards());
        PassDays(16);
        Assert.Equal((0, 15), ((int)Mine.GetProgressForMiningRewards(), (int)Mine.GetCurrentMiningReward().Progress));
        // 25 days have passed in all, yet the date has moved by 20: it advances in whole periods
        // from the first date and does not start afresh on the day the game looks.
        Assert.Equal(emptied.AddDays(20), Mine.GetMiningRewardsRefreshDate());
    }

    [Fact]
    public void ARestartFindsTheSameMineAndMidnightTopsUpWithoutLowering()
    {
        _game.WithMine();
        Use(Drill, At(1, 2));
        Use(Pickaxe, Mine.GetMiningBlocks().Last(block => block.CanBeHit()));
        Tools.IncreaseMiningToolAmount(Bomb, 11);
        // Taken before the restart, as Picture and Stock read whichever game is current.
        var (grid, stock) = (Picture(), Stock);

        Restart();
        Assert.Equal(grid, Picture());
        Assert.Equal(stock, Stock);

        PassDays(1);
        // The top-up is a floor: pickaxes rise to 25 and the last tool to 1 only if they are
        // below, and the extra bombs stay.
        Assert.Equal([Math.Max(25, stock[0]), stock[1], Math.Max(1, stock[2])], Stock);
    }

    [Fact]
    public void AClockThatRanAheadDoesntHoldTheToolsBack()
    {
        _game.WithMine();
        // PassDays also runs the world, so the tools are refreshed at the far date before the
        // clock goes back. If the next top-up waited for that date, the 20 pickaxes taken away
        // would still be missing.
        PassDays(40);
        PassDays(-40);
        Tools.DecreaseMiningToolAmount(Pickaxe, 20);
        PassDays(1);
        Assert.Equal(25, Stock[0]);
    }

    [Fact]
    public void DiggingInAHurryMissesNothingFromTheFirstRowInReachOn()
    {
        _game.WithMine();
        // Rows 2 to 9 of the ten. The list holds the blocks themselves, so they can still be
        // checked once they have scrolled out of the grid.
        var rows = Mine.GetMiningBlocks().Skip(2 * Width).Take(8 * Width).ToList();

        DigRows(8);

        Assert.All(rows, block => Assert.True(block.GetCurrentHP() == 0 && block.GetReward() == null));
    }

    // Above the frame nobody can click on it any more.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatLiesOpenIsPaidBeforeItsRowLeavesTheFrame(bool inAHurry)
    {
        _game.WithMine();
        // The slow case needs more than the 25 pickaxes of a day, and Use fails the test when they
        // run out.
        Tools.IncreaseMiningToolAmount(Pickaxe, 100);
        while (Mine.GetDepth() == 0) UsePickaxeAtTheFoot();
        var hoard = Mine.GetMiningBlocks().First(block => block.CanClaimReward());
        var paid = 0;
        hoard.OnRewardClaimed += granted => paid += granted.Count;

        while (hoard.IsValid())
        {
            // Nothing is paid while the block is in row 1 or lower. Once it reaches the top row,
            // index 0 to 5, it must have been paid already, and just once.
            Assert.Equal(Indexes([hoard])[0] >= Width ? 0 : 1, paid);
            if (inAHurry) DigRows(1);
            else UsePickaxeAtTheFoot();
        }

        void UsePickaxeAtTheFoot() => Use(Pickaxe, Mine.GetMiningBlocks().Last(block => block.CanBeHit()));
    }

    [Fact]
    public void WhatWasPaidForIsDugAtTheNextStart()
    {
        _game.WithMine();
        // Booked without FinishDigging, so only the next start can carry it out.
        Mine.OweBlows(Mine.GetBlocksForTool(Pickaxe, At(1, 0)), 1);
        Restart();
        Assert.Equal(MiningBlockType.Empty, At(1, 0).GetBlockType());

        // Four of them get a new mine to its bottom row.
        Mine.OweRows(8);
        var before = PetGoods;
        // Eight rows from row 2 on are all the rest of the ten-row grid, so what lies buried in it
        // now is what the restart has to pay out.
        var buried = Mine.GetMiningBlocks().Select(block => block.GetReward()).OfType<IAmountRewardInfo>()
            .Where(find => find.GetRewardType() is ERewardType.PetEggs or ERewardType.PetFood or ERewardType.SpiritStones)
            .Sum(find => (long)find.GetAmount());
        Restart();
        Assert.Equal(before + buried, PetGoods);
        Assert.True(Mine.GetDepth() >= 4);
        Assert.False(Mine.TryDigOwedRow());
    }

    /// <summary>
    /// The greater depth decides, even against more moves: 40 with 5 moves stays ahead of 39 with
    /// 9. At equal depth more moves win, and on a full tie the other copy's value is expected. If
    /// grid and tools chose differently, a player could keep the tools already spent on the deeper
    /// mine.
    /// </summary>
    [Theory]
    [InlineData("Depth:'40',Moves:9", "Depth:'41',Moves:5", true)]
    [InlineData("Depth:'40',Moves:5", "Depth:'39',Moves:9", false)]
    [InlineData("Depth:'40',Moves:9", "Depth:'40',Moves:5", false)]
    [InlineData("Depth:'40',Moves:5", "Depth:'40',Moves:9", true)]
    [InlineData("Depth:'40',Moves:5", "Depth:'40',Moves:5", true)]
    public void GridAndToolsComeFromTheSameCopy(string own, string other, bool takesOther)
    {
        var json = new NewtonsoftJsonSerializer();
        var (grid, tools) = (Read<MiningData>(own, 1), Read<MiningToolsData>(own, 1));
        grid.MergeWith(Read<MiningData>(other, 2));
        tools.MergeWith(Read<MiningToolsData>(other, 2));

        var expected = takesOther ? 2 : 1;
        Assert.Equal((expected, expected), (grid.BlocksData[0].CurrentHP, tools.MiningToolAmounts[Bomb].Amount));

        // One text serves both types, each reading the fields it knows. The value marks the copy:
        // 1 is the own one, 2 the other.
        T Read<T>(string mark, int value) where T : BaseData => (T)json.Deserialize(
            $$"""{ {{mark}}, BlocksData: [{ CurrentHP: {{value}} }], MiningToolAmounts: { Bomb: { Amount: {{value}} } } }""", typeof(T))!;
    }

    /// <summary>
    /// The larger amount and the later day are kept, whichever copy has them. The videos left come
    /// from the copy with the later day, 3 in the first two rows; on the same day the smaller
    /// number holds, so 3 and 2 give 2.
    /// </summary>
    [Theory]
    [InlineData(8, 25, 3, 7, 33, 1, 3)]
    [InlineData(7, 33, 1, 8, 25, 3, 3)]
    [InlineData(8, 25, 3, 8, 26, 2, 2)]
    public void ToolsThatOneDeviceWasGivenOutlastTheTopUpOfAnother(
        int day, int amount, int videos, int otherDay, int otherAmount, int otherVideos, int videosLeft)
    {
        var own = Stock(day, amount, videos);
        own.MergeWith(Stock(otherDay, otherAmount, otherVideos));

        var pickaxes = own.MiningToolAmounts[Pickaxe];
        Assert.Equal((Math.Max(day, otherDay), Math.Max(amount, otherAmount), videosLeft),
            (own.LastRefreshAmountsDate.Day, pickaxes.Amount, pickaxes.RVAmount));

        // Hides the Stock property inside this test. The indexer in the initializer writes into
        // the dictionary that MiningToolsData has already made.
        static MiningToolsData Stock(int day, int amount, int videos) => new()
        {
            LastRefreshAmountsDate = new DateTime(2027, 1, day),
            MiningToolAmounts = { [Pickaxe] = new MiningToolData { Amount = amount, RVAmount = videos } },
        };
    }

    [Fact]
    public void AStartThatFailsIsLoggedAndTriedAgain()
    {
        _game.WithMine();
        // A log of its own, so that the expected error does not make Dispose throw.
        var (log, dice) = (new MemoryLog(), new DiceThatFailOnce());
        var repository = new MiningRepository(InMemoryDataHandler.Create(), new MiningData(), NewToolsRepository());
        repository.OnDataNotFoundWhenLoading();
        using var mine = _game.Get<IInstantiator>().Create<MiningService>(repository, dice, log);

        mine.Tick();
        // The dice would work by now, so a second try at once would have opened the mine. That it
        // is still closed shows that the service waits between tries.
        mine.Tick();
        Assert.True(log.Errors.Count == 1 && !mine.IsMiningRewardAvailable());

        _game.World.Run(6);
        mine.Tick();
        Assert.True(mine.IsMiningRewardAvailable());
        Assert.Equal(60, mine.GetMiningBlocks().Count);
    }

    /// <summary>
    /// Halves go to the even number: 25 * 1.5 = 37.5 becomes 38 and 25 * 2.5 = 62.5 becomes 62,
    /// while a single bomb gives 2 from both 1.5 and 2.5.
    /// </summary>
    [Theory]
    [InlineData(0, 25, 1)]
    [InlineData(50, 38, 2)]
    [InlineData(150, 62, 2)]
    public void TheGuildsPerkRaisesTheTopUp(float percent, int pickaxes, int bombs)
    {
        _game.WithMine();
        var config = _game.Get<DefinitionLibrary>().Get<MiningToolsConfig>();
        using var tools = new MiningToolsService(NewToolsRepository(), config, Mine, _game.Get<IDateTimeService>(),
            _game.Get<IAdsService>(), _game.Get<IAnalyticsService>(), _game.Get<IDataHandler>(),
            new Lazy<IGuildPerksService>(Answering.As<IGuildPerksService>(
                (_, perk) => perk[0] is GuildPerkType.MiningToolsRecharge ? percent : 0f)));

        tools.Tick();

        Assert.Equal((pickaxes, bombs), (tools.GetMiningToolAmount(Pickaxe), tools.GetMiningToolAmount(Bomb)));
    }

    [Fact]
    public void RewardsOfToolsStackOnlyWithTheirOwnKind()
    {
        var rewards = _game.Get<IRewardsService>();
        var two = Info(2, Pickaxe);

        Assert.False(two.TryStackWith(Info(3, Bomb)));
        Assert.True(two.TryStackWith(Info(3, Pickaxe)));
        // Stacking changes the reward it is called on, and the refused bombs have left it at 2.
        Assert.Equal(5, two.GetAmount());

        IAmountRewardInfo Info(int amount, MiningToolType tool) =>
            (IAmountRewardInfo)rewards.CreateSpecificMiningToolReward(amount, tool).GetPreview();
    }

    /// <summary>
    /// Nothing is loaded here, so the repository is told by hand that no data was found, as at a
    /// first start.
    /// </summary>
    static MiningToolsRepository NewToolsRepository()
    {
        var repository = new MiningToolsRepository(InMemoryDataHandler.Create(), new MiningToolsData());
        repository.OnDataNotFoundWhenLoading();
        return repository;
    }

    /// <summary>
    /// Goes by the present grid: after a scroll the same row and column give another block.
    /// </summary>
    IMiningServiceItem At(int row, int column) => Mine.GetMiningBlocks()[row * Width + column];

    /// <summary>
    /// A block that has left the grid gives -1.
    /// </summary>
    int[] Indexes(IEnumerable<IMiningServiceItem> blocks) => [.. blocks.Select(block => Mine.GetMiningBlocks().ToList().IndexOf(block))];

    string Picture() => $"{Mine.GetDepth()} " + string.Join(' ', Mine.GetMiningBlocks().Select(block =>
        (block.GetBlockType(), block.GetCurrentHP(), block.IsReachable(), block.GetReward()?.GetRewardType())));

    /// <summary>
    /// The blows are owed only once the tool is paid for, and dug at once, so callers can check the
    /// grid on the next line.
    /// </summary>
    void Use(MiningToolType tool, IMiningServiceItem aim) => Tools.TryPurchase(tool, () =>
    {
        Mine.OweBlows(Mine.GetBlocksForTool(tool, aim), Tools.GetMiningToolDamage(tool));
        Mine.FinishDigging();
    }, () => Assert.Fail($"No {tool}"));

    void DigRows(int rows)
    {
        Mine.OweRows(rows);
        Mine.FinishDigging();
    }

    /// <summary>
    /// The date alone changes nothing until the services run, hence the world goes on for a little
    /// over a second.
    /// </summary>
    void PassDays(int days)
    {
        _game.Get<IDateTimeService>().AddHours(24 * days);
        _game.World.Run(1.1f);
    }

    void Restart()
    {
        _game.Dispose();
        // Another seed, so that the same mine can only come from the saved data and not from the
        // same dice.
        _game = new TestGame(seed: 2, dataFolder: _folder.Path).SavesLoaded().WithMine();
    }

    sealed class DiceThatFailOnce : IRandom
    {
        bool _hasFailed;

        public int Range(int min, int max) => min;

        public float Value()
        {
            if (_hasFailed) return 0;
            _hasFailed = true;
            throw new InvalidOperationException("The dice fell off the table.");
        }
    }
}
