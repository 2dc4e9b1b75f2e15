/*
 * Opens bubbles through the service that PanelWorld installs and checks that they stay on screen
 * and go away again. The line-breaking rules of TextBubble are static and are tested as plain
 * text, without opening anything.
 */
using System.Numerics;
using Brimvale.Common.BubblePopups;
using Brimvale.Engine.Interface;
using Brimvale.UI.BubblePopups;

namespace Brimvale.Frame.Tests.Panels;

public sealed class BubbleTests : IDisposable
{
    readonly PanelWorld _test = new();

    IBubblePopupsService Bubbles => _test.Container.Resolve<IBubblePopupsService>();

    public void Dispose() => _test.Dispose();

    [Theory]
    [InlineData(40, 30)]
    [InlineData(1040, 1900)]
    public void ABubbleStaysInsideTheWindowUntilTheNextPress(float x, float y)
    {
        Bubbles.ShowTextWithTitleBubble("Gold", "Spend it on heroes, or keep it under the bed for harder days.", new Vector2(x, y));
        _test.Settle();

        var shown = _test.World.Find<BaseBubble>()!.GetComponentInChildren<Column>()!.ScreenRect;
        // Equal to its own maximum with zero only if neither coordinate is negative; the next line
        // checks the far edges in the same way.
        Assert.Equal(shown.Min, Vector2.Max(shown.Min, Vector2.Zero));
        Assert.Equal(shown.Max, Vector2.Min(shown.Max, _test.World.Screen.Size));

        _test.Tap(new Vector2(500));
        Assert.Null(_test.World.Find<UIBubblePopupsPanel>());
    }

    [Fact]
    public void AllBubblesHideTogether()
    {
        Bubbles.ShowTextBubble("one", new Vector2(500));
        Bubbles.ShowBlackTextBubble("two", new Vector2(700));
        Assert.Equal(2, _test.World.FindAll<TextBubble>().Count);

        Bubbles.HideAllBubbles();
        _test.World.Step();

        Assert.Empty(_test.World.FindAll<UIBubblePopupsPanel>());
    }

    /// <summary>
    /// With a length of 5, "abcd efg hi" breaks at its fifth character, a space, and counting
    /// starts again, as it does after an existing break. Tags count for nothing and Korean
    /// syllables for more than one letter. A space before a colon is passed over, so "Stars :"
    /// stays whole.
    /// </summary>
    [Theory]
    [InlineData("ab c", "ab c")]
    [InlineData("abcd efg hi", "abcd\nefg hi")]
    [InlineData("abc\nde f", "abc\nde f")]
    [InlineData("<link id=1>ab</link> c", "<link id=1>ab</link> c")]
    [InlineData("뚜껑이 꽉", "뚜껑이\n꽉")]
    [InlineData("Stars : 6", "Stars :\n6")]
    public void LinesBreakAtTheFirstSpacePastTheirLength(string text, string broken) =>
        Assert.Equal(broken, TextBubble.BreakLines(text, 5));

    /// <summary>
    /// The text has 36 characters, and the first space past 30 would leave "them." alone. Breaking
    /// after "6." gives lines of 16 and 19 instead.
    /// </summary>
    [Theory]
    [InlineData("Purple stars: 6. Enemies bring them.", 30, "Purple stars: 6.\nEnemies bring them.")]
    [InlineData("One line", 30, "One line")]
    public void NoWordIsLeftAloneOnTheLastLine(string text, int lineLength, string broken) =>
        Assert.Equal(broken, TextBubble.BreakEvenly(text, lineLength));
}
