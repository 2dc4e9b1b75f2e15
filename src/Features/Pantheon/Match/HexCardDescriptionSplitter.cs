/*
 * Cuts the first hexSmall block, tags included, out of a card description and joins the text
 * around it. SplitHexDescription finds the start, and FindEnd counts nested style tags up to the
 * matching closing one.
 */
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon;

public sealed class HexCardDescriptionSplitter : IHexCardDescriptionSplitter
{
    const string Trigger = "<style=hexSmall>";
    const string Opening = "<style=";
    const string Closing = "</style>";

    /// <summary>
    /// On false, the trigger is empty and the main text is the whole description.
    /// </summary>
    public bool SplitHexDescription(string fullDescription, out string triggerString, out string mainDescriptionString)
    {
        (triggerString, mainDescriptionString) = ("", fullDescription);
        var start = fullDescription.IndexOf(Trigger, StringComparison.Ordinal);
        if (start < 0 || FindEnd(fullDescription, start + Trigger.Length) is not { } end) return false;
        (triggerString, mainDescriptionString) = (fullDescription[start..end], fullDescription[..start] + fullDescription[end..]);
        return true;
    }

    /// <summary>Behind the tag that closes the style; others may be inside it.</summary>
    static int? FindEnd(string text, int position)
    {
        // Starts at 1 because the caller has already passed the opening tag. One nested style
        // takes the depth through 2, 1, 0.
        for (var depth = 1; ;)
        {
            var open = text.IndexOf(Opening, position, StringComparison.Ordinal);
            var close = text.IndexOf(Closing, position, StringComparison.Ordinal);
            if (close < 0) return null;
            if (open >= 0 && open < close)
            {
                // A missing bracket gives -1, so 0 here means an unfinished tag.
                position = text.IndexOf('>', open) + 1;
                if (position == 0) return null;
                depth++;
            }
            else
            {
                position = close + Closing.Length;
                if (--depth == 0) return position;
            }
        }
    }
}
