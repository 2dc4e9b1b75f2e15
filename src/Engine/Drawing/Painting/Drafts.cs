namespace Brimvale.Engine.Drawing;

/// <summary>
/// A screen that opens lacks hundreds of paintings at once. So its frame is drawn more than once: first only to hear of them and to have
/// all processors make them, and then with what they have made.
/// </summary>
sealed class Drafts
{
    int _number;
    bool _hasGaps;

    public void Begin() => (_number, _hasGaps) = (1, false);

    /// <summary>Begins another draft if this one lacks anything.</summary>
    public bool TryBeginNext()
    {
        if (!_hasGaps) return false;
        (_number, _hasGaps) = (_number + 1, false);
        return true;
    }

    /// <summary>Whether this draft may do without a drawing while its file is being read.</summary>
    public bool CanLackDrawing() => CanLack(_number == 1);

    /// <summary>Whether this draft may do without a painting. The second one lacks what could not be told before a file was read.</summary>
    public bool CanLackPainting(bool isComing) => CanLack(_number == 1 || (_number == 2 && !isComing));

    bool CanLack(bool mayWait)
    {
        _hasGaps |= mayWait;
        return mayWait;
    }
}
