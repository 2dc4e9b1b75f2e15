/*
 * Fills three labels independently of each other, so a bubble can show any mix of them.
 */
using Brimvale.Common.BubblePopups;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.BubblePopups;

public sealed class TextWithTitleAndSubtitleBubble : BaseBubble
{
    Text _titleText;
    Text _subtitleText;
    Text _mainText;

    /// <summary>A line without words is left out.</summary>
    public void Show(string? title, string? subtitle, string? mainText)
    {
        Show(_titleText, title);
        Show(_subtitleText, subtitle);
        Show(_mainText, mainText);
    }

    static void Show(Text label, string? words)
    {
        // Set both ways, so a label hidden by one call comes back with words in the next.
        label.Object.SetActive(!string.IsNullOrEmpty(words));
        label.Value = words ?? "";
    }
}
