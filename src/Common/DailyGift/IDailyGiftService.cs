namespace Brimvale.Common.DailyGift;

/// <summary>The calendar of gifts for a player's first days.</summary>
public interface IDailyGiftService
{
    /// <summary>Every day of it has been claimed.</summary>
    bool IsUnavailable();
}
