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

    public void Show(string textContent)
    {
        _text.Value = BreakLines(textContent, _preferredMaxCharactersLine);
        if (_preferredMaxCharactersLine == int.MaxValue) return;

        // Shorter lines, as long as they don't become more, leave no single word at the end.
        var lines = _text.Value.Count('\n');
        for (var length = _preferredMaxCharactersLine - 1; length > 0; length--)
        {
            var evener = BreakLines(textContent, length);
            if (evener.Count('\n') > lines) return;
            _text.Value = evener;
        }
    }

    /// <summary>From now on the text wraps at this width instead.</summary>
    public void SetWidth(float width)
    {
        _content.Size = _content.MaxSize = new(width, 0);
        _preferredMaxCharactersLine = int.MaxValue;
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
            var breaks = text[i] == '\n' || (count >= lineLength && text[i] == ' ');
            broken.Append(breaks ? '\n' : text[i]);
            if (breaks) count = 0;
        }
        return broken.ToString();
    }
}
