using System.Text;
using Brimvale.Common.BubblePopups;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.BubblePopups;

public sealed class TextBubble : BaseBubble
{
    /// <summary>Korean, Chinese and Japanese letters take the room of two.</summary>
    const char FirstWideLetter = '\u1100';

    Box _content;
    Text _text;

    /// <summary>A line is broken at the first space from this many characters on, which keeps a bubble compact.</summary>
    int _preferredMaxCharactersLine = 30;

    public void Show(string textContent) => _text.Value =
        _preferredMaxCharactersLine == int.MaxValue ? textContent : BreakEvenly(textContent, _preferredMaxCharactersLine);

    /// <summary>From now on the text wraps at this width instead.</summary>
    public void SetWidth(float width)
    {
        _content.Size = _content.MaxSize = new(width, 0);
        _preferredMaxCharactersLine = int.MaxValue;
    }

    /// <summary>Shortens the lines, as long as they don't become more, until the last is no stub.</summary>
    public static string BreakEvenly(string text, int lineLength)
    {
        var broken = BreakLines(text, lineLength);
        var lines = broken.Count('\n');
        while (lineLength > 1 && EndsInAStub(broken))
        {
            var evener = BreakLines(text, --lineLength);
            if (evener.Count('\n') > lines) break;
            broken = evener;
        }
        return broken;
    }

    public static string BreakLines(string text, int lineLength)
    {
        var broken = new StringBuilder(text.Length);
        var count = 0;
        for (var i = 0; i < text.Length; i++)
        {
            // Tags take no room, and a break inside one would spoil it.
            if (text[i] == '<' && text.IndexOf('>', i) is var end and > 0)
            {
                broken.Append(text, i, end - i + 1);
                i = end;
                continue;
            }
            count += text[i] < FirstWideLetter ? 1 : 2;
            var breaks = text[i] == '\n' || (count >= lineLength && text[i] == ' ' && !StartsWithAMark(text, i + 1));
            broken.Append(breaks ? '\n' : text[i]);
            if (breaks) count = 0;
        }
        return broken.ToString();
    }

    // French has a blank before these.
    static bool StartsWithAMark(string text, int index) => index < text.Length && text[index] is '!' or '?' or ':' or ';' or '»' or '%';

    static bool EndsInAStub(string broken)
    {
        var lines = broken.Split('\n');
        return lines[^1].Length < lines.Max(line => line.Length) / 2;
    }
}
