/*
 * Sends taps, drags, wheel turns and keys through a Sheet's Player and checks which control
 * answers. Clicks returns a list that gains the id of each clicked button, so an empty string or
 * list means that no button was reached. Later siblings lie in front of earlier ones, which is why
 * the order of elements in the markup matters. Middle is the centre of the 1080 by 1920 layout,
 * where an element without a place of its own sits.
 */
using System.Numerics;
using Brimvale.Engine.Input;
using Brimvale.Engine.Interface;

namespace Brimvale.Engine.Tests.Toolkit;

public sealed class PointerTests
{
    static readonly Vector2 Middle = new(540, 960);

    /// <summary>
    /// A plain shape lets the tap through, but a disabled button in front swallows it. Clipping
    /// counts for taps too: the box shows only 150 to 250 right of the middle, however large its
    /// button is. A touchSize of 96 reaches 48 from the centre, enough for a button 40 away.
    /// </summary>
    [Theory]
    [InlineData("""<Button id="a" /><Button id="b" />""", "b")]
    [InlineData("""<Button id="a"><Canvas overrideSorting="true" sortingOrder="1" /></Button><Button id="b" />""", "a")]
    [InlineData("""<Button id="a" /><Shape />""", "a")]
    [InlineData("""<Button id="a" /><Shape blocksPointer="true" />""", "")]
    [InlineData("""<Button id="a" /><Button id="b" interactable="false" />""", "")]
    [InlineData("""<Button id="a" /><Object><CanvasGroup interactable="false" /><Button id="b" /></Object>""", "")]
    [InlineData("""<Button id="a" /><Object><CanvasGroup blocksRaycasts="false" /><Button id="b" /></Object>""", "a")]
    [InlineData("""<Button id="a" /><Box size="100" at="200 0" clips="true"><Button id="b" size="900" /></Box>""", "a")]
    [InlineData("""<Button id="a" size="20" at="40 0" touchSize="96" />""", "a")]
    [InlineData("""<Button id="a"><Slider size="300" /></Button>""", "")]
    public void ATapReachesOnlyTheFrontmostButton(string elements, string expected)
    {
        using var sheet = new Sheet(elements);
        var clicks = sheet.Clicks();
        sheet.Player.Tap(Middle);
        Assert.Equal(expected, string.Concat(clicks));
    }

    [Fact]
    public void SlidingOffOrASecondFingerClicksNothing()
    {
        using var sheet = new Sheet("""<Button id="a" size="100" /><Button id="b" size="100" at="300 0" />""");
        var (clicks, other) = (sheet.Clicks(), Middle + new Vector2(300, 0));

        // The second finger goes down and up on "b" while the first holds "a", and must neither
        // click "b" nor release "a".
        sheet.Player.Send(InputEvent.Down(Middle, 1), InputEvent.Down(other, 2), InputEvent.Up(other, 2));
        Assert.True(sheet.Get<Button>("a").IsPressed);
        // The first finger lifts over "b", having gone down on "a", so neither is clicked.
        sheet.Player.Send(InputEvent.Up(other, 1));

        Assert.False(sheet.Get<Button>("a").IsPressed);
        Assert.Empty(clicks);
    }

    // "a" goes with its first click, and lets the button behind it be reached.
    [Theory]
    [InlineData(6, World.FrameSeconds, 0, "a")]
    [InlineData(1, 1, 0, "a")]
    [InlineData(24, World.FrameSeconds, 0, "ab")]
    [InlineData(6, World.FrameSeconds, 100, "ab")]
    public void TheSecondHalfOfADoubleClickMissesWhatTheFirstHasUncovered(int frames, float frame, float away, string expected)
    {
        // "a" comes second and therefore covers "b" until its click hides it.
        using var sheet = new Sheet("""<Button id="b" size="600" /><Button id="a" size="600" />""");
        var clicks = sheet.Clicks();
        sheet.Get<Button>("a").Click += () => sheet.Get<Button>("a").Object.SetActive(false);

        sheet.Player.Tap(Middle);
        // Six frames are too short a wait, and so is a single long frame. Twenty-four frames let
        // the second tap through, as does a distance of 100.
        for (var i = 0; i < frames; i++) sheet.World.Step(frame);
        sheet.Player.Tap(Middle + new Vector2(away, 0));
        Assert.Equal(expected, string.Concat(clicks));

        // Whoever clicks on and on gets through.
        sheet.World.Run(0.2f);
        sheet.Player.Tap(Middle);
        Assert.Equal("b", clicks[^1]);
    }

    [Theory]
    [InlineData("""<Button id="a" size="100" /><Box id="dim" blocksPointer="true" />""", "dim")]
    [InlineData("""<Button id="a" size="100" at="2000 0" />""", "can be seen")]
    [InlineData("""<Button id="a" size="100" interactable="false" />""", "switched off")]
    public void TheDriverSaysWhyItCannotPress(string elements, string reason)
    {
        using var sheet = new Sheet(elements);
        // Press throws instead of tapping in vain, and the message must say what is in the way or
        // wrong.
        Assert.Contains(reason, Assert.Throws<InvalidOperationException>(() => sheet.Player.Press("a")).Message);
    }

    [Fact]
    public void ASliderKeepsItsDragInsideAList()
    {
        using var sheet = new Sheet("""
            <ScrollView id="list"><Box size="0 4000"><Slider id="a" place="T 540,500 400x50" max="10" step="1" /></Box></ScrollView>
            """);
        var slider = sheet.Get<Slider>("a");
        var start = slider.ScreenRect.Center;

        sheet.Player.Drag(start, start + new Vector2(125, -300));

        // The drag ends 125 right of the centre of a slider 400 wide: 5 + 125 / 400 * 10 = 8.125,
        // which step 1 rounds to 8. The far longer way upwards must not scroll the list.
        Assert.Equal((8, 0), (slider.Value, sheet.Get<ScrollView>("list").Offset));
    }

    [Fact]
    public void AFieldTakesTheKeyboardUntilEnter()
    {
        using var sheet = new Sheet("""
            <TextField id="a" size="400 90" label="#line" maxLength="6"><Text id="line" stretch="both" /></TextField>
            """);
        var field = sheet.Get<TextField>("a");
        string? submitted = null;
        field.Submitted += value => submitted = value;
        sheet.World.Device.Clipboard = "<b>\nxyz";

        // Typed before the field has the keyboard, so it must not show up in the result.
        sheet.Player.Type("unheard");
        sheet.Player.Press("a");
        sheet.Player.Type("a😀c");
        // Left steps over the c, and Backspace then removes the whole emoji, though it is two
        // UTF-16 units. That leaves "ac" with the cursor between.
        sheet.Player.Send(InputEvent.Pressed(Key.Left), InputEvent.Pressed(Key.Backspace));
        // Two of six characters are taken, so the paste has room for four: the line break is
        // dropped and "<b>x" goes in.
        sheet.Player.Send(InputEvent.Pressed(Key.Paste), InputEvent.Pressed(Key.Enter));

        Assert.Equal("a<b>xc", submitted);
        // The pasted "<b>" must be shown as typed, not read as markup.
        Assert.Equal(["a<b>xc"], sheet.Player.VisibleTexts);
        Assert.False(sheet.World.Input.WantsText);
    }
}
