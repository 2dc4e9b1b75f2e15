/*
 * Puts a title and a main text into their labels just as given, and can fix the width of the
 * content.
 */
using Brimvale.Common.BubblePopups;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.BubblePopups;

public sealed class TextWithTitleBubble : BaseBubble
{
    Box _content;
    Text _titleText;
    Text _text;

    public void Show(string title, string mainText)
    {
        _titleText.Value = title;
        _text.Value = mainText;
    }

    public void SetWidth(float width) => _content.Size = _content.MaxSize = new(width, 0);
}
