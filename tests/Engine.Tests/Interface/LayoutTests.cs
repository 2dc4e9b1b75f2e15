/*
 * Checks where boxes, containers and canvases end up, given as "left,top widthxheight" in layout
 * units. Each Sheet builds a world from markup, and RectOf reads the resulting rectangle of an
 * element by id. The expected numbers follow from a reference area of 1080 by 1920, whose middle
 * is 540,960. The last test guards memory instead, since layout runs during play.
 */
using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.Engine.Tests.Toolkit;

public sealed class LayoutTests
{
    /// <summary>
    /// A window keeps at least the reference area and grows in one direction: 540x1200 becomes
    /// 1080x2400, and 1000x960 becomes 2000x1920. So a box placed with T moves right by 460 in the
    /// wide window, one with B moves down by 480 in the tall one, and one with M moves by half the
    /// gain. Places inside another box are still given in reference coordinates: 300,800 with size
    /// 100 starts at 250,750 whatever the parent's own corner.
    /// </summary>
    [Theory]
    [InlineData("""<Box id="a" place="T 540,372 760x148" />""", "160,298 760x148", "160,298 760x148", "620,298 760x148")]
    [InlineData("""<Box id="a" place="B 88,1824 112" />""", "32,1768 112x112", "32,2248 112x112", "492,1768 112x112")]
    [InlineData("""<Box place="M 540,1000 800x600"><Box id="a" place="300,800 100" /></Box>""",
        "250,750 100x100", "250,990 100x100", "710,750 100x100")]
    [InlineData("""<Object><Box><Box id="a" place="T 100,100 100" /></Box></Object>""", "50,50 100x100", "50,50 100x100", "510,50 100x100")]
    [InlineData("""<Box size="1080 0"><Box id="a" place="B 100,1800 100" /></Box>""",
        "50,1750 100x100", "50,2230 100x100", "510,1750 100x100")]
    [InlineData(
        """<Box anchor="bottom" pivot="bottom" size="0 400"><Box id="a" place="100,1700 100" /></Box>""",
        "50,1650 100x100", "50,2130 100x100", "510,1650 100x100")]
    [InlineData("""<Box id="a" anchor="top-right" at="-60 60" size="40" />""", "1000,40 40x40", "1000,40 40x40", "1920,40 40x40")]
    [InlineData("""<Box id="a" stretch="both" margin="10 20 30 40" />""", "10,20 1040x1860", "10,20 1040x2340", "10,20 1960x1860")]
    public void ABoxKeepsItsPlaceInEveryWindow(string elements, string inReference, string inTall, string inWide)
    {
        using var sheet = new Sheet(elements);
        Assert.Equal(inReference, sheet.RectOf("a"));
        sheet.World.Screen.Resize(540, 1200);
        Assert.Equal(inTall, sheet.RectOf("a"));
        sheet.World.Screen.Resize(1000, 960);
        Assert.Equal(inWide, sheet.RectOf("a"));
    }

    /// <summary>
    /// In the second case 600 less the padding leaves 560, and less the fixed box 460, which grow
    /// shares 1 to 3. So "a" is 115 wide and starts at 240 + 20 + 100 = 360. An inactive child
    /// takes neither room nor gap, and a loose one does not widen a parent that hugs its children.
    /// </summary>
    [Theory]
    [InlineData("""<Row gap="10"><Box size="100" /><Box size="50" active="false" /><Box id="a" size="50" /></Row>""", "570,935 50x50")]
    [InlineData("""<Row size="600 100" padding="20"><Box size="100 10" /><Box id="a" grow="1" /><Box grow="3" /></Row>""",
        "360,930 115x60")]
    [InlineData("""<Column size="400" align="top-left" gap="8"><Box size="0 30" /><Box id="a" size="60" margin="5" /></Column>""",
        "345,803 60x60")]
    [InlineData("""<Box id="a" hug="both" padding="10" minSize="0 90"><Box size="100 40" /><Box size="900" loose="true" /></Box>""",
        "480,915 120x90")]
    [InlineData("""<Column id="a" maxSize="250 0"><Box size="300 40" /></Column>""", "415,940 250x40")]
    [InlineData("""<Grid id="a" size="320 0" cell="100" gap="10"><Box /><Box /><Box /><Box /></Grid>""", "380,855 320x210")]
    [InlineData("""<Grid columns="2" cell="100" centersLastRow="true"><Box /><Box /><Box id="a" /></Grid>""", "490,960 100x100")]
    [InlineData("""<Image id="a" sprite="toggle-on" size="80 0" />""", "500,938 80x44")]
    public void ContainersSizeAndPlaceTheirChildren(string elements, string expected)
    {
        using var sheet = new Sheet(elements);
        Assert.Equal(expected, sheet.RectOf("a"));
    }

    [Fact]
    public void TweensComeOnTopOfALayoutThatChanges()
    {
        using var sheet = new Sheet("""<Row><Box id="gone" size="100" /><Box id="a" size="100" /></Row>""");
        sheet.Get<Box>("a").Transform.LocalPosition = new Vector2(0, 30);
        sheet.Get<Box>("a").Transform.LocalScale = new Vector2(2);
        sheet.Get<Box>("gone").Object.SetActive(false);

        // Once alone, "a" is laid out at 490,910 with size 100. Doubling it about its centre gives
        // 440,860, and the shift of 30 gives 440,890. The new layout must not wipe out either
        // change.
        Assert.Equal("440,890 200x200", sheet.RectOf("a"));
    }

    [Fact]
    public void ACanvasInTheWorldFollowsTheCamera()
    {
        using var world = new World();
        var bar = world.CreateObject("bar");
        bar.Transform.Position = new Vector2(1, 2);
        bar.AddComponent(new Canvas { Space = CanvasSpace.World });
        var button = world.CreateObject("button", bar).AddComponent(new Button { Size = new Vector2(100, 40), At = new Vector2(0, 30) });

        // The bar lies one unit right of the camera and two above it. At 135 pixels a unit that is
        // 675,690, and the button hangs 30 lower.
        Assert.Equal(new Vector2(675, 720), Vector2.Round(button.ScreenRect.Center));
        Assert.Same(button, world.Interface.Raycast(new Vector2(720, 735)));
        // With the camera above x = 1 the button's centre moves to 540. The point at 720 was 45
        // from the centre, within the half width of 50, and is now far outside.
        world.Camera.Position = new Vector2(1, 0);
        Assert.Null(world.Interface.Raycast(new Vector2(720, 735)));
    }

    [Fact]
    public void SteadyFramesAndRepeatedLayoutsAllocateNothing()
    {
        using var sheet = new Sheet("""
            <ScrollView>
              <Column id="a"><Row><Image sprite="lock" /><Text value="A few words that wrap" size="120 0" /></Row><Button /></Column>
            </ScrollView>
            """);
        var column = sheet.Get<Column>("a");
        // A warm-up, so that whatever is allocated on first use is not counted.
        sheet.World.Run(1);

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < 30; frame++)
        {
            // A changing gap forces the column to be laid out again, so the loop measures more
            // than idle frames.
            column.Gap = frame;
            sheet.World.Step();
            sheet.World.Interface.Raycast(new Vector2(500));
        }

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
