namespace Brimvale.Engine.Interface;

/// <summary>Where a line may end: after spaces and hyphens, and between Chinese and Japanese letters.</summary>
static class LineBreaks
{
    const string NeverFirst = "、。，．！？：；）」』】〕〉》…‥ー～・々ゝゞぁぃぅぇぉっゃゅょァィゥェォッャュョ!?,.:;)%％”’»";
    const string NeverLast = "（「『【〔〈《(“‘«";

    public static bool IsAllowed(char before, char after)
    {
        if (IsSpace(after) || NeverLast.Contains(before)) return false;

        // French sets a space before these signs, and they must not stand alone on a line.
        if (IsSpace(before)) return after is not ('!' or '?' or ':' or ';' or '%' or '»');
        if (NeverFirst.Contains(after)) return false;
        return (before is '-' or '–' or '—' && char.IsLetter(after)) || IsIdeographic(before) || IsIdeographic(after);
    }

    /// <summary>Japanese may break anywhere, but reads better where neither an ending nor a word in katakana is cut off.</summary>
    /// <param name="earlier">The letter in front of the one before.</param>
    public static bool IsBetweenWords(char earlier, char before, char after)
    {
        // A particle may follow some signs, as in 20%を. お begins words, such as お金. Within others Chinese characters stand on both sides
        // of a syllable, as in 取り分.
        if ((char.IsPunctuation(before) && before is not ('%' or '）')) || after == 'お') return true;
        if (IsHan(after)) return before != 'お' && !(IsHan(earlier) && before is 'り' or 'け' or 'ち' or 'き' or 'み' or 'び');
        return !IsHiragana(after) && !(IsKatakana(after) && (IsKatakana(before) || char.IsAsciiLetter(before)));
    }

    /// <summary>
    /// Most Chinese words have two characters and nothing between them, so only a sign, a number or a particle tells where one surely ends.
    /// </summary>
    public static bool IsBetweenPhrases(char earlier, char before, char after)
    {
        if (char.IsPunctuation(before) || before is '的' or '了') return IsBetweenWords(earlier, before, after);
        return before != '第' && !(IsHan(after) && (IsHan(before) || char.IsAsciiDigit(before))) && IsBetweenWords(earlier, before, after);
    }

    public static bool IsSpace(char letter) => letter is ' ' or '\u3000' or '\u200B' or '\t';

    static bool IsHan(char letter) => letter is >= '\u4E00' and <= '\u9FFF';

    static bool IsHiragana(char letter) => letter is >= '\u3041' and <= '\u309F';

    static bool IsKatakana(char letter) => letter is >= '\u30A1' and <= '\u30FF';

    // Korean is left out: it is written with spaces and breaks at them.
    static bool IsIdeographic(char letter) =>
        letter is (>= '\u2E80' and <= '\u30FF') or (>= '\u3400' and <= '\u9FFF') or (>= '\uF900' and <= '\uFAFF')
            or (>= '\uFF00' and <= '\uFF9F');
}
