/*
 * Checks how scroll views move, settle and snap, and how a recycled list serves many rows with few
 * cells. Input comes from the Sheet's Player, while ScrollToRow jumps directly. Movement after a
 * release needs time, so tests call Run before reading the final offset. Offsets grow as the
 * content moves up, and are negative while it is pulled beyond its start.
 */
using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.Engine.Tests.Toolkit;

public sealed class ScrollTests
{
    /// <summary>
    /// The content is 2000 high in a view of 400, which leaves 1600 to scroll. One button fills the
    /// view at a time.
    /// </summary>
    const string List = """
        <ScrollView id="list" size="400">
          <Column><Button id="a" size="0 400" /><Button id="b" size="0 400" /><Box size="0 1200" /></Column>
        </ScrollView>
        """;

    static readonly Vector2 Middle = new(540, 960);

    [Fact]
    public void ADragScrollsInsteadOfClickingAndGlidesOn()
    {
        using var sheet = new Sheet(List);
        var (list, clicks) = (sheet.Get<ScrollView>("list"), sheet.Clicks());

        // The drag starts and ends on the button "a", which would count as a click if the list did
        // not take the pointer over.
        sheet.Player.Drag(Middle, Middle - new Vector2(0, 150));
        var atRelease = list.Offset;
        sheet.World.Run(3);

        Assert.Empty(clicks);
        Assert.InRange(list.Offset, atRelease + 50, list.MaxOffset);
        Assert.False(list.IsMoving);
    }

    [Fact]
    public void ItGivesAtItsEndAndSpringsBack()
    {
        using var sheet = new Sheet(List);
        var list = sheet.Get<ScrollView>("list");

        sheet.Player.Drag(Middle, Middle + new Vector2(0, 600));
        // A pull of 600 past the start may move the content by 150 at most, so the list resists.
        Assert.InRange(list.Offset, -150, -20);
        sheet.World.Run(1);

        Assert.Equal(0, list.Offset);
    }

    [Fact]
    public void WheelAndDragEndOnSnapPoints()
    {
        using var sheet = new Sheet(List);
        var list = sheet.Get<ScrollView>("list");
        list.Snap = 400;

        sheet.Player.Scroll("list", 1);
        sheet.World.Run(1);
        Assert.Equal((400, 1), (list.Offset, list.SnapIndex));
        Assert.True(sheet.Player.CanPress("b") && !sheet.Player.Sees("a"));

        // Spread over 60 frames to end slowly. It leads from 400 to about 700, and the nearest
        // multiple of 400 is 800.
        sheet.Player.Drag(Middle, Middle - new Vector2(0, 300), frames: 60);
        sheet.World.Run(1);
        Assert.Equal((800, 2), (list.Offset, list.SnapIndex));
    }

    [Fact]
    public void ALongListReusesAFewCellsAndSurvivesShrinking()
    {
        using var sheet = new Sheet("""<RecycledList id="list" size="400 290" cell="0 90" gap="10" columns="2" />""");
        var list = sheet.Get<RecycledList>("list");
        var made = 0;
        void Show(int count) => list.Show(count, Make, (text, index) => text.Value = $"{index}");

        Show(10_000);
        list.ScrollToRow(5000, glide: false);
        Assert.Equal(["4998", "4999", "5000", "5001", "5002", "5003"], sheet.Player.VisibleTexts.Order());
        // Two columns share 400 less the gap of 10, so each is 195 wide and the second starts at
        // 340 + 195 + 10 = 545.
        Assert.Equal("545,915 195x90", list.CellOf(5001)!.GetComponent<Box>()!.ScreenRect.ToString());

        Show(3);
        Assert.Equal(["0", "1", "2"], sheet.Player.VisibleTexts.Order());
        // Six cells are visible at once. Two spare ones are allowed, but neither the jump nor the
        // shrinking may make more.
        Assert.InRange(made, 6, 8);

        Text Make(SceneObject parent)
        {
            made++;
            return sheet.World.CreateObject("cell", parent).AddComponent<Text>();
        }
    }

    /// <summary>
    /// The view reaches from 820 to 1100. Row 5 rests at the lower edge (1100 - 90 = 1010) while
    /// the list is above it, in its own place at 915 when centred, and at the upper edge once
    /// passed.
    /// </summary>
    [Theory]
    [InlineData(0, "440,1010 200x90")]
    [InlineData(5, "440,915 200x90")]
    [InlineData(50, "440,820 200x90")]
    public void AStickyRowStopsAtTheEdgesOfTheView(int shown, string place)
    {
        using var sheet = new Sheet("""<RecycledList id="list" size="200 280" cell="0 90" gap="0 10" />""");
        var list = sheet.Get<RecycledList>("list");
        list.StickyRow = 5;
        list.Show(100, parent => sheet.World.CreateObject("cell", parent).AddComponent<Text>(), (text, index) => text.Value = $"{index}");

        // Going far down first makes the cases 0 and 5 arrive from below, so row 5 has to leave
        // the upper edge again.
        list.ScrollToRow(50, glide: false);
        list.ScrollToRow(shown, glide: false);

        Assert.Contains("5", sheet.Player.VisibleTexts);
        Assert.Equal(place, list.CellOf(5)!.GetComponent<Box>()!.ScreenRect.ToString());
    }

    [Fact]
    public void WhatIsPlacedInAFirstRowStaysThereInATallerWindow()
    {
        using var sheet = new Sheet("""<RecycledList id="list" stretch="both" cell="1080 500" />""");
        sheet.World.Screen.Resize(540, 1200);
        sheet.World.Step();
        Box? mark = null;
        sheet.Get<RecycledList>("list").Show(1, Make, (_, _) => { });
        sheet.World.Step();

        // The window is 2400 high in layout units, but the first row still starts at the top. The
        // mark centred on 540,300 therefore stays at 490,250 and does not shift with the extra
        // height.
        Assert.Equal("490,250 100x100", mark!.ScreenRect.ToString());

        Text Make(SceneObject parent)
        {
            var row = sheet.World.CreateObject("row", parent).AddComponent<Text>();
            mark = sheet.World.CreateObject("mark", row.Object).AddComponent<Box>();
            mark.Place = Placement.Parse("T 540,300 100");
            return row;
        }
    }
}
