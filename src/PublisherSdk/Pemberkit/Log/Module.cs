namespace Zarnok;

/// <summary>The corners of the SDK that the log can be narrowed to.</summary>
[Flags]
public enum Module
{
    NONE = 0,
    ADS = 1,
    ANALYTICS = 2,
    APP_RATER = 4,
    CROSS_PROMO = 8,
    PRIVACY = 16,
    DIALWISE = 32,
    IAP = 64,
    COMMON = 128,
    ALL_MODULES = 255,
}

/// <summary>How grave a line is. The numbers are stored, and a level keeps every line whose number is not above it.</summary>
public enum LogType { Error = 0, Assert = 1, Warning = 2, Log = 3, Exception = 4 }
