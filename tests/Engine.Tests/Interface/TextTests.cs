/*
 * Checks how text is read, measured, broken into lines and shown. Most tests build a Sheet around
 * a Text element, set its value or size, and read back results such as `LineCount` and `ShownSize`
 * without an explicit step. The rules for breaking lines are also tested below the element,
 * through `LineBreaks` and `TextLayout`. `Words` stands in as a source of translations whose
 * language can change during a test.
 */
using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.Engine.Tests.Toolkit;

public sealed class TextTests
{
    /// <summary>
    /// A tag vanishes only if it is known and makes sense where it stands: in the fourth case
    /// `&lt;/b&gt;` closes nothing and `nonsense` is no color, so both stay as letters. In the
    /// first case `color` closes before the `b` opened inside it, and both pairs still vanish.
    /// `&lt;lt&gt;` yields a literal `&lt;`.
    /// </summary>
    [Theory]
    [InlineData("<color=#FF0000>a<b>b</color>c</b>", "abc")]
    [InlineData("<size=80%>a</size><br><mspace=0.58em>12</mspace>", "a\n12")]
    [InlineData("<sprite name=\"lock\"><nobr>a b</nobr>", "\uFFFCa b")]
    [InlineData("1 < 2 > 0 <hero> </b> <color=nonsense>", "1 < 2 > 0 <hero> </b> <color=nonsense>")]
    [InlineData("<lt>b>", "<b>")]
    public void KnownTagsVanishAndOthersStay(string value, string plain)
    {
        using var sheet = new Sheet("""<Text id="a" />""");
        sheet.Get<Text>("a").Value = value;
        Assert.Equal(plain, sheet.Get<Text>("a").PlainText);
    }

    /// <summary>
    /// `room` is a share of the width that the title takes on one line at size 60. At 0.86 one line
    /// still fits, at about 60 * 0.86 = 51.6. At 0.6 that would need size 36, so the title breaks
    /// in two instead and shows at 48. At 0.35 two lines must shrink further, and at 0.18 even that
    /// does not help and the text overflows.
    /// </summary>
    [Theory]
    [InlineData(1.0f, 1, 60, 60, false)]
    [InlineData(0.86f, 1, 48, 52, false)]
    [InlineData(0.6f, 2, 48, 48, false)]
    [InlineData(0.35f, 2, 26, 44, false)]
    [InlineData(0.18f, 2, 0, 25, true)]
    public void ATitleShrinksThenBreaksThenShrinks(float room, int lines, float leastSize, float mostSize, bool overflows)
    {
        using var sheet = new Sheet("""<Text id="a" value="one two one two" fontSize="60" fit="shrink" />""");
        var text = sheet.Get<Text>("a");
        // The width is read before it is replaced, so it is still the natural width of the
        // unbroken title.
        text.Size = new Vector2(text.Rect.Width * room, 0);

        Assert.Equal((lines, overflows), (text.LineCount, text.Overflows));
        Assert.InRange(text.ShownSize, leastSize - 0.1f, mostSize + 0.1f);
        Assert.Equal(overflows, sheet.Player.OverflowingTexts.Count == 1);
    }

    /// <summary>
    /// Chinese letters may part anywhere except before closing punctuation, Korean syllables stay
    /// together, and `-` stays with the digit after it. A space allows a break after it, but not
    /// before `!`.
    /// </summary>
    [Theory]
    [InlineData('a', 'b', false)]
    [InlineData(' ', 'b', true)]
    [InlineData(' ', '!', false)]
    [InlineData('攻', '击', true)]
    [InlineData('击', '。', false)]
    [InlineData('「', 'あ', false)]
    [InlineData('공', '격', false)]
    [InlineData('-', '5', false)]
    public void LinesBreakWhereTheScriptAllows(char before, char after, bool allowed) =>
        Assert.Equal(allowed, LineBreaks.IsAllowed(before, after));

    [Fact]
    public void JapaneseLinesEndBeforeWordsWhereTheyCan()
    {
        // If letters are about as wide as the font size, four fit into 260 and eight letters would
        // need only two lines. The third line comes from breaking before 防 and 確 instead of within
        // a word.
        using var sheet = new Sheet("""<Text id="a" value="攻撃を防ぐ確率だ" fontSize="60" fit="wrap" size="260 0" />""");

        Assert.Equal(3, sheet.Get<Text>("a").LineCount);
    }

    /// <summary>
    /// At size 60 a width of 390 holds about six full-width letters. The sixth letter of 擊敗敵人，用彈珠購買
    /// is 用, which would fit but moves down to stay with its word, so the first line ends after the
    /// comma.
    /// </summary>
    [Theory]
    [InlineData("二連斬機率+22%", "二連斬機率")]
    [InlineData("擊敗敵人，用彈珠購買", "擊敗敵人，")]
    [InlineData("每一隻新的寵物", "每一隻新的")]
    [InlineData("敵人多，我的獎", "敵人多，")]
    [InlineData("あなたの取り分です", "あなたの")]
    [InlineData("今ならすぐお金が", "今ならすぐ")]
    public void ChineseAndJapaneseLinesDoNotCutWordsWhereThereIsRoom(string value, string firstLine)
    {
        // The sheet is needed only for its world; the layout is shaped and fitted directly, with
        // no Text element involved.
        using var sheet = new Sheet("<Box />");
        var layout = new TextLayout();
        layout.Shape(sheet.World, value, TextStyle.Default with { Size = 60 }, readsTags: true, capitals: false);
        layout.Fit(new Vector2(390, 0), TextFit.Wrap, maxLines: 0);

        var letters = layout.Letters.ToArray().Where(letter => letter.Line == 0);
        Assert.Equal(firstLine, string.Concat(letters.Select(letter => letter.Character)));
    }

    /// <summary>
    /// A hundred syllables without a space offer no regular break. Plain text is broken inside the
    /// word and keeps size 60, while rich text first shrinks to 36, which is 60 * 0.6.
    /// </summary>
    [Theory]
    [InlineData(false, 60)]
    [InlineData(true, 36)]
    public void OnlyWhatPlayersTypeBreaksWithinWordsAtFullSize(bool rich, float size)
    {
        using var sheet = new Sheet("""<Text id="a" fontSize="60" fit="wrap" size="400 0" />""");
        var text = sheet.Get<Text>("a");
        (text.Rich, text.Value) = (rich, new string('한', 100));

        Assert.Equal(size, text.ShownSize, 0.1f);
    }

    [Fact]
    public void ACrowdedRowTakesRoomFromItsText()
    {
        // The box takes 100 of the row's 400, so the text has at most 300 and must wrap rather
        // than stick out on the right.
        using var sheet = new Sheet("""
            <Row id="row" size="400 0"><Box size="100" /><Text id="a" value="A sentence too long for its row" /></Row>
            """);

        Assert.True(sheet.Get<Text>("a").LineCount > 1);
        Assert.Equal(sheet.Get<Row>("row").ScreenRect.Right, sheet.Get<Text>("a").ScreenRect.Right, 0.1f);
    }

    [Fact]
    public void AKeyFollowsTheLanguageAlsoWhileHidden()
    {
        using var sheet = new Sheet("""<Text id="a" />""");
        var (text, words) = (sheet.Get<Text>("a"), new Words());
        sheet.World.Interface.Texts = words;
        text.SetKey("wave", 4);
        Assert.Equal(["Wave 4"], sheet.Player.VisibleTexts);

        // The language changes while the text is inactive, so the new words must be there once it
        // is active again, without another `SetKey`.
        text.Object.SetActive(false);
        words.SwitchTo("Welle {0}");
        text.Object.SetActive(true);

        Assert.Equal(["Welle 4"], sheet.Player.VisibleTexts);
    }

    [Fact]
    public void ALinkIsFoundUnderItsOwnLetters()
    {
        using var sheet = new Sheet("""
            <Text id="a" value="Read &lt;link=&quot;https://example.org/?a=b&quot;&gt;the rules&lt;/link&gt;" />
            """);
        var text = sheet.Get<Text>("a");

        // Ten units in from the left edge lies on "Read", outside the link; ten units in from the
        // right edge lies on "the rules".
        Assert.Null(text.LinkAt(Anchor.Left.PointOf(text.ScreenRect) + new Vector2(10, 0)));
        Assert.Equal("https://example.org/?a=b", text.LinkAt(Anchor.Right.PointOf(text.ScreenRect) - new Vector2(10, 0)));
    }

    sealed class Words : ITextSource
    {
        string _words = "Wave {0}";

        public event Action? Changed;

        public string Lookup(string key) => _words;

        public void SwitchTo(string words)
        {
            // The words are replaced before the event is raised, so a listener that calls `Lookup`
            // at once gets the new ones.
            _words = words;
            Changed?.Invoke();
        }
    }
}
