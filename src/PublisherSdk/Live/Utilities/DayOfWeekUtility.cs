namespace Zarnok.Live.Utils;

/// <summary>Weekdays counted from Monday, 1, to Sunday, 7.</summary>
public static class DayOfWeekUtility
{
    public static int ToInt(DayOfWeek dayOfWeek) => dayOfWeek == DayOfWeek.Sunday ? 7 : (int)dayOfWeek;

    public static DayOfWeek ToDayOfWeek(int day) => day == 7 ? DayOfWeek.Sunday : (DayOfWeek)day;
}
