/*
 * Drives a StepScrollRect, a list that comes to rest on one cell at a time, with simulated drags
 * and scrolling. Every test sets the item count first, sends pointer input, lets the world run 0.3
 * seconds for the snap, and then compares the index and the cell rectangles.
 */
using System.Numerics;
using Brimvale.Engine.Input;
using Brimvale.UI.Widgets;

namespace Brimvale.Screens.Tests.Widgets;

public sealed class StepScrollTests : IDisposable
{
    readonly WidgetWorld _widgets = new("""
        <Shape color="night" />
        <StepScroll id="steps" size="1000 700" _cell="#cell" />
        <Template id="cell"><Window><Button style="positive" value="Upgrade" /></Window></Template>
        """);

    StepScrollRect Steps => _widgets.Get<StepScrollRect>("steps");

    public void Dispose() => _widgets.Dispose();

    /// <summary>
    /// At the same distance of -83 a slow drag falls back to cell 2 and a three-frame flick goes on
    /// to 3. A drag of 2500 still moves one cell, index 0 has nothing before it, and start 99 is
    /// clamped to 4, the last of five.
    /// </summary>
    [Theory]
    [InlineData(2, -83, 40, 2)]
    [InlineData(2, -150, 40, 3)]
    [InlineData(2, -83, 3, 3)]
    [InlineData(2, 2500, 40, 1)]
    [InlineData(0, 400, 40, 0)]
    [InlineData(99, -400, 40, 4)]
    public void ADragMovesByOneCellAtMost(int start, float distance, int frames, int end)
    {
        var snaps = new List<int>();
        Steps.SetItemCount(5);
        Steps.SetScrollPositionToIndexImmediate(start);
        // Subscribing after the jump to the start index keeps the list to the snaps that the drag
        // causes.
        Steps.OnSnappedToIndex += snaps.Add;

        var middle = Steps.ScreenRect.Center;
        _widgets.Player.Drag(middle, middle + new Vector2(distance, 0), frames);
        _widgets.World.Run(0.3f);

        Assert.Equal([end], snaps);
        Assert.Equal(end, Steps.CurrentIndex);
        Assert.Equal(middle.X, Steps.GetRectAtDataIndex(end)!.ScreenRect.Center.X, tolerance: 0.5f);
    }

    [Fact]
    public void NeighboursAreSmallerAndTheEndsGiveWayByAQuarter()
    {
        Steps.SetItemCount(3);
        var middle = Steps.ScreenRect.Center;
        _widgets.Player.Send(InputEvent.Down(middle), InputEvent.Move(middle + new Vector2(400, 0)));
        // Cell 0 has no neighbour before it, so a pull of 400 moves it by only 60 while the
        // pointer is still down.
        Assert.Equal(middle.X + 60, Steps.GetRectAtDataIndex(0)!.ScreenRect.Center.X, tolerance: 0.5f);
        _widgets.Player.Send(InputEvent.Up(middle + new Vector2(400, 0)));
        _widgets.World.Run(0.3f);

        _widgets.Player.Scroll("steps", 3);
        _widgets.World.Run(0.3f);
        _widgets.World.Snap("step-scroll");
        // Equal widths on both sides show that cell 1 rests in the middle; 510 is 85 percent of
        // 600.
        Assert.Equal([510, 600, 510], Enumerable.Range(0, 3).Select(cell => MathF.Round(Steps.GetRectAtDataIndex(cell)!.ScreenRect.Width)));

        Steps.SetItemCount(0);
        // An emptied list reports index 0 although no cell exists, so callers must expect null for
        // the rectangle.
        Assert.Equal((0, null), (Steps.CurrentIndex, Steps.GetRectAtDataIndex(0)));
    }
}
