namespace Brimvale.Common.Time;

/// <summary>
/// The windows that a feature has left last, such as seasons. The clock may lead back to one, or forward again, and each must then be found
/// as it was: nothing earned is lost, and nothing comes a second time.
/// </summary>
public static class LeftWindows
{
    /// <summary>Who goes through more of them has set the clock on by as many.</summary>
    const int MostKept = 4;

    public static void Leave<T>(this List<T> left, T window)
    {
        left.Add(window);
        if (left.Count > MostKept) left.RemoveAt(0);
    }

    public static T? TakeBack<T>(this List<T> left, Predicate<T> isWanted) where T : class
    {
        var window = left.FindLast(isWanted);
        left.RemoveAll(isWanted);
        return window;
    }
}
