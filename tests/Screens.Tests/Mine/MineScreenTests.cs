/*
 * Plays the mine through its panel with taps, drags and button presses, and compares the screen
 * with what the mining services hold. The constructor opens the panel for every test, and Dispose
 * fails a test that left errors behind. Time moves only when the world is run, so the waits in
 * Snap and Dig decide which moment of an animation a picture or a check meets. Cell turns a row
 * and column into a screen point for both the input and the board check.
 */
using System.Numerics;
using Brimvale.Common.Ads;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Mining;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Input;
using Brimvale.Engine.Interface;
using Brimvale.UI.Mining;
using static Brimvale.Common.Mining.MiningToolType;

namespace Brimvale.Screens.Tests.Mine;

public sealed class MineScreenTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome(chaptersWon: 3).WithMine();

    /// <summary>
    /// xUnit makes a new instance for every test case, so each starts with its own game and an open
    /// mine. The second run lets the panel settle before the first input.
    /// </summary>
    public MineScreenTests()
    {
        _game.World.Run(1);
        _game.Get<IPanelService>().Open<IMiningPanel>();
        _game.World.Run(1);
    }

    InterfaceDriver Player => _game.Player;
    IMiningService Mine => _game.Get<IMiningService>();
    IMiningToolsService Tools => _game.Get<IMiningToolsService>();
    int Marked => _game.World.FindAll<Shape>().Count(shape => shape is { Object.Name: "aim", IsActiveAndEnabled: true });

    public void Dispose()
    {
        _game.ThrowOnErrors();
        _game.Dispose();
    }

    [Fact]
    public void ThePickaxeDigsWhatIsInReachAndCostsNothingElsewhere()
    {
        Snap("new");
        Player.Tap(Cell(5, 5));
        // A press that starts on a block within reach but is released elsewhere must not dig.
        // Together with the tap out of reach before it, it has to leave all 25 pickaxes.
        Player.Send(InputEvent.Down(Cell(2, 2)), InputEvent.Move(new Vector2(10, 900)), InputEvent.Up(new Vector2(10, 900)));
        _game.World.Run(0.3f);
        Assert.True(Player.Sees("Dig your way there first."));
        Assert.Equal(25, Tools.GetMiningToolAmount(Pickaxe));

        _game.World.Run(2);
        Player.Tap(Cell(2, 2));
        Snap("swing", 0.03f);
        Snap("strike", 0.1f);
        Snap("chips", 0.1f);
        foreach (var row in new[] { 3, 4 }) Dig(row, 2);
        Snap("cracked");
        // Row 4 is hit a second time, since one blow only cracked its block. With the tap on row 2
        // that makes five blows, which is the 5 in "5/15".
        foreach (var row in new[] { 4, 5 }) Dig(row, 2);
        Assert.True(Player.Sees("1 m deep") && Player.Sees("5/15"));

        Player.Tap(Cell(5, 2));
        Snap("hoard", 0.5f);
        // Blocks are listed row by row, six to a row, so index 32 is row 5, column 2 (5 * 6 + 2),
        // the cell just tapped.
        Assert.Null(Mine.GetMiningBlocks()[32].GetReward());
        AssertBoardShowsTheGrid();
    }

    [Fact]
    public void ABombIsDraggedOnAndADrillChosenAndBothShowTheirReachFirst()
    {
        // The drag passes over one cell before it stops at another, so the marked cells have to
        // follow the pointer to the last one.
        Player.Send(InputEvent.Down(Player.Find("bomb").ScreenRect.Center), InputEvent.Move(Cell(6, 3)), InputEvent.Move(Cell(4, 3)));
        Snap("bomb-aimed", 0.1f);
        Assert.Equal(13, Marked);
        Player.Send(InputEvent.Up(Cell(4, 3)));
        Snap("bomb-lit", 0.25f);
        Snap("bomb", 0.2f);
        Snap("bombed", 2);
        Assert.Equal(1, Mine.GetDepth());

        Player.Press("drill/choose");
        Player.Send(InputEvent.Move(Cell(2, 1)));
        Assert.Equal(8, Marked);
        Player.Tap(Cell(2, 1));
        Snap("drill", 0.5f);
        // Counted while the drill is still at work. The tap that follows must not cost a pickaxe,
        // and the comparison allows for the number to grow.
        var pickaxes = Tools.GetMiningToolAmount(Pickaxe);
        Player.Tap(Cell(6, 3));
        Assert.True(Tools.GetMiningToolAmount(Pickaxe) >= pickaxes);
        _game.World.Run(3);
        Assert.True(Mine.GetDepth() >= 2 && Player.Sees($"{Mine.GetDepth()} m deep"));
        AssertBoardShowsTheGrid();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EveryPaidRowIsDugWhetherOrNotThePlayerWaits(bool leavesAtOnce)
    {
        Player.Press("quick");
        Player.PressWhenReady("most");
        Snap("quick", 0.5f);
        Player.Press("dig");
        Assert.Equal(1, Tools.GetMiningToolAmount(Pickaxe));
        if (leavesAtOnce) Player.PressWhenReady("back");
        else Snap("row", 1.2f);
        _game.World.Run(leavesAtOnce ? 0.1f : 6);

        // Depth is checked before TryDigOwedRow is called, as that call would dig a row itself if
        // one were still owed. Its false result shows that leaving early loses no paid row.
        Assert.True(Mine.GetDepth() >= 4);
        Assert.False(Mine.TryDigOwedRow());
        if (!leavesAtOnce) AssertBoardShowsTheGrid();
    }

    [Fact]
    public void BothTracksPayWhenTheyAreReached()
    {
        Player.Press("depthReward");
        Assert.True(Player.Sees("At 25 m"));

        Mine.OweRows(30);
        Mine.FinishDigging();
        // The cart's goal is 15 at first, and "1/20" below is what a count of 16 leaves once it is
        // paid, which fits four points for each of the four drills.
        for (var i = 0; i < 4; i++) Mine.OnMiningToolUsed(Drill);
        Snap("ready", 7);
        AssertBoardShowsTheGrid();
        Player.Press("depthReward");
        Player.Press("cartReward");
        Snap("claimed", 0.6f);
        Assert.True(Player.Sees("At 50 m") && Player.Sees("1/20"));

        Player.Press("rules");
        Snap("rules", 0.6f);
    }

    [Fact]
    public void AVideoGivesOneMoreToolAsOftenAsTheDayAllows()
    {
        _game.Get<IAdsService>().SetSuperPremium(true);
        Tools.DecreaseMiningToolAmount(Bomb, 5);
        Player.Press("bomb/video");
        // Asks the service directly for a second video on the same day. It has to be refused, so
        // the bombs stay at the one that the button gave.
        Tools.TryPurchaseWithRV(Bomb);
        Assert.Equal((1, 0), (Tools.GetMiningToolAmount(Bomb), Tools.GetMiningToolRVAmount(Bomb)));

        Tools.DecreaseMiningToolAmount(Bomb, 1);
        Player.Press("bomb/choose");
        Player.Tap(Cell(3, 3));
        _game.World.Run(0.3f);
        Assert.True(Player.Sees("None left. More tomorrow."));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheEventsLeadToAMineThatIsNotWithThePets(bool isWithThePets)
    {
        Player.Press("back");
        // Set before the events panel is opened, so that the panel is built with the new place of
        // the mine.
        _game.Get<GameConfig>().MiningConfig.PlaceInPetsScreen = isWithThePets;
        _game.Get<IPanelService>().Open<IEventsPanel>(new UIEventsPanelPanelData(EEventsPanels.LiveEvents));
        Snap("among-events", 1);
        Assert.Equal(!isWithThePets, Player.Sees("mine"));
        if (isWithThePets) return;

        Player.Press("mine");
        _game.World.Run(1);
        Assert.True(Player.CanPress("quick"));
    }

    /// <summary>
    /// Expects one view for each block, with its middle less than one unit from its cell. Index 32
    /// gives row 5, column 2, thus a point 400 across and 720 down from the board's corner. A view
    /// whose block has left the list gets index -1, which leads to a point outside the board, so a
    /// stale view fails too.
    /// </summary>
    void AssertBoardShowsTheGrid()
    {
        var views = _game.World.FindAll<UIMiningBlockBehaviour>().ToList();
        Assert.Equal(Mine.GetMiningBlocks().Count, views.Count);
        foreach (var view in views)
        {
            var (row, column) = Math.DivRem(Mine.GetMiningBlocks().ToList().IndexOf(view.GetMiningServiceItem()), 6);
            Assert.True(Vector2.Distance(Cell(row, column), view.Middle) < 1, $"Row {row}, column {column} is at {view.Middle}");
        }
    }

    /// <summary>Row 1 is the first that is seen.</summary>
    Vector2 Cell(int row, int column) => Player.Find("board").ScreenRect.Min + new Vector2(column + 0.5f, row - 0.5f) * 160;

    void Dig(int row, int column)
    {
        Player.Tap(Cell(row, column));
        _game.World.Run(0.6f);
    }

    void Snap(string name, float after = 0)
    {
        _game.World.Run(after);
        _game.World.Snap($"mine-{name}");
    }
}
